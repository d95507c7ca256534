/*
 * Stores the sample templates, each with a thumbnail scene, an editor document, likes and shares.
 * The cast of players is looked up once and used for both the scenes and the documents, so players
 * and squads must be stored before.
 */
import type { Random } from '../../base/Random.ts';
import { DAY } from '../../base/durations.ts';
import { addSampleDocument } from '../../library/sampleDocuments.ts';
import { addTemplate, CURRENT_VERSION } from '../../library/templates.ts';
import { addScene } from '../../pictures/scenes/storedScenes.ts';
import type { Services } from '../../Services.ts';
import { giveToAll } from '../../sharing/gifts.ts';
import { regulars } from '../community/people.ts';
import { assetId } from './addAssets.ts';
import { findCast } from './cast.ts';
import { oldPosterDocument, posterDocument } from './posterDocuments.ts';
import { sampleTemplates } from './posters.ts';

/** The number of users that a visitor can sign in as. They are the first regulars. */
const CUSTOMERS = 6;

export async function addTemplates(services: Services, random: Random): Promise<void> {
  const { db, clock } = services;
  const cast = await findCast(services);

  // What remains in poster after the named fields describes the picture, and it goes to both the
  // scene and the document.
  for (const [index, { id: key, name, access, gift, author, old, ...poster }] of sampleTemplates.entries()) {
    const id = `template-${key}`;
    const authorId = regulars[author]!.id;
    // Only the thumbnail, since the preview is only shown on tiles.
    const { thumbUrl: url, width, height } = addScene(db, { kind: 'poster', ...poster, ...cast.scene });
    const contentPath = addSampleDocument(
      db,
      id,
      old ? oldPosterDocument(poster) : posterDocument(db, cast, poster),
    );
    // An old template has the old document format and no version, so the two must change together.
    const version = old ? null : CURRENT_VERSION;
    // The age grows with the square of the index: 1 day for the first template, 26 days for the
    // sixth.
    const created = clock.now() - (1 + index ** 2) * DAY;
    const template = { id, authorId, name, access, created, url, width, height, contentPath, version };
    addTemplate(db, template, [assetId('backgrounds', poster.background)]);

    // Authors neither like their own template nor count as its customers.
    const others = regulars.filter((person) => person.id !== authorId);
    const likers = access === 'private' ? [] : random.sample(others, random.int(4, 45));
    for (const person of likers) db.insert('shared_item_likes', { itemId: id, userId: person.id });
    if (gift) giveToAll(db, id);
    // Gifts are left out because giveToAll has already dealt with them.
    const customers = access === 'store' && !gift ? others.slice(0, CUSTOMERS) : [];
    for (const person of customers) db.insert('shared_item_shares', { itemId: id, userId: person.id });
  }
}
