import { rootStore } from '../core/rootStore';
import { wait } from '../core/timers';
import { tr } from '../i18n/tr';
import { dialogs } from '../platform/dialogs/dialogs';
import type { UserType } from './accountRules';
import { refreshAccount, sendVerificationEmail } from './verificationEmail';

type Outcome = 'run' | 'askToVerify' | 'askToJoin' | 'askToJoinForLike';
type Rights = Record<Exclude<UserType, 'regular'>, Outcome>;

const verifiedOnly: Rights = { unverified: 'askToVerify', anon: 'askToJoin' };
const anyAccount: Rights = { unverified: 'run', anon: 'askToJoin' };
const liking: Rights = { unverified: 'askToVerify', anon: 'askToJoinForLike' };

const rightsByKind = {
  post: verifiedOnly,
  upload: verifiedOnly,
  fantasySquad: verifiedOnly,
  message: verifiedOnly,
  comment: verifiedOnly,
  template: anyAccount,
  profile: anyAccount,
  like: liking,
  likeSquad: liking,
} satisfies Record<string, Rights>;

export type ActionKind = keyof typeof rightsByKind;

interface PermissionParams {
  /** The author of what is being liked. */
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
  switch (userType === 'regular' ? 'run' : rightsByKind[kind]?.[userType]) {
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

const LOOK_TIME_LIMIT = 2000;
let looking = false;

/** Runs the action at once if the account may do it. Else it offers the way out, and the action is forgotten. */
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
  if (auth.userType !== 'unverified' || rightsByKind[kind]?.unverified !== 'askToVerify') return check();
  if (looking) return;
  // He may have followed the e-mail's link on another device.
  looking = true;
  void Promise.race([refreshAccount(auth), wait(LOOK_TIME_LIMIT)]).then(() => {
    looking = false;
    check();
  });
}
