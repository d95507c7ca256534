import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

interface Props {
  fill: string;
  stroke?: string;
  style: StyleProp<ViewStyle>;
}

/** The outline of a card, stretched to the size in `style`. */
export const CardShape = ({ fill, stroke, style }: Props) => (
  <Svg viewBox="0 0 92 128" preserveAspectRatio="none" style={style}>
    <Path
      d="M18 2h56q2 10 16 12v84q0 8-7 11l-33 16q-4 2-8 0L9 109q-7-3-7-11V14q14-2 16-12z"
      fill={fill}
      stroke={stroke}
      strokeWidth={1.5}
      strokeLinejoin="round"
    />
  </Svg>
);
