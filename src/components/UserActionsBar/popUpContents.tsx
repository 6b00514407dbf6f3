/*
 * Supplies the title and the body of a pop-up that asks the user to confirm an action.
 * getPopUpComponent looks the action's id up in a table of components; each of them words its
 * question from the product and hands it to Question, which draws the text, a price if there is
 * one and the confirm button. Once the action has failed, Question draws an error section instead,
 * and its reload runs the same handleConfirm again.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import {
  ActionButtonIdEnum,
  CurrencyHelper,
  findSelectedLine,
  formatPhoneNumber,
  useSession,
  type PlanActionButton,
  type ProductInfoActionsData,
  type Translate,
} from 'tavro_library';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles } from '../../theme';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { ErrorSection } from '../UI/ErrorSection/ErrorSection';
import { Typography, TypographyType } from '../UI/Typography/Typography';

interface ContentProps {
  productInfo: ProductInfoActionsData;
  handleConfirm: () => void;
  /** It has failed, and can be tried again. */
  error: boolean;
  /**
   * The present state, not the one asked for. Only the auto-renew question reads it.
   */
  isAutoRenewOn: boolean;
}

/**
 * Auto-renew alone has a title that depends on its state: isOn is how it stands now, so true leads
 * to the title for disabling. Other actions show their own label.
 */
export function getPopUpTitle(action: PlanActionButton, translator: Translate, isOn: boolean) {
  if (action.id !== ActionButtonIdEnum.AutoRenew) return action.label;
  return translator(
    isOn ? 'reVidadPage.manageRenew.disable.title' : 'reVidadPage.manageRenew.activate.title',
  );
}

/**
 * The table can name the components before they appear, because function declarations are hoisted.
 * An arrow function in a const further down would not be ready yet when this line runs.
 */
const contents: Partial<Record<ActionButtonIdEnum, (props: ContentProps) => ReactNode>> = {
  [ActionButtonIdEnum.AutoRenew]: ManageAutoRenewContent,
  [ActionButtonIdEnum.BuyAgain]: ManageBuyAgainContent,
  [ActionButtonIdEnum.Play]: StartPlanContent,
};

/**
 * An id without an entry in the table gives undefined instead of an element, so there is nothing
 * to draw for it.
 */
export function getPopUpComponent({ id }: PlanActionButton, props: ContentProps) {
  const Content = contents[id];
  return Content && <Content {...props} />;
}

/** The whole riyals, and apart from them what is smaller: 12.5 is 12 and ".50". */
function separatePriceAndDecimals(amount: number | undefined) {
  // Undefined, 0 and whole amounts go back as they came, without decimals. The rounding of toFixed
  // comes before the split, so 99.999 turns into "100.00" and gives 100 with ".00".
  if (!amount || Number.isInteger(amount)) return { price: amount };
  const [price, decimals] = amount.toFixed(2).split('.');
  return { price: Number(price), decimals: `.${decimals}` };
}

/** Every question says what it is about: the home shows several plans, and not their names. */
export const getPlanName = ({ name, isPlan }: ProductInfoActionsData, t: Translate) =>
  name ||
  t(isPlan ? 'reVidadPage.manageRenew.plan.default' : 'reVidadPage.manageRenew.addon.default');

/**
 * The rest of the props, handleConfirm and error, goes on to Question untouched. The price is
 * drawn only while renewal is off and about to be turned on; turning it off is asked with the text
 * alone.
 */
function ManageAutoRenewContent({ productInfo, isAutoRenewOn, ...answer }: ContentProps) {
  const { t } = useTranslation();
  const { renewOrExpireDate, unitPrice, purchasePrice } = productInfo;
  return (
    <Question
      {...answer}
      text={t('reVidadPage.manageRenew.description', {
        planName: getPlanName(productInfo, t),
        action: t(
          isAutoRenewOn ? 'reVidadPage.manageRenew.terminate' : 'reVidadPage.manageRenew.renew',
        ),
        timeLeft: renewOrExpireDate?.timeLeft ?? '',
      })}
    >
      {!isAutoRenewOn && (
        <PriceLine
          unitPrice={unitPrice}
          {...separatePriceAndDecimals(purchasePrice)}
          caption={t('reVidadPage.manageRenew.valueLabel')}
        />
      )}
    </Question>
  );
}

