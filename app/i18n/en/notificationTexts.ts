/** The texts after the name of the other user. The server needs them too, for the titles of pushes. */
export const notificationTexts = {
  followingYou: 'started following you',
  likedPost: 'liked your post',
  comment: 'commented your post',
  commentSquad: 'commented your squad',
  mentioned: 'mentioned you',
  copy: 'copied your squad',
  likedSquad: 'liked your squad',
  leftComment: 'left a comment',
  sentMessage: 'sent a message',
  addedPost: 'added a post',
  addedVideo: 'added a video',
  sharedSquad: 'shared a squad',
  sharedPlayer: 'shared a player',
};
