import { alignmentCenter, alignmentLeft, alignmentRight } from '../../../core/media/images';

export const alignmentIcons = { left: alignmentLeft, center: alignmentCenter, right: alignmentRight };

export type OfferedAlignment = keyof typeof alignmentIcons;

export const alignments = Object.keys(alignmentIcons) as OfferedAlignment[];

/** A saved text may have an alignment that no button offers. It counts as "left". */
export const offeredAlignment = (alignment: string): OfferedAlignment =>
  alignments.find((offered) => offered === alignment) ?? 'left';
