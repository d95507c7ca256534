import { memo } from 'react';
import { View } from 'react-native';

import type { ActivityList } from '../../api/generated/activity';
import { RemoteImage } from '../../core/media/RemoteImage';
import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Avatar } from '../../social/people/Avatar';
import { RowButton, RowButtonSpace } from '../../social/people/RowButton';
import { LinkedText } from '../../social/posts/LinkedText';
import type { TextLinks } from '../../social/posts/useTextLinks';
import { Picture, Postponed, Text, TimeAgo, Touchable } from '../../ui';
import { entryPieces } from './entries';

const AVATAR = 36;

interface Props {
  entry: ActivityList;
  links: TextLinks;
  onPress: (entry: ActivityList) => void;
  /** Without it there is no button. */
  onFollowBack?: (userId: string) => void;
  /** Leaves the button's space empty, or the second tap of a double tap would open the row. */
  hadButton: boolean;
}

export const ActivityRow = memo(function ActivityRow({
  entry,
  links,
  onPress,
  onFollowBack,
  hadButton,
}: Props) {
  const styles = useStyles();
  const [linked, plain] = entryPieces(entry);
  return (
    <View role="group" style={styles.row}>
      <Postponed of={entry} style={styles.author}>
        <Touchable
          aria-label={entry.username}
          onPress={() => links.onUsernamePress(entry.username)}
          style={styles.avatar}
        >
          <Avatar path={entry.avatar} size={AVATAR} />
        </Touchable>
      </Postponed>
      <Touchable onPress={() => onPress(entry)} style={styles.body}>
        <View style={styles.texts}>
          <Text category="p2">
            <LinkedText {...links} inButton>
              {linked}
            </LinkedText>
            {plain}
          </Text>
          <Text category="c1" appearance="hint">
            <TimeAgo time={entry.time} bare />
          </Text>
        </View>
        {!!entry.contentUrl && (
          <Postponed of={entry} style={styles.thumbnail}>
            <Picture source={new RemoteImage(entry.contentUrl).imageSource} style={styles.picture} />
          </Postponed>
        )}
      </Touchable>
      {onFollowBack ? (
        <RowButton onPress={() => onFollowBack(entry.userId)}>{tr('screens.search.follow')}</RowButton>
      ) : (
        hadButton && <RowButtonSpace />
      )}
    </View>
  );
});

const useStyles = makeStyles((theme) => ({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 60, paddingRight: space(4) },
  author: { alignSelf: 'stretch', width: space(4) + AVATAR + space(3) },
  avatar: { flex: 1, justifyContent: 'center', paddingLeft: space(4), outlineOffset: -2 },
  body: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space(3),
    paddingVertical: space(2),
    outlineOffset: -2,
  },
  texts: { flex: 1, gap: 2 },
  thumbnail: {
    width: 60,
    height: 60,
    borderRadius: space(2),
    overflow: 'hidden',
    backgroundColor: theme['background-basic-color-3'],
  },
  picture: { flex: 1 },
}));
