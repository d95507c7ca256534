/*
 * Shows the form for choosing a user name, with the same log entry for whichever of its four
 * handlers is called.
 */
import { SetUsername } from '../../app/accounts/screens/SetUsernameContainer';
import { inApp, useLog } from '../mock/InApp';

function Form() {
  const pressed = useLog()('Something pressed');
  return (
    <SetUsername
      pending={false}
      onSetPress={pressed}
      onSignInPress={pressed}
      onPrivacyPress={pressed}
      onTermsPress={pressed}
    />
  );
}

export const SetNamePage = inApp(Form);
