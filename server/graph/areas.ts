import { activityResolvers } from '../activity/activityResolvers.ts';
import { chatResolvers } from '../chat/chatResolvers.ts';
import { sendingResolvers } from '../chat/messageMutations.ts';
import { designResolvers } from '../designs/designResolvers.ts';
import { commentingResolvers } from '../feed/commentMutations.ts';
import { commentResolvers } from '../feed/comments.ts';
import { feedResolvers } from '../feed/feeds.ts';
import { impressionResolvers } from '../feed/impressions.ts';
import { postFields } from '../feed/postFields.ts';
import { postingResolvers } from '../feed/postMutations.ts';
import { recommendationResolvers } from '../feed/recommendations.ts';
import { tagResolvers } from '../feed/tags.ts';
import { assetResolvers } from '../library/assetResolvers.ts';
import { starterResolvers } from '../library/starters.ts';
import { templateResolvers } from '../library/templateResolvers.ts';
import { likeFields } from '../likes/likeFields.ts';
import { likingResolvers } from '../likes/likeMutations.ts';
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

/** The folders that make up the graph, with their resolvers. */
export const areas: Record<string, Resolvers[]> = {
  graph: [{ _Neo4jDateTime: { formatted: (time: number) => new Date(time).toISOString() } }],
  users: [userFields, profileResolvers, followResolvers, moderationResolvers, userSearchResolvers],
  players: [playerFields, playerLists, nameSearch, priceHistory, filterItems, ownCardResolvers],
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
