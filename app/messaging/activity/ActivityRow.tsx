import { memo } from 'react';
import { View } from 'react-native';

import type { ActivityList } from '../../api/generated/activity';
import { RemoteImage } from '../../core/media/images';
import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Avatar } from '../../social/people/Avatar';
import { RowButton, RowButtonSpace } from '../../social/people/RowButton';
import { LinkedText } from '../../social/posts/LinkedText';
import type { TextLinks } from '../../social/posts/useTextLinks';
import { Picture, Text, TimeAgo, Touchable } from '../../ui';
import { entryPieces } from './entries';

interface Props {
  entry: ActivityList;
  links: TextLinks;
  onPress: (entry: ActivityList) => void;
  /** Without it there is no button. */
  onFollowBack?: (userId: string) => void;
  /** Keeps the button's place empty, or the second tap of a double tap would open the row. */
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
      <Touchable
        aria-label={entry.username}
        onPress={() => links.onUsernamePress(entry.username)}
        style={styles.avatar}
      >
        <Avatar path={entry.avatar} size={36} />
      </Touchable>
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
          <Picture source={new RemoteImage(entry.contentUrl).imageSource} style={styles.thumbnail} />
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
  avatar: {
    alignSelf: 'stretch',
    justifyContent: 'center',
    paddingLeft: space(4),
    paddingRight: space(3),
    outlineOffset: -2,
  },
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
    backgroundColor: theme['background-basic-color-3'],
  },
}));
