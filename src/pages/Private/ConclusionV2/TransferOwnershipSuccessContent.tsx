/*
 * Confirms that a line was taken over, with a title, a text and one button. It passes no purchase
 * summary, so ConclusionScreen draws only the head.
 */
import { ButtonSize } from 'tavro_library';
import { CheckoutSuccessIcon } from '../../../assets';
import { AppStackScreensEnum, navigate } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { ConclusionScreen, ConclusionScreenDefaultContent } from './ConclusionScreen';

/** Somebody has taken over a line that was offered to them. */
export function TransferOwnershipSuccessContent() {
  const { t } = useTranslation();
  return (
    <ConclusionScreen
      buttons={[
        {
          title: t('checkout.v2.steps.conclusion.button.goToReVidad'),
          size: ButtonSize.Large,
          fullWidth: true,
          // The target is nested: APP is the outer route, and its screen parameter picks
          // MY_TAVRO_STACK inside it.
          onPress: () =>
            navigate(AppStackScreensEnum.APP, { screen: AppStackScreensEnum.MY_TAVRO_STACK }),
        },
      ]}
    >
      <ConclusionScreenDefaultContent
        title={t('transfer.ownership.success.title')}
        description={t('transfer.ownership.success.subtitle')}
        icon={CheckoutSuccessIcon}
      />
    </ConclusionScreen>
  );
}
