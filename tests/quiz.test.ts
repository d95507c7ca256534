/*
 * Plays the card quiz in a browser whose clock and random numbers are controlled, so that time
 * limits and the order of cards are known. `openQuizTab` creates a user, prepares the page before
 * the app runs and asks for the popular cards, whose names serve as the answers. The page and the
 * server have separate clocks, and a test that waits for entries to return has to move both.
 * Scores are read back through the API, which tells whether a game was saved once, with zero
 * points or not at all.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';

import { PLAYER_SEARCH_V2 } from '../app/api/documents/players.ts';
import { ENTER_QUIZ, PERSONAL_QUIZ_RECORDS } from '../app/api/documents/quiz.ts';
import { CURRENT_USER_QUIZ_STATE } from '../app/api/documents/users.ts';
import { RecordViewMode } from '../app/game/enums.ts';
import { currentSeason } from '../app/game/seasons.ts';
import { button, field, sees, waitForFocus } from './stage/accountSteps.ts';
import { enter, goBack, screen, tab } from './stage/appSteps.ts';
import { appForTests } from './stage/appForTests.ts';

const stage = await appForTests({ seed: true });

const MINUTE = 60_000;

/**
 * Opens the quiz's tab as a new user. Shuffling is switched off, so the cards come in the order of `names`.
 */
async function openQuizTab(period: 'AllTime' | 'Personal' = 'AllTime') {
  const user = await stage.server.addUser();
  const { page } = await enter(stage, {
    as: user.id,
    async prepare(page) {
      // Installed before the app's scripts run, so that their timers use the controlled clock from
      // the start.
      await page.clock.install();
      // With 0.999, `Math.floor(random * n)` picks the last of n items, for example index 100 of
      // 101, so a shuffle that swaps from the end leaves each item in place.
      await page.addInitScript('Math.random = () => 0.999');
      await page.addInitScript(`localStorage['sync:quizStandingOrder'] = ${RecordViewMode[period]}`);
    },
  });
  await tab(page, 'Play').click();
  await tab(page, 'Card Quiz').click();
  // The whole game needs names up to index 100, where the cards of the next level begin.
  const { players } = await user.ask(PLAYER_SEARCH_V2, {
    season: currentSeason,
    orderBy: ['popularity_desc'],
    first: 101,
  });
  const savedScores = async () =>
    (await user.ask(PERSONAL_QUIZ_RECORDS, {})).quizRecords.map(({ score }) => score);
  return { page, user, savedScores, names: players.map(({ fullname }) => fullname) };
}

const fail = (operation: string) =>
  stage.server.faults.add({ path: '/graphql', body: operation, status: 500 });

/** Closes a message, which covers the header until it is tapped. */
async function dismiss(page: Page, text: string) {
  const message = page.getByRole('alert').filter({ hasText: text });
  await message.click();
  await message.waitFor({ state: 'detached' });
}

async function pick(page: Page, fullname: string) {
  await field(page, 'Enter Player Name').fill(fullname);
  await page.getByTestId('name-options').getByText(fullname, { exact: true }).first().click();
}

/**
 * Waits for the countdown first, because time that passes before it starts wouldn't be taken from
 * the answer.
 */
async function letPass(page: Page, milliseconds: number) {
  await page.getByRole('timer').waitFor();
  await page.clock.fastForward(milliseconds);
}

test('a whole game: right, wrong, late and skipped answers, a bought life, and a record that survives a failed save', async () => {
  const { page, names, savedScores } = await openQuizTab('Personal');
  const card = page.getByTestId('quiz-card');
  await button(page, 'Play, 3').dblclick();
  await card.waitFor();

  await field(page, 'Enter Player Name').fill(names[0]!);
  await page.getByTestId('name-options').getByText(names[0]!, { exact: true }).first().waitFor();
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('Enter');
  await sees(page, 'Success!');
  // The key goes to whatever has the focus, so Enter has to wait until the button has it.
  await waitForFocus(button(page, 'Continue'));
  await page.keyboard.press('Enter');
  for (const name of names.slice(1, 10)) {
    const hints = await card.innerText();
    await pick(page, name);
    await sees(page, 'Success!');
    // The card shows more text once the answer is known.
    expect((await card.innerText()).length).toBeGreaterThan(hints.length);
    await button(page, 'Continue').click();
  }
  // Ten right answers at 20 points each make 200. The next level gives 40, hence 240 after one
  // more.
  await button(page, 'Score, 200').waitFor();
  await sees(page, 'MEDIUM');
  await pick(page, names[100]!);
  await button(page, 'Score, 240').waitFor();
  await button(page, 'Continue').click();

  // This name belonged to the first card, so it is a wrong answer now.
  await pick(page, names[0]!);
  await sees(page, 'Failed!');
  await button(page, 'Continue').click();
  // Longer than the time allowed for an answer, so the card is lost without one.
  await letPass(page, 26_000);
  await sees(page, "Time's up!");
  await button(page, 'Continue').click();
  await letPass(page, 1000);
  await button(page, 'Skip').dblclick();
  // The wrong, the late and the skipped answer have used up the lives.
  await button(page, 'Lives, 0').waitFor();

  await letPass(page, 1000);
  await button(page, 'Get More Lives').click();
  await button(page, /^One More Life/).dblclick();
  await dismiss(page, 'Done');
  // The double click on the item has to buy one life and not two.
  await button(page, 'Lives, 1').waitFor();
  await button(page, 'Continue').click();
  await letPass(page, 1000);
  await button(page, 'Skip').click();

  // Leaving now tries to save the record and fails. The game must stay open, so that it can be
  // finished again with the same score.
  fail('ADD_QUIZ_RECORD');
  await goBack(page);
  await dismiss(page, 'Error saving quiz record');
  await goBack(page);
  await sees(page, 'Game Interrupted');
  await button(page, 'Cancel').click();
  await button(page, 'Finish').dblclick();
  await sees(page, 'Record Saved');
  await page.getByTestId('quiz-record').getByText('240').waitFor();
  await button(page, 'Play, 2').waitFor();
  // A single record shows that neither the failed attempt nor the double click on 'Finish' saved a
  // second one.
  expect(await savedScores()).toEqual([240]);
});

