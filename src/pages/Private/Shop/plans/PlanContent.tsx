/*
 * Draws the middle of the plans page: the pills, the extra allowances, the validities and a link
 * to the details. A plan that is put together gets steppers, which read and write the caller's
 * state, and a fixed one gets pills measured against a maximum. Flings anywhere but on the
 * carousels ask the caller for a neighbouring plan: a fling to the end means the previous plan
 * when reading from left to right, and the next one from right to left. Details of an allowance
 * and of the plan itself share one modal.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import {
  ButtonStyleEnum,
  type AllowanceDataEnum,
  type AllowanceMaximum,
  type ProductContent,
  type ShopPlanCard,
  type useShopPlansByop,
} from 'tavro_library';
import { dragged, keepMoves, useFling } from '../../../../components/overlay/useVerticalDrag';
import { ProductDetailsModal } from '../../../../components/ProductDetailsModal/ProductDetailsModal';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { isRightToLeft } from '../../../../platform/direction';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { PillContainer } from './PillContainer';
import { PillContainerByop } from './PillContainerByop';
import { PlansAllowanceCarousel } from './PlansAllowanceCarousel';
import { ValidityCarousel } from './ValidityCarousel';

interface PlanContentProps {
  plan: ShopPlanCard;
  /** The steppers of a plan that the customer puts together. */
  plansByopProps: Pick<ReturnType<typeof useShopPlansByop>, 'selectedPills' | 'updatePill'>;
  calculateMaxAllowanceValue: (type: AllowanceDataEnum) => AllowanceMaximum | undefined;
  /**
   * Undefined while the plan on show isn't the selected one, so that a validity isn't changed for
   * a plan that is only standing in.
   */
  onValidityChange: ((id: string) => void) | undefined;
  /** Asks for the plan beside this one. */
  onSwipe: (isNext: boolean) => void;
  /** Opens the add-ons. */
  onCategoryChange: () => void;
}

/** What is in a plan, and for how long. */
export function PlanContent({
  plan,
  plansByopProps: { selectedPills, updatePill },
  calculateMaxAllowanceValue,
  onValidityChange,
  onSwipe,
  onCategoryChange,
}: PlanContentProps) {
  const { t } = useTranslation();
  // Kept when the modal closes, so that it stays mounted with its last content and only isVisible
  // changes. Until something has been shown there is no modal at all.
  const [content, setContent] = useState<ProductContent>();
  const [isVisible, setIsVisible] = useState(false);
  // Serves the allowance cards and the link below them alike. Without content nothing opens, as
  // the modal is drawn only when there is some.
  const showDetails = (shown?: ProductContent) => {
    setContent(shown);
    setIsVisible(true);
  };
  // To the left is on to the next plan, in Arabic too.
  const fling = useFling((isToEnd) => onSwipe(isToEnd === isRightToLeft()));

  return (
    <View {...fling} style={[dragged, flung]}>
      {plan.isByop ? (
        <PillContainerByop
          selectedPills={selectedPills}
          updatePill={updatePill}
          assets={plan.content?.assets}
        />
      ) : (
        <PillContainer plan={plan} calculateMaxAllowanceValue={calculateMaxAllowanceValue} />
      )}
      {plan.mainAllowances && plan.secondaryAllowances && (
        <View {...keepMoves} style={styles.allowances}>
          <PlansAllowanceCarousel
            disableAddOns
            side={scale(15)}
            allowances={plan.secondaryAllowances}
            itemAction={showDetails}
            onCategoryChange={onCategoryChange}
          />
        </View>
      )}
      <View {...keepMoves}>
        <ValidityCarousel
          planValidity={plan.validity}
          planId={plan.id}
          onValidityChange={onValidityChange}
          selectedValidityId={plan.selectedValidityId}
        />
      </View>
      <Button
        title={t('common.actions.moreInfo')}
        variant={ButtonStyleEnum.Link}
        onPress={() => showDetails(plan.content)}
      />
      {content && (
        <ProductDetailsModal
          isVisible={isVisible}
          content={content}
          closeModal={() => setIsVisible(false)}
        />
      )}
    </View>
  );
}

/** Lets browsers scroll the page, and leaves what goes sideways to us. */
const flung = { touchAction: 'pan-y' } as ViewStyle;

const styles = StyleSheet.create({
  allowances: { marginTop: scale(15) },
});
