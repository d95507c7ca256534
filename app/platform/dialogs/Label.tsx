// oxlint-disable-next-line no-restricted-imports -- the UI kit is in a higher layer
import { Text, type TextProps } from 'react-native';

import { useLook } from './look';

interface Props extends TextProps {
  size?: number;
  bold?: boolean;
  color?: string;
}

export function Label({ size = 15, bold, color, style, ...rest }: Props) {
  const look = useLook();
  const type = { fontSize: size, lineHeight: Math.round(size * 1.4), color: color ?? look.text };
  return <Text allowFontScaling={false} style={[bold ? look.boldFont : look.font, type, style]} {...rest} />;
}
