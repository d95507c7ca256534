import { expect, test } from 'vitest';

import { CardOption } from '../../../game/enums';
import { confirmPicker, initialRow, openPicker } from '../../../ui/pickers/themedPicker';
import type { EditorHost } from '../../EditorHost';
import { makePlayer } from '../../model/card/cardLayers';
import { testDocument, testPlayer } from '../../model/testLayers';
import { onEditPlayerCard } from './cardEdits';

const older = { season: '22', playerVersion: { ...testPlayer().playerVersion, generation: 'FUT' } };
const keeper = { position: 'GK', gkreflexes: 77 };

test.each([
  ['Rating', {}, 'Edit rating', '90', 'rating'],
  ['PaceLabel', { pace: 0 }, 'Edit pace', '0', 'pace'],
  ['Defence', { defending: -2 }, 'Edit defending value', '??', 'defending'],
  ['Shooting', keeper, 'Edit shooting value', '77', 'gkreflexes'],
  ['Shooting', { ...keeper, ...older }, 'Edit shooting value', '90', 'shooting'],
  ['Shooting', { ...keeper, ...older, shooting: null }, 'Edit shooting value', '77', 'shooting'],
] as const)(
  'the picker of %s starts at the value that the card shows, and changes that field (%#)',
  (...row) => {
    const [option, details, title, shown, field] = row;
    const document = testDocument();
    const player = { ...testPlayer(), ...details };
    const layer = makePlayer(document, player);
    onEditPlayerCard(CardOption[option], layer, { document } as EditorHost);

    const picker = openPicker()!;
    expect([picker.pickerTitleText, picker.pickerData[initialRow(picker)]]).toEqual([title, shown]);
    confirmPicker(picker, 1);
    expect(layer.record.card.player).toEqual({ ...player, [field]: '--' });
  },
);
