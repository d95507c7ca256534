import { afterAll, expect, test } from 'vitest';

import { addCard } from '../testing/socialActs.ts';
import { startTestServer } from '../testing/testServer.ts';
import { deleteUser } from '../users/users.ts';
import { namesLike } from './nameIndex.ts';

const server = await startTestServer();
afterAll(server.close);
const { db } = server.services;

let cardsAdded = 0;
function addNamed(fullname: string, popularity: number, more: { season?: string; ownerId?: string } = {}) {
  addCard(server, { id: String(++cardsAdded), fullname, name: fullname, popularity, ...more });
}

const found = (text: string, season = '25') => namesLike(db, season, text).map((name) => name.fullname);

addNamed('Marco Ros', 1);
addNamed('Mateo Zamarós', 900);
addNamed('Søren Bjørklund', 5);
addNamed('Dario Barmacci', 7, { season: '24' });
// These names are more popular than the others, and there are more of them than a search reads.
for (let number = 0; number < 100; number++) addNamed(`Enzo${number} Rosvaux`, 100 + number);

test.each([
  ['  BJORK soren', ['Søren Bjørklund']],
  ['klund', ['Søren Bjørklund']],
  ['m', ['Mateo Zamarós', 'Marco Ros']],
  ['ros mateo', ['Mateo Zamarós']],
  ['rosvaux enzo0', ['Enzo0 Rosvaux']],
  ...['jborklund', 'bjrklund', 'bjoorklund', 'xjork', 'bjorx', 'bjerklumd', 'sorne bjork'].map(
    (mistyped): [string, string[]] => [mistyped, ['Søren Bjørklund']],
  ),
  ['barmacci', []],
  ['%', []],
])('"%s" finds %j', (text, expected) => {
  expect(found(text)).toEqual(expected);
});

test('an exact match comes before more popular names that only start with the text', () => {
  expect(found('ros').slice(0, 3)).toEqual(['Marco Ros', 'Enzo99 Rosvaux', 'Enzo98 Rosvaux']);
});

test("a card's words are deleted with it", async () => {
  const owner = await server.addUser();
  addNamed('Ines Quiradeira', 0, { season: 'KOVIRA25', ownerId: owner.id });
  expect(found('quira', 'KOVIRA25')).toEqual(['Ines Quiradeira']);
  deleteUser(db, owner.id);
  expect(db.all("SELECT 1 FROM player_words WHERE season = 'KOVIRA25'")).toEqual([]);
});
