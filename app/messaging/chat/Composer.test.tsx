// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';

import type { Writing } from '../../core/text/unsentTexts';
import { draw, fireEvent, screen } from '../../ui/testDrawing';
import { Composer } from './Composer';

function openChat(chatId: string) {
  const onSend = vi.fn<(writing: Writing) => Promise<boolean>>();
  const drawn = draw(<Composer ready chatId={chatId} onSend={onSend} />);
  const field = () => screen.getByRole<HTMLTextAreaElement>('textbox');
  const write = (value: string) => fireEvent.change(field(), { target: { value } });
  const press = () => fireEvent.keyDown(field(), { key: 'Enter' });
  return { ...drawn, onSend, field, write, press };
}

test('a message that comes back has its key until it is changed, also after another has arrived', async () => {
  const { onSend, field, write, press } = openChat('ana');
  const answer = Promise.withResolvers<boolean>();
  onSend.mockReturnValueOnce(answer.promise).mockResolvedValueOnce(true).mockResolvedValue(false);
  write('First');
  press();
  write('Second');
  press();
  answer.resolve(false);
  await expect.poll(() => field().value).toBe('First');
  press();
  await expect.poll(() => field().value).toBe('First');
  write('First!');
  press();
  const [first, second, again, changed] = onSend.mock.calls.map(([writing]) => writing);
  expect(again).toEqual(first);
  expect(new Set([first, second, changed].map((writing) => writing!.key)).size).toBe(3);
});

test('a text that is not sent yet is there when its author comes back to the chat', () => {
  const { write, unmount } = openChat('cleo');
  write('See you at');
  unmount();
  expect(openChat('cleo').field().value).toBe('See you at');
});

test('all messages that fail after the chat was left are there the next time', async () => {
  const { onSend, write, press, unmount } = openChat('ben');
  const answer = Promise.withResolvers<boolean>();
  onSend.mockReturnValue(answer.promise);
  for (const text of ['One', 'Two']) {
    write(text);
    press();
  }
  unmount();
  answer.resolve(false);
  await new Promise((resolve) => setTimeout(resolve));
  expect(openChat('ben').field().value.split('\n').sort()).toEqual(['One', 'Two']);
});
