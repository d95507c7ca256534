import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { navigate } from '../../core/navigation/navigate';
import { AuthNavigatorNodes, ProfileNavigatorNodes } from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import { space } from '../../core/theme/metrics';
import { makeStyles } from '../../core/theme/ThemeContext';
import { tr } from '../../i18n/tr';
import { PersonIconFill, ProgressButton, Text, ValidationInput } from '../../ui';
import { SetUsernameService } from '../SetUsernameService';
import { splitAt } from '../splitAt';
import { MAX_USERNAME_LENGTH, UsernameValidator } from '../validators';
import { AuthPage } from './AuthPage';
import { useAccountRequest } from './useAccountRequest';
import { useAuthNavigation } from './useAuthNavigation';

export function SetUsernameContainer() {
  const navigation = useNavigation();
  const { pending, run } = useAccountRequest();
  useAuthNavigation(navigation, AuthNavigatorNodes.SetUsername);
  return (
    <SetUsername
      pending={pending}
      onSetPress={(username) => run('set', () => new SetUsernameService().addUsername(username))}
      // On a second press the store has no user, and `reset` would lead to onboarding.
      onSignInPress={() => rootStore.auth.authorized && rootStore.auth.reset()}
      onTermsPress={() => navigate(navigation, ProfileNavigatorNodes.Terms)}
      onPrivacyPress={() => navigate(navigation, ProfileNavigatorNodes.Privacy)}
    />
  );
}

interface AgreementProps {
  onTermsPress(): void;
  onPrivacyPress(): void;
}

interface Props extends AgreementProps {
  pending: boolean;
  onSetPress(username: string): void;
  onSignInPress(): void;
}

export function SetUsername({ pending, onSetPress, onSignInPress, ...agreement }: Props) {
  const [username, setUsername] = useState<string>();
  const submit = username ? () => onSetPress(username) : undefined;
  return (
    <AuthPage
      title={tr('screens.setUsername.title')}
      subtitle={tr('screens.setUsername.enterUsername')}
      link={{ text: tr('screens.setUsername.haveAcc'), onPress: onSignInPress }}
    >
      <ValidationInput
        autoFocus
        placeholder={tr('screens.setUsername.username')}
        icon={PersonIconFill}
        validator={UsernameValidator}
        errorText={tr('screens.setUsername.usernameRule')}
        maxLength={MAX_USERNAME_LENGTH}
        autoCorrect={false}
        onChangeText={setUsername}
        onSubmitEditing={submit}
      />
      <Agreement {...agreement} />
      <ProgressButton
        text={tr('screens.setUsername.set')}
        pending={pending}
        disabled={!submit}
        onPress={submit}
      />
    </AuthPage>
  );
}

function Agreement({ onTermsPress, onPrivacyPress }: AgreementProps) {
  const styles = useStyles();
  const links = new Map([
    [tr('screens.signUp.tos'), onTermsPress],
    [tr('screens.signUp.privacyPolicy'), onPrivacyPress],
  ]);
  const passages = splitAt(tr('screens.signUp.agreeTerms'), [...links.keys()]);
  return (
    <Text category="p2" appearance="hint" style={styles.sentence}>
      {passages.map((text) =>
        links.has(text) ? (
          <Text key={text} role="link" category="s2" style={styles.link} onPress={links.get(text)}>
            {text}
          </Text>
        ) : (
          text
        ),
      )}
    </Text>
  );
}

const useStyles = makeStyles((theme) => ({
  sentence: { textAlign: 'center', lineHeight: 20, marginVertical: space(1) },
  link: { color: theme['text-primary-hover-color'] },
}));
