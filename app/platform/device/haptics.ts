import * as Feedback from 'expo-haptics';
import { Platform, Vibration } from 'react-native';

type HapticPattern =
  'impactLight' | 'impactMedium' | 'notificationSuccess' | 'notificationWarning' | 'notificationError';

const { AndroidHaptics, ImpactFeedbackStyle, NotificationFeedbackType } = Feedback;

const ios: Record<HapticPattern, () => Promise<void>> = {
  impactLight: () => Feedback.impactAsync(ImpactFeedbackStyle.Light),
  impactMedium: () => Feedback.impactAsync(ImpactFeedbackStyle.Medium),
  notificationSuccess: () => Feedback.notificationAsync(NotificationFeedbackType.Success),
  notificationWarning: () => Feedback.notificationAsync(NotificationFeedbackType.Warning),
  notificationError: () => Feedback.notificationAsync(NotificationFeedbackType.Error),
};

// Android plays these on any vibration motor, and only these respect its "touch feedback" setting.
const android: Record<HapticPattern, Feedback.AndroidHaptics> = {
  impactLight: AndroidHaptics.Clock_Tick,
  impactMedium: AndroidHaptics.Virtual_Key,
  notificationSuccess: AndroidHaptics.Confirm,
  notificationWarning: AndroidHaptics.Long_Press,
  notificationError: AndroidHaptics.Reject,
};

async function playPattern(pattern: HapticPattern): Promise<void> {
  if (Platform.OS === 'ios') return ios[pattern]().catch(() => Vibration.vibrate());
  // Android 10 and older know neither Confirm nor Reject.
  return Feedback.performAndroidHapticsAsync(android[pattern]).catch(() =>
    Feedback.performAndroidHapticsAsync(AndroidHaptics.Long_Press),
  );
}

export const haptics = {
  /** Never fails. */
  play: (pattern: HapticPattern): void => void playPattern(pattern).catch(() => {}),
};
