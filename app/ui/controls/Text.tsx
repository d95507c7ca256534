import type { ComponentProps } from 'react';
// oxlint-disable-next-line no-restricted-imports -- the kit's own component, with font scaling off
import { Text as BareText, StyleSheet } from 'react-native';

import { useTheme } from '../../core/theme/ThemeContext';
import { type Status, statusTextColor } from './status';
import { textStyle } from './textStyle';

// No line heights: they would clip the letters when a caller sets a larger font size.
const categories = StyleSheet.create({
  h1: { ...textStyle.headline, fontSize: 34, letterSpacing: -0.8 },
  h2: { ...textStyle.headline, fontSize: 30, letterSpacing: -0.6 },
  h3: { ...textStyle.headline, fontSize: 26, letterSpacing: -0.5 },
  h4: { ...textStyle.headline, fontSize: 23, letterSpacing: -0.4 },
  h5: { ...textStyle.headline, fontSize: 20, letterSpacing: -0.3 },
  h6: { ...textStyle.headline, fontSize: 17, letterSpacing: -0.2 },
  s1: { ...textStyle.subtitle, fontSize: 15 },
  s2: { ...textStyle.subtitle, fontSize: 13 },
  p1: { ...textStyle.paragraph, fontSize: 15 },
  p2: { ...textStyle.paragraph, fontSize: 13 },
  c1: { ...textStyle.caption1, fontSize: 12 },
  c2: { ...textStyle.subtitle, fontSize: 12 },
  label: { ...textStyle.headline, fontSize: 12 },
});

export interface TextProps extends ComponentProps<typeof BareText> {
  category?: keyof typeof categories;
  appearance?: 'default' | 'hint';
  status?: Status;
}

export function Text({ category = 'p1', appearance, status = 'basic', style, ...rest }: TextProps) {
  const color = useTheme()[appearance === 'hint' ? 'text-hint-color' : statusTextColor[status]];
  return <BareText {...rest} allowFontScaling={false} style={[categories[category], { color }, style]} />;
}
