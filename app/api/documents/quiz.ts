/*
 * Defines the quiz documents: score lists, the mutation that records a score, and those that enter
 * the quiz or buy help for it. The lists come from one builder and differ only in their root
 * field. Entering, restoring and buying return the user with QuizState, so a single response
 * updates the coins, remaining entries and active boosts together. A typical round enters first
 * and adds its record with the score afterwards.
 */
import { gql } from '../gql.ts';
import type * as Typed from '../generated/quiz.ts';

export const QuizRecordFragment: Typed.QuizRecordFragment = gql`
  fragment QuizRecordList on QuizRecord {
    id
    score
    created {
      formatted
    }
    owner {
      id
      username
      avatarPath
    }
  }
`;

/**
 * Defined on User and including `id`, so a cache that stores objects by id can merge the result
 * into the user it already holds.
 */
export const QuizStateFragment: Typed.QuizStateFragment = gql`
  fragment QuizState on User {
    id
    coins
    quizEntersLeft
    quizBestScore
    quizScoreBoostRatio
    hasQuizTimeFreeze
    hasQuizScoreBoost
  }
`;

/**
 * Must stay above the constants below, which call it while the module loads. Both arguments become
 * query text: `records('DAILY_QUIZ_RECORDS', 'dailyQuizRecords')` selects `quizRecords:
 * dailyQuizRecords(...)`. The fixed alias lets one list component read the five periods and scopes
 * alike.
 */
const records = (name: string, field: string) => gql`
  query ${name}($first: Int, $offset: Int) {
    quizRecords: ${field}(first: $first, skip: $offset) {
      ...QuizRecordList
    }
  }
  ${QuizRecordFragment}
`;

export const PERSONAL_QUIZ_RECORDS: Typed.PERSONAL_QUIZ_RECORDS = records(
  'PERSONAL_QUIZ_RECORDS',
  'personalQuizRecords',
);
export const ALL_QUIZ_RECORDS: Typed.ALL_QUIZ_RECORDS = records('ALL_QUIZ_RECORDS', 'allQuizRecords');
export const MONTHLY_QUIZ_RECORDS: Typed.MONTHLY_QUIZ_RECORDS = records(
  'MONTHLY_QUIZ_RECORDS',
  'monthlyQuizRecords',
);
export const WEEKLY_QUIZ_RECORDS: Typed.WEEKLY_QUIZ_RECORDS = records(
  'WEEKLY_QUIZ_RECORDS',
  'weeklyQuizRecords',
);
export const DAILY_QUIZ_RECORDS: Typed.DAILY_QUIZ_RECORDS = records('DAILY_QUIZ_RECORDS', 'dailyQuizRecords');

/**
 * Returns the record in the same shape as the lists, owner included, so it can be placed in one
 * directly.
 */
export const ADD_QUIZ_RECORD: Typed.ADD_QUIZ_RECORD = gql`
  mutation ADD_QUIZ_RECORD($score: Float!) {
    record: addQuizRecord(score: $score) {
      ...QuizRecordList
    }
  }
  ${QuizRecordFragment}
`;

/** Here and below, a refusal is a response without `user`, not an error. */
export const ENTER_QUIZ: Typed.ENTER_QUIZ = gql`
  mutation ENTER_QUIZ {
    user: enterQuiz {
      ...QuizState
      serverDatetime
    }
  }
  ${QuizStateFragment}
`;

/**
 * `$periodMinutes` is an `Int`, so 90 is accepted and 1.5 fails before the mutation runs.
 */
export const RESTORE_QUIZ_ENTER: Typed.RESTORE_QUIZ_ENTER = gql`
  mutation RESTORE_QUIZ_ENTER($timeString: String!, $periodMinutes: Int!) {
    user: restoreQuizEnter(timeString: $timeString, periodMinutes: $periodMinutes) {
      ...QuizState
    }
  }
  ${QuizStateFragment}
`;

/**
 * Bought for a number of days; the consumable form below takes no duration. In both, success shows
 * in `hasQuizTimeFreeze` and `coins`.
 */
export const BUY_TIME_FREEZE: Typed.BUY_TIME_FREEZE = gql`
  mutation BUY_TIME_FREEZE($days: Int!, $price: Float!) {
    user: buyTimeFreeze(days: $days, price: $price) {
      ...QuizState
    }
  }
  ${QuizStateFragment}
`;

export const BUY_TIME_FREEZE_CONSUMABLE: Typed.BUY_TIME_FREEZE_CONSUMABLE = gql`
  mutation BUY_TIME_FREEZE_CONSUMABLE($price: Float!) {
    user: buyTimeFreezeConsumable(price: $price) {
      ...QuizState
    }
  }
  ${QuizStateFragment}
`;

/**
 * `$ratio` must be whole, while `$price` is a `Float` and accepts both 100 and 99.5. The resulting
 * boost is read from `quizScoreBoostRatio`.
 */
export const BUY_SCORE_BOOSTER: Typed.BUY_SCORE_BOOSTER = gql`
  mutation BUY_SCORE_BOOSTER($days: Int!, $ratio: Int!, $price: Float!) {
    user: buyScoreBooster(days: $days, ratio: $ratio, price: $price) {
      ...QuizState
    }
  }
  ${QuizStateFragment}
`;

export const BUY_SCORE_BOOSTER_CONSUMABLE: Typed.BUY_SCORE_BOOSTER_CONSUMABLE = gql`
  mutation BUY_SCORE_BOOSTER_CONSUMABLE($ratio: Int!, $price: Float!) {
    user: buyScoreBoosterConsumable(ratio: $ratio, price: $price) {
      ...QuizState
    }
  }
  ${QuizStateFragment}
`;

/**
 * QuizState has no count of lives, so the response shows the new coins but not how many lives were
 * added; the caller has to use the `$count` it sent.
 */
export const BUY_QUIZ_LIFE: Typed.BUY_QUIZ_LIFE = gql`
  mutation BUY_QUIZ_LIFE($count: Int!, $price: Float!) {
    user: buyQuizLife(count: $count, price: $price) {
      ...QuizState
    }
  }
  ${QuizStateFragment}
`;

/**
 * Unlike a life, an entry is visible in the response, as `quizEntersLeft`.
 */
export const BUY_QUIZ_ENTER: Typed.BUY_QUIZ_ENTER = gql`
  mutation BUY_QUIZ_ENTER($count: Int!, $price: Float!) {
    user: buyQuizEnter(count: $count, price: $price) {
      ...QuizState
    }
  }
  ${QuizStateFragment}
`;
