import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { useTheme } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { onKeys } from '../../platform/views/onKeys';
import { Text } from '../controls/Text';
import { Touchable } from '../controls/Touchable';
import { TouchArea } from '../controls/TouchArea';
import { HeartIconFill, HeartIconOutline, MessageCircleIconOutline } from '../icons/glyphIcons';
import { ShareIconOutline } from '../icons/pictureIcons';
import { type Copilot, type CopilotContext, Step } from '../Step';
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
  /** Wins over `tiny`. */
  playerTiny?: boolean;
}

const likedColor = '#FD354F';

const square = (size: number) => ({ width: size, height: size });

const variants = {
  regular: {
    icon: square(FeedActivityBarIcon_SIZE),
    likes: { marginHorizontal: 8 },
    comments: { marginHorizontal: 8 },
  },
  tiny: {
    icon: { ...square(12), marginLeft: 20 },
    likes: { marginHorizontal: 8 },
    comments: { marginHorizontal: 25 },
  },
  playerTiny: {
    icon: square(FeedActivityBarPlayerTinyIcon_SIZE),
    likes: { marginLeft: FeedActivityBarPlayerTinyIcon_GAP },
    comments: { marginLeft: FeedActivityBarPlayerTinyIcon_GAP },
  },
};

const variantOf = ({ tiny, playerTiny }: CountButtonProps) =>
  variants[playerTiny ? 'playerTiny' : tiny ? 'tiny' : 'regular'];

export function LikeButton(props: CountButtonProps & { likes: boolean }) {
  const { likes, count, playerTiny, onPress } = props;
  const quiet = useTheme()['color-primary-100'];
  const color = props.tintColor ?? quiet;
  const variant = variantOf(props);
  return (
    <Touchable
      role="checkbox"
      aria-checked={likes}
      aria-label={`${tr('common.like')}, ${count}`}
      onPress={onPress}
      {...onKeys({ ' ': () => onPress?.() })}
      style={styles.row}
    >
      <TouchArea />
      {likes
        ? HeartIconFill({ ...variant.icon, tintColor: playerTiny ? quiet : likedColor })
        : HeartIconOutline({ ...variant.icon, tintColor: color })}
      <Text category="c2" style={[variant.likes, { color }]}>
        {count}
      </Text>
    </Touchable>
  );
}

export function CommentsButton(props: CountButtonProps) {
  const { count, tiny, onPress } = props;
  const quiet = useTheme()['color-primary-100'];
  const color = props.tintColor ?? quiet;
  const variant = variantOf(props);
  return (
    <Touchable
      aria-label={tiny ? undefined : `${tr('common.comments')}, ${count}`}
      onPress={onPress}
      style={styles.row}
    >
      <TouchArea />
      {variant !== variants.tiny && MessageCircleIconOutline({ ...variant.icon, tintColor: color })}
      <Text category="c2" style={[variant.comments, { color }]}>
        {tiny ? tr('screens.comments.reply') : count}
      </Text>
    </Touchable>
  );
}

interface ShareButtonProps extends PostButtonProps {
  style?: StyleProp<ViewStyle>;
}

export function ShareButton({ context, ...rest }: ShareButtonProps & { context?: CopilotContext }) {
  const button = <PlainShareButton {...rest} />;
  return context ? <Step context={context}>{button}</Step> : button;
}

function PlainShareButton({ style, tintColor, onPress, copilot }: ShareButtonProps & { copilot?: Copilot }) {
  const quiet = useTheme()['color-primary-100'];
  return (
    <Touchable
      {...copilot}
      aria-label={tr('common.share')}
      onPress={onPress}
      style={[styles.row, styles.share, style]}
    >
      <TouchArea />
      {ShareIconOutline({ ...square(FeedActivityBarIcon_SIZE), tintColor: tintColor ?? quiet })}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  share: { marginHorizontal: 5 },
});
