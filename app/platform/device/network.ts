import { addNetworkStateListener, getNetworkStateAsync, type NetworkState } from 'expo-network';

// A state that is not known counts as connected: trying a request is the better guess.
const connectedIn = (state: NetworkState) => state.isConnected !== false;

export const network = {
  isConnected: (): Promise<boolean> => getNetworkStateAsync().then(connectedIn, () => true),

  /** The current state once, and then every change. */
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
