import { AuthService } from '../../accounts/AuthService';
import { logCatch } from '../../core/errors/logError';
import { showOutcome } from '../../core/errors/showOutcome';
import { navigate, type Navigation } from '../../core/navigation/navigate';
import { ProfileNavigatorNodes, RootNavigatorNodes } from '../../core/navigation/routes';
import { rootStore } from '../../core/rootStore';
import { type TextKey, tr } from '../../i18n/tr';
import { type ActionSheetOptions, dialogs } from '../../platform/dialogs/dialogs';
import { blockUser, sendReport } from '../../social/posts/postMenu';
import { confirmDeletion } from '../../ui';

type Entry = [text: TextKey, action: () => unknown];

function showSheet(entries: Entry[], sheet: Omit<ActionSheetOptions, 'options'>) {
  const options = [...entries.map(([text]) => tr(text)), tr('common.cancel')];
  dialogs.actionSheet({ ...sheet, options, cancelButtonIndex: entries.length }, (index = entries.length) =>
    entries[index]?.[1](),
  );
}

export function showUserMenu(navigation: Navigation, userId: string): void {
  showSheet(
    [
      ['screens.profile.settings.report', () => sendReport(navigation, { kind: 'user', id: userId })],
      ['screens.profile.settings.block', () => blockUser(userId)],
    ],
    { destructiveButtonIndex: 0 },
  );
}

const askToDeleteAccount = () =>
  confirmDeletion(
    tr('screens.profile.settings.deleteAccountWarningTitle'),
    tr('screens.squads.delete.confirm'),
    () => void showOutcome('Delete account', AuthService.getInstance().deleteAccount()),
    tr('screens.profile.settings.deleteAccountWarning'),
  );

function signOut(): void {
  const leave = () => void AuthService.getInstance().signOut().catch(logCatch('Log out'));
  if (!rootStore.auth.isAnonymous) return leave();
  confirmDeletion(
    tr('screens.profile.settings.guestLogout'),
    tr('screens.profile.settings.logout'),
    leave,
    tr('screens.profile.settings.guestLogoutMessage'),
  );
}

export function showUserSettings(navigation: Navigation): void {
  const entries: Entry[] = [
    ['screens.profile.settings.feedback', () => navigate(navigation, RootNavigatorNodes.Feedback)],
    ['screens.profile.settings.darkMode', () => navigate(navigation, ProfileNavigatorNodes.DarkMode)],
    ['screens.profile.settings.reportIssue', () => navigate(navigation, ProfileNavigatorNodes.Report)],
    ['screens.profile.settings.terms', () => navigate(navigation, ProfileNavigatorNodes.Terms)],
    ['screens.profile.settings.privacy', () => navigate(navigation, ProfileNavigatorNodes.Privacy)],
    ['screens.profile.settings.blockedUsers', () => navigate(navigation, ProfileNavigatorNodes.BlockedUsers)],
    ['screens.profile.settings.deleteAccount', askToDeleteAccount],
    ['screens.profile.settings.logout', signOut],
  ];
  showSheet(entries, {
    title: 'Kovira',
    message: rootStore.auth.version,
    destructiveButtonIndex: entries.length - 1,
  });
}
