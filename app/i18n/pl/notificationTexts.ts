import type { notificationTexts as english } from '../en/notificationTexts';

export const notificationTexts: typeof english = {
  followingYou: 'obserwuje Cię',
  likedPost: 'polubił Twój wpis',
  comment: 'komentuje Twój wpis',
  commentSquad: 'komentuje Twoją drużynę',
  mentioned: 'wspomina o Tobie',
  copy: 'kopiuje Twoją drużynę',
  likedSquad: 'lubi Twoją drużynę',
  leftComment: 'dodaje komentarz',
  sentMessage: 'pisze do Ciebie',
  addedPost: 'dodaje wpis',
  addedVideo: 'dodaje film',
  sharedSquad: 'udostępnia drużynę',
  sharedPlayer: 'udostępnia zawodnika',
};
