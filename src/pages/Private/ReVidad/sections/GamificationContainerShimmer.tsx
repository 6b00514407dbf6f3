import { type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Shimmer } from '../../../../components/UI/Shimmer/Shimmer';
import { scale } from '../../../../theme';

interface GamificationContainerShimmerProps {
  isLoading: boolean;
  children?: ReactNode;
}

/** Keeps the place of the games' card free while it isn't known which there are. */
export const GamificationContainerShimmer = ({
  isLoading,
  children,
}: GamificationContainerShimmerProps) => (
  <Shimmer isLoading={isLoading} style={styles.card}>
    {children}
  </Shimmer>
);

const styles = StyleSheet.create({
  card: {
    height: scale(85),
    marginHorizontal: scale(20),
    marginBottom: scale(10),
    borderRadius: scale(14),
  },
});
