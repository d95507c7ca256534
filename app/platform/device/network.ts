import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

// An unknown state counts as connected, so that requests are at least tried.
const connectedIn = (state: NetworkState) => state.isConnected !== false;

export const network = {
  isConnected: (): Promise<boolean> => getNetworkStateAsync().then(connectedIn, () => true),

  /** Calls `listener` with the current state, and then with every change. */
  watch(listener: (connected: boolean) => void): void {
    let last: boolean | undefined;
    const report = (connected: boolean) => {
      if (connected === last) return;
      last = connected;
      listener(connected);
    };
    addNetworkStateListener((state) => report(connectedIn(state)));
    void network.isConnected().then((connected) => report(last ?? connected));
  },
};
