import { getBadgeCountAsync, setBadgeCountAsync } from 'expo-notifications';

export interface BadgeCount {
  read(): Promise<number>;
  write(count: number): Promise<void>;
}

export const badgeCount: BadgeCount = {
  read: () => getBadgeCountAsync(),
  write: async (count) => void (await setBadgeCountAsync(count)),
};
