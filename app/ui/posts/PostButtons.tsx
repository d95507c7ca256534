import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { useTheme } from '../../core/theme/ThemeContext';
import { formatPrice } from '../../i18n/numbers';
import { tr } from '../../i18n/tr';
import { onKeys } from '../../platform/keyboard/onKeys';
import { Text } from '../controls/Text';
import { Touchable } from '../controls/Touchable';
import { TouchArea } from '../controls/TouchArea';
import {
  DownloadIconOutline,
  HeartIconFill,
  HeartIconOutline,
  ImageIconOutline,
  MessageCircleIconOutline,
  SendPostIconOutline,
} from '../icons/glyphIcons';
import type { IconRenderer } from '../icons/Icon';
import { ShareIconOutline } from '../icons/pictureIcons';
import { type CopilotContext, Step, TouchableOpacityStep } from '../Step';
import {
  FeedActivityBarIcon_SIZE,
  FeedActivityBarPlayerTinyIcon_GAP,
  FeedActivityBarPlayerTinyIcon_SIZE,
} from './actionBarSizes';

interface PostButtonProps {
  onPress?: () => void;
  tintColor?: string;
}

interface CountButtonProps extends PostButtonProps {
  count: number;
  tiny?: boolean;
  /** Takes precedence over `tiny`. */
  playerTiny?: boolean;
}

export const LIKED_COLOR = '#FD354F';

const square = (size: number) => ({ width: size, height: size });

const gridCount = { marginLeft: FeedActivityBarPlayerTinyIcon_GAP, fontSize: 10 };

const variants = {
  regular: {
    icon: square(FeedActivityBarIcon_SIZE),
    likes: { marginHorizontal: 8 },
    comments: { marginHorizontal: 8 },
    write: String,
  },
  tiny: {
    icon: { ...square(12), marginLeft: 20 },
    likes: { marginHorizontal: 8 },
    comments: { marginHorizontal: 25 },
    write: String,
  },
  playerTiny: {
    icon: square(FeedActivityBarPlayerTinyIcon_SIZE),
    likes: gridCount,
    comments: gridCount,
    // Three counts share a third of the screen's width. With all digits, they would overlap the next card's.
    write: formatPrice,
  },
};

const variantOf = ({ tiny, playerTiny }: Partial<CountButtonProps>) =>
  variants[playerTiny ? 'playerTiny' : tiny ? 'tiny' : 'regular'];

interface LikeToggleProps {
  likes: boolean;
  count: number;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Makes a heart and its count one checkbox for touch, keyboard and screen readers. */
export function LikeToggle({ likes, count, onPress, style, children }: LikeToggleProps) {
  return (
    <Touchable
      role="checkbox"
      aria-checked={likes}
      aria-label={`${tr('screens.posts.like')}, ${count}`}
      onPress={onPress}
      {...onKeys({ ' ': () => onPress?.() })}
      style={style}
    >
      <TouchArea />
      {children}
    </Touchable>
  );
}

export function LikeButton(props: CountButtonProps & { likes: boolean }) {
  const { likes, count, playerTiny, onPress } = props;
  const defaultColor = useTheme()['color-primary-100'];
  const color = props.tintColor ?? defaultColor;
  const variant = variantOf(props);
  return (
    <LikeToggle likes={likes} count={count} onPress={onPress} style={styles.row}>
      {likes
        ? HeartIconFill({ ...variant.icon, tintColor: playerTiny ? defaultColor : LIKED_COLOR })
        : HeartIconOutline({ ...variant.icon, tintColor: color })}
      <Text category="c2" style={[variant.likes, { color }]}>
        {variant.write(count)}
      </Text>
    </LikeToggle>
  );
}

export function CommentsButton(props: CountButtonProps) {
  const { count, tiny, onPress } = props;
  const defaultColor = useTheme()['color-primary-100'];
  const color = props.tintColor ?? defaultColor;
  const variant = variantOf(props);
  return (
    <Touchable
      aria-label={tiny ? undefined : `${tr('screens.comments.title')}, ${count}`}
      onPress={onPress}
      style={styles.row}
    >
      <TouchArea />
      {variant !== variants.tiny && MessageCircleIconOutline({ ...variant.icon, tintColor: color })}
      <Text category="c2" style={[variant.comments, { color }]}>
        {tiny ? tr('screens.comments.reply') : variant.write(count)}
      </Text>
    </Touchable>
  );
}

interface IconButtonProps extends PostButtonProps {
  /** Makes the button the target of a tour's step. */
  context?: CopilotContext;
  style?: StyleProp<ViewStyle>;
}

export const ShareButton = (props: IconButtonProps) => (
  <IconButton {...props} icon={ShareIconOutline} label={tr('common.share')} />
);

export const SendButton = (props: IconButtonProps) => (
  <IconButton {...props} icon={SendPostIconOutline} label={tr('screens.posts.sendToChat')} />
);

export const DownloadButton = (props: IconButtonProps) => (
  <IconButton {...props} icon={DownloadIconOutline} label={tr('screens.posts.saveImage')} />
);

export const PlayerPostsButton = (props: IconButtonProps & CountButtonProps) => (
  <IconButton
    {...props}
    icon={ImageIconOutline}
    label={`${tr('screens.feed.playerPosts')}, ${props.count}`}
  />
);

type DrawnButtonProps = IconButtonProps & Partial<CountButtonProps> & { icon: IconRenderer; label: string };

function IconButton(props: DrawnButtonProps) {
  const { icon, label, count, context, style, onPress } = props;
  const defaultColor = useTheme()['color-primary-100'];
  const color = props.tintColor ?? defaultColor;
  const variant = variantOf(props);
  return (
    <Step context={context}>
      <TouchableOpacityStep
        aria-label={label}
        onPress={onPress}
        style={[styles.row, count === undefined && styles.bareIcon, style]}
      >
        <TouchArea />
        {icon({ ...variant.icon, tintColor: color })}
        {count !== undefined && (
          <Text category="c2" style={[variant.comments, { color }]}>
            {variant.write(count)}
          </Text>
        )}
      </TouchableOpacityStep>
    </Step>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  bareIcon: { marginHorizontal: 5 },
});
