import { useApolloClient, useQuery } from '@apollo/client/react';
import { useRef, useState } from 'react';

import { CURRENT_USER_QUIZ_STATE } from '../../api/documents/users';
import type { ScreenProps } from '../../core/navigation/feature';
import { close } from '../../core/navigation/navigate';
import { rootStore } from '../../core/rootStore';
import type { QuizProduct } from '../../game/quiz/quizProduct';
import { handleStoreMutation, sendPurchase } from './purchase';
import { isForRunningGame, productsOnOffer } from './quizProducts';
import { QuizStore } from './QuizStore';

export function QuizStoreContainer({ navigation, route }: ScreenProps<'quizStore'>) {
  const { option, running } = route.params;
  const client = useApolloClient();
  const { data } = useQuery(CURRENT_USER_QUIZ_STATE, { fetchPolicy: 'cache-and-network' });
  const [buying, setBuying] = useState<QuizProduct>();
  // The second tap of a double tap may come before the next drawing.
  const busy = useRef(false);

  async function purchase(product: QuizProduct) {
    if (busy.current) return;
    busy.current = true;
    setBuying(product);
    if (await handleStoreMutation(sendPurchase(client, product))) {
      if (isForRunningGame(product)) rootStore.navigation.pushQuizProduct(product);
      return close(navigation, route);
    }
    busy.current = false;
    setBuying(undefined);
  }

  return (
    <QuizStore
      options={productsOnOffer(option, data?.user, running)}
      buying={buying}
      onPurchase={(product) => void purchase(product)}
    />
  );
}
