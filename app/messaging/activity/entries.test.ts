import { expect, test } from 'vitest';

import type { ActivityList } from '../../api/generated/activity';
import { entryPieces, entryScreens, entryText } from './entries';

const entry = (fields: Partial<ActivityList>) =>
  ({ username: 'anna', text: 'Nice', contentUrl: '', postId: 'p', ...fields }) as ActivityList;

const long = 'x'.repeat(100);

test.each<[Partial<ActivityList>, string]>([
  [{ actionType: 'like', text: long }, `@anna liked your post: "${'x'.repeat(70)}..."`],
  [{ actionType: 'follow' }, '@anna started following you'],
  [{ actionType: 'comment', contentUrl: 'Wall' }, '@anna commented your post: "Nice"'],
  [{ actionType: 'comment', squadId: 's', contentUrl: 'Wall' }, '@anna commented your squad - Wall: "Nice"'],
  [{ actionType: 'comment', squadId: 's', contentUrl: 'https://a/b' }, '@anna commented your squad: "Nice"'],
  [{ actionType: 'comment', squadId: 's' }, '@anna commented your squad: "Nice"'],
  [{ actionType: 'mention' }, '@anna mentioned you: "Nice"'],
  [{ actionType: 'copySquad', text: long }, `@anna copied your squad "${long}"`],
  [{ actionType: 'likeSquad', text: long }, `@anna liked your squad - ${long}`],
  [{ actionType: 'constructor' }, ''],
])('the text of %j', (fields, text) => {
  expect(entryText(entry(fields))).toBe(text);
});

test.each([
  ['a tag that ends the text', 'What a #wall', '"'],
  ['a name that is cut', `${'x'.repeat(64)} @mara_cards`, '@mara..."'],
  ['a tag that just fits', `${'x'.repeat(64)} #wall and more`, '"'],
])('the end without links, after %s', (_, text, plain) => {
  const like = entry({ actionType: 'like', text });
  expect(entryPieces(like)).toEqual([entryText(like).slice(0, -plain.length), plain]);
});

const squad = ['squad', { squad: { id: 's' } }];
const fantasySquad = ['fantasySquad', { id: 's' }];
const squadComments = ['squadComments', { squadId: 's' }];

test.each<[Partial<ActivityList>, unknown[]]>([
  [{ actionType: 'like' }, [['comments', { postId: 'p', header: 2 }]]],
  [{ actionType: 'mention', rootPostId: 'root' }, [['comments', { postId: 'root', header: 2 }]]],
  [
    { actionType: 'comment', playerId: '7', playerSeason: '25', squadId: 's' },
    [['playerComments', { player: { id: '7', season: '25' } }]],
  ],
  [{ actionType: 'comment', squadId: 's' }, [squad, squadComments]],
  [{ actionType: 'like', squadId: 's', fantasySquad: true }, [fantasySquad, squadComments]],
  [{ actionType: 'likeSquad', squadId: 's', fantasySquad: true }, [fantasySquad]],
  [{ actionType: 'copySquad', squadId: 's', fantasySquad: true }, [squad]],
  [{ actionType: 'follow' }, [['userByNameProfile', { id: '', username: 'anna', queryType: 2 }]]],
  [{ actionType: 'poke' }, []],
])('a press on %j', (fields, screens) => {
  expect(entryScreens(entry(fields))).toEqual(screens);
});
