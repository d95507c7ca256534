import { rootStore } from '../core/rootStore';
import { wait } from '../core/timers';
import { tr } from '../i18n/tr';
import { dialogs } from '../platform/dialogs/dialogs';
import type { UserType } from './accountRules';
import { refreshAccount, sendVerificationEmail } from './verificationEmail';

type Outcome = 'run' | 'askToVerify' | 'askToJoin' | 'askToJoinForLike';
type Permissions = Record<Exclude<UserType, 'regular'>, Outcome>;

const verifiedOnly: Permissions = { unverified: 'askToVerify', anon: 'askToJoin' };
const anyAccount: Permissions = { unverified: 'run', anon: 'askToJoin' };
const liking: Permissions = { unverified: 'askToVerify', anon: 'askToJoinForLike' };

const permissionsByKind = {
  post: verifiedOnly,
  upload: verifiedOnly,
  fantasySquad: verifiedOnly,
  message: verifiedOnly,
  comment: verifiedOnly,
  template: anyAccount,
  profile: anyAccount,
  like: liking,
  likeSquad: liking,
} satisfies Record<string, Permissions>;

export type ActionKind = keyof typeof permissionsByKind;

interface PermissionParams {
  /** The author of the liked post, card or squad. */
  username?: string | null;
}

function loginAlert(message: string, onSignUp: () => void, onCancel?: () => void): void {
  dialogs.alert(tr('verification.loginTitle'), message, [
    { text: tr('common.cancel'), style: 'cancel', onPress: onCancel },
    { text: tr('verification.loginButton'), onPress: onSignUp },
  ]);
}

function verifyEmailAlert(onResend: () => void, onCancel?: () => void): void {
  dialogs.alert(tr('verification.verifyTitle'), tr('verification.verifyMessage'), [
    { text: tr('ok'), style: 'cancel', onPress: onCancel },
    { text: tr('verification.resendVerificationEmail'), onPress: onResend },
  ]);
}

export function checkPermission(
  kind: ActionKind,
  userType: UserType,
  action: () => void,
  onSignUp: () => void,
  onResend: () => void,
  onCancel?: () => void,
  params?: PermissionParams,
): void {
  switch (userType === 'regular' ? 'run' : permissionsByKind[kind]?.[userType]) {
    case 'run':
      return action();
    case 'askToVerify':
      return verifyEmailAlert(onResend, onCancel);
    case 'askToJoin':
      return loginAlert(tr('verification.loginMessage'), onSignUp, onCancel);
    case 'askToJoinForLike':
      return loginAlert(tr('verification.joinKovira', { username: params?.username }), onSignUp, onCancel);
  }
}

const REFRESH_TIMEOUT = 2000;
let refreshing = false;

/**
 * Runs the action if the account may do it. Otherwise offers to sign up or to verify the email address, and
 * drops the action.
 */
export function actionWithPermissionCheck(
  kind: ActionKind,
  action: () => void,
  params?: PermissionParams,
): void {
  const { auth } = rootStore;
  const check = () =>
    checkPermission(
      kind,
      auth.userType,
      action,
      () => auth.gotoLogin(),
      sendVerificationEmail,
      undefined,
      params,
    );
  if (auth.userType !== 'unverified' || permissionsByKind[kind]?.unverified !== 'askToVerify') return check();
  if (refreshing) return;
  // The user may have verified the address on another device.
  refreshing = true;
  void Promise.race([refreshAccount(auth), wait(REFRESH_TIMEOUT)]).then(() => {
    refreshing = false;
    check();
  });
}
