import type { notificationTexts as english } from '../en/notificationTexts';

export const notificationTexts: typeof english = {
  followingYou: 'теперь подписан на вас',
  likedPost: 'понравилась ваша публикация',
  comment: 'комментирует вашу публикацию',
  commentSquad: 'комментирует ваш состав',
  mentioned: 'упоминает вас',
  copy: 'копирует ваш состав',
  likedSquad: 'понравился ваш состав',
  leftComment: 'оставляет комментарий',
  sentMessage: 'пишет вам',
  addedPost: 'публикует пост',
  addedVideo: 'публикует видео',
  sharedSquad: 'делится составом',
  sharedPlayer: 'делится игроком',
};
