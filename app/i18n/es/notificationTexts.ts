/*
 * Supplies the Spanish notification phrases under the same keys as the English ones, which are
 * imported only as a type, so no English text is loaded at runtime through this import.
 */
import type { notificationTexts as english } from '../en/notificationTexts';

/**
 * Each value is a predicate that starts in lower case and has no leading space, so whoever joins
 * it to a name must add the space: a name plus 'te mencionó' needs one between them. The verbs
 * have no gender, so a phrase fits whoever the name belongs to.
 */
export const notificationTexts: typeof english = {
  followingYou: 'comenzó a seguirte',
  likedPost: 'le gustó tu publicación',
  comment: 'comentó tu publicación',
  commentSquad: 'comentó tu equipo',
  mentioned: 'te mencionó',
  copy: 'copió tu equipo',
  likedSquad: 'dio Me gusta a tu equipo',
  leftComment: 'dejó un comentario',
  sentMessage: 'envió un mensaje',
  addedPost: 'añadió una publicación',
  addedVideo: 'añadió un vídeo',
  sharedSquad: 'compartió un equipo',
  sharedPlayer: 'compartió un jugador',
};
