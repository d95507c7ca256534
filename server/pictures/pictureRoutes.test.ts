/*
 * Requests pictures from the real routes through `app.request` and checks them with sharp, so most
 * expectations rest on the bytes a client would get. The app runs on an in-memory database and a
 * temporary folder, and uploads come from a map. Scenes are stored with `addScene` while the tests
 * are being collected, and their addresses then resolve through the same database. Uploads and
 * drawn files are cleared before each test, whereas stored scenes stay for the whole run.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Hono } from 'hono';
import sharp from 'sharp';
import { afterAll, beforeEach, describe, expect, test } from 'vitest';

import { chemistryStyles, clubs, leagues, nations } from '../../app/game/tables.ts';
import { Database } from '../base/Database.ts';
import { Random } from '../base/Random.ts';
import { cardDesigns } from './cardDesigns.ts';
import { DrawnPictures } from './DrawnPictures.ts';
import { findRecipe } from './pictureFamilies.ts';
import { pictureRoutes } from './pictureRoutes.ts';
import * as urls from './pictureUrls.ts';
import { inventCard } from './scenes/inventCard.ts';
import type { Scene } from './scenes/Scene.ts';
import { addScene } from './scenes/storedScenes.ts';

const { pictureSizes: sizes } = urls;

const root = mkdtempSync(join(tmpdir(), 'pictures-'));
/**
 * Only `root` is created here. Building the routes has to create this subfolder, because
 * `beforeEach` lists it before the first request.
 */
const folder = join(root, 'drawn');
const db = new Database(':memory:');
db.exec(readFileSync(join(import.meta.dirname, 'tables.sql'), 'utf8'));
const uploads = new Map<string, string>();
/**
 * The keys are paths that are still URL-encoded, as the route passes them. An unknown path gives
 * undefined, which the route turns into a 404.
 */
const readUpload = async (path: string) => (uploads.has(path) ? new Response(uploads.get(path)) : undefined);
const app = new Hono().route('/pictures', pictureRoutes({ db, folder, readUpload }));

beforeEach(() => {
  uploads.clear();
  // Tests that expect an empty folder or exactly one file depend on this, as any earlier request
  // may have left a drawing behind.
  for (const file of readdirSync(folder)) rmSync(join(folder, file));
});
afterAll(() => rmSync(root, { recursive: true }));

async function bytesAt(address: string): Promise<Buffer> {
  const response = await app.request(address);
  expect(response.status, address).toBe(200);
  return Buffer.from(await response.arrayBuffer());
}

const factsAt = async (address: string) => sharp(await bytesAt(address)).metadata();

