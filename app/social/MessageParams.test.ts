import { expect, it } from 'vitest';

import { MessageParams } from './MessageParams';

it.each([
  MessageParams.fromRepost({ id: 'p1', text: 'Look' }),
  MessageParams.fromSquad('s1', '', 'file:///squad.png', '433'),
  MessageParams.fromPlayer('7', 'file:///card.png', '25'),
  { type: undefined, data: undefined },
])('an attachment of type $type is recognised by its data alone', ({ type, data }) => {
  expect(MessageParams.fromNavigation(data)).toEqual({ type, data });
});
