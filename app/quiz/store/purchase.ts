import type { ApolloClient } from '@apollo/client';

import {
  BUY_QUIZ_ENTER,
  BUY_QUIZ_LIFE,
  BUY_SCORE_BOOSTER,
  BUY_SCORE_BOOSTER_CONSUMABLE,
  BUY_TIME_FREEZE,
  BUY_TIME_FREEZE_CONSUMABLE,
} from '../../api/documents/quiz';
import type { QuizState } from '../../api/generated/quiz';
import { showError, showSuccess } from '../../core/errors/flashMessages';
import type { QuizProduct } from '../../game/quiz/quizProduct';
import { tr } from '../../i18n/tr';
import { localizedAlert } from '../../ui';

type PurchaseResponse = Promise<{ data?: { user: QuizState | null } }>;

export function sendPurchase(client: ApolloClient, product: QuizProduct): PurchaseResponse {
  const price = product.points;
  switch (product.type) {
    case 'enters':
      return client.mutate({ mutation: BUY_QUIZ_ENTER, variables: { count: product.enters, price } });
    case 'live':
      return client.mutate({ mutation: BUY_QUIZ_LIFE, variables: { count: product.lives.count, price } });
    case 'score': {
      const { days, ratio = 0 } = product.score;
      return days > 0
        ? client.mutate({ mutation: BUY_SCORE_BOOSTER, variables: { days, ratio, price } })
        : client.mutate({ mutation: BUY_SCORE_BOOSTER_CONSUMABLE, variables: { ratio, price } });
    }
    case 'time': {
      const { days } = product.time;
      return days > 0
        ? client.mutate({ mutation: BUY_TIME_FREEZE, variables: { days, price } })
        : client.mutate({ mutation: BUY_TIME_FREEZE_CONSUMABLE, variables: { price } });
    }
  }
}

/** Shows the result of a purchase. Returns whether the item was paid. */
export async function handleStoreMutation(response: PurchaseResponse): Promise<boolean> {
  try {
    if ((await response).data?.user) {
      showSuccess(tr('common.done'));
      return true;
    }
    localizedAlert('screens.quizStore.noCoinsTitle', 'screens.quizStore.noCoinsMessage', [
      { text: 'common.cancel', style: 'cancel' },
    ]);
  } catch (failure) {
    showError(tr('error'), tr('errors.tryAgain'), failure);
  }
  return false;
}
