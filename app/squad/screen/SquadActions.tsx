import { useApolloClient } from '@apollo/client/react';
import { observer } from 'mobx-react-lite';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { chemistryModelPicture } from '../../cards/slots/chemistryPictures';
import { leave, push } from '../../core/navigation/navigate';
import { SquadNavigatorNodes } from '../../core/navigation/routes';
import { navBarIconSize } from '../../core/theme/metrics';
import { SquadViewType } from '../../game/enums';
import { tr } from '../../i18n/tr';
import { SquadDetailsCopilotScreen } from '../../tours/tours';
import {
  confirmDeletion,
  type Copilot,
  DeleteIcon,
  DuplicateIcon,
  Picture,
  SaveIcon,
  ShareIcon,
  Step,
  TopBarAction,
} from '../../ui';
import { copySquad, deleteSquad, saveSquad } from './regularSaving';
import type { SquadDraft } from './SquadDraft';
import { VisitorActions } from './SquadHeader';
import type { SquadNavigation } from './useSquadDraft';

type ActionProps = ComponentProps<typeof TopBarAction>;
type TourStep = Parameters<ReturnType<typeof SquadDetailsCopilotScreen.getInstance>['getContext']>[0];

const Target = ({ copilot, ...rest }: ActionProps & { copilot?: Copilot }) => (
  <TopBarAction {...rest} {...copilot} />
);

/** A header button that the squad's tour points at. */
export function TouredAction({ step, ...action }: ActionProps & { step: TourStep }) {
  return (
    <Step context={SquadDetailsCopilotScreen.getInstance().getContext(step)}>
      <Target {...action} />
    </Step>
  );
}

export const SaveAction = ({ onPress }: { onPress(): void }) => (
  <TopBarAction icon={SaveIcon} accessibilityLabel={tr('screens.contentCreator.save')} onPress={onPress} />
);

interface Props {
  draft: SquadDraft;
  navigation: SquadNavigation;
  /** Opens the dialog that names a new squad or a copy, and saves it. */
  askName(): void;
}

/** The header buttons of a regular squad. */
export const SquadActions = observer(function SquadActions({ draft, navigation, askName }: Props) {
  const client = useApolloClient();
  if (draft.mode === SquadViewType.New) return <NewSquadActions draft={draft} askName={askName} />;
  if (draft.mode === SquadViewType.Edit)
    return <OwnSquadActions draft={draft} navigation={navigation} askName={askName} />;
  const onCopy = () => draft.runExclusive(() => copySquad(client, draft));
  return <VisitorActions draft={draft} navigation={navigation} onCopy={onCopy} />;
});

const NewSquadActions = observer(function NewSquadActions({ draft, askName }: Omit<Props, 'navigation'>) {
  const modelPicture = chemistryModelPicture(draft.context.newChemistry);
  return (
    <>
      <TouredAction
        step="ChemistryVersion"
        icon={({ tintColor }) => (
          <Picture source={modelPicture} fit="contain" tintColor={tintColor} style={styles.model} />
        )}
        accessibilityLabel={tr('screens.squads.switchChemistryModel')}
        onPress={() => draft.switchChemistryModel()}
      />
      <SaveAction onPress={askName} />
    </>
  );
});

const OwnSquadActions = observer(function OwnSquadActions({ draft, navigation, askName }: Props) {
  const client = useApolloClient();
  const askToDelete = () =>
    confirmDeletion(tr('screens.squads.delete.title'), tr('screens.squads.delete.confirm'), () =>
      draft.runExclusive(() => deleteSquad(client, draft, () => leave(navigation))),
    );
  const share = () => {
    const { context, cards, squad } = draft;
    push(navigation, SquadNavigatorNodes.ShareSquad, {
      ...context,
      squadId: squad.id,
      name: squad.name,
      cards,
    });
  };
  return (
    <>
      <TopBarAction
        icon={DeleteIcon}
        accessibilityLabel={tr('screens.squads.delete.confirm')}
        onPress={askToDelete}
      />
      <TouredAction
        step="ShareSquadButton"
        icon={ShareIcon}
        accessibilityLabel={tr('screens.squads.shareSquad')}
        onPress={share}
      />
      {draft.squadSaved ? (
        <TouredAction
          step="CopySquadButton"
          icon={DuplicateIcon}
          accessibilityLabel={tr('screens.squads.dialog.titleDuplicate')}
          onPress={askName}
        />
      ) : (
        <SaveAction onPress={() => draft.runExclusive(() => saveSquad(client, draft))} />
      )}
    </>
  );
});

const styles = StyleSheet.create({ model: { width: navBarIconSize, height: navBarIconSize } });
