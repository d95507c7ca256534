import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { LimitedStringValidator, MAX_BIO_LENGTH, MAX_NAME_LENGTH } from '../../../accounts/validators';
import { space } from '../../../core/theme/metrics';
import { tr } from '../../../i18n/tr';
import { keyboard } from '../../../platform/keyboard/keyboard';
import { Reachable } from '../../../platform/views/Reachable';
import {
  glyph,
  Input,
  ProgressButton,
  ScrollableAvoidKeyboard,
  Touchable,
  ValidationInput,
} from '../../../ui';
import { PlatformSelector } from './PlatformSelector';
import type { ProfileDraft } from './ProfileDraft';
import { ProfilePictures } from './ProfilePictures';

const maxLengths = { name: MAX_NAME_LENGTH, bio: MAX_BIO_LENGTH };

interface Props {
  draft: ProfileDraft;
  username: string;
  email: string | null | undefined;
  onUsernameChange(): void;
  onEmailChange(): void;
  onAvatarChange(): void;
  onBackgroundChange(): void;
  onPlatformChange(): void;
  onSaveTapped(): void;
}

export const EditProfile = observer(function EditProfile({ draft, username, email, ...on }: Props) {
  const { profile, form, saving } = draft;

  const textField = (field: keyof typeof maxLengths) => ({
    label: tr(`screens.editProfile.${field}`),
    value: form[field],
    validator: LimitedStringValidator(maxLengths[field]),
    errorText: tr('screens.editProfile.textTooLong', { longest: maxLengths[field] }),
    onChangeText: (text?: string) => draft.edit({ [field]: text }),
    disabled: saving,
  });

  return (
    <ScrollableAvoidKeyboard>
      <ProfilePictures
        avatarPath={profile.avatarPath}
        backgroundPath={profile.backgroundPath}
        disabled={saving}
        onAvatarChange={on.onAvatarChange}
        onBackgroundChange={on.onBackgroundChange}
        onBackgroundDelete={() => draft.setPicture('backgroundPath', '')}
      />
      <View style={styles.form}>
        <PlatformSelector platform={profile.platform} disabled={saving} onEdit={on.onPlatformChange} />
        <AccountField
          label={tr('screens.setUsername.username')}
          value={username}
          disabled={saving}
          onPress={on.onUsernameChange}
        />
        {!!email && (
          <AccountField
            label={tr('screens.signUp.email')}
            value={email}
            disabled={saving}
            onPress={on.onEmailChange}
          />
        )}
        <ValidationInput {...textField('name')} autoComplete="name" autoCapitalize="words" />
        <ValidationInput {...textField('bio')} multiline autoCapitalize="sentences" textStyle={styles.bio} />
        <ProgressButton
          text={tr('screens.editProfile.save')}
          pending={saving}
          disabled={!draft.isValid}
          onPress={() => keyboard.afterCorrection(on.onSaveTapped)}
          style={styles.save}
        />
      </View>
    </ScrollableAvoidKeyboard>
  );
});

const chevron = glyph('chevron-right-outline');

interface AccountFieldProps {
  label: string;
  value: string;
  disabled: boolean;
  onPress(): void;
}

/** Looks like a text field, but a tap opens the value's own screen. */
function AccountField({ label, value, disabled, onPress }: AccountFieldProps) {
  return (
    <Touchable aria-label={`${label} ${value}`} disabled={disabled} onPress={onPress}>
      <View aria-hidden style={styles.untouchable}>
        <Reachable when={false}>
          <Input readOnly label={label.toUpperCase()} value={value} icon={chevron} disabled={disabled} />
        </Reachable>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  form: { gap: space(4), padding: space(4), paddingBottom: space(6) },
  untouchable: { pointerEvents: 'none' },
  bio: { minHeight: 110 },
  save: { marginTop: space(2) },
});
