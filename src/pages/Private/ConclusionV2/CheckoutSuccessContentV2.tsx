/*
 * Draws the success page of the newer checkout and, for eSIMs that can be installed now, leads to
 * their codes one at a time. Pressing an install button records the code as seen and swaps the
 * page for InstallView, whose back action returns here. Until each code was seen, hasUnseenCode
 * holds the buyer on the page, limits the buttons and changes the description. Once the last one
 * is opened, noteSeenESim is called for the basket. With isTvr6622Enabled the codes aren't shown
 * here, so none of this holding applies.
 */
import { useState } from 'react';
import {
  ButtonSize,
  ButtonType,
  checkBasketProductsForCoupons,
  formatPhoneNumber,
  isDelivered,
  listBoughtSims,
  mapPurchaseSummaryFromBasket,
  useFeatureTogglesContext,
  useOrderNumber,
  type CheckoutActivationOrder,
  type CheckoutSummary,
  type ClientBasket,
} from 'tavro_library';
import { CheckoutSuccessIcon, SettingIcon } from '../../../assets';
import { EsimInstallationQrCode } from '../../../components/EsimInstallation/EsimInstallationQrCode';
import { getDueWording } from '../../../components/SuccessPageFrame/dueWording';
import { noteSeenESim } from '../../../components/SuccessPageFrame/paidESim';
import { useWaysOut } from '../../../components/SuccessPageFrame/useWaysOut';
import type { ButtonV2Props } from '../../../components/UI-V2/Button/Button';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { PageV2ContentContainer } from '../../../components/UI-V2/PageV2ContentContainer/PageV2ContentContainer';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import { useBackButton, useStay } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { ConclusionScreen, ConclusionScreenDefaultContent } from './ConclusionScreen';

interface CheckoutSuccessContentV2Props {
  basket: ClientBasket;
  summary: CheckoutSummary;
  /** Of a purchase whose eSIMs can be installed now. */
  isEsimActivation?: boolean;
  eSims?: readonly CheckoutActivationOrder[];
  /** Whether their codes were seen before the app was closed. */
  isSeen?: boolean;
}

