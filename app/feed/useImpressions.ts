import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';

import { rootStore } from '../core/rootStore';
import { smoothTimer } from '../core/timers';

const GLANCE_MS = 1000;

const stopLookingOnLeaving = () => () => rootStore.impressions.stopLookingAtLatestPost();

/** The posts of a feed don't count as seen while the feed is covered or closed. */
export const useFeedImpression = (): void => useFocusEffect(stopLookingOnLeaving);

/** A post counts as seen while its comments are open, after the first second. */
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
