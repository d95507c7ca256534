import type { TypedDocumentNode } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useRef } from 'react';

import { UNREAD_ACTIVITY_COUNT } from '../api/documents/activity';
import { UNREAD_COUNT } from '../api/documents/chat';
import { logCatch } from '../core/errors/logError';
import { rootStore } from '../core/rootStore';
import { useOnIncrement } from '../core/stores/useOnIncrement';
import { smoothTimer } from '../core/timers';
import { tr } from '../i18n/tr';
import { badge } from '../platform/notifications/badge';
import { FeedCopilotScreen } from '../tours/tours';
import { Badge, type GlyphName, Icon, TopBarAction } from '../ui';
import { Step, ViewStep } from '../ui/Step';

export function ActivityButton({ onPress }: { onPress: () => void }) {
  const count = useUnreadCount(
    UNREAD_ACTIVITY_COUNT,
    () => rootStore.activity.countNeedsUpdate,
    'Unable to refresh activity counter',
  );
  const badgeTimer = useRef<ReturnType<typeof smoothTimer>>(undefined);

  function open() {
    // Otherwise a double tap would subtract the same entries from the app icon's badge twice.
    clearTimeout(badgeTimer.current);
    if (count > 0) badgeTimer.current = smoothTimer(() => badge.decrement(count).catch(() => {}), 3000);
    onPress();
  }

  const label = tr('screens.activity.title');
  return (
    <UnreadButton step="ActivityButton" icon="bell-outline" label={label} count={count} onPress={open} />
  );
}

export function ChatButton({ onChat }: { onChat: () => void }) {
  const count = useUnreadCount(
    UNREAD_COUNT,
    () => rootStore.chat.messagesCountNeedsUpdate,
    'Refresh message counter',
  );
  const label = tr('screens.chat.conversationsTitle');
  return (
    <UnreadButton step="ChatButton" icon="paper-plane-outline" label={label} count={count} onPress={onChat} />
  );
}

type CountQuery = TypedDocumentNode<{ unreadCount: number }, Record<string, never>>;

/** The count is in Apollo's cache, so a screen that refetches it also updates the badge. */
function useUnreadCount(query: CountQuery, counter: () => number, failureContext: string): number {
  const { data, refetch } = useQuery(query, { fetchPolicy: 'cache-and-network' });
  useOnIncrement(counter, () => refetch().catch(logCatch(failureContext)));
  return data?.unreadCount ?? 0;
}

interface Props {
  step: 'ActivityButton' | 'ChatButton';
  icon: GlyphName;
  label: string;
  count: number;
  onPress: () => void;
}

function UnreadButton({ step, icon, label, count, onPress }: Props) {
  return (
    <TopBarAction
      accessibilityLabel={count > 0 ? `${label}, ${count}` : label}
      onPress={() => onPress()}
      icon={({ tintColor }) => (
        <Step context={FeedCopilotScreen.getInstance().getContext(step)}>
          <ViewStep>
            <Icon name={icon} width={25} height={25} tintColor={tintColor} />
            {count > 0 && <Badge size={16} offset={-4} title={count} />}
          </ViewStep>
        </Step>
      )}
    />
  );
}
