import { useState } from 'react';
import {
  ButtonSize,
  ButtonType,
  mapPurchaseSummaryFromBasket,
  SessionProviderRoleEnum,
  useFeatureTogglesContext,
  useSession,
  type CheckoutActivationOrder,
  type CheckoutSummary,
  type ClientBasket,
} from 'tavro_library';
import { CheckoutSuccessIcon, SettingIcon } from '../../../assets';
import {
  ConclusionScreen,
  ConclusionScreenDefaultContent,
} from '../../../components/ConclusionScreen/ConclusionScreen';
import { EsimInstallationQrCode } from '../../../components/EsimInstallation/EsimInstallationQrCode';
import type { ButtonV2Props } from '../../../components/UI-V2/Button/Button';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { PageV2ContentContainer } from '../../../components/UI-V2/PageV2ContentContainer/PageV2ContentContainer';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import { useBackButton } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { useWaysOut } from '../Conclusion/useWaysOut';

interface CheckoutSuccessContentV2Props {
  basket: ClientBasket;
  summary: CheckoutSummary;
  /** Of a purchase whose eSIM can be installed now. */
  isEsimActivation?: boolean;
  orderDetails?: CheckoutActivationOrder | undefined;
}

/** The order is placed. */
export function CheckoutSuccessContentV2({
  basket,
  summary,
  isEsimActivation = false,
  orderDetails,
}: CheckoutSuccessContentV2Props) {
  const { t } = useTranslation();
  const { isTvr6622Enabled } = useFeatureTogglesContext();
  const { isUserAuthenticated, goHome, openOrders } = useWaysOut();
  const { role } = useSession().session;
  const [isInstalling, setIsInstalling] = useState(false);
  const { numberSelectionDetails, invoiceDetails, deliveryDetails } = summary;
  const bringsSim = numberSelectionDetails || invoiceDetails?.isSimSwap;
  // Who has bought a first line sees it only after signing in with its number.
  const isCodeInProfile = isUserAuthenticated && role !== SessionProviderRoleEnum.INITIAL;

  if (isInstalling)
    return (
      <InstallView
        activationCode={orderDetails?.activationCode ?? ''}
        onBack={() => setIsInstalling(false)}
      />
    );

  const large = { size: ButtonSize.Large, fullWidth: true };
  const viewDetails: ButtonV2Props = {
    ...large,
    title: t('checkout.v2.steps.conclusion.button.viewDetails'),
    onPress: openOrders,
  };
  const buttons: ButtonV2Props[] = isEsimActivation
    ? [
        {
          ...large,
          title: t('checkout.v2.steps.conclusion.button.continue'),
          buttonType: ButtonType.Secondary,
          onPress: goHome,
        },
        isTvr6622Enabled
          ? viewDetails
          : {
              ...large,
              title: t('checkout.v2.steps.conclusion.button.installEsim'),
              onPress: () => setIsInstalling(true),
            },
      ]
    : [
        // A visitor has no list of orders.
        ...(deliveryDetails && isUserAuthenticated
          ? [{ ...viewDetails, buttonType: ButtonType.Secondary }]
          : []),
        {
          ...large,
          title: isUserAuthenticated
            ? t('checkout.v2.steps.conclusion.button.goToReVidad')
            : t('checkout.v2.steps.conclusion.button.continue'),
          onPress: goHome,
        },
      ];

  return (
    <ConclusionScreen
      purchaseSummary={mapPurchaseSummaryFromBasket({
        basket,
        summary,
        orderId: orderDetails?.orderId,
      })}
      buttons={buttons}
    >
      {isEsimActivation ? (
        <ConclusionScreenDefaultContent
          title={t('checkout.v2.steps.conclusion.eSim.title')}
          description={
            isCodeInProfile
              ? t('checkout.v2.steps.conclusion.eSim.description')
              : t('checkout.v2.steps.conclusion.eSim.installNow')
          }
          icon={SettingIcon}
        />
      ) : (
        <ConclusionScreenDefaultContent
          title={t('checkout.v2.steps.conclusion.default.title')}
          description={
            bringsSim ? t('checkout.v2.steps.conclusion.default.description') : undefined
          }
          icon={CheckoutSuccessIcon}
        />
      )}
    </ConclusionScreen>
  );
}

function InstallView({ activationCode, onBack }: { activationCode: string; onBack: () => void }) {
  const { t } = useTranslation();
  useBackButton(onBack);
  return (
    <InsetsContainer>
      <TopNavigation
        title={t('checkout.v2.headerBar.title.eSimInstallation')}
        onBackPress={onBack}
      />
      <PageV2ContentContainer>
        <EsimInstallationQrCode
          title={t('checkout.v2.steps.conclusion.eSimActivation.install.title')}
          activationCode={activationCode}
          instructions={[
            {
              id: '1',
              title: t('checkout.v2.steps.conclusion.eSimActivation.install.instruction1'),
            },
            {
              id: '2',
              title: t('checkout.v2.steps.conclusion.eSimActivation.install.instruction2'),
            },
          ]}
        />
      </PageV2ContentContainer>
    </InsetsContainer>
  );
}
