import dayjs from 'dayjs';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Destination } from '../../core/navigation/navigate';
import { radius, space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { saidBy } from '../../platform/device/screenReader';
import { Avatar } from '../../social/people/Avatar';
import { isBeingSent } from '../../social/posts/placeholders';
import { Picture, Text, Touchable, TouchArea } from '../../ui';
import { profileOf } from './messageLinks';
import type { ChatMessage, ChatRow } from './messages';

dayjs.extend(localizedFormat);

const AVATAR_SIZE = 32;

interface Props extends ChatRow {
  onOpen: (destination: Destination) => void;
  onPicturePress: (message: ChatMessage) => void;
}

export const MessageRow = memo(function MessageRow(props: Props) {
  const { message, own, startsDay, endsRun, onOpen, onPicturePress } = props;
  const { user, text, image } = message;
  const styles = useStyles();
  const moment = dayjs(message.createdAt);
  const time = moment.format('LT');
  return (
    <View style={endsRun ? styles.lastOfRun : styles.withinRun}>
      {startsDay && (
        <Text category="c2" appearance="hint" style={styles.day}>
          {moment.format('LL')}
        </Text>
      )}
      <View style={[styles.line, own ? styles.ownLine : styles.otherLine]}>
        {!own && endsRun && (
          <Touchable
            aria-label={user.username}
            onPress={() => onOpen(profileOf(user.username))}
            style={styles.avatar}
          >
            <TouchArea />
            <Avatar path={user.avatar} size={AVATAR_SIZE} />
          </Touchable>
        )}
        <View
          style={[
            styles.bubble,
            own ? styles.own : styles.other,
            endsRun && (own ? styles.ownTail : styles.otherTail),
            isBeingSent(message.post) && styles.beingSent,
          ]}
        >
          {image !== '' && (
            <ChatMessageImage uri={image} author={user.username} onPress={() => onPicturePress(message)} />
          )}
          <View {...saidBy(user.username, text, time)} style={styles.words}>
            {text !== '' && (
              <Text selectable style={styles.text}>
                {text}
              </Text>
            )}
            <Text category="c1" appearance="hint" style={styles.time}>
              {time}
            </Text>
            <View style={styles.slack} />
          </View>
        </View>
      </View>
    </View>
  );
});

interface ImageProps {
  uri: string;
  author: string;
  onPress: () => void;
}

function ChatMessageImage({ uri, author, onPress }: ImageProps) {
  const styles = useStyles();
  return (
    <Touchable
      aria-label={`${tr('screens.chat.enlargePicture')}, ${author}`}
      onPress={onPress}
      style={styles.picture}
    >
      <Picture source={{ uri }} fit="contain" style={StyleSheet.absoluteFill} />
    </Touchable>
  );
}

const useStyles = makeStyles((theme) => ({
  withinRun: { paddingBottom: space(1) },
  lastOfRun: { paddingBottom: space(3) },
  day: { textAlign: 'center', marginVertical: space(3) },
  line: { flexDirection: 'row' },
  ownLine: { justifyContent: 'flex-end', paddingLeft: space(16), paddingRight: space(3) },
  otherLine: { paddingLeft: AVATAR_SIZE + space(5), paddingRight: space(10) },
  avatar: { position: 'absolute', left: space(3), bottom: 0 },
  bubble: { flexShrink: 1, borderRadius: radius.large - space(1) },
  own: { backgroundColor: theme['background-basic-color-2'] },
  other: {
    backgroundColor: theme['background-basic-color-1'],
    borderWidth: 1,
    borderColor: theme['color-basic-default-border'],
  },
  ownTail: { borderBottomRightRadius: space(1) },
  otherTail: { borderBottomLeftRadius: space(1) },
  beingSent: { opacity: 0.6 },
  // The time is beside a short text and below a long one.
  words: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    columnGap: space(2),
    paddingHorizontal: space(3),
    paddingVertical: space(2),
  },
  // On phones, rounding can make the parts wider than their parent, and the time would wrap.
  slack: { width: 1, marginLeft: -space(2) },
  text: { maxWidth: '100%', lineHeight: 20 },
  time: { marginLeft: 'auto', fontSize: 11, lineHeight: 16 },
  picture: {
    alignSelf: 'center',
    width: 150,
    height: 100,
    margin: 3,
    borderRadius: 13,
    overflow: 'hidden',
  },
}));
