import {
  ALL_QUIZ_RECORDS,
  DAILY_QUIZ_RECORDS,
  MONTHLY_QUIZ_RECORDS,
  PERSONAL_QUIZ_RECORDS,
  WEEKLY_QUIZ_RECORDS,
} from '../../api/documents/quiz';
import { RecordViewMode } from '../../game/enums';

const documents = {
  [RecordViewMode.AllTime]: ALL_QUIZ_RECORDS,
  [RecordViewMode.Daily]: DAILY_QUIZ_RECORDS,
  [RecordViewMode.Weekly]: WEEKLY_QUIZ_RECORDS,
  [RecordViewMode.Monthly]: MONTHLY_QUIZ_RECORDS,
  [RecordViewMode.Personal]: PERSONAL_QUIZ_RECORDS,
};

/** The first page of a period. These variables are also the key of the list in Apollo's cache. */
export function recordsRequest(mode: RecordViewMode) {
  return { query: documents[mode], variables: { first: 30, offset: 0 } };
}
