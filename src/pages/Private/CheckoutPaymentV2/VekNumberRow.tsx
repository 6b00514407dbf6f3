/*
 * Shows a number with a small button to change it, for both ways of paying with a code. What a
 * press does is up to the parent: `VekPay` returns to its first form, `VekBank` empties the code
 * and resets the error.
 */
import { ButtonSize, ButtonType } from 'tavro_library';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { ListItem } from '../../../components/UI-V2/List/ListItem/ListItem';
import { useTranslation } from '../../../texts';

interface VekNumberRowProps {
  /**
   * The visual form, not the complete number that is sent.
   */
  vekPayNumber: string;
  onPressEdit: () => void;
}

/** The number that the code went to, and the way to another one. */
export function VekNumberRow({ vekPayNumber, onPressEdit }: VekNumberRowProps) {
  const { t } = useTranslation();
  return (
    <ListItem
      item={{
        id: 'vekPayNumber',
        title: t('checkout.v2.steps.payment.vek.title'),
        description: vekPayNumber,
        rightElement: (
          <ButtonV2
            size={ButtonSize.Small}
            buttonType={ButtonType.Tertiary}
            title={t('checkout.v2.steps.payment.vek.edit')}
            onPress={onPressEdit}
          />
        ),
      }}
    />
  );
}
