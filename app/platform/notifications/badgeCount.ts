import { getBadgeCountAsync, setBadgeCountAsync } from 'expo-notifications';

export const badgeCount = {
  read: () => getBadgeCountAsync(),
  write: async (count: number) => void (await setBadgeCountAsync(count)),
};
