/*
 * Shows a conversation between two users as chat bubbles. The script is turned into message
 * records and then, through the app's own conversion, into rows for marta's id, so the bubbles get
 * the same props as chatRows produces for the app. Presses go to the log below the story.
 */
import { ScrollView } from 'react-native';

import type { MessageList } from '../../app/api/generated/chatFragments';
import { MessageRow } from '../../app/messaging/chat/MessageRow';
import { chatRows, convertPosts } from '../../app/messaging/chat/messages';
import { NEW_MESSAGE_ID } from '../../app/social/posts/placeholders';
import { adPicture } from '../../server/pictures/pictureUrls';
import { inApp, useLog } from '../mock/InApp';
import { kofi, marta, minutesAgo, served } from '../mock/records';

const picture: MessageList['content'] = {
  __typename: 'Content',
  id: 'picture',
  contentType: 'image',
  url: served(adPicture('cards', 'wide')),
  squad: null,
  player: null,
  repost: null,
};

/**
 * Written oldest first, with ages in minutes. The first two lines are about a day older than the
 * rest, and the last one carries the id of a message that is still being sent.
 */
const conversation = [
  { from: kofi, age: 1500, text: 'Packed anything?' },
  { from: marta, age: 1490, text: 'Three bronze keepers' },
  { from: kofi, age: 12, text: 'Look at these', content: picture },
  {
    from: kofi,
    age: 11,
    text: 'The one in the middle would link to your whole back line, and to the manager',
  },
  { from: marta, age: 2, text: 'Yes!' },
  { from: marta, age: 0, text: 'Still on its way', id: NEW_MESSAGE_ID },
];

/**
 * The text stands in as id when none is given, so texts without an id of their own must not
 * repeat.
 */
const messages = conversation.map(({ from, age, text, content = null, id = text }): MessageList => ({
  __typename: 'Post',
  id,
  text,
  content,
  messageAuthor: from,
  created: minutesAgo(age),
}));

/**
 * The conversion gets the messages newest first. Note that reverse works in place, so the messages
 * array itself stays in that order.
 */
const rows = chatRows(convertPosts(messages.reverse()), marta.id);

/**
 * The route is taken out of the first argument of onOpen because the log shows only strings and
 * numbers and would drop the array.
 */
function Bubbles() {
  const log = useLog();
  return (
    <ScrollView>
      {rows.map((row) => (
        <MessageRow
          key={row.message._id}
          {...row}
          onOpen={([route]) => log('onOpen')(route)}
          onPicturePress={log('onPicturePress')}
        />
      ))}
    </ScrollView>
  );
}

export const ChatPage = inApp(Bubbles);
