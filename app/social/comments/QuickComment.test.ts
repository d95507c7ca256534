import { beforeEach, expect, test, vi } from 'vitest';

import { KeyboardStore } from '../../core/stores/KeyboardStore';
import { wait } from '../../core/timers';
import { textDrafts } from '../../outbox/textDrafts';
import type { CommentTopic } from './commentTopics';
import { QuickComment } from './QuickComment';

vi.mock('../../outbox/findAcceptedKey', () => ({ findAcceptedKey: async () => undefined }));

const post = { kind: 'post', id: 'p1' } as const;
const other = { kind: 'post', id: 'p2' } as const;
beforeEach(() => textDrafts.forget(''));

function openBar(succeeds = true) {
  const bar = new KeyboardStore();
  const sent: string[] = [];
  async function send({ id }: CommentTopic) {
    const sending = textDrafts.send(id, async ({ text }) => {
      sent.push(text);
      if (!succeeds) throw new Error('Refused');
    });
    await sending.catch(() => {});
    return succeeds;
  }
  const comment = new QuickComment(bar, send);
  comment.open(post, '🔥');
  return {
    bar,
    sent,
    comment,
    shown: () => textDrafts.read(bar.componentId) + bar.text,
    write(text: string) {
      bar.setText('');
      textDrafts.write(bar.componentId, text);
    },
  };
}

type Opened = ReturnType<typeof openBar>;

test('two presses send the text once and close the bar', () => {
  const { bar, sent, write } = openBar();
  write('🔥 nice');
  bar.send();
  bar.send();
  expect([sent, bar.closeKeyboard]).toEqual([['🔥 nice'], 1]);
});

test.each<[string, (opened: Opened) => void]>([
  ['the bar has closed', ({ bar }) => bar.close()],
  ['the screen was left', ({ comment }) => comment.leave()],
  ['another screen has taken the bar', ({ bar }) => new QuickComment(bar, async () => true).open(other, 'x')],
  ['the text is blank', ({ write }) => write(' \n')],
])('nothing is sent when %s', (_, happen) => {
  const opened = openBar();
  happen(opened);
  opened.bar.send();
  expect(opened.sent).toEqual([]);
});

test("a screen that loses the bar doesn't close it for the screen that took it", () => {
  const { bar, comment } = openBar();
  new QuickComment(bar, async () => true).open(other);
  comment.leave();
  expect(bar).toMatchObject({ componentId: 'p2', closeKeyboard: 0 });
});

test.each<[string, (opened: Opened) => void, string, string]>([
  ['comes back', () => {}, 'p1', '🔥'],
  ["doesn't take the bar from another post", ({ comment }) => comment.open(other), 'p2', ''],
  ['stays away when the screen was left', ({ comment }) => comment.leave(), '', ''],
])('a failed text %s', async (_, meanwhile, place, text) => {
  const opened = openBar(false);
  opened.bar.send();
  meanwhile(opened);
  await wait(0);
  expect([opened.bar.componentId, opened.shown()]).toEqual([place, text]);
});

test('a draft is shown again when its topic is opened again, but not an emoji that was only tapped', () => {
  const { bar, comment, write, shown } = openBar();
  comment.open(other);
  comment.open(post);
  expect(shown()).toBe('');
  write('nice');
  comment.open(other);
  expect(shown()).toBe('');
  bar.close();
  comment.open(post, '👏');
  expect(shown()).toBe('nice👏');
});

test('a reply that was started on the comments screen stays there', () => {
  const ana = { username: 'ana', parentId: 'root' };
  textDrafts.turnTo('p1', ana);
  textDrafts.write('p1', '@ana No');
  const { bar, sent, write, shown } = openBar();
  expect(shown()).toBe('🔥');
  write('');
  expect(shown()).toBe('');
  write('Superb');
  bar.send();
  expect([sent, textDrafts.shown('p1')]).toMatchObject([['Superb'], { text: '@ana No', target: ana }]);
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
