// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';

import { draw, fireEvent, screen } from '../../ui/testDrawing';
import { RepostSquadButton } from './RepostSquadButton';
import { SocialBar, type SocialItem } from './SocialBar';

const item: SocialItem = {
  meLikes: false,
  likesCount: 5,
  commentsCount: 2,
  friendLikes: [],
  topUserLikes: [{ username: 'ana' }],
  comments: [
    { author: { username: 'cy' }, text: 'newer @dee' },
    { author: { username: 'ben' }, text: 'older #goal' },
  ],
};

test.each([
  ['ana', 'user @ana'],
  ['@dee', 'user @dee'],
  ['#goal', 'tag #goal'],
  [/^Liked by/, 'likers'],
  [/older.*newer/, 'comments'],
])('a tap on %s calls "%s" and nothing else', (text, expected) => {
  const heard = vi.fn();
  draw(
    <SocialBar
      item={item}
      onUsernamePress={(name) => heard(`user ${name}`)}
      onHashtagPress={(tag) => heard(`tag ${tag}`)}
      onLikedListPress={() => heard('likers')}
      onCommentPress={() => heard('comments')}
    />,
  );
  fireEvent.click(screen.getByText(text));
  expect(heard.mock.calls).toEqual([[expected]]);
});

test('by keyboard, the end of the line opens the list of all likes', () => {
  const showLikers = vi.fn();
  draw(<SocialBar item={item} onLikedListPress={showLikers} />);
  fireEvent.keyDown(screen.getByRole('link', { name: 'and 4 more' }), { key: 'Enter' });
  expect(showLikers).toHaveBeenCalledOnce();
});

test('for keyboards and screen readers, the last comments are one button without small links', () => {
  const showComments = vi.fn();
  draw(<SocialBar item={item} onUsernamePress={vi.fn()} onCommentPress={showComments} />);
  const preview = screen.getByRole('button', { name: /older/ });
  expect(preview.querySelector('[tabindex], [role=link]')).toBeNull();
  fireEvent.click(preview);
  expect(showComments).toHaveBeenCalledOnce();
});

test.each([
  [0, 1],
  [undefined, 0],
])('a posts count of %s has %d buttons', (postsCount, buttons) => {
  draw(<SocialBar item={{ ...item, postsCount }} />);
  expect(screen.queryAllByRole('button', { name: /^Player Posts/ })).toHaveLength(buttons);
});

test.each([
  [{ optionalImage: true, squadCount: 0 }, '2d ago', 0],
  [{ optionalImage: true, squadCount: 3 }, '2d ago3', 1],
  [{}, '2d ago', 1],
])('the copies of a squad with %j read "%s" beside %d icons', (props, text, icons) => {
  const { container } = draw(<RepostSquadButton time="2d ago" {...props} />);
  expect([container.textContent, container.querySelectorAll('svg').length]).toEqual([text, icons]);
});
