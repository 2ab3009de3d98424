import * as Network from 'expo-network';

/** Tells each change of the phone's connection: true when it has one. */
export function onConnectivity(listener: (connected: boolean) => void): () => void {
  const subscription = Network.addNetworkStateListener(({ isConnected }) =>
    listener(isConnected ?? true),
  );
  return () => subscription.remove();
}

export const isConnected = async (): Promise<boolean> =>
  (await Network.getNetworkStateAsync()).isConnected ?? true;
