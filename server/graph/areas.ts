import { existsSync, readFileSync } from 'node:fs';

import { activityResolvers } from '../activity/activityResolvers.ts';
import type { Database } from '../base/Database.ts';
import { chatResolvers } from '../chat/chatResolvers.ts';
import { sendingResolvers } from '../chat/sending.ts';
import { designResolvers } from '../designs/designResolvers.ts';
import { commentingResolvers } from '../feed/commenting.ts';
import { commentResolvers } from '../feed/comments.ts';
import { feedResolvers } from '../feed/feeds.ts';
import { impressionResolvers } from '../feed/impressions.ts';
import { postFields } from '../feed/postFields.ts';
import { postingResolvers } from '../feed/posting.ts';
import { recommendationResolvers } from '../feed/recommendations.ts';
import { tagResolvers } from '../feed/tags.ts';
import { assetResolvers } from '../library/assetResolvers.ts';
import { starterResolvers } from '../library/starters.ts';
import { templateResolvers } from '../library/templateResolvers.ts';
import { likeFields } from '../likes/likeFields.ts';
import { likingResolvers } from '../likes/liking.ts';
import { packResolvers } from '../packs/packResolvers.ts';
import { filterItems } from '../players/filterItems.ts';
import { nameSearch } from '../players/nameSearch.ts';
import { ownCardResolvers } from '../players/ownCards.ts';
import { playerFields } from '../players/playerFields.ts';
import { playerLists } from '../players/playerLists.ts';
import { priceHistory } from '../players/priceHistory.ts';
import { quizEnterResolvers } from '../quiz/quizEnters.ts';
import { quizRecordResolvers } from '../quiz/quizRecords.ts';
import { quizStateFields } from '../quiz/quizState.ts';
import { quizStoreResolvers } from '../quiz/quizStore.ts';
import { fantasySquadResolvers } from '../squads/fantasySquads.ts';
import { regularSquadResolvers } from '../squads/regularSquads.ts';
import { reserveResolvers } from '../squads/reserve.ts';
import { squadFields } from '../squads/squadFields.ts';
import { squadLists } from '../squads/squadLists.ts';
import { achievementResolvers } from '../standings/achievements.ts';
import { standingResolvers } from '../standings/standings.ts';
import { followResolvers } from '../users/follows.ts';
import { moderationResolvers } from '../users/moderation.ts';
import { profileResolvers } from '../users/profile.ts';
import { userFields } from '../users/userFields.ts';
import { userSearchResolvers } from '../users/userSearch.ts';
import type { Resolvers } from './Context.ts';
import { dateResolvers } from './dates.ts';

/**
 * The folders that make up the graph, with their resolvers. Each may hold a `schema.graphql`, a
 * `tables.sql` and a `triggers.sql`, which runs when all areas have their tables.
 */
export const areas: Record<string, Resolvers[]> = {
  graph: [dateResolvers],
  users: [userFields, profileResolvers, followResolvers, moderationResolvers, userSearchResolvers],
  players: [playerFields, playerLists, nameSearch, priceHistory, filterItems, ownCardResolvers],
  shelves: [],
  designs: [designResolvers],
  squads: [squadFields, squadLists, regularSquadResolvers, fantasySquadResolvers, reserveResolvers],
  packs: [packResolvers],
  quiz: [quizStateFields, quizEnterResolvers, quizStoreResolvers, quizRecordResolvers],
  library: [assetResolvers, templateResolvers, starterResolvers],
  chat: [chatResolvers, sendingResolvers],
  feed: [
    postFields,
    feedResolvers,
    recommendationResolvers,
    postingResolvers,
    commentResolvers,
    commentingResolvers,
    tagResolvers,
    impressionResolvers,
  ],
  likes: [likeFields, likingResolvers],
  standings: [standingResolvers, achievementResolvers],
  activity: [activityResolvers],
};

function areaFiles(name: 'tables.sql' | 'triggers.sql'): string[] {
  return Object.keys(areas)
    .map((area) => new URL(`../${area}/${name}`, import.meta.url))
    .filter((file) => existsSync(file))
    .map((file) => readFileSync(file, 'utf8'));
}

export function createTables(db: Database): void {
  for (const script of [...areaFiles('tables.sql'), ...areaFiles('triggers.sql')]) db.exec(script);
}
