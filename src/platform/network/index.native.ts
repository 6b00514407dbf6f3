import { useNetInfo } from '@react-native-community/netinfo';

/** Whether the device has a network; nothing while that isn't known. */
export const useIsConnected = (): boolean | undefined => useNetInfo().isConnected ?? undefined;
