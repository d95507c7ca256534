import type { Ref } from 'react';
import { View, type ViewProps } from 'react-native';

import type { PostList } from '../../api/generated/postFragments';
import { landscapeVideoRatio } from '../../core/media/pickerParams';
import { makeStyles, useTheme } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { Like, type LikeHandle } from '../../social/posts/Like';
import { onKeys } from '../../platform/keyboard/onKeys';
import { Icon, Picture, Postponed } from '../../ui';
import { AnimatedPlaceholderImage } from './AnimatedPlaceholderImage';
import { ImageCarousel } from './ImageCarousel';

const HEART_SIZE = 150;

interface Props {
  content: PostList['content'];
  author: string;
  /** Replaces the tap for keyboards and screen readers. */
  onOpen?: () => void;
  heart: Ref<LikeHandle>;
}

/** A post's pictures. Their height comes from the record, so nothing jumps when they load. */
export function PostMedia({ content, author, onOpen, heart }: Props) {
  const styles = useStyles();
  const iconColor = useTheme()['text-disabled-color'];
  if (!content?.url) return null;
  if (content.contentType === 'video') {
    return (
      <View style={styles.video}>
        <Icon name="video-off-outline" width={48} height={48} tintColor={iconColor} />
      </View>
    );
  }

  const { id, url, carousel } = content;
  const [width, height] = [content.width ?? 0, content.height ?? 0];
  const aspectRatio = width > 0 && height > 0 ? width / height : 1;
  const label = `${tr('screens.contentCreator.layers.kinds.image')}, ${author}`;
  const button: ViewProps | undefined = onOpen && {
    role: 'button',
    tabIndex: 0,
    ...onKeys({ Enter: onOpen, ' ': onOpen }),
    accessibilityActions: [{ name: 'activate' }],
    onAccessibilityAction: onOpen,
  };
  return (
    <>
      {carousel.length > 0 ? (
        <Postponed
          of={content}
          standIn={<Picture source={{ uri: url }} fit="contain" style={styles.firstSlide} />}
          style={{ aspectRatio }}
        >
          {/* Keyed, or a recycled row would open at the slide where another post was left. */}
          <ImageCarousel
            key={id}
            {...{ label, onOpen }}
            slides={[url, ...carousel]}
            aspectRatio={aspectRatio}
          />
        </Postponed>
      ) : (
        <AnimatedPlaceholderImage
          accessible
          role="img"
          aria-label={label}
          {...button}
          uri={url}
          fit="fill"
          style={[styles.picture, { aspectRatio }]}
        />
      )}
      <View style={styles.heartArea}>
        <Like ref={heart} style={styles.heart} />
      </View>
    </>
  );
}

const useStyles = makeStyles((theme) => ({
  video: {
    aspectRatio: landscapeVideoRatio,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: theme['background-basic-color-2'],
  },
  // A focus ring outside the picture would be cut off at the screen's edge.
  picture: { outlineOffset: -2 },
  firstSlide: { flex: 1, backgroundColor: theme['background-basic-color-2'] },
  // The square at the top of the picture, or all of a picture that is lower.
  heartArea: {
    position: 'absolute',
    width: '100%',
    aspectRatio: 1,
    maxHeight: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  heart: { width: HEART_SIZE, height: HEART_SIZE },
}));
