import { ProfilesViewMode } from '../game/enums';

interface TextSearch {
  text: string;
  first?: number;
  offset?: number;
}

export function makeTextSearchVariables({ text, first, offset = 0 }: TextSearch) {
  return { text: text.trim(), first: first || 30, offset };
}

export function makeFantasySquadSearchVariables({ text, first, offset = 0 }: TextSearch) {
  return { text: text.length > 2 ? text : '', first: first || 15, offset };
}

const rankFields = {
  [ProfilesViewMode.AllTime]: 'nodeRank',
  [ProfilesViewMode.Daily]: 'dailyNodeRank',
  [ProfilesViewMode.Weekly]: 'weeklyNodeRank',
  [ProfilesViewMode.Monthly]: 'monthlyNodeRank',
  [ProfilesViewMode.Summer]: 'summerNodeRank',
  [ProfilesViewMode.EventMode]: 'nodeRank',
} as const;

interface UserSearch extends TextSearch {
  mode?: ProfilesViewMode;
  nation?: string;
  club?: string;
}

export function makeUserSearchVariables({
  mode = ProfilesViewMode.AllTime,
  nation,
  club,
  ...search
}: UserSearch) {
  const rank = rankFields[mode] ?? 'nodeRank';
  return {
    ...makeTextSearchVariables(search),
    nation,
    club,
    filter: { [`${rank}_gt`]: 0 },
    orderBy: [`${rank}_desc` as const],
  };
}