test('failures show their messages, and an item whose payment ends after the store was closed is in the game', async () => {
  const { page, user, names, savedScores } = await openQuizTab();
  fail('ENTER_QUIZ');
  await button(page, 'Play, 3').click();
  await dismiss(page, 'Ooops..');
  await button(page, 'Play, 3').click();

  await button(page, 'Store').click();
  fail('BUY_SCORE_BOOSTER');
  await button(page, /^Score Booster 2x/).click();
  await dismiss(page, 'Ooops..');
  // Held without a status, so the purchase goes through once released, by which time the store is
  // closed.
  const purchase = stage.server.faults.hold({ path: '/graphql', body: 'BUY_SCORE_BOOSTER' });
  await button(page, /^Score Booster 2x/).click();
  await purchase.arrived;
  await button(page, /^One More Life/).click();
  await goBack(page);
  await screen(page, 'cardQuiz').waitFor();
  purchase.release();
  await dismiss(page, 'Done');
  fail('PLAYER_FUSE_SEARCH');
  await field(page, 'Enter Player Name').fill('Anyone');
  await dismiss(page, 'Ooops..');
  await pick(page, names[0]!);
  await dismiss(page, 'Success!');
  // A right answer on this level gives 20 points; the booster doubles it to 40.
  await button(page, 'Score, 40').waitFor();
  expect((await user.ask(CURRENT_USER_QUIZ_STATE, {})).user).toMatchObject({ coins: 420, quizEntersLeft: 2 });

  await tab(page, 'Play').click();
  await sees(page, 'Game Interrupted');
  await button(page, 'OK').click();
  await button(page, 'Play, 2').waitFor();
  // A game that is given up by leaving the tab saves no record, unlike one ended with 'Finish'.
  expect(await savedScores()).toEqual([]);
});

test('cards that failed to load are retried without a second entry; used entries are bought or return with time', async () => {
  const { page, savedScores } = await openQuizTab();
  // Added after `openQuizTab`, which sends the same query itself and would otherwise use up the
  // fault.
  fail('PLAYER_SEARCH_V2');
  await button(page, 'Play, 3').click();
  await page.getByRole('timer').waitFor();
  await button(page, 'Finish').click();
  await sees(page, 'Stop Game');
  // The game's own button has the same name, so `last` picks the one in the dialog.
  await button(page, 'Finish').last().click();
  await dismiss(page, 'Record Saved');
  expect(await savedScores()).toEqual([0]);

  // The labels count down from 2, so the first game took one entry despite its failed load. Games
  // that are abandoned use up an entry as well.
  for (const left of [2, 1]) {
    await button(page, `Play, ${left}`).click();
    await page.getByRole('timer').waitFor();
    await goBack(page);
    await button(page, 'OK').click();
  }
  await sees(page, /hang tight/);
  await button(page, 'Play, 0').click();
  await button(page, 'Go to Store').click();
  await button(page, /^Unlimited Answer Time/).click();
  await sees(page, 'Oops, Not Enough Coins!');
  await button(page, 'Cancel').click();
  await button(page, /^One More Attempt/).click();
  await dismiss(page, 'Done');
  await button(page, 'Play, 1').waitFor();

  // The app takes the time from each response's `date` header, which doesn't follow the test's clock.
  await page.route('**/graphql', async (route) => {
    const response = await route.fetch();
    // The clock is read for each response, so the header follows when the time is moved below.
    const date = new Date(stage.server.services.clock.now()).toUTCString();
    await route.fulfill({ response, headers: { ...response.headers(), date } });
  });
  // Both clocks move by the same amount, so the countdown on the page and the server agree that an
  // entry is back.
  stage.server.services.clock.advance(31 * MINUTE);
  await page.clock.fastForward(31 * MINUTE);
  await button(page, /free quiz attempt! Ready/).click();
  await button(page, 'Play, 2').waitFor();
});

test('entries that were used on another device disappear here after the first refusal', async () => {
  const { page, user } = await openQuizTab();
  await button(page, 'Play, 3').waitFor();
  // The entries are used through the API, so the page goes on showing 3 until the server refuses
  // one.
  for (const _ of [1, 2, 3]) await user.ask(ENTER_QUIZ);
  await button(page, 'Play, 3').click();
  await dismiss(page, 'Ooops..');
  await button(page, 'Play, 0').waitFor();
});

test('the last entry can still be played after its response was lost', async () => {
  const { page, user } = await openQuizTab();
  await button(page, 'Play, 3').waitFor();
  for (const _ of [1, 2]) await user.ask(ENTER_QUIZ);
  // The entry is used although its response doesn't arrive. The fault is repeated 20 times so that
  // it also outlasts the app's own retries.
  stage.server.faults.add({ path: '/graphql', body: 'ENTER_QUIZ', lost: true, times: 20 });
  await button(page, 'Play, 3').click();
  await dismiss(page, 'Ooops..');
  stage.server.faults.clear();
  // The counter is at 0, but the last entry was paid for without a game, so playing has to work
  // once more.
  await button(page, 'Play, 0').click();
  await page.getByTestId('quiz-card').waitFor();
});
