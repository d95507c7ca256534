import type { MessageList } from '../../api/generated/chatFragments';
import type { Destination } from '../../core/navigation/navigate';
import { makeProfileParamsFromUsername } from '../../core/navigation/profileParams';
import { ProfileNavigatorNodes, SquadNavigatorNodes } from '../../core/navigation/routes';
import { tr } from '../../i18n/tr';

export interface MessageLink {
  title: string;
  destination: Destination;
}

export const profileOf = (username: string): Destination => [
  ProfileNavigatorNodes.UserByNameProfile,
  makeProfileParamsFromUsername(username),
];

/** Returns the links for a message's picture. A squad or player that was deleted since has none. */
export function messageLinks({ content, messageAuthor }: MessageList, platform: string): MessageLink[] {
  const author = content?.contentType === 'repost' ? content.repost?.author : messageAuthor;
  const shown = content?.repost ? content.repost.content : content;
  const links: MessageLink[] = [];
  if (author) links.push({ title: tr('screens.chat.checkProfile'), destination: profileOf(author.username) });
  if (shown?.contentType === 'squad' && shown.squad) {
    links.push({
      title: tr('screens.chat.checkSquad'),
      destination: [SquadNavigatorNodes.Squad, { squad: shown.squad }],
    });
  }
  if (shown?.contentType === 'player' && shown.player) {
    const { id, fullname, season } = shown.player;
    links.push({
      title: tr('screens.chat.checkPlayer'),
      destination: [SquadNavigatorNodes.PlayerDetails, { id, fullname, season, platform }],
    });
  }
  return links;
}
