/*
 * Shows the first checkout's purchase approval in a modal that is visible for as long as it is
 * mounted. usePurchaseApproval supplies the approval, the loading flag and the action to continue;
 * the status decides between a placeholder and the approval itself. The caller owns the closing:
 * the same onClose goes to the hook, the close button and the phone's back button, and unmounting
 * is what takes the modal away.
 */
import { StyleSheet, View } from 'react-native';
import { NafathAuthStatus } from 'tavro_library';
import { NafathApproval } from '../../../components/NafathApproval/NafathApproval';
import { usePurchaseApproval } from '../../../components/NafathApproval/usePurchaseApproval';
import { HeaderButton } from '../../../components/UI/Header/HeaderButton';
import { EnumBackdropOpacity, Modal } from '../../../components/UI/Modal/Modal';
import { Shimmer } from '../../../components/UI/Shimmer/Shimmer';
import { Spinner } from '../../../components/UI/Spinner/Spinner';
import { useInsets } from '../../../components/UI-V2/InsetsContainer/useInsets';
import { useTranslation } from '../../../texts';
import { circle, scale } from '../../../theme';

/** Asks for the approval of a purchase as soon as it is drawn. */
export function NafathModal({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation();
  const { bottom } = useInsets();
  const { approval, isLoading, onContinue } = usePurchaseApproval(onClose);
  // Tells a wait for the approval's contents from later loading. While WAITING, the placeholder
  // stands alone, even if isLoading is set; with another status, isLoading lays the spinner over
  // the approval that is already there.
  const isWaiting = approval.nafathStatus === NafathAuthStatus.WAITING;
  // The bottom inset is added to the panel's own padding: with an inset of 34 it is 34 +
  // scale(20), which keeps the action clear of the screen's edge.
  return (
    <Modal
      isVisible
      height={85}
      backdropOpacity={EnumBackdropOpacity.FullyOpaque}
      accessibilityLabel={t('checkout.steps.iamAuthentication.options.nafath')}
      onBackButtonPress={onClose}
    >
      <View style={[styles.panel, { paddingBottom: bottom + scale(20) }]}>
        <View style={styles.close}>
          <HeaderButton action={onClose} />
        </View>
        {isWaiting ? (
          <ApprovalPlaceholder />
        ) : (
          <NafathApproval approval={approval} generation="first" onContinue={onContinue} />
        )}
      </View>
      {isLoading && !isWaiting && <Spinner bottomInset={bottom} />}
    </Modal>
  );
}

/** The approval's picture, texts, number and action, before there are any. */
const ApprovalPlaceholder = () => (
  <View aria-hidden style={styles.placeholder}>
    <Shimmer plain darker style={styles.app} />
    {(['100%', '50%', '75%'] as const).map((width) => (
      <Shimmer key={width} plain darker style={[styles.line, { width }]} />
    ))}
    <Shimmer plain darker style={styles.number} />
    {(['100%', '50%'] as const).map((width) => (
      <Shimmer key={width} plain darker style={[styles.line, { width }]} />
    ))}
    <View style={styles.room} />
    <Shimmer plain darker style={styles.action} />
  </View>
);

/**
 * For the placeholder, `line` has no width, as each shimmer brings its own percentage. `room`
 * takes the height that is left over and so pushes `action` to the bottom.
 */
const styles = StyleSheet.create({
  panel: { flex: 1, padding: scale(20) },
  close: { alignSelf: 'flex-end' },
  placeholder: { flex: 1, alignItems: 'center', gap: scale(16), paddingTop: scale(16) },
  app: { width: scale(80), height: scale(80), borderRadius: scale(16) },
  line: { height: scale(20), borderRadius: scale(4) },
  number: circle(104),
  room: { flex: 1 },
  action: { width: '100%', height: scale(44), borderRadius: scale(22) },
});
