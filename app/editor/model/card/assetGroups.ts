import { assetGroupIds } from '../../../game/tables';

const groups = {
  nation: { groupId: assetGroupIds.nations, name: 'Nations' },
  league: { groupId: assetGroupIds.leagues, name: 'Leagues' },
  club: { groupId: assetGroupIds.clubs, name: 'Clubs' },
  chemistry: { groupId: assetGroupIds.chemistry, name: 'Chemistry' },
};

/** The group of the library that holds the pictures for one element of a card. */
export const makeAssetGroup = (kind: keyof typeof groups) => groups[kind];
