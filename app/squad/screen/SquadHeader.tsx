import { observer } from 'mobx-react-lite';
import { type ReactElement, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { push } from '../../core/navigation/navigate';
import { stringTrimmer } from '../../core/text/format';
import { FeedActivityBar } from '../../social/posts/FeedActivityBar';
import { BackButton, Text } from '../../ui';
import { useSquadLike } from '../model/useSquadLike';
import type { SquadDraft } from './SquadDraft';
import type { SquadNavigation } from './useSquadDraft';

interface Props {
  draft: SquadDraft;
  navigation: SquadNavigation;
}

export interface SquadHeaderProps extends Props {
  /** No squad to name or to act on: only the way back is shown. */
  blank: boolean;
  /** Takes the place of the back arrow. */
  left?: ReactElement;
  right: ReactElement;
}

/** Draws into the navigator's header. */
export function SquadHeader({ draft, navigation, blank, left, right }: SquadHeaderProps) {
  useLayoutEffect(() => {
    navigation.setOptions({
      headerBackVisible: false,
      // Likes, comments and the copy button take more than their side on a small phone.
      headerTitleAlign: draft.editable || draft.fantasy ? 'center' : 'left',
      headerLeft: () => (!blank && left) || <BackButton />,
      headerTitle: () => !blank && <SquadTitle draft={draft} navigation={navigation} />,
      headerRight: () => !blank && <View style={styles.actions}>{right}</View>,
    });
  }, [draft, navigation, blank, left, right]);
  return null;
}

const SquadTitle = observer(function SquadTitle({ draft, navigation }: Props) {
  const { name } = draft.squad;
  useLayoutEffect(() => navigation.setOptions({ title: name }), [navigation, name]);
  return (
    <View style={styles.title}>
      <Text role="heading" aria-label={name} category="s1" numberOfLines={1}>
        {stringTrimmer(name, 10)}
      </Text>
      <Text category="s2" appearance="hint" numberOfLines={1}>
        {draft.context.formation.title}
      </Text>
    </View>
  );
});

/** What can be done with another user's squad. */
export const VisitorActions = observer(function VisitorActions({
  draft,
  navigation,
  onCopy,
}: Props & { onCopy?(): void }) {
  const like = useSquadLike();
  const { squad } = draft;
  return (
    <FeedActivityBar
      likes={squad.meLikes}
      likesCount={squad.likesCount}
      commentsCount={squad.commentsCount}
      squad={Boolean(onCopy)}
      onLikePress={() => like(squad)}
      onCommentPress={() => push(navigation, 'squadComments', { squadId: squad.id })}
      onViewPress={onCopy}
    />
  );
});

const styles = StyleSheet.create({
  title: { alignItems: 'center' },
  actions: { flexDirection: 'row', alignItems: 'center' },
});
