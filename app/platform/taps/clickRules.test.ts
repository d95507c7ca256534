import { expect, test } from 'vitest';

import { judgeClick, type Press, type Verdict } from './clickRules';

const tap: Press = {
  byMouse: false,
  isSecondTap: false,
  targetChanged: false,
  moved: false,
  drags: false,
  lands: 'within',
};

test.each<[verdict: Verdict, of: string, press: Partial<Press>]>([
  ['counts', 'a tap', {}],
  ['dropped', 'the second half of a double tap', { isSecondTap: true }],
  ['dropped', 'a tap that lands in the dialog it has opened', { targetChanged: true, lands: 'beside' }],
  ['dropped', 'a tap that lands behind the menu it has closed', { targetChanged: true, lands: 'gone' }],
  ['counts', 'a tap that opens a menu within its button', { targetChanged: true }],
  [
    'counts',
    "a mouse's click on a button that was rendered again",
    { byMouse: true, targetChanged: true, lands: 'gone' },
  ],
  ['redirected', 'a tap on a row that slides away', { lands: 'beside' }],
  ['redirected', 'a tap on a button that a toast covers', { lands: 'around' }],
  ['counts', 'a tap on a row that was rendered again', { lands: 'gone' }],
  ['counts', 'a press that ends on a neighbour', { moved: true, lands: 'beside' }],
  ['dropped', 'a drag of a card', { moved: true, drags: true }],
  ['counts', 'a tap on a card', { drags: true }],
  ['counts', 'a press that slips within a button', { moved: true }],
])('%s: %s', (verdict, _, press) => {
  expect(judgeClick({ ...tap, ...press })).toBe(verdict);
});
