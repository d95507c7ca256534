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
const suggestions = () => screen.queryByTestId('name-options')?.textContent;
/** The text announced to screen readers, while it is in the page. */
const announcementOf = (name: string) => screen.queryByText(name, { selector: 'p' });

/** A server that responds to each search only when the test calls `respond`. */
function slowServer() {
  const waiting = new Map<string, Subscriber<ApolloLink.Result>>();
  const link = new ApolloLink(
    ({ variables }) => new Observable((subscriber) => void waiting.set(variables.text, subscriber)),
  );
  return {
    client: new ApolloClient({ link, cache: new InMemoryCache() }),
    async respond(text: string, name: string | Error) {
      const subscriber = waiting.get(text)!;
      if (name instanceof Error) subscriber.error(name);
      else
        subscriber.next({
          data: { players: [{ __typename: 'Player', name, fullname: name, shortname: name }] },
        });
      subscriber.complete();
      await pass(50);
    },
  };
}

test('names stay while the next are loading, a late response changes nothing, and a failure shows no error', async () => {
  const { client, respond } = slowServer();
  draw(<SearchInput type="player" season="25" />, { client });
  const search = (text: string) => (type(text), pass(500));

  await search('mar');
  await respond('mar', 'Marlow');
  await search('mart');
  await search('marti');
  expect(suggestions()).toBe('Marlow');

  await respond('marti', 'Martin');
  await respond('mart', 'Martens');
  expect(suggestions()).toBe('Martin');
  expect(announcementOf('Martin')).toBeTruthy();

  await search('martix');
  await respond('martix', new Error('offline'));
  expect(suggestions()).toMatch(/^Sorry, No results found/);
});

test('Enter chooses a name only after the arrow keys have focused it', async () => {
  const { client, respond } = slowServer();
  const choose = vi.fn();
  draw(<SearchInput type="player" season="25" onSelectAutocompleteOption={choose} />, { client });
  type('mar');
  await pass(500);
  await respond('mar', 'Marlow');
  fireEvent.keyDown(field(), { key: 'Enter' });
  await pass(500);
  expect(choose).not.toHaveBeenCalled();

  act(() => field().focus());
  fireEvent.keyDown(field(), { key: 'ArrowDown' });
  // Enter clicks the focused button.
  fireEvent.click(document.activeElement!);
  expect([choose.mock.calls, field().value]).toEqual([[['Marlow', 'Marlow']], 'Marlow']);
});

test('a plain text is reported after a pause, and always to the list for which it was typed', async () => {
  const reported: string[] = [];
  function Tabs({ tab }: { tab: SearchType }) {
    const [texts, setTexts] = useState<Record<string, string>>({});
    function store(text: string) {
      reported.push(`${tab}: ${text}`);
      setTexts({ ...texts, [tab]: text });
    }
    return <SearchInput type={tab} season="25" text={texts[tab]} onSearchStringChange={store} />;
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
