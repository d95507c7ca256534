/*
 * Shows what a reward contains and redeems it, either for a fantasy squad or for the user. The two
 * containers supply the mutation, the owner's query and the failure text, and `RewardComponent`
 * runs the sequence they share. It redeems first, then refetches the owner, and only then reports
 * success and leaves.
 */
import { useApolloClient } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { ScrollView } from 'react-native';

import { REDEEM_REWARD } from '../../api/documents/fantasyPacks';
import { FANTASY_SQUADS_DETAILS_QUERY } from '../../api/documents/fantasySquads';
import { CURRENT_USER_QUERY, REDEEM_USER_REWARD } from '../../api/documents/users';
import type { Reward } from '../../api/generated/rewards';
import { showError, showSuccess } from '../../core/errors/flashMessages';
import { logCatch } from '../../core/errors/logError';
import type { ScreenProps } from '../../core/navigation/feature';
import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { useOnce } from '../../core/useOnce';
import { tr } from '../../i18n/tr';
import { Button, LoaderPlaceholder, Text } from '../../ui';
import { rewardLines } from './goods';
import { GoodsRow, useGoodsStyles } from './GoodsRow';

export function RewardContainer({ route }: ScreenProps<'reward'>) {
  const client = useApolloClient();
  const { reward, squadId } = route.params;
  // `network-only` doesn't read the cache but still writes the answer to it, and that is how other
  // screens get the new coins and packs.
  return (
    <RewardComponent
      reward={reward}
      redeem={() => client.mutate({ mutation: REDEEM_REWARD, variables: { rewardId: reward.id } })}
      fetchOwner={() =>
        client.query({
          query: FANTASY_SQUADS_DETAILS_QUERY,
          variables: { id: squadId },
          fetchPolicy: 'network-only',
        })
      }
      failureText={tr('fantasySquad.unableToRedeemReward')}
    />
  );
}

/**
 * `userReward` makes `rewardLines` label the coins as the app's own instead of the squad's.
 */
export function UserRewardContainer({ route }: ScreenProps<'userReward'>) {
  const client = useApolloClient();
  const { reward } = route.params;
  return (
    <RewardComponent
      userReward
      reward={reward}
      redeem={() => client.mutate({ mutation: REDEEM_USER_REWARD, variables: { rewardId: reward.id } })}
      fetchOwner={() => client.query({ query: CURRENT_USER_QUERY, fetchPolicy: 'network-only' })}
      failureText="Unable to redeem user reward"
    />
  );
}

interface Props {
  reward: Reward;
  userReward?: boolean;
  /**
   * Has to reject if the redemption fails, because any resolved value counts as success.
   */
  redeem(): Promise<unknown>;
  /** Refetches the reward's owner, so that the previous screen shows the new coins and packs. */
  fetchOwner(): Promise<unknown>;
  failureText: string;
}

function RewardComponent({ reward, userReward = false, redeem, fetchOwner, failureText }: Props) {
  const navigation = useNavigation();
  const styles = useStyles();
  const { mainButton } = useGoodsStyles();
  // Resolves to false if nothing was redeemed, so that the user can try again, and to true once
  // the reward is used up.
  const [redeeming, onRedeem] = useOnce(async () => {
    try {
      // Only this call is inside the `try`, so a failed refetch can't be reported as a failed
      // redemption.
      await redeem();
    } catch (error) {
      showError(tr('error'), failureText, error);
      return false;
    }
    // The reward is redeemed now, so it must not be offered again, even if this refetch fails.
    await fetchOwner().catch(logCatch('Fetch after reward'));
    showSuccess(tr('common.wellDone'));
    // If the user has moved on to another screen in the meantime, this one waits and leaves as
    // soon as it gets the focus again.
    if (navigation.isFocused()) navigation.goBack();
    else navigation.addListener('focus', () => navigation.goBack());
    return true;
  });

  // Removes the button too, so no second tap can arrive in the meantime.
  if (redeeming) return <LoaderPlaceholder />;
  return (
    <>
      <Text category="c2" style={styles.band}>
        {reward.description}
      </Text>
      <ScrollView role="group" aria-label={reward.description} tabIndex={0}>
        {rewardLines(reward, userReward).map((line, index) => (
          <GoodsRow key={index} {...line} />
        ))}
      </ScrollView>
      <Button size="giant" onPress={onRedeem} style={mainButton}>
        {tr('fantasySquad.redeem')}
      </Button>
    </>
  );
}

const useStyles = makeStyles((theme) => ({
  band: { padding: space(3), textAlign: 'center', backgroundColor: theme['background-basic-color-2'] },
}));
