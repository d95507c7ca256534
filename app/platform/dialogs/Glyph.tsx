import Svg, { Path } from 'react-native-svg';

const strokes = {
  success: 'M6 12.5l4 4 8-9',
  info: 'M12 11v6.5M12 6.5v.1',
  warning: 'M12 6.5V13M12 17.5v.1',
  danger: 'M12 6.5V13M12 17.5v.1',
  close: 'M6 6l12 12M18 6L6 18',
  switchCamera: 'M4.5 10.5a7.6 7.6 0 0 1 14-2.5M19.5 13.5a7.6 7.6 0 0 1-14 2.5M19 4v4.5h-4.5M5 20v-4.5h4.5',
};

/** The few icons of this layer, which can't import those of `app/ui`. */
export function Glyph({ name, size, color }: { name: keyof typeof strokes; size: number; color: string }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      <Path
        d={strokes[name]}
        fill="none"
        stroke={color}
        strokeWidth={2.4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}
