import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';

import { push } from '../../core/navigation/navigate';
import { makeProfileParamsFromUsername } from '../../core/navigation/profileParams';
import { FeedNavigatorNodes, ProfileNavigatorNodes } from '../../core/navigation/routes';
import type { LinkHandlers } from './LinkedText';

export type TextLinks = Required<Pick<LinkHandlers, 'onUsernamePress' | 'onHashtagPress'>>;

const makeTagFeedParams = (tagText: string) => ({ tag: tagText.slice(1) });

/** Returns the default handlers for the links of a `LinkedText`: a name opens the profile, a tag its feed. */
export function useTextLinks(): TextLinks {
  const navigation = useNavigation();
  return useMemo(
    () => ({
      onUsernamePress: (name) =>
        push(navigation, ProfileNavigatorNodes.UserByNameProfile, makeProfileParamsFromUsername(name)),
      onHashtagPress: (tag) => push(navigation, FeedNavigatorNodes.TagFeed, makeTagFeedParams(tag)),
    }),
    [navigation],
  );
}
