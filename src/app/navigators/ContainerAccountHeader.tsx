import { type ReactNode } from 'react';
import { View } from 'react-native';
import { useInsets } from '../../components/UI-V2/InsetsContainer/useInsets';

/** Keeps the account header clear of the status bar. */
export const ContainerAccountHeader = ({ children }: { children: ReactNode }) => (
  <View style={{ paddingTop: useInsets().top }}>{children}</View>
);