/**
 * The wording with the number needs both a product with isSubscriptionLevel and a selected line
 * whose msisdn differs from the session's. If no selected line is found, its msisdn counts as
 * undefined, which also differs from a number in the session.
 */
function ManageBuyAgainContent({ productInfo, handleConfirm, error }: ContentProps) {
  const { t } = useTranslation();
  const { session } = useSession();
  // What belongs to a line is bought for the user's own one, whichever is in view.
  const isOfOtherLine =
    productInfo.isSubscriptionLevel && findSelectedLine(session)?.msisdn !== session.msisdn;
  const planName = getPlanName(productInfo, t);
  const number = formatPhoneNumber(session.msisdn, false);
  const text = isOfOtherLine
    ? t('reVidadPage.buyAgain.ownLine', { planName, number })
    : t('reVidadPage.buyAgain.title', { planName });
  return (
    <Question handleConfirm={handleConfirm} error={error} text={text}>
      <PriceLine
        unitPrice={productInfo.unitPrice}
        {...separatePriceAndDecimals(productInfo.purchasePrice)}
        caption={t('shopPage.plans.includingVAT')}
      />
    </Question>
  );
}

function StartPlanContent({ productInfo, handleConfirm, error }: ContentProps) {
  const { t } = useTranslation();
  const text = t('reVidadPage.plans.start', { planName: getPlanName(productInfo, t) });
  return <Question handleConfirm={handleConfirm} error={error} text={text} />;
}

interface QuestionProps extends Pick<ContentProps, 'handleConfirm' | 'error'> {
  text: string;
  children?: ReactNode;
}

function Question({ text, handleConfirm, error, children }: QuestionProps) {
  // Both hooks run before the early return below, since React needs the same hooks in the same
  // order when error changes between two renders.
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // Nothing was to be loaded, as the usual message has it.
  if (error)
    return <ErrorSection message={t('manage.balance.error.tryAgain')} onReload={handleConfirm} />;
  return (
    <View style={drawn.body}>
      <Typography type={TypographyType.P3} align="left" style={drawn.text}>
        {text}
      </Typography>
      {children}
      <Button title={t('modals.buttons.confirm')} onPress={handleConfirm} style={drawn.button} />
    </View>
  );
}

interface PriceLineProps {
  unitPrice: string | undefined;
  price: number | undefined;
  decimals?: string | undefined;
  caption: string;
}

/**
 * A product without a purchasePrice arrives here with price undefined and shows as 0. The decimals
 * are text that brings its own point, so 172.5 is drawn as 172 followed by a smaller ".50".
 */
function PriceLine({ unitPrice, price = 0, decimals, caption }: PriceLineProps) {
  const { t } = useTranslation();
  const { price: priceText, text } = useStyles(styles);
  return (
    <View>
      <Typography style={priceText}>
        <Typography type={TypographyType.L4} weight="ExtraBold" uppercase style={priceText}>
          {CurrencyHelper.getTranslatedUnit(unitPrice, t)}{' '}
        </Typography>
        <Typography type={TypographyType.H3Money} style={priceText}>
          {price}
        </Typography>
        {decimals ? (
          <Typography type={TypographyType.P1} style={priceText}>
            {decimals}
          </Typography>
        ) : null}
      </Typography>
      <Typography type={TypographyType.P2} style={text}>
        {caption}
      </Typography>
    </View>
  );
}

const styles = createStyles(({ modal, text }) => ({
  body: { gap: scale(14), marginVertical: scale(10), marginHorizontal: scale(20) },
  text: { color: modal.text },
  price: { color: text.yellow },
  button: { width: '100%' },
}));
