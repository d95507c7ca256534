import type { notificationTexts as english } from '../en/notificationTexts';

export const notificationTexts: typeof english = {
  followingYou: 'começou a seguir você',
  likedPost: 'curtiu sua postagem',
  comment: 'comentou sua postagem',
  commentSquad: 'comentou seu esquadrão',
  mentioned: 'mencionou você',
  copy: 'copiou seu esquadrão',
  likedSquad: 'curtiu seu esquadrão',
  leftComment: 'deixou um comentário',
  sentMessage: 'enviou uma mensagem',
  addedPost: 'fez uma postagem',
  addedVideo: 'postou um vídeo',
  sharedSquad: 'compartilhou um esquadrão',
  sharedPlayer: 'compartilhou um jogador',
};
