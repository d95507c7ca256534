import type { notificationTexts as english } from '../en/notificationTexts';

export const notificationTexts: typeof english = {
  followingYou: 'Ha iniziato a seguirti',
  likedPost: 'Piace il tuo post',
  comment: 'Ha commentato il tuo post',
  commentSquad: 'Ha commentato la tua squadra',
  mentioned: 'Ti ha menzionato',
  copy: 'Ha copiato la tua squadra',
  likedSquad: 'Ha messo Mi piace alla tua squadra',
  leftComment: 'Ha lasciato un commento',
  sentMessage: 'Ha inviato un messaggio',
  addedPost: 'Ha aggiunto un post',
  addedVideo: 'Ha aggiunto un video',
  sharedSquad: 'Ha condiviso una squadra',
  sharedPlayer: 'Ha condiviso un giocatore',
};
