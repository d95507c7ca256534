import dayjs from 'dayjs';

import type { UserDetails } from '../../api/generated/userFragments';
import { remoteClubsIcon, remoteNationsIcon } from '../../cards/cardSources';
import { nations } from '../../game/tables';
import { tr } from '../../i18n/tr';
import type { PlayerAttributeProps } from '../../social/people/PlayerAttribute';
import { defaultRank, isRanked, rankTitle } from '../../social/people/ranks';

export interface InfoTile extends Pick<PlayerAttributeProps, 'title' | 'text' | 'iconName' | 'image'> {
  key: 'rank' | 'record' | 'club' | 'nation' | 'joined';
}

export type UserFacts = Pick<
  UserDetails,
  'currentUser' | 'quizBestScore' | 'club' | 'clubDetails' | 'nation' | 'created'
> & { inAppRank: number | null };

const capitalised = (text: string) =>
  text.toLowerCase().replace(/(^|\s)\S/g, (initial) => initial.toUpperCase());

const toChoose = { iconName: 'plus-circle-outline' } as const;

/** Returns the facts beside a user's photo. Only the user's own profile shows tiles without a value. */
export function infoTiles(user: UserFacts, season: string): InfoTile[] {
  const { club, nation, currentUser: me } = user;
  const tiles: (InfoTile | false)[] = [
    isRanked(user.inAppRank) && {
      key: 'rank',
      title: tr('screens.profile.rank'),
      text: capitalised(rankTitle(user.inAppRank ?? defaultRank)),
    },
    user.quizBestScore > 0 && {
      key: 'record',
      title: tr('screens.profile.quizRecord'),
      text: user.quizBestScore,
      iconName: 'star',
    },
    (!!club || me) && {
      key: 'club',
      title: tr('screens.editor.clubTitle'),
      text: club ? (user.clubDetails?.name ?? '') : tr('screens.profile.selectClub'),
      ...(club ? { image: remoteClubsIcon(club, season).imageSource } : toChoose),
    },
    (!!nation || me) && {
      key: 'nation',
      title: tr('screens.editor.nationTitle'),
      text:
        nations.find(({ country_id }) => country_id === nation)?.country_name ??
        tr('screens.profile.selectNation'),
      ...(nation ? { image: remoteNationsIcon(nation, season).imageSource } : toChoose),
    },
    {
      key: 'joined',
      title: tr('screens.profile.joined'),
      text: dayjs.utc(user.created.formatted).format('MMM YYYY'),
      iconName: 'clock-outline',
    },
  ];
  return tiles.filter((tile) => tile !== false);
}
