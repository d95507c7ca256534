import * as Linking from 'expo-linking';

/** The addresses with which the system opens the app. */
export interface OpenedAddresses {
  /** The one that launched it, the first time this is asked. */
  takeLaunching(): Promise<string | undefined>;
  onOpen(listener: (address: string) => void): () => void;
}

let taken = false;

export const openedAddresses: OpenedAddresses = {
  async takeLaunching() {
    if (taken) return undefined;
    taken = true;
    return (await Linking.getInitialURL()) ?? undefined;
  },

  onOpen(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
