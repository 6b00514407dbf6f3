/*
 * Shows a column of placeholder blocks in the rough shape of a form while loading, and the
 * children afterwards.
 */
import { type ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import { Shimmer } from '../../../components/UI/Shimmer/Shimmer';
import { scale } from '../../../theme';

/**
 * The list never changes, so the index will do as key. The automatic top margin of the last block
 * pushes it to the foot of the column, where a button would be.
 */
const blocks: readonly ViewStyle[] = [
  { width: '100%', height: scale(55), marginTop: scale(20), marginBottom: scale(40) },
  { width: '30%', height: scale(20), marginBottom: scale(20) },
  { width: '100%', height: scale(55), marginBottom: scale(40) },
  { width: '30%', height: scale(20), marginBottom: scale(20) },
  { width: '100%', height: scale(55), marginBottom: scale(40) },
  { width: '100%', height: scale(48), marginTop: 'auto', marginBottom: scale(40) },
];

/** Stands in for the page until it knows what can be recharged. */
export const RechargePageShimmer = ({
  isLoading,
  children,
}: {
  isLoading: boolean;
  /**
   * Not mounted while loading, so their effects start afterwards.
   */
  children: ReactNode;
}) =>
  isLoading ? (
    <View aria-hidden style={{ flex: 1, paddingHorizontal: scale(30) }}>
      {blocks.map((block, index) => (
        <Shimmer key={index} plain style={[{ borderRadius: scale(8) }, block]} />
      ))}
    </View>
  ) : (
    children
  );
