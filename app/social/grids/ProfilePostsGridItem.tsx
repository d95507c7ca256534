import { StyleSheet, View } from 'react-native';

import type { PostGrid } from '../../api/generated/postFragments';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Icon, Picture, Touchable } from '../../ui';
import { trophyImage } from '../people/trophies';

/** Marks a post with several pictures. */
function PaginationLogo() {
  const styles = useStyles();
  return (
    <View testID="page-dots" style={styles.dots}>
      <View style={[styles.dot, styles.currentDot]} />
      <View style={styles.dot} />
      <View style={styles.dot} />
    </View>
  );
}

/** The thumbnail of a post. It fills its grid cell. */
export function ProfilePostsGridItem({ post, onPress }: { post: PostGrid; onPress(): void }) {
  const styles = useStyles();
  const { content, achievement } = post;
  const uri = content?.thumbUrl || content?.url;
  return (
    <Touchable
      aria-label={tr('screens.posts.createTitle')}
      activeOpacity={0.8}
      onPress={onPress}
      style={styles.cell}
    >
      {content?.contentType === 'video' ? (
        <View style={[styles.layer, styles.video]}>
          <Icon name="play-circle-outline" width={32} height={32} tintColor="white" />
        </View>
      ) : (
        <Picture source={uri ? { uri } : undefined} keepTop style={StyleSheet.absoluteFill} />
      )}
      {achievement ? (
        <View style={[styles.layer, styles.veil]}>
          <Picture source={trophyImage({ type: achievement })} fit="contain" style={styles.trophy} />
        </View>
      ) : (
        !!content?.carousel.length && <PaginationLogo />
      )}
    </Touchable>
  );
}

const useStyles = makeStyles((theme) => ({
  cell: {
    flex: 1,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'white',
    backgroundColor: theme['background-basic-color-3'],
  },
  layer: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  video: { backgroundColor: 'black' },
  veil: { backgroundColor: '#4C4C4C99' },
  trophy: { width: '70%', height: '70%' },
  dots: {
    position: 'absolute',
    bottom: 10,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 5,
    paddingHorizontal: 5,
    paddingVertical: 2.5,
    borderRadius: 5,
    backgroundColor: 'rgba(128, 128, 128, 0.3)',
  },
  dot: { width: 5, height: 5, borderRadius: 2.5, backgroundColor: 'white' },
  currentDot: { backgroundColor: theme['color-primary-active'] },
}));
