// @vitest-environment happy-dom
import { Fragment } from 'react';
import { expect, test } from 'vitest';

import { makePlayer } from '../../squad/model/squadCard';
import { draw } from '../../ui/testDrawing';
import { readDocument } from '../model/format/readDocument';
import { writeDocument } from '../model/format/writeDocument';
import { lineUpOf } from '../model/squad/squadEdits';
import { testDocument, testLayers, testPlayer } from '../model/testLayers';
import { layersOf } from '../model/usedInDocument';
import { Card } from './card/Card';

const junk = [undefined, null, 7, 'constructor', { a: 1 }, [{}]];

function readWith(player: object, card = {}, slot = {}) {
  const document = testDocument();
  document.add(testLayers.lightPlayer);
  document.add(testLayers.squad);
  const json = JSON.parse(JSON.stringify(writeDocument(document.content)));
  Object.assign(json.lightPlayer.items[0].card, { player }, card);
  json.squad.items[0].squad.cards = [{ ...makePlayer(testPlayer(), 3), player, ...slot }];
  return readDocument(json);
}

/** Puts `value` into all fields of the record but the required ones, without which it is rejected. */
const damaged = (record: object, value: unknown, ...required: string[]) =>
  Object.fromEntries(
    Object.entries(record).map(([name, own]) => [name, required.includes(name) ? own : value]),
  );

test.each(['19', '23', '25', 'constructor'])(
  "another user's card of season %s is drawn whatever its fields hold",
  (season) => {
    const valid = { ...testPlayer(), season };
    const cards = junk.flatMap((value) => {
      const design = { ...valid.playerVersion, season, generation: season };
      return [
        { ...damaged(valid, value, 'id', 'season'), playerVersion: design },
        { ...valid, playerVersion: damaged(design, value, 'id', 'image') },
      ].flatMap((player) => {
        const content = readWith(
          player,
          { chemistryStyle: value },
          { position: 'constructor', chemistryStyle: value },
        );
        expect(lineUpOf(layersOf(content, 'squad')[0]!.squad).cards).toHaveLength(1);
        return layersOf(content, 'lightPlayer')[0]!.card;
      });
    });
    const { container } = draw(
      <>
        {cards.map((card, index) => (
          // oxlint-disable-next-line react/no-array-index-key -- drawn once
          <Fragment key={index}>
            <Card card={card} width={200} height={280} />
            <Card card={{ ...card, squadCard: true }} width={200} height={280} />
          </Fragment>
        ))}
      </>,
    );
    expect(container.textContent).not.toContain('[object');
  },
);