/** The order is placed. */
export function CheckoutSuccessContentV2({
  basket,
  summary,
  isEsimActivation = false,
  eSims = [],
  isSeen = false,
}: CheckoutSuccessContentV2Props) {
  const { t } = useTranslation();
  const { isTvr6622Enabled } = useFeatureTogglesContext();
  const orderNumber = useOrderNumber(basket.id);
  // The eSIM whose code is open, or undefined for the page itself.
  const [installing, setInstalling] = useState<CheckoutActivationOrder>();
  // Kept here and not in InstallView, which is removed each time the buyer goes back.
  const [seenCodes, setSeenCodes] = useState<readonly string[]>([]);
  const sims = listBoughtSims(basket, summary);
  // Either list may be the longer one: with one installable eSIM but two SIMs bought, the result
  // is 2 > 1, and the texts and buttons name the number they are about.
  const isOneOfSeveral = Math.max(eSims.length, sims.length) > 1;
  // Takes the codes as an argument so the press handler can ask about the new list before React
  // has drawn it. An eSIM without an activation code never counts as lacking, as there is nothing
  // to show for it.
  const lacksCode = (codes: readonly string[]) =>
    eSims.some(({ activationCode }) => activationCode && !codes.includes(activationCode));
  // False when there are no eSIMs, and from the start when the codes were seen in an earlier run
  // of the app.
  const hasUnseenCode = !isTvr6622Enabled && !isSeen && lacksCode(seenCodes);
  useStay(hasUnseenCode);
  // Where its code is nowhere else, the page comes back until that was seen.
  const {
    isUserAuthenticated,
    findsNewLines: isCodeInProfile,
    hasOwnLine,
    goHome,
    openOrders,
  } = useWaysOut(hasUnseenCode ? undefined : basket.id);

  // Stands below the hooks, so the hold on the page goes on while a code is open. Drawing another
  // view here, instead of navigating, keeps the list of seen codes.
  if (installing)
    return (
      <InstallView
        {...installing}
        isOneOfSeveral={isOneOfSeveral}
        onBack={() => setInstalling(undefined)}
      />
    );

  const hasCodes = checkBasketProductsForCoupons(basket);
  const large = { size: ButtonSize.Large, fullWidth: true };
  // Has no title yet; each of the two button lists below adds its own.
  const goOn: ButtonV2Props = { ...large, onPress: goHome };
  // A visitor has no list of orders.
  const orders: ButtonV2Props[] = isUserAuthenticated
    ? [
        {
          ...large,
          title: t(
            hasCodes
              ? 'payment-finish.buttons.viewCode'
              : 'checkout.v2.steps.conclusion.button.viewDetails',
          ),
          onPress: openOrders,
        },
      ]
    : [];
  // One button for each eSIM. The phone number is added to the title when there are several, as
  // the buttons would otherwise read the same.
  const installations = eSims.map((eSim): ButtonV2Props => ({
    ...large,
    title: isOneOfSeveral
      ? t('checkout.v2.steps.conclusion.button.installEsimOf', {
          number: formatPhoneNumber(eSim.msisdn, false),
        })
      : t('checkout.v2.steps.conclusion.button.installEsim'),
    // A code counts as seen when it is opened, not when the buyer returns. With codes A and B,
    // pressing A gives [A], B is still lacking and nothing is noted; pressing B gives [A, B] and
    // notes the basket. Pressing A again adds it twice, which changes nothing, since the list is
    // just searched. The note isn't awaited, so the view opens without delay.
    onPress: () => {
      setInstalling(eSim);
      const seen = [...seenCodes, eSim.activationCode];
      setSeenCodes(seen);
      if (!lacksCode(seen)) void noteSeenESim(basket.id);
    },
  }));
  // The orders are worth a button beside the others when a parcel or a coupon can be found there.
  // They are secondary, so as not to compete with the main button.
  const toRest =
    isDelivered(basket) || hasCodes
      ? orders.map((button) => ({ ...button, buttonType: ButtonType.Secondary }))
      : [];
  // Where codes aren't shown on this page, the orders take the place of the install buttons. For a
  // visitor that list is empty.
  const toESim = isTvr6622Enabled ? orders : installations;
  // A buyer with a line of their own may go on although a code is unseen; others have to open each
  // code first.
  const mayGoOn = hasOwnLine || !hasUnseenCode;

  // A signed-in buyer with a parcel and one eSIM whose code was seen gets continue, viewDetails
  // and installEsim, in this order, the first two secondary. Continue becomes primary when toESim
  // is empty. With isTvr6622Enabled toRest is left out, because toESim already holds the orders
  // and the button would appear twice.
  const buttons: ButtonV2Props[] = isEsimActivation
    ? [
        ...(mayGoOn
          ? [
              {
                ...goOn,
                title: t('checkout.v2.steps.conclusion.button.continue'),
                buttonType: toESim.length > 0 ? ButtonType.Secondary : ButtonType.Primary,
              },
            ]
          : []),
        // No way but its own leads away from a code that wasn't seen.
        ...(isTvr6622Enabled || hasUnseenCode ? [] : toRest),
        ...toESim,
      ]
    : [
        ...toRest,
        {
          ...goOn,
          title: isUserAuthenticated
            ? t('checkout.v2.steps.conclusion.button.goToReVidad')
            : t('checkout.v2.steps.conclusion.button.continue'),
        },
      ];

  // The mapped summary is spread last, so an orderNumber it may contain replaces the one from the
  // hook. The order id is taken from the first eSIM and is undefined if there is none.
  return (
    <ConclusionScreen
      purchaseSummary={{
        ...(orderNumber && { orderNumber }),
        ...mapPurchaseSummaryFromBasket({ basket, summary, orderId: eSims[0]?.orderId }),
      }}
      buttons={buttons}
    >
      {isEsimActivation ? (
        <ConclusionScreenDefaultContent
          title={t('checkout.v2.steps.conclusion.eSim.title')}
          description={[
            t(
              getCodePlace({
                isCodeInProfile,
                isCodeHidden: isTvr6622Enabled,
                comesBack: hasOwnLine && hasUnseenCode,
              }),
              { context: isOneOfSeveral ? 'several' : undefined },
            ),
            ...(isDelivered(basket)
              ? [t('checkout.v2.steps.conclusion.eSim.parcel', getDueWording(basket))]
              : []),
          ].join('\n')}
          icon={SettingIcon}
        />
      ) : (
        <ConclusionScreenDefaultContent
          title={t('checkout.v2.steps.conclusion.default.title')}
          description={
            sims.length > 0 ? t('checkout.v2.steps.conclusion.default.description') : undefined
          }
          icon={CheckoutSuccessIcon}
        />
      )}
    </ConclusionScreen>
  );
}

/** The key of what to say of the code. */
function getCodePlace({ isCodeInProfile = false, isCodeHidden = false, comesBack = false }) {
  // Checked first, because a hidden code can't be installed from this page, whatever the other two
  // flags say.
  if (isCodeHidden)
    return isCodeInProfile
      ? 'checkout.v2.steps.conclusion.eSim.codeInProfile'
      : 'checkout.v2.steps.conclusion.eSim.codeInMessage';
  if (isCodeInProfile) return 'checkout.v2.steps.conclusion.eSim.description';
  // True for a buyer with a line of their own while a code is unseen. Once the last code was
  // opened, the text changes to installNow.
  return comesBack
    ? 'checkout.v2.steps.conclusion.eSim.installNowOrLater'
    : 'checkout.v2.steps.conclusion.eSim.installNow';
}

/**
 * The caller spreads the whole order into this view, which takes no more than the code and the
 * number from it.
 */
interface InstallViewProps extends Pick<CheckoutActivationOrder, 'activationCode' | 'msisdn'> {
  isOneOfSeveral: boolean;
  onBack: () => void;
}

/**
 * Shows the code of one eSIM with two steps of instruction. It knows nothing of which codes were
 * seen; that is settled before it opens.
 */
function InstallView({ activationCode, msisdn, isOneOfSeveral, onBack }: InstallViewProps) {
  const { t } = useTranslation();
  // Gives the phone's back button the same action as the arrow at the top, so both close this view
  // and return to the list of buttons.
  useBackButton(onBack);
  return (
    <InsetsContainer>
      <TopNavigation
        title={t('checkout.v2.headerBar.title.eSimInstallation')}
        subtitle={isOneOfSeveral ? formatPhoneNumber(msisdn, false) : undefined}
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
