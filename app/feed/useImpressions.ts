import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { rootStore } from '../core/rootStore';
import { smoothTimer } from '../core/timers';

const GLANCE_MS = 1000;

const stopLookingOnLeaving = () => () => rootStore.impressions.stopLookingAtLatestPost();

/** No post of a feed counts as seen while the feed is covered or gone. */
export const useFeedImpression = (): void => useFocusEffect(stopLookingOnLeaving);

/** A post counts as seen while its comments are read, from the second second on. */
export function useCommentImpression(postId: string): void {
  useFocusEffect(
    useCallback(() => {
      let left = false;
      smoothTimer(() => left || rootStore.impressions.addPost(postId, true), GLANCE_MS);
      return () => {
        left = true;
        rootStore.impressions.addPost(postId, false);
      };
    }, [postId]),
  );
}
