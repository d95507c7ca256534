import { memo } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Polygon } from 'react-native-svg';

import { Picture } from '../../platform/pictures/Picture';
import { Touchable } from '../parts/Touchable';
import { playstyleIcon } from '../playstyleIcon';
import { playstyleOption } from './hiddenElements';

interface Props {
  playstyles: readonly string[] | null | undefined;
  cardWidth: number;
  cardHeight: number;
  /** The fill of the badges. */
  tintColor?: string | null;
  /** Their outline and icon. */
  borderColor?: string | null;
  /** Replaces the position at the card's left edge. */
  style?: StyleProp<ViewStyle>;
  smallCard?: boolean;
  onPress?: (index: number) => void;
}

interface ShapeProps {
  side: number;
  fill: string;
  ink: string;
}

const Pentagon = memo(function Pentagon({ side, fill, ink }: ShapeProps) {
  return (
    // With a width and a height, phones would cut both to whole points.
    <Svg
      viewBox="-15 -15 130 130"
      pointerEvents="none"
      style={{ position: 'absolute', width: side, aspectRatio: 1 }}
    >
      <Polygon
        points="25,5 75,5 100,40 50,95 0,40"
        fill={fill}
        stroke={ink}
        strokeWidth={7}
        strokeLinejoin="round"
      />
    </Svg>
  );
});

const Badge = memo(function Badge({ name, side, fill, ink }: ShapeProps & { name: string }) {
  return (
    <>
      <Pentagon side={side} fill={fill} ink={ink} />
      <Picture
        source={playstyleIcon(name).imageSource}
        fit="contain"
        tintColor={ink}
        style={{
          position: 'absolute',
          left: 0.15 * side,
          top: 0.15 * side,
          width: 0.7 * side,
          height: 0.7 * side,
        }}
      />
    </>
  );
});

export function PlaystylePlus(props: Props) {
  const { playstyles, cardWidth, cardHeight, tintColor, borderColor, style, smallCard, onPress } = props;
  if (!playstyles?.length) return null;
  const side = 0.13 * cardWidth;
  const place: ViewStyle = smallCard
    ? { left: 0.028 * cardWidth, bottom: 0.3 * cardHeight, minHeight: 2.5 * side }
    : { left: 0.024 * cardWidth, bottom: 0.42 * cardHeight };
  return (
    <View style={style ?? { position: 'absolute', width: side, justifyContent: 'center', ...place }}>
      {playstyles.map((name, index) => (
        <Touchable
          // A custom card may hold the same playstyle twice.
          key={index}
          option={playstyleOption(index)}
          onPress={onPress && (() => onPress(index))}
          style={{ width: side, height: 0.8 * side }}
        >
          <Badge name={name} side={side} fill={tintColor ?? 'grey'} ink={borderColor ?? 'white'} />
        </Touchable>
      ))}
    </View>
  );
}
