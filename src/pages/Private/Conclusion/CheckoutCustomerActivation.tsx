/*
 * Shows either a login with the page's usual content below it or, once activated, a code and
 * details for each eSIM. Known eSIMs skip the login. Otherwise `logIn` sends the personal data and
 * opens the address it gets in a web view, `takeToken` picks the token out of the addresses
 * reached there, and a successful verification switches the page over. From then on the codes
 * shown and the codes saved decide the titles, the link to the orders and whether the customer may
 * leave.
 */
import { useRef, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import {
  ButtonStyleEnum,
  formatPhoneNumber,
  getIdentityPhoneNumber,
  listBoughtSims,
  useFeatureTogglesContext,
  useSelfActivationLogic,
  type CheckoutActivationOrder,
  type CheckoutSummary,
  type ClientBasket,
  type PersonalData,
} from 'tavro_library';
import { CustomWebView } from '../../../components/CustomWebView/CustomWebView';
import { getURLParameterValues } from '../../../components/CustomWebView/getURLParameterValues';
import { Overlay } from '../../../components/overlay/Overlay';
import { BareButton } from '../../../components/SuccessPageFrame/BareButton';
import { ContainerTitleSubtitle } from '../../../components/SuccessPageFrame/SuccessTitle';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { handleSaveQrCode } from '../../../components/UI/QRCode/handleSaveQrCode';
import { QRCodeContainer } from '../../../components/UI/QRCode/QRCodeContainer';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useStay } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { CheckoutCustomerActivationError } from './CheckoutCustomerActivationError';
import { CustomerActivationDetails } from './CustomerActivationDetails';

interface CheckoutCustomerActivationProps {
  basket: ClientBasket;
  summary: CheckoutSummary;
  /** Of lines that count as activated already. */
  eSims?: readonly CheckoutActivationOrder[] | undefined;
  /** What the page says until then. */
  subtitle: string;
  /** Leaves the checkout. */
  navigationReset: () => void;
  /** The label of the button that does so; empty for the usual one. */
  customNavigationMessage: string;
  /** What the page shows until then. */
  children: ReactNode;
  /** Leads to the order, where it brings more than eSIMs. */
  toOrders?: ReactNode;
  /** What is to be told of the rest of the order, also after that. */
  rest?: ReactNode;
}

