import type { ComponentProps } from 'react';

import { tr } from '../../i18n/tr';
import { SquadDetailsCopilotScreen } from '../../tours/tours';
import { type Copilot, SaveIcon, Step, TopBarAction } from '../../ui';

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
