import type { ComponentProps } from 'react';

import { chemistryModelPicture } from '../../cards/slots/chemistryPictures';
import { navBarIconSize } from '../../core/theme/metrics';
import { tr } from '../../i18n/tr';
import { SquadDetailsCopilotScreen } from '../../tours/tours';
import {
  type Copilot,
  DeleteIcon,
  DuplicateIcon,
  Picture,
  SaveIcon,
  ShareIcon,
  Step,
  TopBarAction,
} from '../../ui';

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

export function NewSquadActions(props: { newChemistry: boolean; onChangeChemistry(): void; onSave(): void }) {
  const size = { width: navBarIconSize, height: navBarIconSize };
  const model = chemistryModelPicture(props.newChemistry);
  return (
    <>
      <TouredAction
        step="ChemistryVersion"
        icon={({ tintColor }) => <Picture source={model} fit="contain" tintColor={tintColor} style={size} />}
        accessibilityLabel={tr('screens.squads.switchChemistryModel')}
        onPress={props.onChangeChemistry}
      />
      <SaveAction onPress={props.onSave} />
    </>
  );
}

interface OwnSquadActionsProps {
  squadSaved: boolean;
  onDelete(): void;
  onShare(): void;
  onDuplicate(): void;
  onSave(): void;
}

export function OwnSquadActions({
  squadSaved,
  onDelete,
  onShare,
  onDuplicate,
  onSave,
}: OwnSquadActionsProps) {
  return (
    <>
      <TopBarAction
        icon={DeleteIcon}
        accessibilityLabel={tr('screens.squads.delete.confirm')}
        onPress={onDelete}
      />
      <TouredAction
        step="ShareSquadButton"
        icon={ShareIcon}
        accessibilityLabel={tr('screens.squads.shareSquad')}
        onPress={onShare}
      />
      {squadSaved ? (
        <TouredAction
          step="CopySquadButton"
          icon={DuplicateIcon}
          accessibilityLabel={tr('screens.squads.dialog.titleDuplicate')}
          onPress={onDuplicate}
        />
      ) : (
        <SaveAction onPress={onSave} />
      )}
    </>
  );
}
