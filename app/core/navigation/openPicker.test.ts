import { expect, test } from 'vitest';

import { NavigationStore } from '../stores/NavigationStore';
import { openPicker } from './openPicker';

test.each([
  ['the last choice, once', ['first', 'second'], ['second']],
  ['that the user chose nothing', [], ['left']],
])('hands over %s', (_, choices, expected) => {
  const results = new NavigationStore();
  const listeners = new Set<() => void>();
  const addListener = (_event: string, listener: () => void) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  };
  const picked: string[] = [];
  results.pushSquadId('left over');

  openPicker(
    { addListener },
    {
      open: () => choices.forEach(results.pushSquadId),
      pop: results.popSquadId,
      onPicked: (id) => picked.push(id),
      onLeft: () => picked.push('left'),
    },
  );
  listeners.forEach((focus) => focus());

  expect([picked, listeners.size, results.popSquadId()]).toEqual([expected, 0, undefined]);
});

test('empty text and image slots still return a record', () => {
  const results = new NavigationStore();
  expect([results.popText(), results.popFilteredImageUri()]).toEqual([{ text: '', width: 0 }, {}]);
});
