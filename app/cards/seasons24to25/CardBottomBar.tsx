/*
 * Draws the row of badges at the bottom of a card. It first lists pairs of option and picture,
 * then turns each pair into the same kind of tappable image.
 */
import { View } from 'react-native';

import { CardOption } from '../../game/enums';
import { isHeroCard, isIconCard } from '../../game/tables';
import type { OnCardPress } from '../cardInputs';
import type { CardPlayer } from '../cardRecords';
import { remoteClubsIcon, remoteLeaguesIcon, remoteNationsIcon } from '../cardSources';
import { TouchableImage } from '../parts/Touchable';
import type { LayoutSheet } from './layouts';

interface Props {
  sheet: LayoutSheet;
  player: CardPlayer;
  hidden: readonly CardOption[];
  onPress: OnCardPress | undefined;
}

/** Nation, league and club; heroes and icons have no club. */
export function CardBottomBar({ sheet, player, hidden, onPress }: Props) {
  const { nation, league, club, season } = player;
  // For heroes and icons the club entry is left out, so the row has two badges. A club that is
  // merely listed in `hidden` still gets its image, with the flag set.
  const hasClub = !isHeroCard(player) && !isIconCard(player);
  // The order here is the order in the row. Each option must occur once, since it is also the
  // React key.
  const badges = [
    { option: CardOption.Nation, image: remoteNationsIcon(nation, season) },
    { option: CardOption.League, image: remoteLeaguesIcon(league, season) },
    ...(hasClub ? [{ option: CardOption.Club, image: remoteClubsIcon(club, season) }] : []),
  ];
  return (
    <View style={sheet.badgeRow}>
      {badges.map(({ option, image }) => (
        <TouchableImage
          key={option}
          source={image.imageSource}
          style={sheet.badge}
          hidden={hidden.includes(option)}
          option={option}
          onPress={onPress}
        />
      ))}
    </View>
  );
}
