import type { notificationTexts as english } from '../en/notificationTexts';

export const notificationTexts: typeof english = {
  followingYou: 'folgt dir jetzt',
  likedPost: 'gefällt dein Beitrag',
  comment: 'hat deinen Beitrag kommentiert',
  commentSquad: 'hat dein Team kommentiert',
  mentioned: 'hat dich erwähnt',
  copy: 'kopierte dein Team',
  likedSquad: 'gefällt dein Team',
  leftComment: 'hat einen Kommentar geschrieben',
  sentMessage: 'hat eine Nachricht gesendet',
  addedPost: 'hat einen Beitrag veröffentlicht',
  addedVideo: 'hat ein Video veröffentlicht',
  sharedSquad: 'hat ein Team geteilt',
  sharedPlayer: 'hat einen Spieler geteilt',
};
