/*
 * Supplies the French notification phrases, held to the English set of keys by a type-only import,
 * so a key added to the English texts must be translated here before the project type-checks.
 */
import type { notificationTexts as english } from '../en/notificationTexts';

/**
 * The phrases follow a name and carry no leading space of their own. They are built with "a" plus
 * a participle, as in 'a aimé votre publication', a form that does not change with the gender of
 * the person named, so one phrase serves for any user. A replacement verb that takes "est" would
 * break this, since its participle agrees with the subject.
 */
export const notificationTexts: typeof english = {
  followingYou: 'a commencé à vous suivre',
  likedPost: 'a aimé votre publication',
  comment: 'a commenté votre publication',
  commentSquad: 'a commenté votre équipe',
  mentioned: 'vous a mentionné',
  copy: 'a copié votre équipe',
  likedSquad: 'a aimé votre équipe',
  leftComment: 'a laissé un commentaire',
  sentMessage: 'a envoyé un message',
  addedPost: 'a ajouté une publication',
  addedVideo: 'a ajouté une vidéo',
  sharedSquad: 'a partagé une équipe',
  sharedPlayer: 'a partagé un joueur',
};
