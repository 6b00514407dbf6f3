/*
 * Shows the shared error view for a plan that can't be put together, with one button back to the
 * shop and one to try again. The caller names the step that failed: a failed basket update gets a
 * subtitle of its own, while both kinds of missing details read alike.
 */
import { useNavigation } from '@react-navigation/native';
import { ButtonStyleEnum } from 'tavro_library';
import { ErrorComponent } from '../../../../components/UI/ErrorComponent/ErrorComponent';
import { SectionName } from '../../../../components/UI/ErrorComponent/sectionName';
import { ErrorImage } from '../../../../components/UI/ErrorSection/ErrorSection';
import { useTranslation } from '../../../../texts';

export enum BYOPErrorEnum {
  GET_PRODUCT_DETAILS = 'product details',
  GET_BYOP_DETAILS = 'byop details',
  UPDATE_VIRTUAL_BASKET = 'virtual basket',
}

interface SIMBYOPErrorProps {
  errorType: BYOPErrorEnum;
  /**
   * Runs when try again is pressed. The view keeps no state of its own, so it stays until the
   * parent renders something else.
   */
  onReload: () => void;
}

/** In place of a plan that can't be put together now. */
export function SIMBYOPError({ errorType, onReload }: SIMBYOPErrorProps) {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  return (
    <ErrorComponent
      section={SectionName.SimByop}
      title={t('error.title')}
      subtitle={t(
        errorType === BYOPErrorEnum.UPDATE_VIRTUAL_BASKET
          ? 'error.basket.addToBasket.subTitle'
          : 'error.subtitle',
      )}
      actionTitle={t('error.card.label')}
      illustration={<ErrorImage />}
      actionButtons={[
        { title: t('header.sideNavigation.shop'), action: goBack },
        {
          title: t('error.action.tryAgain'),
          action: onReload,
          variant: ButtonStyleEnum.Tertiary,
        },
      ]}
    />
  );
}
