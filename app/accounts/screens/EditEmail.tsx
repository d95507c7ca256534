import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { logCatch } from '../../core/errors/logError';
import { leave } from '../../core/navigation/navigate';
import { rootStore } from '../../core/rootStore';
import { tr } from '../../i18n/tr';
import { hasCode } from '../../platform/backend/serverCall';
import { dialogs } from '../../platform/dialogs/dialogs';
import { showAuthError } from '../authErrors';
import { AuthService } from '../AuthService';
import { SetUsernameService } from '../SetUsernameService';
import { EmailValidator } from '../validators';
import { EditField } from './EditField';
import { useAccountRequest } from './useAccountRequest';

function askToSignInAgain(onCancel: () => void): void {
  dialogs.alert(
    'Security warning',
    'This operation is security-sensitive and needs recent authentication. Please sign in again and then retry the email change',
    [
      { text: 'Cancel', style: 'cancel', onPress: onCancel },
      { text: 'Logout', onPress: () => AuthService.getInstance().signOut().catch(logCatch('Log out')) },
    ],
  );
}

export function EditEmail() {
  const navigation = useNavigation();
  const goBack = () => leave(navigation);
  const [text, setText] = useState(rootStore.auth.email);
  const { pending, run } = useAccountRequest();
  const showFailure = (failure: unknown) =>
    hasCode(failure, 'auth/requires-recent-login') ? askToSignInAgain(goBack) : showAuthError(failure);

  function save() {
    if (!text || text.trim() === rootStore.auth.email) return;
    void run('done', () => new SetUsernameService().changeEmail(text).then(goBack), showFailure);
  }

  return (
    <EditField
      text={text}
      placeholder={tr('screens.signUp.email')}
      validator={EmailValidator}
      errorText={tr('auth/invalid-email')}
      keyboardType="email-address"
      autoComplete="email"
      pending={pending}
      onChangeText={setText}
      onDone={save}
    />
  );
}
