/*
 * Provides two screens for choosing a card's design. The one for the editor also lets users make
 * designs and manage their own, while the one for owned cards just offers a choice. Both show
 * their tabs through `RarityGrid` and share `useDesignPick`, each with its own access rule; an
 * accepted design goes to the navigation store as the screen hands back.
 */
import { originalImagePickerParams } from '../../../core/media/pickerParams';
import type { ScreenProps } from '../../../core/navigation/feature';
import { navigate } from '../../../core/navigation/navigate';
import { openPicker } from '../../../core/navigation/openPicker';
import { EditorNavigatorNodes } from '../../../core/navigation/routes';
import { useHandBack } from '../../../core/navigation/useHandBack';
import { rootStore } from '../../../core/rootStore';
import { UnderSearchField } from '../../../platform/keyboard/aboveKeyboard';
import { pickPhoto } from '../../fitting/pickPhoto';
import { AccessLevelModal } from '../access/AccessLevelModal';
import { mayUseDesign, mayUseOnOwnedCard, showNoAccess } from '../access/pickRules';
import { useItemSettings } from '../access/useItemSettings';
import { AddButton } from '../lists/AddButton';
import { useHeaderSearch } from '../lists/InputBar';
import { RememberedTabs } from '../lists/LibraryTabs';
import { designSharing } from './designSharing';
import { type Design, ownedCardTabs, rarityStoreTabs } from './designTabs';
import { RarityGrid } from './RarityGrid';

/**
 * Returns two ways to accept a design. `pick` applies the access rule and shows a notice if it
 * refuses; `take` skips the rule and serves designs that the user has just made.
 */
function useDesignPick(mayUse: typeof mayUseDesign) {
  const handBack = useHandBack();
  // The push is passed as a callback, so `handBack` decides when it runs.
  const take = (design: Design) => handBack(() => rootStore.navigation.pushPlayerVersion(design));
  // The user id is read at the tap and not during rendering, so a change of user since the last
  // render counts.
  const pick = (design: Design) =>
    mayUse(design, rootStore.auth.uid) ? take(design) : showNoAccess('noAccessToCard');
  return { pick, take };
}

/** Lets the user find or make a design for a card in the editor, and authors manage theirs. */
export function RarityStoreContainer({ navigation, route }: ScreenProps<'rarityStore'>) {
  const { player } = route.params;
  const search = useHeaderSearch();
  const { pick, take } = useDesignPick(mayUseDesign);
  // The grid's settings buttons call `showSettings`, and `accessModal` supplies the props of the
  // one modal that the tabs share.
  const { showSettings, accessModal } = useItemSettings(designSharing);

  async function addVersion() {
    const imagePath = await pickPhoto(originalImagePickerParams());
    // Picking a photo takes a while. Without a path there is nothing to edit, and without focus
    // the user has moved on, so the editor would open over another screen.
    if (!imagePath || !navigation.isFocused()) return;
    // The editor pushes its saved design to the navigation store. `pop` is the way to fetch it
    // from there, and `take` hands it on to the screen that opened this one.
    openPicker(navigation, {
      open: () => navigate(navigation, EditorNavigatorNodes.RarityEditor, { player, imagePath }),
      pop: rootStore.navigation.popPlayerVersion,
      onPicked: take,
    });
  }

  return (
    <UnderSearchField>
      <RememberedTabs
        storageKey="cardStoreIndex"
        tabs={rarityStoreTabs(player.season)}
        renderPage={(tab) => (
          <RarityGrid tab={tab} search={search} onPress={pick} onSettingsPress={showSettings} />
        )}
      />
      <AddButton onPress={() => void addVersion()} />
      <AccessLevelModal {...accessModal} />
    </UnderSearchField>
  );
}

/** Lets the user find a design for a card that they own. */
export function UserCardsRarityStoreContainer({ route }: ScreenProps<'userCardsRarityStore'>) {
  const search = useHeaderSearch();
  const { pick } = useDesignPick(mayUseOnOwnedCard);
  // Without `onSettingsPress` the tiles have no settings button. The storage key differs from the
  // other store's, so the two screens do not overwrite each other's remembered tab.
  return (
    <UnderSearchField>
      <RememberedTabs
        storageKey="userCardStoreIndex"
        tabs={ownedCardTabs(route.params.player.season)}
        renderPage={(tab) => <RarityGrid tab={tab} search={search} onPress={pick} />}
      />
    </UnderSearchField>
  );
}
