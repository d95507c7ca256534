import type { PlayerList } from '../../../api/generated/playerFragments';
import { cardColors, OWN_CHEMISTRY_STYLE } from '../../../cards/cardColors';
import {
  cardIcon,
  remoteChemistryIcon,
  remoteClubsIcon,
  remoteLeaguesIcon,
  remoteNationsIcon,
} from '../../../cards/cardSources';
import { RemoteImage } from '../../../core/media/images';
import { isLocalFileUrl } from '../../../core/media/localFiles';
import { isHeroCard } from '../../../game/tables';
import { tinyCardIcon } from '../../../core/media/tinyCardIcon';
import { defaultImage, type ImageSource, serializableImage } from '../imageSources';
import type { DocumentContent, ImageDraggable } from '../layers';
import { layersOf } from '../usedInDocument';
import type { PictureRole } from './cardElements';
import { PlayerItemTag as Tag } from './PlayerItemTag';

/** The face and the badges that the user may have chosen. They take the place of the player's own. */
export type KeptPictures = Partial<Record<'image' | 'nation' | 'club' | 'league', ImageSource>>;

type CardPicture = Pick<ImageDraggable, 'source' | 'tag' | 'tintColor'>;

export function cardPictures(
  player: PlayerList,
  tiny: boolean,
  kept: KeptPictures,
): Record<PictureRole, CardPicture> {
  const { avatar, nation, club, league, playerVersion } = player;
  const { image: art, season } = playerVersion;
  const face = avatar ? new RemoteImage(avatar) : defaultImage();
  const leagueBadge = remoteLeaguesIcon(league, season);
  const clubBadge = isHeroCard(player) ? leagueBadge : remoteClubsIcon(club, season);
  const flag = remoteNationsIcon(nation, player.season);
  const servedArt = (tiny ? tinyCardIcon : cardIcon)(art, season);
  return {
    art: { source: isLocalFileUrl(art) ? new RemoteImage(art) : servedArt },
    image: { source: kept.image ?? face, tag: Tag.Image },
    nation: { source: kept.nation ?? flag, tag: Tag.Nation },
    club: { source: kept.club ?? clubBadge, tag: Tag.Club },
    league: { source: kept.league ?? leagueBadge, tag: Tag.League },
    chemistry: { source: remoteChemistryIcon(OWN_CHEMISTRY_STYLE), tag: Tag.Chemistry },
    firstOwner: {
      source: serializableImage('firstOwner', 'firstOwner'),
      tintColor: cardColors(playerVersion).top,
    },
  };
}

export function keptPictures(card: DocumentContent): KeptPictures {
  const shown = (tag: Tag) => layersOf(card, 'image').find((layer) => layer.tag === tag)?.source;
  return {
    image: shown(Tag.Image),
    nation: shown(Tag.Nation),
    club: shown(Tag.Club),
    league: shown(Tag.League),
  };
}