/** Gives a new line to its buyer, who may first have to log in with the national identity. */
export function CheckoutCustomerActivation({
  basket,
  summary,
  eSims: knownESims,
  subtitle,
  navigationReset,
  customNavigationMessage,
  children,
  toOrders,
  rest,
}: CheckoutCustomerActivationProps) {
  const { t, i18n } = useTranslation();
  const drawn = useStyles(styles);
  const { isTvr3744Enabled, isTvr6622Enabled } = useFeatureTogglesContext();
  // Only the first render reads the prop, so the eSIMs have to be known when the page mounts to
  // skip the login. Even an empty list counts as activated; without a code the title then says
  // that activation is pending.
  const [isActivated, setIsActivated] = useState(knownESims !== undefined);
  // Holds the codes themselves, not the numbers of their lines.
  const [savedCodes, setSavedCodes] = useState<readonly string[]>([]);
  const [loginPage, setLoginPage] = useState('');
  /** The page tells of one address several times, and a token counts only once. */
  const isLoggingIn = useRef(false);
  const activation = useSelfActivationLogic({
    translator: t,
    language: i18n.language,
    shoppingCartId: basket.id,
    shouldFetchDropdowns: false,
  });

  // A login brings the details of one order at most; until they arrive the list is empty.
  const orders = knownESims ?? (activation.orderDetails ? [activation.orderDetails] : []);
  const personalData: PersonalData = summary.personalDataDetails?.personalData ?? {};
  const numbers = summary.numberSelectionDetails?.selectedNumbers ?? [];
  const sims = listBoughtSims(basket, summary);
  // Bought SIMs count too, since a login yields a single order even if more were bought: one order
  // and two SIMs give 2, so the code is labelled with its number.
  const isOneOfSeveral = Math.max(orders.length, sims.length) > 1;
  /** The code that the page shows for a line; empty where it comes another way. */
  const getShownCode = (order: (typeof orders)[number]) => {
    // The line whose SIM is replaced has chosen none.
    const number = numbers.find(({ phoneNumber }) => phoneNumber === order.msisdn);
    // True also for a number that isn't among the selected ones, as nothing says that it was
    // brought along.
    const isForNewSim = !number || number.isNewNumber;
    // The first flag hides every code, whatever the second says. The second alone leaves the codes
    // of new SIMs; with both off each line shows its code.
    const isShown = !isTvr6622Enabled && (!isTvr3744Enabled || isForNewSim);
    // The `in` check covers order details without such a field, which then count as having no
    // code.
    return isShown && 'activationCode' in order ? order.activationCode : '';
  };
  // Empty strings drop out here, so a line without a code to show can't keep the page from
  // counting as saved.
  const shownCodes = orders.map(getShownCode).filter(Boolean);
  const hasCode = isActivated && shownCodes.length > 0;
  // `every` is true for an empty list, so `hasCode` has to come first; otherwise a page without
  // codes would claim that they were saved. With two codes, saving one isn't enough.
  const isSaved = hasCode && shownCodes.every((code) => savedCodes.includes(code));
  // Its own button leaves it all the same.
  useStay(hasCode && !isSaved);
  const contactNumber = getIdentityPhoneNumber(summary);

  // Runs for the first eSIM among the bought SIMs, whose number is sent as an empty string if
  // there is none. Nothing opens until the callback brings the address of the login.
  const logIn = () =>
    void activation.submitPersonalDetails({
      form: personalData,
      checkoutInfo: { msisdn: sims.find(({ isESim }) => isESim)?.msisdn ?? '', isEsim: true },
      onSuccessCallback: (address) => {
        // Set anew for each login, so that a further attempt can hand in its token after an
        // earlier one was taken.
        isLoggingIn.current = true;
        setLoginPage(address);
      },
    });
  // Gets the addresses that the web view reports and acts on the first one with a token.
  const takeToken = (address: string) => {
    // The parameter is looked for in two spellings; `||` rather than `??` lets an empty first
    // result fall through to the second.
    const iamToken =
      getURLParameterValues('iamtoken', address) || getURLParameterValues('iamToken', address);
    // An address without a token leaves the ref as it is, so the login goes on. The ref is cleared
    // before anything else happens: it changes at once, while state would keep its old value for a
    // second call from the same render.
    if (!iamToken || !isLoggingIn.current) return;
    isLoggingIn.current = false;
    setLoginPage('');
    void activation.triggerGovernmentAuthVerification({
      iamToken,
      // The page stays on the login view until this runs; closing the web view alone doesn't
      // activate anything.
      onSuccessCallback: () => setIsActivated(true),
    });
  };

  // Goes by the same values as the body, so title and content can't disagree. The given subtitle
  // serves only before activation.
  const getTitles = () => {
    if (!isActivated) return { title: t('payment-finish.title'), subtitle };
    if (!hasCode)
      return {
        title: t('self.activation.step.activation.pending'),
        subtitle: t('self.activation.step.activation.codeInMessage'),
      };
    // Reached only with at least one code on the page. The text about scanning gives way to the
    // downloaded one after the last code is saved, not the first.
    return {
      title: t('self.activation.step.success.title'),
      subtitle: t(
        isSaved
          ? 'self.activation.profileDownload.description.downloaded'
          : 'self.activation.step.success.subtitle',
      ),
    };
  };
  return (
    <>
      <ContainerTitleSubtitle {...getTitles()} />
      {isActivated ? (
        <View style={drawn.column}>
          {orders.map((order) => {
            // Found by the same rule as `shownCodes`, so a card has a save button exactly when its
            // code counts for staying on the page. For two lines of which one shows its code, the
            // other gets an empty string and the notice about the message.
            const code = getShownCode(order);
            return (
              <ActivationCode
                key={order.msisdn}
                msisdn={isOneOfSeveral ? order.msisdn : undefined}
                activationCode={code}
                // Else the title says it of all.
                isInMessage={hasCode && !code}
                isSaved={savedCodes.includes(code)}
                onSave={(hasWorked) =>
                  setSavedCodes((codes) => [
                    ...codes.filter((each) => each !== code),
                    ...(hasWorked ? [code] : []),
                  ])
                }
                contactNumber={contactNumber}
              />
            );
          })}
          {/* No way but its own leads away from a code that wasn't saved. */}
          {(!hasCode || isSaved) && toOrders}
          <BareButton
            variant={ButtonStyleEnum.Link}
            title={
              customNavigationMessage ||
              t('self.activation.step.checkout.activated.button.continue')
            }
            onPress={navigationReset}
          />
          {orders.map(({ iccid, msisdn, name }) => (
            <CustomerActivationDetails
              key={msisdn}
              activationData={{
                iccid,
                idNumber: personalData.idNumber,
                phoneNumber: formatPhoneNumber(msisdn, false),
                package: name,
              }}
            />
          ))}
          {rest}
        </View>
      ) : (
        <>
          <View style={drawn.login}>
            <Typography type={TypographyType.P2} align="left">
              {t('self.activation.step.checkout.absher')}
            </Typography>
            <Button
              title={t('self.activation.step.checkout.absher.button')}
              onPress={logIn}
              style={drawn.button}
            />
          </View>
          {children}
        </>
      )}
      {activation.hasGenericError && (
        <CheckoutCustomerActivationError
          basket={basket}
          tryAgain={activation.reset}
          navigationReset={navigationReset}
        />
      )}
      <Overlay
        isVisible={loginPage !== ''}
        placement="fill"
        label={t('self.activation.step.checkout.absher.button')}
      >
        <CustomWebView
          isVisible
          uri={loginPage}
          onClose={() => setLoginPage('')}
          customNavigationHandler={takeToken}
        />
      </Overlay>
    </>
  );
}

