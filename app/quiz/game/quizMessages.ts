/*
 * Shows a randomly worded message for a round's result and remembers it, so that it can be hidden
 * later.
 */
import { flashBar, type FlashMessage } from '../../core/errors/flashBar';
import { tr } from '../../i18n/tr';
import type { QuizResult } from './QuizRound';

const WORDINGS = 5;

let shown: FlashMessage | undefined;

export function showQuizMessage(result: QuizResult): void {
  // Gives 1 to 5: a draw of 0.5 picks message3. Each result needs all five texts.
  const wording = 1 + Math.floor(Math.random() * WORDINGS);
  shown = {
    message: tr(`screens.cardQuiz.messages.${result}.title`),
    description: tr(`screens.cardQuiz.messages.${result}.message${wording}`),
    type: result === 'success' ? 'success' : 'danger',
    centred: true,
  };
  flashBar.show(shown);
}

export function hideQuizMessage(): void {
  if (shown) flashBar.hide(shown);
}
