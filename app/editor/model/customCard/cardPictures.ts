/*
 * Chooses the picture and the tint for each picture role of a card layout, and reads the
 * replaceable pictures back from a finished card. On a rebuild, the result of `keptPictures` can
 * go into `cardPictures`, where it takes precedence over the player's own face and badges. The
 * tags link the two directions: a picture is found again only by the tag it was given here.
 */
import type { PlayerList } from '../../../api/generated/playerFragments';
import { cardColors, chemistryTint, OWN_CHEMISTRY_STYLE, SILHOUETTE } from '../../../cards/cardColors';
import {
  cardIcon,
  remoteChemistryIcon,
  remoteClubsIcon,
  remoteLeaguesIcon,
  remoteNationsIcon,
} from '../../../cards/cardSources';
import { isLocalFileUrl } from '../../../core/media/localFiles';
import { RemoteImage } from '../../../core/media/RemoteImage';
import { tinyCardIcon } from '../../../core/media/tinyCardIcon';
import { chemistryStyles, isHeroCard } from '../../../game/tables';
import { defaultImage, type ImageSource, serializableImage } from '../imageSources';
import type { DocumentContent, ImageDraggable, PlayerCard } from '../layers';
import { layersOf } from '../usedInDocument';
import type { PictureRole } from './cardElements';
import { PlayerItemTag as Tag } from './PlayerItemTag';

/** The face and the badges that the user may have chosen. They replace the player's own. */
export type KeptPictures = Partial<Record<'image' | 'nation' | 'club' | 'league', ImageSource>>;

type CardPicture = Pick<ImageDraggable, 'source' | 'tag' | 'tintColor'>;

/** An unknown style has no picture, and a card with a missing picture can't be captured. */
const hasIcon = (style: string) => style === OWN_CHEMISTRY_STYLE || Object.hasOwn(chemistryStyles, style);

/**
 * The frames come from the layout, so the same pictures fit each form; only the art depends on
 * `tiny`.
 */
export function cardPictures(
  player: PlayerList,
  tiny: boolean,
  kept: KeptPictures,
  { chemistryStyle = OWN_CHEMISTRY_STYLE, blur }: Partial<PlayerCard> = {},
): Record<PictureRole, CardPicture> {
  const { avatar, nation, club, league, playerVersion } = player;
  const { image: art, season } = playerVersion;
  const face = avatar ? new RemoteImage(avatar) : defaultImage();
  const leagueBadge = remoteLeaguesIcon(league, season);
  // A hero has the league's badge in the club's place too, unless another club picture was kept.
  const clubBadge = isHeroCard(player) ? leagueBadge : remoteClubsIcon(club, season);
  // The flag follows the player's own season, while the badges and the art follow the design's. A
  // player of season 17 on a design of season 22 gets the flag of 17.
  const flag = remoteNationsIcon(nation, player.season);
  const servedArt = (tiny ? tinyCardIcon : cardIcon)(art, season);
  // The default covers only an undefined style. An empty one stays empty and gets no icon, whereas
  // an unknown one becomes 'basic'.
  const chemistry = chemistryStyle && (hasIcon(chemistryStyle) ? chemistryStyle : 'basic');
  const { top } = cardColors(playerVersion);
  return {
    art: { source: isLocalFileUrl(art) ? new RemoteImage(art) : servedArt },
    image: { source: kept.image ?? face, tag: Tag.Image, tintColor: blur ? SILHOUETTE : undefined },
    nation: { source: kept.nation ?? flag, tag: Tag.Nation },
    club: { source: kept.club ?? clubBadge, tag: Tag.Club },
    league: { source: kept.league ?? leagueBadge, tag: Tag.League },
    chemistry: {
      source: chemistry ? remoteChemistryIcon(chemistry) : new RemoteImage(''),
      tag: Tag.Chemistry,
      tintColor: chemistryTint(chemistry, top),
    },
    firstOwner: {
      source: serializableImage('firstOwner', 'firstOwner'),
      tintColor: top,
    },
  };
}

/**
 * Takes what the layers show, whether or not the user chose it. A tag without a layer gives
 * undefined, and `cardPictures` then falls back to the player's own picture.
 */
export function keptPictures(card: DocumentContent): KeptPictures {
  const shown = (tag: Tag) => layersOf(card, 'image').find((layer) => layer.tag === tag)?.source;
  return {
    image: shown(Tag.Image),
    nation: shown(Tag.Nation),
    club: shown(Tag.Club),
    league: shown(Tag.League),
  };
}
