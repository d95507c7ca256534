/*
 * Shows the user's card with a button for each part that can be changed, and passes a tap on to
 * `onEdit` with the store, the coins and a way to ask for a name. The store holds the card on
 * screen and sends the edits, and as an observer the component renders again when its card or
 * loading state changes. The cached card is watched as well and offered to the store, which takes
 * it only after a failed edit.
 */
import { useApolloClient, useFragment, useQuery } from '@apollo/client/react';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { PlayerListFragment } from '../../api/documents/playerFragments';
import { CURRENT_USER_QUERY } from '../../api/documents/users';
import type { ScreenProps } from '../../core/navigation/feature';
import { CardOption } from '../../game/enums';
import { tr } from '../../i18n/tr';
import { Card } from '../layers/card/Card';
import { NameDialog } from '../layers/card/NameDialog';
import { MenuBar } from '../menus/MenuBar';
import { OwnCardStore } from './OwnCardStore';
import { onEdit } from './paidEdits';

const cardSize = { width: 214.66, height: 300 };

// prettier-ignore
const buttons = [
  { element: 'image',    option: CardOption.Image,    icon: 'image-outline',   title: 'screens.contentCreator.player.image' },
  { element: 'version',  option: CardOption.Version,  icon: 'shield-outline',  title: 'screens.contentCreator.player.rarity', newKey: 'rarityUserCardNewUpdate' },
  { element: 'name',     option: CardOption.Name,     icon: 'text-outline',    title: 'rewardEditor.name', newKey: 'nameUserCardNewUpdate' },
  { element: 'nation',   option: CardOption.Nation,   icon: 'flag-outline',    title: 'screens.editor.nationTitle' },
  { element: 'club',     option: CardOption.Club,     icon: 'shield-outline',  title: 'screens.editor.clubTitle' },
  { element: 'position', option: CardOption.Position, icon: 'shuffle-outline', title: 'screens.editor.positionTitle' },
] as const;

/** The screen on which the owner of a card pays coins to change it. */
export const RewardEditorContainer = observer(function RewardEditorContainer({
  navigation,
  route,
}: ScreenProps<'playerEditor'>) {
  const client = useApolloClient();
  // Created once, on the first render. A new store on a later render would lose an edit in
  // progress and a design that is already paid for.
  const [store] = useState(() => new OwnCardStore(route.params.player, client));
  const { id, season } = route.params.player;
  const { data: player, complete } = useFragment({
    fragment: PlayerListFragment,
    fragmentName: 'PlayerList',
    from: { __typename: 'Player', id, season },
  });
  useEffect(() => {
    // An incomplete fragment lacks fields that a card may need, so it is held back.
    if (complete) store.receive(player);
  }, [store, player, complete]);
  // The callback is wrapped in an object because a state setter would call a bare function instead
  // of storing it. While it is set, the dialog is open.
  const [naming, setNaming] = useState<{ onEntered(shortname: string): void }>();
  // Read from the cache: the balance in the header fetches it.
  const coins = useQuery(CURRENT_USER_QUERY).data?.user?.coins;
  const items = buttons.map(({ element, title, ...look }) => ({
    ...look,
    title: tr(title),
    // `coins` is undefined until the balance is in the cache. For a name, `onEdit` gets a function
    // that opens the dialog and keeps what to do with the entered name.
    onPress: () =>
      onEdit(element, { store, navigation, coins, askName: (onEntered) => setNaming({ onEntered }) }),
  }));
  // Gives the card the same handlers, by option, so tapping a part of it does the same as its menu
  // button.
  const onEditCard = Object.fromEntries(items.map(({ option, onPress }) => [option, onPress]));

  return (
    <>
      <View style={styles.backdrop}>
        <Card {...cardSize} card={store.card} loading={store.loading} onEditCard={onEditCard} />
      </View>
      <MenuBar items={items} />
      <NameDialog
        visible={!!naming}
        onClose={() => setNaming(undefined)}
        onNameEntered={(shortname) => naming?.onEntered(shortname)}
      />
    </>
  );
});

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000000FA' },
});
