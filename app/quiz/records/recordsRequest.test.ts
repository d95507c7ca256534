import { expect, test } from 'vitest';

import { serverForEachTest } from '../../../server/testing/serverForEachTest';
import { ADD_QUIZ_RECORD } from '../../api/documents/quiz';
import { RecordViewMode } from '../../game/enums';
import { recordsRequest } from './recordsRequest';

const server = await serverForEachTest();
const DAY = 86_400_000;

test('each period shows its own records', async () => {
  const now = Date.parse('2026-05-22T12:00:00Z');
  const ages = [100, 15, 3, 0];
  for (const days of ages) {
    server.services.clock.set(now - days * DAY);
    await (await server.addUser()).ask(ADD_QUIZ_RECORD, { score: 10 + days });
  }
  const me = await server.addUser();
  await me.ask(ADD_QUIZ_RECORD, { score: 1 });

  async function scores(mode: RecordViewMode) {
    const { query, variables } = recordsRequest(mode);
    return (await me.ask(query, variables)).quizRecords.map(({ score }) => score);
  }
  expect(await scores(RecordViewMode.AllTime)).toEqual([110, 25, 13, 10, 1]);
  expect(await scores(RecordViewMode.Monthly)).toEqual([25, 13, 10, 1]);
  expect(await scores(RecordViewMode.Weekly)).toEqual([13, 10, 1]);
  expect(await scores(RecordViewMode.Daily)).toEqual([10, 1]);
  expect(await scores(RecordViewMode.Personal)).toEqual([1]);
});
