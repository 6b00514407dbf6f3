/*
 * Shows placeholders during loading, and afterwards either the error element or a card for each
 * entry, with content ahead of addresses. Loading is judged first, so an earlier error stays
 * hidden during a new attempt.
 */
import { type ComponentProps, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import type { ProfileCategory } from 'tavro_library';
import { Shimmer } from '../../../../components/UI/Shimmer/Shimmer';
import { scale } from '../../../../theme';
import { ProfileCard } from './ProfileCard';

type Actions = Pick<
  ComponentProps<typeof ProfileCard>,
  'onPressEdit' | 'onFilePress' | 'onActivationCodePress'
>;

/**
 * onFilePress is left out because it is offered under another name, onContractPress, and given
 * back its own name on the card.
 */
interface PersonalInfoProps extends Omit<Actions, 'onFilePress'> {
  /**
   * When this is undefined or lacks a list, the list counts as empty: no cards appear, and no
   * error either.
   */
  categoryData: Pick<ProfileCategory, 'content' | 'addresses'> | undefined;
  isLoading: boolean;
  hasError: boolean;
  /** Takes the place of details that could not be loaded. */
  errorComponent: ReactNode;
  onContractPress?: Actions['onFilePress'];
}

/** The tab of the profile with what is known of the line and its owner. */
export function PersonalInfo({
  categoryData: { content = [], addresses = [] } = {},
  isLoading,
  hasError,
  errorComponent,
  onContractPress,
  ...actions
}: PersonalInfoProps) {
  // The cards' elements are created even during loading, but PersonalInfoShimmer mounts them only
  // afterwards.
  return (
    <PersonalInfoShimmer isLoading={isLoading}>
      {hasError
        ? errorComponent
        : [...content, ...addresses].map((entry) => (
            <ProfileCard key={entry.id} {...entry} {...actions} onFilePress={onContractPress} />
          ))}
    </PersonalInfoShimmer>
  );
}

interface PersonalInfoShimmerProps {
  isLoading: boolean;
  children: ReactNode;
}

/** Stands in for cards that are still being loaded. */
export const PersonalInfoShimmer = ({ isLoading, children }: PersonalInfoShimmerProps) =>
  isLoading
    ? Array.from({ length: 6 }, (_, position) => (
        <Shimmer key={position} plain style={styles.placeholder} />
      ))
    : children;

/**
 * Height, margins and radius repeat those of the card in ProfileCard, so the rows hold their
 * places when the entries arrive. A change there belongs here too.
 */
const styles = StyleSheet.create({
  placeholder: {
    width: '100%',
    height: scale(70),
    marginTop: scale(5),
    marginBottom: scale(10),
    borderRadius: scale(12),
  },
});
