import outline0 from '../../assets/images/source/chemistry/0-stars-outline.png';
import badge0 from '../../assets/images/source/chemistry/0-stars.png';
import outline1 from '../../assets/images/source/chemistry/1-stars-outline.png';
import badge1 from '../../assets/images/source/chemistry/1-stars.png';
import outline2 from '../../assets/images/source/chemistry/2-stars-outline.png';
import badge2 from '../../assets/images/source/chemistry/2-stars.png';
import outline3 from '../../assets/images/source/chemistry/3-stars-outline.png';
import badge3 from '../../assets/images/source/chemistry/3-stars.png';
import linkModel from '../../assets/images/source/chemistry/old-chemistry.png';
import warning from '../../assets/images/source/chemistry/warning.png';

/** The stars on their dark disc, or a warning icon for a card out of position. */
export function chemistryBadge(points: number, wrongPosition?: boolean) {
  return (wrongPosition ? undefined : [badge0, badge1, badge2, badge3][points]) ?? warning;
}

/** The stars alone, for tinting. Unearned ones are outlines. */
export function chemistryStars(points: number) {
  return [outline0, outline1, outline2, outline3][points] ?? outline0;
}

export const chemistryModelPicture = (newChemistry: boolean) => (newChemistry ? outline3 : linkModel);
