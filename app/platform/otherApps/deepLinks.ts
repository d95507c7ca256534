import * as Linking from 'expo-linking';

let taken = false;

/** The addresses with which the system opens the app. */
export const deepLinks = {
  /** The one that launched it, the first time this is asked. */
  async takeLaunching(): Promise<string | undefined> {
    if (taken) return undefined;
    taken = true;
    return (await Linking.getInitialURL()) ?? undefined;
  },

  onOpen(listener: (address: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
