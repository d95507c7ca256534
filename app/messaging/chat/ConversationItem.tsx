import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ConversationList } from '../../api/generated/chatFragments';
import { rootStore } from '../../core/rootStore';
import { stringTrimmer } from '../../core/text/format';
import { space } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import { Avatar } from '../../social/people/Avatar';
import { Badge, Icon, Text, TimeAgo, Touchable } from '../../ui';
import { interlocutorOf } from './participants';

const ConversationListItem_itemHeight = 60;

interface Props {
  conversation: ConversationList;
  onPress: (conversation: ConversationList) => void;
}

export const ConversationItem = memo(function ConversationItem({ conversation, onPress }: Props) {
  const hintColor = useTheme()['text-hint-color'];
  const { lastMessage, unreadCount } = conversation;
  const { title, avatarPath } = interlocutorOf(conversation, rootStore.auth.uid);
  return (
    <Touchable activeOpacity={0.95} onPress={() => onPress(conversation)} style={styles.row}>
      <Avatar path={avatarPath} size={40} />
      <View style={styles.texts}>
        <Text category="s1" numberOfLines={1}>
          {title}
        </Text>
        <View style={styles.preview}>
          {!!lastMessage?.content?.url && (
            <Icon name="image-outline" width={16} height={16} tintColor={hintColor} />
          )}
          <Text category="p2" appearance="hint" numberOfLines={1} adjustsFontSizeToFit style={styles.texts}>
            {stringTrimmer(lastMessage?.text, 32)}
          </Text>
        </View>
      </View>
      {lastMessage && (
        <Text category="c1" appearance="hint">
          <TimeAgo time={lastMessage.created} bare />
        </Text>
      )}
      {unreadCount > 0 && <Badge size={20} title={unreadCount} />}
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    height: ConversationListItem_itemHeight,
    paddingHorizontal: space(4),
    outlineOffset: -2,
  },
  texts: { flex: 1 },
  preview: { flexDirection: 'row', alignItems: 'center', gap: space(1), marginTop: 2 },
});
