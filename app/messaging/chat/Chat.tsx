import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Destination, push } from '../../core/navigation/navigate';
import { rootStore } from '../../core/rootStore';
import { space } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { announce } from '../../platform/device/screenReader';
import { keyboard } from '../../platform/keyboard/keyboard';
import { FlashList } from '../../platform/scrolling/FlashList';
import { Button } from '../../ui';
import { Lightbox } from './Lightbox';
import { messageLinks } from './messageLinks';
import { MessageRow } from './MessageRow';
import { type ChatMessage, type ChatRow, chatRows } from './messages';
import type { Messages } from './useMessages';
import { useStickToEnd } from './useStickToEnd';

const keyOf = ({ message }: ChatRow) => message._id;
/** FlashList recycles rows of the same type. They have the same views, so little changes but the text. */
const typeOf = ({ message, own, endsRun }: ChatRow) => [!!message.image, own, endsRun].join();
const fromBottom = { startRenderingFromBottom: true };

/** Announces new messages of others to screen readers while the chat is open. */
function useSpokenMessages(rows: readonly ChatRow[]): void {
  const newest = rows.filter(({ own }) => !own).at(-1)?.message;
  const announcedId = useRef(newest?._id);
  useEffect(() => {
    if (!newest || newest._id === announcedId.current) return;
    announcedId.current = newest._id;
    announce(`${newest.user.username}: ${newest.text || tr('common.photo')}`);
  }, [newest]);
}

/** The messages of a conversation, the newest at the bottom. */
export function Chat({ messages, hasEarlier, loadingEarlier, loadEarlier }: Messages) {
  const navigation = useNavigation();
  const rows = useMemo(() => chatRows(messages, rootStore.auth.uid), [messages]);
  useSpokenMessages(rows);
  const stickToEnd = useStickToEnd(rows.at(-1));
  const [enlarged, setEnlarged] = useState<ChatMessage>();

  const open = useCallback((to: Destination) => push(navigation, ...to), [navigation]);
  const enlarge = useCallback((message: ChatMessage) => {
    keyboard.dismiss();
    setEnlarged(message);
  }, []);
  const renderItem = useCallback(
    ({ item }: { item: ChatRow }) => <MessageRow {...item} onOpen={open} onPicturePress={enlarge} />,
    [open, enlarge],
  );
  const lightboxClosed = useCallback(
    (choice?: Destination) => {
      setEnlarged(undefined);
      if (choice) open(choice);
    },
    [open],
  );

  return (
    <>
      <FlashList
        {...stickToEnd}
        data={rows}
        renderItem={renderItem}
        keyExtractor={keyOf}
        getItemType={typeOf}
        maintainVisibleContentPosition={fromBottom}
        keyboardShouldPersistTaps="handled"
        ListHeaderComponent={
          // As high as with the button, or the messages would jump when it disappears.
          <View style={styles.top}>
            {hasEarlier && (
              <Button size="small" status="basic" disabled={loadingEarlier} onPress={loadEarlier}>
                {tr('screens.chat.loadEarlier')}
              </Button>
            )}
          </View>
        }
      />
      {enlarged && (
        <Lightbox
          picture={enlarged.image}
          links={messageLinks(enlarged.post, rootStore.profile.platform)}
          onClosed={lightboxClosed}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  top: { height: space(12), alignItems: 'center', justifyContent: 'flex-end' },
});
