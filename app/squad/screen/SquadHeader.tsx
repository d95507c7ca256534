import { observer } from 'mobx-react-lite';
import { type ReactElement, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { push } from '../../core/navigation/navigate';
import { FeedNavigatorNodes } from '../../core/navigation/routes';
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
  /** There is no squad to show: the header has only the back button. */
  blank: boolean;
  /** Replaces the back arrow. */
  left?: ReactElement;
  right: ReactElement;
}

/** Renders into the navigator's header. */
export function SquadHeader({ draft, navigation, blank, left, right }: SquadHeaderProps) {
  useLayoutEffect(() => {
    navigation.setOptions({
      headerBackVisible: false,
      // On a small phone, likes, comments and the copy button need more than the right side.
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

/** The header's buttons for another user's squad. */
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
      onCommentPress={() => push(navigation, FeedNavigatorNodes.SquadComments, { squadId: squad.id })}
      onViewPress={onCopy}
    />
  );
});

const styles = StyleSheet.create({
  title: { alignItems: 'center' },
  actions: { flexDirection: 'row', alignItems: 'center' },
});