describe('URLs', () => {
  const card = inventCard(new Random('test'), 'Valdorin');
  // The inputs are deliberately uneven: the duel mixes two seasons, the podium repeats one card,
  // and the lineup has only two cards for a whole formation, so empty slots must not stop the
  // drawing.
  const scenes: Scene[] = [
    { kind: 'card', card },
    { kind: 'quote', card, text: 'Ninety minutes. No excuses.' },
    { kind: 'duel', cards: [card, { ...card, season: '12' }] },
    { kind: 'podium', cards: [card, card, card] },
    { kind: 'lineup', cards: [card, card], formation: '352', title: 'Half a team' },
  ];
  const face = urls.playerFace(7, 1);
  // The person is beyond the 1500 faces and wraps: 123456 % 1500 = 456, so the file is `w456.png`
  // in the dynamic folder.
  const cutOut = urls.playerFace(123_456, '114605', { woman: true, dynamic: true });
  const pictures: urls.Picture[] = [
    ...scenes.map((scene) => addScene(db, scene)),
    ...[face, cutOut].map((each) => ({
      url: each.avatar,
      thumbUrl: each.thumbAvatar,
      width: each.imageWidth,
      height: each.imageHeight,
    })),
    urls.editorBackground(0),
    urls.sticker('hat-trick'),
    urls.flagPicture('75'),
    urls.leaguePicture(2118),
    urls.clubPicture(114605, 'KOVIRA24'),
    urls.chemistryPicture('Kovira'),
    urls.chemistryPicture('gkbasic'),
  ];

  test.each(pictures)(
    '$url and its thumbnail have the announced shape',
    async ({ url, thumbUrl, width, height }) => {
      const [full, thumb] = await Promise.all([factsAt(url), factsAt(thumbUrl)]);
      expect(full).toMatchObject({ width, height });
      // One decimal tolerates a difference below 0.05, which leaves room for a thumbnail's sides
      // being rounded to whole pixels.
      expect(thumb.width / thumb.height).toBeCloseTo(width / height, 1);
      // Flags and badges announce one address for both sizes, so only pictures with a separate
      // thumbnail must be smaller.
      if (thumbUrl !== url) expect(thumb.width).toBeLessThan(width / 2);
    },
  );

  // The extension in an address doesn't decide the format: some `.png` addresses answer with webp.
  // The `large/` prefix gives a png with more pixels, such as 512 instead of 256 for a club.
  test.each([
    [urls.userAvatar(1234, { woman: true }), 'jpeg', sizes.avatar],
    [urls.profileBackground(26), 'jpeg', sizes.profileBackground],
    [urls.commonManager, 'webp', sizes.face],
    ['/pictures/packs/23/icon.png', 'png', sizes.pack],
    ['/pictures/nations/10/54.png', 'webp', { width: 560, height: 480 }],
    ['/pictures/large/cards/25/regular/gold_rare.png', 'png', { width: 2064, height: 2865 }],
    ['/pictures/large/faces/basic/1/m7.png', 'png', { width: 1440, height: 1440 }],
    ['/pictures/large/clubs/25/9.png', 'png', { width: 512, height: 512 }],
  ])('%s is a %s in its size', async (address, format, size) => {
    expect(await factsAt(address)).toMatchObject({ format, ...size });
  });

  test.each([
    ['10/regular/gold_rare', 95 / 144],
    ['14/tiny/gold_non-rare', 111 / 140],
    ['18/small/if_gold_rare', 2 / 3],
    ['21/tiny/fut_champ', 400 / 471],
    ['23/regular/gold_rare_1', 644 / 900],
    ['24/regular/default', 644 / 900],
    ['KOVIRA25/tiny/arcade', 516 / 716],
  ])('card art %s has the proportions of its season and clear corners', async (path, ratio) => {
    const art = sharp(await bytesAt(`/pictures/cards/${path}.png`));
    const { data, info } = await art.raw().toBuffer({ resolveWithObject: true });
    // Two decimals accept a deviation below 0.005, so 644 / 900 (0.716) can't pass for 2 / 3
    // (0.667).
    expect(info.width / info.height).toBeCloseTo(ratio, 2);
    // With four channels per pixel, byte 3 is the alpha of the top left pixel, and 0 means fully
    // transparent.
    expect(data[3]).toBe(0);
  });

  test('every picture that records can refer to can be drawn', () => {
    // These come straight from the tables and key lists, so a new nation, design or sticker is
    // covered without touching the test.
    const named = [
      ...nations.map(({ country_id }) => urls.flagPicture(country_id).url),
      ...leagues.map(({ league_id }) => urls.leaguePicture(league_id).url),
      ...Object.keys(clubs).map((id) => urls.clubPicture(id).url),
      ...Object.keys(chemistryStyles).map((style) => urls.chemistryPicture(style).url),
      ...cardDesigns.map(({ season, image }) => `/pictures/cards/${season}/tiny/${image}.png`),
      ...urls.packKeys.map((key) => `/pictures/packs/23/${key}.png`),
      ...urls.stickerKeys.map((key) => urls.sticker(key).url),
      ...urls.groupKeys.map(urls.groupCover),
      ...urls.achievementKeys.map(urls.achievementBadge),
      urls.legacyCard,
      urls.legacyTinyCard,
    ];
    const isBroken = (address: string) => {
      // Calling the recipe directly yields SVG text without rendering an image or writing to the
      // disk cache. Recipes are looked up without the `/pictures/` prefix.
      const body = findRecipe(address.replace('/pictures/', ''))?.draw().body;
      // A missing value or a failed calculation doesn't throw in a template string but ends up in
      // the markup as one of these words.
      return body === undefined || /NaN|undefined/.test(body);
    };
    // Comparing with an empty list, rather than counting, makes a failure print the broken
    // addresses.
    expect(named.filter(isBroken)).toEqual([]);
  });

  test('only a team that is not a country has the globe as its flag', () => {
    const flagOf = (id: string) => findRecipe(`nations/24/hd/${id}.png`)!.draw().body;
    // The drawing of nation 75 serves as the sample. A nation with a `flagCode` whose markup is
    // identical to it has no flag of its own and appears in the failure.
    const globe = flagOf('75');
    expect(nations.filter((nation) => nation.flagCode && flagOf(nation.country_id) === globe)).toEqual([]);
  });

  // Some paths sit just past a limit: backgrounds end at 23 and faces at 1499. Others are a second
  // spelling of a valid number (`01`), a key that plain objects inherit (`constructor`), a
  // repeated or misplaced folder, or malformed percent-encoding.
  test.each([
    'cards/99/regular/gold_rare.png',
    'cards/ANY25/regular/gold_rare.png',
    'cards/25/huge/gold_rare.png',
    'cards/25/regular/constructor.png',
    'cards/25/regular/thumb/gold_rare.png',
    'nations/24/hd/2.png',
    'clubs/25/01.png',
    'clubs/25/999999.png',
    'faces/basic/999/m1.png',
    'faces/basic/1/m1500.png',
    'faces/basic/1/thumb/thumb/m1.png',
    'backgrounds/24.jpg',
    'large/backgrounds/1.jpg',
    'large/large/clubs/25/9.png',
    'large/faces/basic/1/thumb/m1.png',
    'scenes/0123456789abcdef.jpg',
    'videos/..%2Ftables.sql',
    '..%2F..%2Fpackage.json',
    '%E0%A4%A',
  ])('%s is not found, draws nothing and is not cached', async (path) => {
    const response = await app.request(`/pictures/${path}`);
    expect(response.status).toBe(404);
    // The middleware adds its headers to successful responses only. A cached 404 would hide a card
    // that is uploaded a moment later.
    expect(response.headers.get('Cache-Control')).toBeNull();
    expect(readdirSync(folder)).toEqual([]);
  });
});