interface ActivationCodeProps {
  /** The line that it is for, where another one could be meant. */
  msisdn?: string | undefined;
  /** Empty where it comes another way. */
  activationCode: string;
  /** Whether to say so. */
  isInMessage: boolean;
  /**
   * Changes the button's label and hides the contact number, but the button stays, so the code can
   * be saved again.
   */
  isSaved: boolean;
  /**
   * Success adds the code once, as the old entry is removed first; `false` only removes it, which
   * makes the page hold the customer again.
   */
  onSave: (hasWorked: boolean) => void;
  /**
   * Left out of the card when empty.
   */
  contactNumber: string;
}

/** What installs an eSIM, to be scanned or saved. */
function ActivationCode({
  msisdn,
  activationCode,
  isInMessage,
  isSaved,
  onSave,
  contactNumber,
}: ActivationCodeProps) {
  const { t, i18n } = useTranslation();
  const { contact, button } = useStyles(styles);
  const { enableProfileInstructionsDownload } = useFeatureTogglesContext();
  // The container is rendered even for an empty code, because it also carries the number and the
  // notice; only the save button depends on the code.
  return (
    <View>
      <QRCodeContainer activationCode={activationCode} isSaved={isSaved}>
        {msisdn ? (
          <Typography type={TypographyType.P1} bold>
            {formatPhoneNumber(msisdn, false)}
          </Typography>
        ) : null}
        {isInMessage && (
          <Typography type={TypographyType.P2}>
            {t('self.activation.step.activation.codeInMessage')}
          </Typography>
        )}
        {contactNumber && !isSaved ? (
          <View style={contact}>
            <Typography type={TypographyType.P2}>
              {t('self.activation.step.checkout.activated.title')}
            </Typography>
            <Typography type={TypographyType.P2} bold>
              {formatPhoneNumber(contactNumber, false)}
            </Typography>
            <Typography type={TypographyType.P2}>
              {t('self.activation.step.checkout.activated.subtitle')}
            </Typography>
          </View>
        ) : null}
      </QRCodeContainer>
      {activationCode ? (
        <Button
          title={t(
            isSaved
              ? 'self.activation.profileDownload.button.downloaded'
              : 'self.activation.profileDownload.button',
          )}
          onPress={() =>
            void handleSaveQrCode(
              i18n.language,
              activationCode,
              isSaved,
              onSave,
              enableProfileInstructionsDownload,
            )
          }
          style={button}
        />
      ) : null}
    </View>
  );
}

/**
 * A function of the theme, from which the login card takes its background. Both components above
 * resolve it through `useStyles`.
 */
const styles = createStyles(({ register }) => ({
  column: { gap: scale(30) },
  contact: { gap: scale(8) },
  button: { width: '100%', marginHorizontal: 0 },
  login: {
    gap: scale(20),
    marginBottom: scale(30),
    padding: scale(24),
    borderRadius: scale(12),
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.1)',
    backgroundColor: register.card.background.primary,
  },
}));
