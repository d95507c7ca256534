import * as Linking from 'expo-linking';

let taken = false;

/** Deep links: the URLs with which the system opens the app. */
export const deepLinks = {
  /** The URL that launched the app. Only the first call returns it. */
  async takeLaunching(): Promise<string | undefined> {
    if (taken) return undefined;
    taken = true;
    return (await Linking.getInitialURL()) ?? undefined;
  },

  onOpen(listener: (url: string) => void): () => void {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
