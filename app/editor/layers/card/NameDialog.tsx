import { tr } from '../../../i18n/tr';
import { InputAlert } from '../../../ui';

const MAX_NAME_LENGTH = 12;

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
      maxLength={MAX_NAME_LENGTH}
      onCancel={onClose}
      onOk={(shortname) => {
        onClose();
        onNameEntered(shortname);
      }}
    />
  );
}
