import type { FontKey } from '../../core/theme/fonts';
import type { Share, SheetStyle } from '../sheets';

type Shares<Name extends string> = { [Key in Name]?: Share };
type Offsets = Shares<'left' | 'right' | 'top' | 'bottom' | 'width'>;
type Margins = Shares<'marginLeft' | 'marginRight' | 'marginTop' | 'marginBottom'>;
type Arrangement = Pick<SheetStyle, 'alignItems' | 'justifyContent'>;

/** The line height defaults to the font size. */
interface Font {
  fontFamily: FontKey;
  fontSize: Share;
  lineHeight?: Share;
}

interface Badge extends Margins {
  width: Share;
  /** Defaults to the width. */
  height?: Share;
  /** Taken out of the bar's layout. Its margins count from its normal place there. */
  loose?: boolean;
  /** Invisible, but it takes taps. */
  hidden?: boolean;
}

/** A card of seasons 10 to 18. Lengths are shares of its width (W) or height (H). */
export interface ShortLayout {
  /** The distance from the card's edge to the origin of the bars' margins. */
  inset?: Share | number;
  face: { right: Share; bottom: Share; width?: Share };
  /** Its padding cuts a long name before it reaches the rim of the art. */
  name: Font & Offsets & Margins & Shares<'paddingHorizontal'>;
  rating: Font & Margins;
  position: Font & Margins;
  /** The font size of a three-letter position, which would otherwise not fit beside the rating. */
  longPositionSize?: Share;
  /** Holds badge and flag, and rating and position too unless there is a horizontal bar. */
  verticalBar: Margins & Offsets & Arrangement;
  horizontalBar?: Margins & Offsets & Arrangement;
  club: Badge;
  nation: Badge;
  /** The flag comes first, so that the badge is drawn over it. */
  clubOnTop?: boolean;
  /** The season whose flag pictures are used; "24" when absent. */
  nationSeason?: string;
  /** A large flag that shows through the card art. */
  backdropFlag?: { top: Share; left: Share; width: Share };
  dontUppercaseName?: boolean;
}

export interface RegularLayout extends ShortLayout {
  stats: Offsets & { paddingLeft: Share };
  statFont: {
    value: FontKey;
    label: FontKey;
    size: Share;
    lineFactor: number;
    /** Scales the font size but not the line height, where the two columns would otherwise touch. */
    fit?: number;
    evenValues?: boolean;
  };
  /** A field player's last stat is called "HEA". */
  heading?: boolean;
  chemistry?: Font & Offsets;
}
