// Made by `npm run generate` from documents/quiz.ts. Do not edit.
import type { TypedDocumentNode } from '@apollo/client';

export type ADD_QUIZ_RECORD_Variables = { score: number };
export type ADD_QUIZ_RECORD_Data = { record: QuizRecordList };

export type ALL_QUIZ_RECORDS_Variables = { first?: number | null; offset?: number | null };
export type ALL_QUIZ_RECORDS_Data = { quizRecords: Array<QuizRecordList> };

export type BUY_QUIZ_ENTER_Variables = { count: number; price: number };
export type BUY_QUIZ_ENTER_Data = { user: QuizState | null };

export type BUY_QUIZ_LIFE_Variables = { count: number; price: number };
export type BUY_QUIZ_LIFE_Data = { user: QuizState | null };

export type BUY_SCORE_BOOSTER_Variables = { days: number; ratio: number; price: number };
export type BUY_SCORE_BOOSTER_Data = { user: QuizState | null };

export type BUY_SCORE_BOOSTER_CONSUMABLE_Variables = { ratio: number; price: number };
export type BUY_SCORE_BOOSTER_CONSUMABLE_Data = { user: QuizState | null };

export type BUY_TIME_FREEZE_Variables = { days: number; price: number };
export type BUY_TIME_FREEZE_Data = { user: QuizState | null };

export type BUY_TIME_FREEZE_CONSUMABLE_Variables = { price: number };
export type BUY_TIME_FREEZE_CONSUMABLE_Data = { user: QuizState | null };

export type DAILY_QUIZ_RECORDS_Variables = { first?: number | null; offset?: number | null };
export type DAILY_QUIZ_RECORDS_Data = { quizRecords: Array<QuizRecordList> };

export type ENTER_QUIZ_Variables = { [key: string]: never };
export type ENTER_QUIZ_Data = {
  user: ({ __typename: 'User'; serverDatetime: string | null } & QuizState) | null;
};

export type MONTHLY_QUIZ_RECORDS_Variables = { first?: number | null; offset?: number | null };
export type MONTHLY_QUIZ_RECORDS_Data = { quizRecords: Array<QuizRecordList> };

export type PERSONAL_QUIZ_RECORDS_Variables = { first?: number | null; offset?: number | null };
export type PERSONAL_QUIZ_RECORDS_Data = { quizRecords: Array<QuizRecordList> };

export type QuizRecordList = {
  __typename: 'QuizRecord';
  id: string;
  score: number;
  created: { __typename: '_Neo4jDateTime'; formatted: string };
  owner: { __typename: 'User'; id: string; username: string; avatarPath: string };
};

export type QuizState = {
  __typename: 'User';
  id: string;
  coins: number | null;
  quizEntersLeft: number;
  quizBestScore: number;
  quizScoreBoostRatio: number;
  hasQuizTimeFreeze: boolean;
  hasQuizScoreBoost: boolean;
};

export type RESTORE_QUIZ_ENTER_Variables = { timeString: string; periodMinutes: number };
export type RESTORE_QUIZ_ENTER_Data = { user: QuizState | null };

export type WEEKLY_QUIZ_RECORDS_Variables = { first?: number | null; offset?: number | null };
export type WEEKLY_QUIZ_RECORDS_Data = { quizRecords: Array<QuizRecordList> };

export type ADD_QUIZ_RECORD = TypedDocumentNode<ADD_QUIZ_RECORD_Data, ADD_QUIZ_RECORD_Variables>;
export type ALL_QUIZ_RECORDS = TypedDocumentNode<ALL_QUIZ_RECORDS_Data, ALL_QUIZ_RECORDS_Variables>;
export type BUY_QUIZ_ENTER = TypedDocumentNode<BUY_QUIZ_ENTER_Data, BUY_QUIZ_ENTER_Variables>;
export type BUY_QUIZ_LIFE = TypedDocumentNode<BUY_QUIZ_LIFE_Data, BUY_QUIZ_LIFE_Variables>;
export type BUY_SCORE_BOOSTER = TypedDocumentNode<BUY_SCORE_BOOSTER_Data, BUY_SCORE_BOOSTER_Variables>;
export type BUY_SCORE_BOOSTER_CONSUMABLE = TypedDocumentNode<
  BUY_SCORE_BOOSTER_CONSUMABLE_Data,
  BUY_SCORE_BOOSTER_CONSUMABLE_Variables
>;
export type BUY_TIME_FREEZE = TypedDocumentNode<BUY_TIME_FREEZE_Data, BUY_TIME_FREEZE_Variables>;
export type BUY_TIME_FREEZE_CONSUMABLE = TypedDocumentNode<
  BUY_TIME_FREEZE_CONSUMABLE_Data,
  BUY_TIME_FREEZE_CONSUMABLE_Variables
>;
export type DAILY_QUIZ_RECORDS = TypedDocumentNode<DAILY_QUIZ_RECORDS_Data, DAILY_QUIZ_RECORDS_Variables>;
export type ENTER_QUIZ = TypedDocumentNode<ENTER_QUIZ_Data, ENTER_QUIZ_Variables>;
export type MONTHLY_QUIZ_RECORDS = TypedDocumentNode<
  MONTHLY_QUIZ_RECORDS_Data,
  MONTHLY_QUIZ_RECORDS_Variables
>;
export type PERSONAL_QUIZ_RECORDS = TypedDocumentNode<
  PERSONAL_QUIZ_RECORDS_Data,
  PERSONAL_QUIZ_RECORDS_Variables
>;
export type QuizRecordFragment = TypedDocumentNode<QuizRecordList>;
export type QuizStateFragment = TypedDocumentNode<QuizState>;
export type RESTORE_QUIZ_ENTER = TypedDocumentNode<RESTORE_QUIZ_ENTER_Data, RESTORE_QUIZ_ENTER_Variables>;
export type WEEKLY_QUIZ_RECORDS = TypedDocumentNode<WEEKLY_QUIZ_RECORDS_Data, WEEKLY_QUIZ_RECORDS_Variables>;
