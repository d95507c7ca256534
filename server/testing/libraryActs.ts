import { ADD_PLAYER_VERSION, MY_RARITY_QUERY } from '../../app/api/documents/designs.ts';
import { SAVE_TEMPLATE } from '../../app/api/documents/library.ts';
import { currentSeason } from '../../app/game/seasons.ts';
import { newId } from '../base/newId.ts';
import { plainPicture } from './plainPicture.ts';
import type { TestUser } from './TestUser.ts';

export async function saveTemplate(user: TestUser, name: string, access: string, changes: object = {}) {
  const upload = (bytes: Buffer) => user.upload('main', `/users/${user.id}/clean/${newId()}`, bytes);
  const url = await upload(await plainPicture(40, 50));
  const contentPath = await upload(Buffer.from('{}', 'utf16le'));
  const variables = { name, access, url, contentPath, assets: ['unknown', 'unknown', null], ...changes };
  return (await user.ask(SAVE_TEMPLATE, variables)).saveTemplate;
}

/** Returns the design as the author's list has it. */
export async function saveDesign(user: TestUser, name: string, access: string) {
  const season = currentSeason;
  const version = { name, access, season, image: 'gold_rare', textColor: '#ffffff', custom: true };
  await user.ask(ADD_PLAYER_VERSION, { version });
  return (await user.ask(MY_RARITY_QUERY, { text: name, season })).versions[0]!;
}
