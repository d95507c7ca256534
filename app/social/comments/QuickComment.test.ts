import { expect, test, vi } from 'vitest';

import { KeyboardStore } from '../../core/stores/KeyboardStore';
import { unsentTexts } from '../../core/text/unsentTexts';
import { wait } from '../../core/timers';
import { QuickComment } from './QuickComment';

const post = { kind: 'post', id: 'p1' } as const;
const other = { kind: 'post', id: 'p2' } as const;

function openBar(succeeds = true) {
  unsentTexts.take(post.id);
  const bar = new KeyboardStore();
  const send = vi.fn(async () => succeeds);
  const comment = new QuickComment(bar, send);
  comment.open(post, '🔥');
  return { bar, send, comment };
}

type Opened = ReturnType<typeof openBar>;

test('two presses send the text once and close the bar', () => {
  const { bar, send } = openBar();
  bar.setText('🔥 nice');
  bar.send();
  bar.send();
  expect(send.mock.calls).toMatchObject([[post, { text: '🔥 nice' }]]);
  expect(bar.closeKeyboard).toBe(1);
});

test.each<[string, (opened: Opened) => void]>([
  ['the bar has closed', ({ bar }) => bar.close()],
  ['the screen was left', ({ comment }) => comment.leave()],
  ['another screen has taken the bar', ({ bar }) => new QuickComment(bar, async () => true).open(other, 'x')],
  ['the text is blank', ({ bar }) => bar.setText(' \n')],
])('nothing is sent when %s', (_, happen) => {
  const opened = openBar();
  happen(opened);
  opened.bar.send();
  expect(opened.send).not.toHaveBeenCalled();
});

test('a screen that loses the bar leaves it to the one that took it', () => {
  const { bar, comment } = openBar();
  new QuickComment(bar, async () => true).open(other);
  comment.leave();
  expect(bar).toMatchObject({ componentId: 'p2', closeKeyboard: 0 });
});

test.each<[string, (opened: Opened) => void, object]>([
  ['comes back', () => {}, { componentId: 'p1', text: '🔥', openKeyboard: 2 }],
  ['leaves a newer text alone', ({ comment }) => comment.open(post, 'new'), { text: 'new' }],
  [
    "doesn't take the bar from another post",
    ({ comment }) => comment.open(other),
    { componentId: 'p2', text: '' },
  ],
  ['stays away when the screen was left', ({ comment }) => comment.leave(), { openKeyboard: 1 }],
])('a failed text %s', async (_, meanwhile, bar) => {
  const opened = openBar(false);
  opened.bar.send();
  meanwhile(opened);
  await wait(0);
  expect(opened.bar).toMatchObject(bar);
});

test.each<[string, (opened: Opened) => void]>([
  ['failed after the screen was left', ({ bar, comment }) => (bar.send(), comment.leave())],
  ['stood in the bar when it closed', ({ bar }) => bar.close()],
  ['stood in the bar when another post took it', () => {}],
])('a text that %s is back at the next opening of its topic', async (_, happen) => {
  const opened = openBar(false);
  opened.bar.setText('🔥 nice');
  happen(opened);
  await wait(0);
  const texts = [other, post].map((topic) => {
    opened.comment.open(topic, '👏');
    return opened.bar.text;
  });
  expect(texts).toEqual(['👏', '🔥 nice👏']);
});

test.each<[string, (opened: Opened) => unknown, string]>([
  ['nothing after a smile that was only tapped', ({ bar }) => bar.close(), ''],
  [
    'nothing after a text that its author has emptied',
    ({ bar }) => {
      bar.setText('nice');
      bar.setText('');
      bar.close();
    },
    '',
  ],
  [
    'both texts when one fails after another was begun',
    async ({ bar, comment }) => {
      bar.send();
      comment.open(post);
      bar.setText('nice');
      await wait(0);
      bar.close();
    },
    '🔥\nnice',
  ],
])('the bar then holds %s', async (_, happen, text) => {
  const opened = openBar(false);
  await happen(opened);
  opened.comment.open(post);
  expect(opened.bar.text).toBe(text);
});

test('the tapped row follows the top of the bar, once that is known', () => {
  const { bar, comment } = openBar();
  let offset = 1000;
  const list = {
    getCurrentScrollOffset: () => offset,
    scrollToOffset: (_: number, y: number) => void (offset = y),
  };
  comment.open(post, '', { y: 600, list });
  const offsets = [0, 400, 380].map((top) => {
    bar.setOffsetY(top);
    return offset;
  });
  expect(offsets).toEqual([1000, 1203, 1223]);
});
