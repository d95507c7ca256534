/*
 * Describes the sizes and places for the full-size and the short card, along with the opacities of
 * their colour bars. Lengths are mostly strings that give a share of the card's height (H) or
 * width (W), to be scaled when the size is known. Common fragments are spread into both sheets, so
 * a change to one affects both cards.
 */
import { defineSheet, type Scaled } from '../sheets';

/**
 * Without `as const` the font name would widen to a plain string and no longer match the allowed
 * fonts.
 */
const medium = { fontFamily: 'DINPro-CondensedMedium' } as const;
const bold = { fontFamily: 'DINPro-CondensedBold' } as const;
const column = { alignSelf: 'center', alignItems: 'center' } as const;
const name = { position: 'absolute', textAlign: 'center', paddingHorizontal: '0.02W' } as const;
// Lets a text grow past its narrow column on both sides instead of breaking.
const spilling = { marginHorizontal: '-0.05H', minWidth: '0.066H', textAlign: 'center' } as const;

/**
 * On a card 400 high the name starts at 210.4 with letters of 29.2, and the stats run from 240 to
 * 356. Moving one therefore means checking the other.
 */
export const regular = defineSheet({
  column: { ...column, flex: 0.25, height: '0.69H', marginTop: '-0.04H', marginLeft: '0.123H' },
  rating: { ...medium, ...spilling, fontSize: '0.116H' },
  position: { ...medium, ...spilling, fontSize: '0.0666H' },
  nation: { width: '0.09H', height: '0.09H' },
  club: { width: '0.09H', height: '0.09H', marginVertical: '0.015H' },
  shortLine: { width: '0.066H', height: 1 },
  name: { ...name, ...bold, top: '0.526H', left: '0.083H', width: '0.76W', fontSize: '0.073H' },
  stats: {
    position: 'absolute',
    top: '0.6H',
    left: '0.116H',
    width: '0.673W',
    height: '0.29H',
    alignItems: 'center',
  },
  longLine: { width: '0.673W', height: 1 },
  statColumns: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    marginTop: '0.01H',
    marginBottom: '0.016H',
  },
  statColumn: { marginLeft: '0.02H' },
  divider: { width: 1 },
  statValue: { ...bold, fontSize: '0.07H', lineHeight: '0.066H', minWidth: '0.09H', marginLeft: '0.013H' },
  statLabel: { ...medium, fontSize: '0.07H', lineHeight: '0.066H' },
  chemistry: { width: '0.065H', height: '0.065H', marginTop: '0.005H' },
});

/**
 * The fraction is worked out when the module loads; on a card 280 high the badge is 40 high.
 */
const shortBadge = { width: '0.2W', height: `${1 / 7}H` } as const;

/**
 * The chemistry icon is centred by a left edge at half the width and a margin of minus half its
 * own size. On a card 200 by 300 it is 42 wide and spans 79 to 121. It shares its top with the
 * name because only one of them is shown.
 */
export const short = defineSheet({
  column: { ...column, flex: 0.35, height: '0.6H', left: -2, marginLeft: `${1 / 9}H` },
  rating: { ...medium, ...spilling, fontSize: `${1 / 7}H` },
  position: { ...medium, ...spilling, fontSize: `${1 / 12}H` },
  nation: shortBadge,
  club: shortBadge,
  name: { ...name, ...medium, top: '0.72H', left: '0.12H', right: '0.12H', fontSize: '0.09H' },
  chemistry: {
    position: 'absolute',
    top: '0.72H',
    left: '0.5W',
    marginLeft: '-0.07H',
    width: '0.14H',
    height: '0.14H',
  },
});

/** The opacity of the bar colour from the top of the column to its bottom. */
export const barAlphas = { regular: ['00', 'F0', '40'], short: ['00', '90', 'F0', '90', '20'] };

/**
 * Derived from the sheets, so a key added or removed above reaches the components' types at once.
 */
export type RegularSheet = Scaled<typeof regular>;
export type ShortSheet = Scaled<typeof short>;
