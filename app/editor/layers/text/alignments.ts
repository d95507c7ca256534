import { alignmentCenter, alignmentLeft, alignmentRight } from '../../../core/media/images';

export const alignmentIcons = { left: alignmentLeft, center: alignmentCenter, right: alignmentRight };

export type OfferedAlignment = keyof typeof alignmentIcons;

export const alignments = Object.keys(alignmentIcons) as OfferedAlignment[];

/** A saved text may have one that no button offers. */
export const offeredAlignment = (alignment: string): OfferedAlignment =>
  alignments.find((offered) => offered === alignment) ?? 'left';
