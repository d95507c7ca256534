import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { avatarPlaceholder, avatarPlaceholderThumb } from '../../core/media/images';
import { RemoteImage } from '../../core/media/RemoteImage';
import { makeStyles } from '../../core/theme/ThemeContext';
import { Picture, Touchable } from '../../ui';
import type { Copilot } from '../../ui/Step';
import {
  type Award,
  awardTitles,
  monthRankImage,
  showAchievementMessage,
  showPeriodRankMessage,
  trophyImage,
  weekRankImage,
  wornBadges,
} from './trophies';

interface Props {
  path: string | null | undefined;
  size: number;
  /** The user's `activeBadges`. They extend beyond the photo, so leave some space around it. */
  badges?: readonly Award[] | null;
  containerStyle?: StyleProp<ViewStyle>;
  copilot?: Copilot;
}

/** A user's round photo with their awards. */
export function Avatar({ path, size, badges, containerStyle, copilot }: Props) {
  const styles = useStyles();
  const placeholder = (size < 80 ? avatarPlaceholderThumb : avatarPlaceholder).imageSource;
  const worn = wornBadges(badges ?? []);
  return (
    <View {...copilot} style={[{ width: size, height: size }, containerStyle]}>
      <View style={[styles.ring, { borderRadius: size / 2 }]}>
        <Picture
          source={path ? new RemoteImage(path).imageSource : placeholder}
          fallback={placeholder}
          style={[styles.photo, { borderRadius: size / 2 }]}
        />
      </View>
      {worn.month && <WornBadge spot="month" badge={worn.month} />}
      {worn.trophy && <WornBadge spot="trophy" badge={worn.trophy} />}
      {worn.week && <WornBadge spot="week" badge={worn.week} />}
    </View>
  );
}

const spots = StyleSheet.create({
  // Only the bottom of the wreath takes taps: the rest covers the face, which opens the profile.
  month: { position: 'absolute', left: 0, top: '75%', width: '100%', height: '40%' },
  trophy: { position: 'absolute', left: '-15%', top: '-7%', width: '60%', height: '60%' },
  week: { position: 'absolute', right: '-15%', top: '-7%', width: '60%', height: '60%' },
});
const pictures = { month: monthRankImage, trophy: trophyImage, week: weekRankImage };
const wholeWreath: ViewStyle = { top: '-100%', bottom: '-50%', pointerEvents: 'none' };

function WornBadge({ spot, badge }: { spot: keyof typeof spots; badge: Award }) {
  const explain = () =>
    spot === 'trophy' ? showAchievementMessage(badge.type) : showPeriodRankMessage(spot, badge);
  return (
    // The role isn't "button", because avatars are inside buttons and browsers don't allow nested ones.
    <Touchable role="img" aria-label={awardTitles[spot]} onPress={explain} style={spots[spot]}>
      <View style={[StyleSheet.absoluteFill, spot === 'month' && wholeWreath]}>
        <Picture source={pictures[spot](badge)} fit="contain" style={StyleSheet.absoluteFill} />
      </View>
    </Touchable>
  );
}

const useStyles = makeStyles((theme) => ({
  ring: {
    flex: 1,
    padding: 3,
    backgroundColor: theme['text-control-color'],
    // Without a border, the white ring would be invisible on a white background.
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: theme['border-basic-color-4'],
  },
  photo: { flex: 1, backgroundColor: theme['background-basic-color-4'] },
}));
