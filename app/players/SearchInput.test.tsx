// @vitest-environment happy-dom
import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import { act, useState } from 'react';
import { Observable, type Subscriber } from 'rxjs';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { draw, fireEvent, screen } from '../ui/testDrawing';
import { SearchInput, type SearchType } from './SearchInput';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const field = () => screen.getByRole<HTMLInputElement>('searchbox');
const type = (value: string) => fireEvent.change(field(), { target: { value } });
const pass = (ms: number) => act(() => vi.advanceTimersByTimeAsync(ms));
const offers = () => screen.queryByTestId('name-options')?.textContent;
/** A screen reader's line, as long as it stands. */
const saidOf = (name: string) => screen.queryByText(name, { selector: 'p' });

/** A server that answers each text only when the test says so. */
function slowServer() {
  const waiting = new Map<string, Subscriber<ApolloLink.Result>>();
  const link = new ApolloLink(
    ({ variables }) => new Observable((asker) => void waiting.set(variables.text, asker)),
  );
  return {
    client: new ApolloClient({ link, cache: new InMemoryCache() }),
    async answer(text: string, name: string | Error) {
      const asker = waiting.get(text)!;
      if (name instanceof Error) asker.error(name);
      else
        asker.next({ data: { players: [{ __typename: 'Player', name, fullname: name, shortname: name }] } });
      asker.complete();
      await pass(50);
    },
  };
}

test('names stay while the next are awaited, a late answer changes nothing, and a failure is quiet', async () => {
  const { client, answer } = slowServer();
  draw(<SearchInput type="player" season="25" />, { client });
  const ask = (text: string) => (type(text), pass(500));

  await ask('mar');
  await answer('mar', 'Marlow');
  await ask('mart');
  await ask('marti');
  expect(offers()).toBe('Marlow');

  await answer('marti', 'Martin');
  await answer('mart', 'Martens');
  expect(offers()).toBe('Martin');
  expect(saidOf('Martin')).toBeTruthy();

  await ask('martix');
  await answer('martix', new Error('offline'));
  expect(offers()).toMatch(/^Sorry, No results found/);
});

test('Enter takes a name only once the arrow keys have led to it', async () => {
  const { client, answer } = slowServer();
  const choose = vi.fn();
  draw(<SearchInput type="player" season="25" onSelectAutocompleteOption={choose} />, { client });
  type('mar');
  await pass(500);
  await answer('mar', 'Marlow');
  fireEvent.keyDown(field(), { key: 'Enter' });
  await pass(500);
  expect(choose).not.toHaveBeenCalled();

  act(() => field().focus());
  fireEvent.keyDown(field(), { key: 'ArrowDown' });
  // What Enter does to a focused button.
  fireEvent.click(document.activeElement!);
  expect([choose.mock.calls, field().value]).toEqual([[['Marlow', 'Marlow']], 'Marlow']);
});

test('a plain text is reported after a pause, and always to the list it was typed for', async () => {
  const reported: string[] = [];
  function Tabs({ tab }: { tab: SearchType }) {
    const [texts, setTexts] = useState<Record<string, string>>({});
    function keep(text: string) {
      reported.push(`${tab}: ${text}`);
      setTexts({ ...texts, [tab]: text });
    }
    return <SearchInput type={tab} season="25" text={texts[tab]} onSearchStringChange={keep} />;
  }
  const { rerender } = draw(<Tabs tab="user" />, slowServer());

  type('a');
  await pass(400);
  type('an');
  await pass(400);
  expect(reported).toEqual([]);
  await pass(100);
  type('ann');
  rerender(<Tabs tab="tag" />);
  await pass(500);
  expect([reported, field().value]).toEqual([['user: an', 'user: ann'], '']);

  rerender(<Tabs tab="user" />);
  expect(field().value).toBe('ann');
});
