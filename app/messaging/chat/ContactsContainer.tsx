import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ScreenProps } from '../../core/navigation/feature';
import { push } from '../../core/navigation/navigate';
import { ChatNavigatorNodes } from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import { space } from '../../core/theme/metrics';
import { UnderSearchField } from '../../platform/keyboard/aboveKeyboard';
import { MessageParams } from '../../social/MessageParams';
import { SearchProfileListComponent } from '../../social/people/SearchProfileListComponent';
import type { ListedUser } from '../../social/people/StandingValue';
import { SearchField } from '../../ui';
import { shareToUser } from './sending';

/** Lists the users to write to. A tap opens the chat, or sends that user what the user is sharing. */
export function ContactsContainer({ navigation, route }: ScreenProps<'contacts'>) {
  const [text, setText] = useState('');

  const onContactSelected = useCallback(
    (contact: ListedUser) => {
      // Ignores the second tap of a double tap.
      if (!navigation.isFocused()) return;
      const share = MessageParams.fromNavigation(route.params);
      if (!share.type) return push(navigation, ChatNavigatorNodes.Messages, { contact });
      void shareToUser(share, contact);
      navigation.pop(2);
    },
    [navigation, route.params],
  );

  return (
    <View style={styles.screen}>
      <SearchField placeholder="Enter name..." value={text} onChangeText={setText} style={styles.field} />
      <UnderSearchField>
        <SearchProfileListComponent
          text={text}
          contactsMode
          except={rootStore.auth.uid}
          onAccountSelected={onContactSelected}
        />
      </UnderSearchField>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  field: { marginHorizontal: space(4), marginVertical: space(1) },
});