describe('the disk cache', () => {
  const flag = urls.flagPicture('18').url;

  test('a picture may be used from any origin and cached for long', async () => {
    const { headers } = await app.request(flag);
    // The maximum age is in seconds: 30 days × 86,400 = 2,592,000.
    expect(Object.fromEntries(headers)).toMatchObject({
      'content-type': 'image/webp',
      'access-control-allow-origin': '*',
      'cache-control': 'public, max-age=2592000',
    });
  });

  test('simultaneous requests create one file, and later ones get that file', async () => {
    // The query string isn't part of the route's path, so the third address must share the file of
    // the other two.
    await Promise.all([bytesAt(flag), bytesAt(flag), bytesAt(`${flag}?again`)]);
    const files = readdirSync(folder);
    expect(files).toHaveLength(1);
    // Overwriting the file shows where the next response comes from: a fresh drawing couldn't
    // contain this text.
    writeFileSync(join(folder, files[0]!), 'kept');
    expect(String(await bytesAt(flag))).toBe('kept');
  });

  test('in a full folder a new picture replaces an old one', async () => {
    const small = join(root, 'small');
    // A limit of 1 makes the folder full after the first picture.
    const drawn = new DrawnPictures(small, 1);
    await drawn.get({ path: 'nations/24/hd/1.png' });
    const [first] = readdirSync(small);
    await drawn.get({ path: 'nations/24/hd/3.png' });
    // The list must have exactly one entry with another name, which proves both that the old file
    // went and that the new one was stored.
    expect(readdirSync(small)).toEqual([expect.not.stringMatching(first!)]);
  });
});

test('uploaded card art is available at once, but never replaces our own art, and no other upload is readable here', async () => {
  // The first name contains an encoded slash, space and accent. It only matches its key in the map
  // if the route passes the path on without decoding it.
  const [mine, ours] = ['/cards/KOVIRA25/tiny/Gold%2FSilver%20%C3%A9_1.png', '/cards/25/tiny/gold_rare.png'];
  expect((await app.request(`/pictures${mine}`)).status).toBe(404);
  for (const path of [mine, ours, '/users/1/posts/a']) uploads.set(path, 'uploaded');
  expect(String(await bytesAt(`/pictures${mine}`))).toBe('uploaded');
  // The part from `/cards/` onwards is the same with and without `large`, so both addresses lead
  // to the one original.
  expect(String(await bytesAt(`/pictures/large${mine}`))).toBe('uploaded');
  // Sharp couldn't read the text "uploaded" as an image, so a webp here means that the drawn card
  // won.
  expect(await factsAt(`/pictures${ours}`)).toMatchObject({ format: 'webp' });
  expect((await app.request('/pictures/users/1/posts/a')).status).toBe(404);
});

test('a stored scene shows its own player, even with special characters in the name and without face and club', async () => {
  // Unescaped, these characters would break the SVG markup that the name is placed in.
  const card = { ...inventCard(new Random('test'), 'Ze <&"> Ünal'), avatar: null, club: '', season: '12' };
  const [first, again, other] = [card, card, { ...card, rating: 50 }].map((each) =>
    addScene(db, { kind: 'reveal', card: each }),
  );
  // Storing an equal scene twice must lead to the same address, not to a second picture.
  expect(again).toEqual(first);
  expect(await factsAt(first!.url)).toMatchObject({ width: first!.width, height: first!.height });
  // Only the rating differs, so equal bytes would mean that the scene's own data isn't drawn.
  expect((await bytesAt(first!.thumbUrl)).equals(await bytesAt(other!.thumbUrl))).toBe(false);
});

test('the video supports range requests, which players on phones need, and has a still', async () => {
  const { url, thumbUrl, width, height } = urls.postVideo;
  // An MP4 file starts with a four-byte length followed by the box type, so bytes 4 to 7 spell
  // `ftyp`. Status 206 confirms that only this part was sent.
  const response = await app.request(url, { headers: { Range: 'bytes=4-7' } });
  expect([response.status, response.headers.get('Content-Type'), await response.text()]).toEqual([
    206,
    'video/mp4',
    'ftyp',
  ]);
  expect(await factsAt(thumbUrl)).toMatchObject({ width, height });
});
