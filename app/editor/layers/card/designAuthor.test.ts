import { expect, test, vi } from 'vitest';

import { saveDesign } from '../../../../server/testing/libraryActs';
import { serverForEachTest } from '../../../../server/testing/serverForEachTest';
import { addUsers } from '../../../../server/testing/socialActs';
import { ApiClient } from '../../../api/ApiClient';
import { setRootStore } from '../../../core/rootStore';
import { makePlayer } from '../../model/card/cardLayers';
import { isLocked } from '../../model/card/playerCard';
import { testDocument, testPlayer } from '../../model/testLayers';
import { findDesignAuthor } from './designAuthor';

const server = await serverForEachTest();
vi.stubEnv('EXPO_PUBLIC_SERVER_URL', server.url);
const auth = { version: '1', userType: 'regular' };
setRootStore({ auth } as never);
ApiClient.setUp({ refreshToken: async () => '' });

test('a card from the players list is unlocked for the author of its design, not for the author of one with the same name', async () => {
  const [ana, ben] = await addUsers(server, 'ana', 'ben');
  const { author: _, ...playerVersion } = await saveDesign(ana, 'Derby day', 'store');
  await saveDesign(ben, 'Derby day', 'store');

  async function lockedFor({ id, token }: typeof ana) {
    Object.assign(auth, { token, uid: id });
    const layer = makePlayer(testDocument(), { ...testPlayer(), playerVersion });
    await findDesignAuthor(layer);
    return isLocked(layer.record.card.player, id);
  }
  expect([await lockedFor(ana), await lockedFor(ben)]).toEqual([false, true]);
});
