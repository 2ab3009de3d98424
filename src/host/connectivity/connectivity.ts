import * as Network from 'expo-network';

const nameOf = ({ type, isConnected }: Network.NetworkState) => `${type} ${isConnected}`;

/**
 * Tells each change of the phone's connection: true when it has one. A phone on the move also reports
 * all the time that the same connection is better or worse, which is no change.
 */
export function onConnectivity(listener: (connected: boolean) => void): () => void {
  let last: string | undefined;
  Network.getNetworkStateAsync().then((state) => {
    last ??= nameOf(state);
  });
  const subscription = Network.addNetworkStateListener((state) => {
    const before = last;
    last = nameOf(state);
    if (before && before !== last) listener(state.isConnected ?? true);
  });
  return () => subscription.remove();
}

/** Whether the phone has an internet address, wherever our servers are. */
export const hasInternet = async (): Promise<boolean> =>
  (await Network.getNetworkStateAsync()).isConnected ?? true;

/** Where a request to this address goes. */
export const wayTo = (address: string): string => address;
