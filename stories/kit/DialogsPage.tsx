import { useState } from 'react';

import { ProfilesViewMode, SortOrder } from '../../app/game/enums';
import { dialogs } from '../../app/platform/dialogs/dialogs';
import {
  confirmAlert,
  confirmDeletion,
  InputAlert,
  localizedAlert,
  showChemistryPicker,
  showEventPicker,
  showFormationPicker,
  showPlaystylesPicker,
  showShareOptions,
  showSortOrderPicker,
  showUserOrderPicker,
  toast,
} from '../../app/ui';
import { type Action, Actions } from '../platform/Actions';

const events = [
  { id: 'cup-24', text: 'Summer Cup' },
  { id: 'cup-25', text: 'Summer Cup' },
  { id: 'derby', text: 'The great winter derby of the northern leagues' },
];

const answerToast = (answer: () => void) => () => {
  toast.hide();
  answer();
};

const actions: Record<string, Action> = {
  Chemistry: (tell) => showChemistryPicker('hunter', tell, true),
  Event: (tell) => showEventPicker(events, events[0], tell),
  Formation: (tell) => showFormationPicker('4-3-3', tell),
  Playstyle: (tell) => showPlaystylesPicker(undefined, tell, true),
  'Sort order': (tell) => showSortOrderPicker(SortOrder.New, tell),
  Ranking: (tell) => showUserOrderPicker(ProfilesViewMode.Weekly, tell),
  Sale: (tell) => confirmAlert('Sell this player?', 'Sell', () => tell('sold')),
  Question: (tell) =>
    confirmDeletion(
      'Delete this squad?',
      'Delete',
      () => tell('deleted'),
      'It leaves your profile for good.',
    ),
  Notice: () => localizedAlert('errors.commonTitle', 'errors.tryAgain'),
  'Share options': (tell) =>
    showShareOptions(
      dialogs.actionSheet,
      () => tell('shared'),
      () => tell('posted'),
    ),
  Toast: (tell) =>
    toast.show({
      type: 'sharePost',
      props: {
        onLaterPress: answerToast(() => tell('later')),
        onSharePress: answerToast(() => tell('now')),
      },
    }),
};

export function DialogsPage() {
  const [question, ask] = useState<{ tell: (name: string | null) => void }>();

  function answer(name: string | null) {
    question?.tell(name);
    ask(undefined);
  }

  return (
    <>
      <Actions title="Pickers and dialogs" actions={{ ...actions, Name: (tell) => ask({ tell }) }} />
      <InputAlert
        visible={!!question}
        title="Squad name"
        description="Others see it on your profile"
        placeholder="Sunday XI"
        onOk={answer}
        onCancel={() => answer(null)}
      />
    </>
  );
}
