import { tr } from '../../../i18n/tr';
import { InputAlert } from '../../../ui';

const LONGEST_NAME = 12;

interface NameDialogProps {
  visible: boolean;
  onNameEntered(shortname: string): void;
  onClose(): void;
}

/** Asks for the name on a card. */
export function NameDialog({ visible, onNameEntered, onClose }: NameDialogProps) {
  return (
    <InputAlert
      visible={visible}
      title={tr('screens.editor.name')}
      description={tr('screens.editor.dialog.changeName')}
      maxLength={LONGEST_NAME}
      onCancel={onClose}
      onOk={(shortname) => {
        onClose();
        onNameEntered(shortname);
      }}
    />
  );
}
