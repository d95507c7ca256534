import type { ApolloClient } from '@apollo/client';

import { LEAVE_FEEDBACK } from '../../api/documents/users';
import { logShowReview } from '../../core/analytics';
import { logCatch } from '../../core/errors/logError';
import { requestReview } from '../../platform/otherApps/storeReview';

/** Each rating is from 1 to 5. */
export type Ratings = Record<'performance' | 'content' | 'stability' | 'functionality' | 'overall', number>;

export interface FeedbackAnswers {
  ratings: Ratings;
  suggestion: string;
}

export const FEEDBACK_FAILURE = 'Unable to add a feedback';

const MIN_GOOD_RATING = 4;

/** Sends the answers. If all ratings are good, asks the user for a review in the app store. */
export async function sendFeedback(
  client: ApolloClient,
  { ratings, suggestion }: FeedbackAnswers,
  version: string,
): Promise<void> {
  await client.mutate({ mutation: LEAVE_FEEDBACK, variables: { ...ratings, suggestion, version } });
  if (Object.values(ratings).every((rating) => rating >= MIN_GOOD_RATING)) {
    await requestReview().then(logShowReview, logCatch(FEEDBACK_FAILURE));
  }
}
