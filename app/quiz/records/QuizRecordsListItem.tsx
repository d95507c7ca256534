import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { QuizRecordList } from '../../api/generated/quiz';
import { space } from '../../core/theme/metrics';
import { Avatar } from '../../social/people/Avatar';
import { Icon, Text, TimeAgo, Touchable } from '../../ui';

interface Props {
  item: QuizRecordList;
  onPress: (owner: QuizRecordList['owner']) => void;
}

/** The colour of a medal, the same in both themes. */
const GOLD = '#F2B01E';

export const QuizRecordsListItem = memo(function QuizRecordsListItem({ item, onPress }: Props) {
  const { owner, created, score } = item;
  return (
    <Touchable testID="quiz-record" onPress={() => onPress(owner)} style={styles.row}>
      <Avatar path={owner.avatarPath} size={40} />
      <View style={styles.names}>
        <Text category="s2" numberOfLines={1}>
          {owner.username}
        </Text>
        <Text category="c1" appearance="hint" numberOfLines={1}>
          <TimeAgo time={created} />
        </Text>
      </View>
      <Text category="label" style={styles.score}>
        {score}
      </Text>
      <Icon name="star" width={32} height={32} fill={GOLD} />
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: space(14),
    paddingHorizontal: space(4),
    outlineOffset: -2,
  },
  names: { flex: 1, marginHorizontal: space(3) },
  score: { fontSize: 14, marginRight: space(1) },
});
