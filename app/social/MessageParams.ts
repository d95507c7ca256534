export interface SharedPost {
  post: { id: string; text?: string | null; content?: { url?: string | null } | null };
}

/** `contentUrl` is a picture file on the device. It is uploaded when the message is sent. */
export interface SharedSquad {
  /** `lineUp` changes with the squad, so a changed squad is sent as a new message. */
  squad: { id: string; name: string; lineUp: string };
  contentUrl: string;
}

interface SharedPlayer {
  playerId: string;
  contentUrl: string;
  season: string;
}

/** The route parameters of the conversations and the contacts while the user is sharing something. */
export type MessageData = SharedPost | SharedSquad | SharedPlayer;

/** What the user is about to share in a chat. Only its `data` is passed from screen to screen. */
export type MessageParams =
  | { type: 'repost'; data: SharedPost }
  | { type: 'squad'; data: SharedSquad }
  | { type: 'player'; data: SharedPlayer }
  | { type: undefined; data: undefined };

export const MessageParams = {
  fromRepost: (post: SharedPost['post']) => ({ type: 'repost', data: { post } }) as const,

  fromSquad: (id: string, name: string, contentUrl: string, lineUp: string) =>
    ({ type: 'squad', data: { squad: { id, name, lineUp }, contentUrl } }) as const,

  fromPlayer: (playerId: string, contentUrl: string, season: string) =>
    ({ type: 'player', data: { playerId, contentUrl, season } }) as const,

  fromNavigation(data?: MessageData): MessageParams {
    if (data && 'post' in data) return { type: 'repost', data };
    if (data && 'squad' in data) return { type: 'squad', data };
    if (data && 'playerId' in data) return { type: 'player', data };
    return { type: undefined, data: undefined };
  },
};
