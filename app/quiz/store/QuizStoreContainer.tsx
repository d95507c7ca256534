import { useApolloClient, useQuery } from '@apollo/client/react';

import { CURRENT_USER_QUIZ_STATE } from '../../api/documents/users';
import type { ScreenProps } from '../../core/navigation/feature';
import { close } from '../../core/navigation/navigate';
import { rootStore } from '../../core/rootStore';
import { useOnce } from '../../core/useOnce';
import type { QuizProduct } from '../../game/quiz/quizProduct';
import { handleStoreMutation, sendPurchase } from './purchase';
import { isForRunningGame, productsOnOffer } from './quizProducts';
import { QuizStore } from './QuizStore';

export function QuizStoreContainer({ navigation, route }: ScreenProps<'quizStore'>) {
  const { option, running } = route.params;
  const client = useApolloClient();
  const { data } = useQuery(CURRENT_USER_QUIZ_STATE, { fetchPolicy: 'cache-and-network' });
  const [buying, purchase] = useOnce(async (product: QuizProduct) => {
    const paid = await handleStoreMutation(sendPurchase(client, product));
    if (paid && isForRunningGame(product)) rootStore.navigation.pushQuizProduct(product);
    if (paid) close(navigation, route);
    return paid;
  });

  return (
    <QuizStore
      options={productsOnOffer(option, data?.user, running)}
      buying={buying?.[0]}
      onPurchase={(product) => void purchase(product)}
    />
  );
}
