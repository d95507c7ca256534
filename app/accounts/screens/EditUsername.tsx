import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { showSuccess } from '../../core/errors/flashMessages';
import { leave } from '../../core/navigation/navigate';
import { rootStore } from '../../core/rootStore';
import { tr } from '../../i18n/tr';
import { SetUsernameService } from '../SetUsernameService';
import { MAX_USERNAME_LENGTH, UsernameValidator } from '../validators';
import { EditField } from './EditField';
import { useAccountRequest } from './useAccountRequest';

export function EditUsername() {
  const navigation = useNavigation();
  const [text, setText] = useState(rootStore.auth.username);
  const { pending, run } = useAccountRequest();

  function save() {
    const { username = '' } = rootStore.auth;
    if (!text || text === username) return;
    void run('done', async () => {
      await new SetUsernameService().changeUsername(username, text);
      showSuccess(tr('common.wellDone'));
      leave(navigation);
    });
  }

  return (
    <EditField
      text={text}
      placeholder={tr('screens.setUsername.username')}
      validator={UsernameValidator}
      errorText={tr('screens.setUsername.usernameRule')}
      maxLength={MAX_USERNAME_LENGTH}
      pending={pending}
      onChangeText={setText}
      onDone={save}
    />
  );
}
