import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { space } from '../../core/theme/metrics';
import { useTheme } from '../../core/theme/ThemeContext';
import { type GlyphName, Icon, Picture, type PictureSource, Text, TouchArea } from '../../ui';
import { type CopilotContext, Step, TouchableOpacityStep, ViewStep } from '../../ui/Step';

export interface PlayerAttributeProps {
  title: string;
  text?: string | number | null;
  /** Takes precedence over `image`. */
  iconName?: GlyphName;
  image?: PictureSource | ((style: ImageStyle) => ReactNode) | null;
  rounded?: boolean;
  /** Uses the theme's text colour. By default the tile is white, for dark backgrounds. */
  dynamicMode?: boolean;
  centred?: boolean;
  /** Replaces the tile's own margin and minimum width. */
  style?: StyleProp<ViewStyle>;
  onPress?: () => void;
  context?: CopilotContext;
}

/** One labelled fact of a user or a player: "CLUB" above a badge and a name. */
export function PlayerAttribute({
  title,
  text,
  iconName,
  image,
  rounded,
  dynamicMode,
  centred,
  style = styles.tile,
  onPress,
  context,
}: PlayerAttributeProps) {
  const color = useTheme()[dynamicMode ? 'text-basic-color' : 'text-control-color'];
  const Frame = onPress ? TouchableOpacityStep : ViewStep;

  function picture() {
    if (iconName) return <Icon name={iconName} width={SIDE} height={SIDE} fill={color} style={styles.gap} />;
    if (typeof image === 'function') return image(styles.gap);
    if (!image) return null;
    return (
      <Picture source={image} fit="contain" style={[styles.picture, styles.gap, rounded && styles.round]} />
    );
  }

  return (
    <Step context={context}>
      <Frame {...(onPress && { onPress })} style={[style, centred && styles.centred]}>
        {onPress && <TouchArea />}
        <Text
          category="c1"
          numberOfLines={2}
          style={[styles.title, centred && styles.centredTitle, { color }]}
        >
          {title.toUpperCase()}
        </Text>
        <View style={styles.value}>
          {picture()}
          <Text category="s2" numberOfLines={2} style={[styles.text, { color }]}>
            {text}
          </Text>
        </View>
      </Frame>
    </Step>
  );
}

const SIDE = 18;

const styles = StyleSheet.create({
  tile: { marginBottom: space(2), minWidth: 85 },
  centred: { alignItems: 'center' },
  centredTitle: { textAlign: 'center' },
  title: { fontSize: 9, letterSpacing: 0.2, opacity: 0.75 },
  value: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%', minHeight: SIDE, marginTop: 2 },
  picture: { width: SIDE, height: SIDE },
  gap: { marginRight: 3 },
  round: { borderRadius: SIDE / 2 },
  text: { flexShrink: 1, marginLeft: space(1), fontSize: 12 },
});
