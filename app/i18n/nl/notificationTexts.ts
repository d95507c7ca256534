import type { notificationTexts as english } from '../en/notificationTexts';

export const notificationTexts: typeof english = {
  followingYou: 'is je gaan volgen',
  likedPost: 'vond je bericht leuk',
  comment: 'reageerde op je bericht',
  commentSquad: 'reageerde op je team',
  mentioned: 'heeft je genoemd',
  copy: 'kopieerde je team',
  likedSquad: 'vond je team leuk',
  leftComment: 'heeft gereageerd',
  sentMessage: 'heeft een bericht gestuurd',
  addedPost: 'heeft een bericht geplaatst',
  addedVideo: 'heeft een video geplaatst',
  sharedSquad: 'heeft een team gedeeld',
  sharedPlayer: 'heeft een speler gedeeld',
};
