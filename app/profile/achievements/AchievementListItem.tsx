import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Wl } from '../../social/people/Wl';
import { Picture, Text, TimeAgo, Touchable } from '../../ui';
import {
  AchievementListItem_HEIGHT,
  achievementPicture,
  type AchievementRecord,
  achievementTitle,
} from './achievementRows';

interface Props {
  item: AchievementRecord;
  onSelect?(item: AchievementRecord): void;
}

const SIDE = 90;

export const AchievementListItem = memo(function AchievementListItem({ item, onSelect }: Props) {
  const styles = useStyles();
  const picture = achievementPicture(item);
  const Row = onSelect ? Touchable : View;
  // A division's row has no title.
  const label = item.division ? `${tr('screens.profile.achievements.division')} ${item.division}` : undefined;
  return (
    <Row {...(onSelect && { 'aria-label': label, onPress: () => onSelect(item) })} style={styles.row}>
      <View aria-hidden>
        {'rank' in picture ? (
          <Wl rank={picture.rank} size={SIDE} />
        ) : (
          <Picture source={picture.source} fit="contain" style={styles.picture} />
        )}
      </View>
      <View style={styles.texts}>
        <Text category="s1" numberOfLines={2}>
          {achievementTitle(item)}
        </Text>
        {item.created && (
          <Text category="p2" appearance="hint">
            <TimeAgo time={item.created} />
          </Text>
        )}
      </View>
    </Row>
  );
});

const useStyles = makeStyles((theme) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(4),
    height: AchievementListItem_HEIGHT,
    paddingHorizontal: space(4),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: theme['border-basic-color-3'],
    outlineOffset: -2,
  },
  picture: { width: SIDE, height: SIDE },
  texts: { flex: 1, gap: 2 },
}));
