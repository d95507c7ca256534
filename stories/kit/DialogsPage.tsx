import { useState } from 'react';

import { ProfilesViewMode, SortOrder } from '../../app/game/enums';
import { dialogs } from '../../app/platform/dialogs/dialogs';
import {
  Button,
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
import { Outcome, Story } from '../Story';

const events = [
  { id: 'cup-24', text: 'Summer Cup' },
  { id: 'cup-25', text: 'Summer Cup' },
  { id: 'derby', text: 'The great winter derby of the northern leagues' },
];

export function DialogsPage() {
  const [answer, setAnswer] = useState<unknown>();
  const [asksName, setAsksName] = useState(false);

  function answerName(name: string | null) {
    setAsksName(false);
    setAnswer(name);
  }

  const answerToast = (text: string) => () => {
    toast.hide();
    setAnswer(text);
  };

  const openers = {
    Pickers: {
      Chemistry: () => showChemistryPicker('hunter', setAnswer, true),
      Event: () => showEventPicker(events, events[0], setAnswer),
      Formation: () => showFormationPicker('4-3-3', setAnswer),
      Playstyle: () => showPlaystylesPicker(undefined, setAnswer, true),
      'Sort order': () => showSortOrderPicker(SortOrder.New, setAnswer),
      Ranking: () => showUserOrderPicker(ProfilesViewMode.Weekly, setAnswer),
    },
    Dialogs: {
      Sale: () => confirmAlert('Sell this player?', 'Sell', () => setAnswer('sold')),
      Question: () =>
        confirmDeletion(
          'Delete this squad?',
          'Delete',
          () => setAnswer('deleted'),
          'It leaves your profile for good.',
        ),
      Notice: () => localizedAlert('errors.commonTitle', 'errors.tryAgain'),
      'Share options': () =>
        showShareOptions(
          dialogs.actionSheet,
          () => setAnswer('shared'),
          () => setAnswer('posted'),
        ),
      Name: () => setAsksName(true),
      Toast: () =>
        toast.show({
          type: 'sharePost',
          props: { onLaterPress: answerToast('later'), onSharePress: answerToast('now') },
        }),
    },
  };

  return (
    <>
      {Object.entries(openers).map(([title, group]) => (
        <Story key={title} title={title} row>
          {Object.entries(group).map(([label, open]) => (
            <Button key={label} status="basic" onPress={open}>
              {label}
            </Button>
          ))}
        </Story>
      ))}
      <Story title="Answer">
        <Outcome value={answer} />
      </Story>
      <InputAlert
        visible={asksName}
        title="Squad name"
        description="Others see it on your profile"
        placeholder="Sunday XI"
        onOk={answerName}
        onCancel={() => answerName(null)}
      />
    </>
  );
}
