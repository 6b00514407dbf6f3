/*
 * Shows a full-screen summary of a plan change: what is left of the plan at the top, the given
 * children in the middle, the prices and two buttons below. ConfirmationModal chooses between that
 * summary and the bare children, and Summary does the drawing. The prices come ready in
 * planBasketPrices and are only formatted and labelled here. Going back, the cross and the cancel
 * button all end in the same onClose, while onAddToBasket is the one way forward.
 */
import { type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { ButtonStyleEnum, type PlanPillsEntry, type UsagePill } from 'tavro_library';
import { Overlay } from '../../../../components/overlay/Overlay';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import {
  CROSS_ABOVE_BOX,
  ModalCloseButton,
} from '../../../../components/UI/FeedbackOverlay/ModalCloseButton';
import { SafeArea } from '../../../../components/UI/SafeArea/SafeArea';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useInsets } from '../../../../components/UI-V2/InsetsContainer/useInsets';
import { useTranslation } from '../../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../../theme';
import { formatPlanPrice, getBalanceLabel, type PlanBasketPrices } from './planBasketPrices';
import { PriceRow } from './PriceRow';

interface ConfirmationModalProps {
  isOpen: boolean;
  onClose: () => void;
  /** Drawn inside while it is open, and in place while it isn't. */
  children: ReactNode;
  /** What is left in the plan. */
  pillsOldData: PlanPillsEntry | undefined;
  /** The time until then, such as "5 days", or "Today". */
  currentPlanEndDate: string;
  /**
   * Called by the confirming button alone. The modal doesn't close itself afterwards, so the owner
   * has to set isOpen to false.
   */
  onAddToBasket: () => void;
  planBasketPrices: PlanBasketPrices;
}

/**
 * A missing pill reads as 0 with the fallback unit, so the sentence stays whole when no usage is
 * known. With a fallback of "GB", undefined gives "0 GB"; a pill with its own amount and unit
 * keeps both.
 */
const formatLeft = (pill: UsagePill | undefined, unit: string) =>
  `${pill?.amount ?? 0} ${pill?.unit ?? unit}`;

/** Sums up a change of plan before it goes to the checkout. */
export function ConfirmationModal({ isOpen, children, ...summary }: ConfirmationModalProps) {
  // The children sit at another place in the tree once Summary wraps them, so React mounts them
  // anew whenever isOpen changes. State kept inside them is lost then; what has to survive, such
  // as the chosen amounts, belongs to the owner.
  return isOpen ? <Summary {...summary}>{children}</Summary> : children;
}

/**
 * Mounted only while the modal is open. The label of the new plan's price depends on comparing
 * currentPlanEndDate with the translated word for today, so the owner has to pass exactly that
 * translation: "5 days" leaves the context empty, the translated "Today" picks the wording for
 * today.
 */
function Summary({
  onClose,
  children,
  pillsOldData,
  currentPlanEndDate,
  onAddToBasket,
  planBasketPrices: { priceToPay, currentPlanPrice, newPlanPrice, currency },
}: Omit<ConfirmationModalProps, 'isOpen'>) {
  const { t } = useTranslation();
  const { text, upgradeDowngrade } = useTheme().theme;
  // SafeArea covers only the top here. The panel adds the bottom inset to its own padding instead,
  // so that its background reaches the edge of the screen: an inset of 34 gives 34 plus scale(20).
  const { bottom } = useInsets();
  const drawn = useStyles(styles);
  const title = t('reVidadPage.upgradeDowngrade.confirmationModal.title');
  return (
    <Overlay
      placement="fill"
      motion="fade"
      backdropColor={upgradeDowngrade.modalBackground}
      backdropOpacity={1}
      label={t('reVidadPage.upgradeDowngrade.confirmationModal.detailsTitle')}
      onBack={onClose}
    >
      <SafeArea insets={['top']}>
        <View style={drawn.heading}>
          <Typography type={TypographyType.H5} role="heading">
            {title}
          </Typography>
          <Typography type={TypographyType.P1} bold style={drawn.left}>
            {t('reVidadPage.upgradeDowngrade.confirmationModal.upgradeLabel', {
              data: formatLeft(pillsOldData?.data, t('common.plans.data.unit')),
              voice: formatLeft(pillsOldData?.voice, t('common.plans.voice.unit', { count: 0 })),
              numberOfDays: currentPlanEndDate,
            })}
          </Typography>
        </View>
        <ScrollView style={drawn.pills} contentContainerStyle={drawn.pillsContent}>
          {children}
        </ScrollView>
        <View style={drawn.panelRoom}>
          <View style={[drawn.panel, { paddingBottom: bottom + scale(20) }]}>
            <Typography type={TypographyType.H6} bold align="left" role="heading">
              {t('reVidadPage.upgradeDowngrade.confirmationModal.detailsTitle')}
            </Typography>
            <PriceRow
              label={t('reVidadPage.upgradeDowngrade.confirmationModal.currentPlan')}
              amount={formatPlanPrice(currentPlanPrice, currency)}
              color={text.altGrey}
            />
            <PriceRow
              label={t('reVidadPage.upgradeDowngrade.confirmationModal.newPlan', {
                numberOfDays: currentPlanEndDate,
                context: currentPlanEndDate === t('reVidadPage.planAction.today') ? 'today' : '',
              })}
              amount={formatPlanPrice(newPlanPrice, currency)}
              color={text.yellow}
            />
            <PriceRow
              isLarge
              label={getBalanceLabel(priceToPay, t)}
              amount={formatPlanPrice(priceToPay, currency)}
            />
            <View style={drawn.buttons}>
              <Button
                title={t('reVidadPage.upgradeDowngrade.confirmationModal.cancel')}
                variant={ButtonStyleEnum.Tertiary}
                onPress={onClose}
                style={drawn.button}
              />
              <Button
                title={t('reVidadPage.upgradeDowngrade.confirmationModal.upgrade')}
                variant={ButtonStyleEnum.Secondary}
                onPress={onAddToBasket}
                style={drawn.button}
              />
            </View>
          </View>
          <ModalCloseButton onPress={onClose} />
        </View>
      </SafeArea>
    </Overlay>
  );
}

/**
 * The pills take the height that the heading and the panel leave over. Because their content has
 * flexGrow and not a fixed height, short content stands in the middle and tall content can still
 * scroll. panelRoom keeps CROSS_ABOVE_BOX free above the panel, where the close button is its
 * sibling.
 */
const styles = createStyles(({ modal, text }) => ({
  heading: { gap: scale(6), padding: scale(20), paddingBottom: scale(8) },
  left: { color: text.orange },
  pills: { flex: 1 },
  pillsContent: { flexGrow: 1, justifyContent: 'center', paddingVertical: scale(8) },
  panelRoom: { paddingTop: CROSS_ABOVE_BOX },
  panel: {
    gap: scale(12),
    paddingTop: scale(30),
    paddingHorizontal: scale(30),
    borderTopStartRadius: scale(12),
    borderTopEndRadius: scale(12),
    backgroundColor: modal.modalBackground,
  },
  buttons: { flexDirection: 'row', gap: scale(12), marginTop: scale(8) },
  button: { flex: 1, width: 'auto' },
}));
