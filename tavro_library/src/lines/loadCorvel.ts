/*
 * Loads where the call control of a line stands, and the details for the page of one chosen
 * option. Both loaders read the line's products through one helper that picks out the two barrings
 * and the full control. The status loader looks at pending carts first and reads products only
 * when none of them matters. The action loader skips the carts and is told the status by its
 * caller.
 */
import { fetchProductPrice } from '../catalogue/loadProducts';
import { fetchLineProducts, type LineProduct } from '../foundation/calls/account';
import { fetchPendingBarringCarts } from '../foundation/calls/shoppingCart';
import { getConfigs } from '../foundation/configuration/configs';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { ErrorCodeEnum } from '../foundation/requests/requestValues';
import {
  MoreOptionActionEnum,
  MoreOptionsStatusEnum,
  ServiceManagementTabEnum,
} from '../foundation/values/lineServices';
import {
  CORVEL_PRODUCT,
  fetchCorvelFullDescriptions,
  fetchCorvelLiteActions,
  SMS_BARRING_PRODUCT,
  VOICE_BARRING_PRODUCT,
} from './corvelActions';
import {
  type CorvelStatuses,
  getMoreOptionTexts,
  type MoreOptionsSelectedAction,
} from './moreOptions';
import type { ServiceManagementData } from './serviceLists';

const { CONTROL, CONTROL_LITE } = MoreOptionActionEnum;
const { NOT_DEFINED, SUBSCRIBED, IN_PROGRESS } = MoreOptionsStatusEnum;

/** The call control comes in full, or only as its two barrings. */
interface CorvelRequest {
  msisdn: string;
  /**
   * When false, the statuses consider the barrings alone and report the full control as not
   * defined.
   */
  hasFullControl: boolean;
}

/** The call control in full counts more than a barring, which it takes the place of. */
const toStatuses = (
  status: MoreOptionsStatusEnum,
  hasControl: boolean,
  hasBarring: boolean,
): CorvelStatuses => ({
  corvelStatus: hasControl ? status : NOT_DEFINED,
  corvelLiteStatus: hasBarring && !hasControl ? status : NOT_DEFINED,
});

/**
 * The flag says whether a missing answer is an error. If it isn't, the line counts as having no
 * products.
 */
async function loadServices(msisdn: string, isNeeded: boolean) {
  const answer = await requireAnswer(fetchLineProducts(msisdn));
  if (!answer && isNeeded) raise(ErrorCodeEnum.MANDATORY_DATA);
  const products = answer?.products ?? [];
  // A barring must match by name and category, whereas the full control is found by name alone.
  const findBarring = (id: string) =>
    products.find(({ name, category }) => name === id && category === 'BARRING');
  return {
    voice: findBarring(VOICE_BARRING_PRODUCT),
    sms: findBarring(SMS_BARRING_PRODUCT),
    control: products.find(({ name }) => name === CORVEL_PRODUCT),
  };
}

/** Where the call control of a line stands; what is on its way counts more than what is there. */
export async function loadCorvelStatuses({
  msisdn,
  hasFullControl,
}: CorvelRequest): Promise<CorvelStatuses> {
  const carts = await requireAnswer(fetchPendingBarringCarts(msisdn));
  const isPending = (...ids: string[]) =>
    carts.some(({ cartItem }) => cartItem?.some(({ product }) => ids.includes(product?.id ?? '')));
  const isControlPending = hasFullControl && isPending(CORVEL_PRODUCT);
  // Without the full control any pending barring cart counts, whatever it holds; with it, the cart
  // must contain one of the two barrings.
  const isLitePending = hasFullControl
    ? isPending(VOICE_BARRING_PRODUCT, SMS_BARRING_PRODUCT)
    : carts.length > 0;
  // Returns before products are fetched, so a pending order hides what is already subscribed. If
  // both are pending, only the full control is shown as in progress.
  if (isControlPending || isLitePending)
    return toStatuses(IN_PROGRESS, isControlPending, isLitePending);

  const { voice, sms, control } = await loadServices(msisdn, !hasFullControl);
  // One barring of the two is enough for the lite status.
  return toStatuses(
    SUBSCRIBED,
    hasFullControl && control !== undefined,
    (voice ?? sms) !== undefined,
  );
}

/**
 * The id in the result is the tab to show, while the product's own id becomes the offer instance
 * id. A list type of 'black' gives the blacklist and any other value the whitelist; with none,
 * both list keys are left out.
 */
const toManagementData = (control?: LineProduct): ServiceManagementData => {
  const { id, listType, countryList, phoneNumberList } = control ?? {};
  const { BLACKLIST, WHITELIST } = ServiceManagementTabEnum;
  return {
    ...(listType && {
      id: listType === 'black' ? BLACKLIST : WHITELIST,
      initialListType: listType,
    }),
    countries: countryList ?? [],
    numbers: (phoneNumberList ?? []).map(String),
    offerInstanceId: id,
  };
};

export async function loadCorvelAction({
  id,
  language,
  status,
  wasAlreadyRequested,
  msisdn,
  hasFullControl,
}: CorvelRequest & {
  id: MoreOptionActionEnum;
  language: string;
  status: MoreOptionsStatusEnum;
  wasAlreadyRequested: MoreOptionActionEnum | undefined;
}): Promise<MoreOptionsSelectedAction> {
  const { translate } = getConfigs();
  // Only the lite page of a line that can have the full control puts up with a missing answer.
  const { voice, sms, control } = await loadServices(msisdn, !hasFullControl || id === CONTROL);
  const findSubscribed = () => {
    if (control) return CONTROL;
    return voice || sms ? CONTROL_LITE : undefined;
  };
  const action = {
    id,
    ...getMoreOptionTexts(id, translate),
    wasAlreadyRequested,
    wasAlreadySubscribed: hasFullControl ? findSubscribed() : undefined,
    controlLiteSubscribedPOs: [],
  };
  // The lite page ends here, without price, status or management data.
  if (id !== CONTROL)
    return {
      ...action,
      productActions: await fetchCorvelLiteActions({
        translate,
        language,
        isVoiceActive: voice,
        isSmsActive: sms,
      }),
    };

  const [productActions, { price }] = await Promise.all([
    fetchCorvelFullDescriptions({
      translate,
      language,
      isCorvelVoiceActive: control,
      wasAlreadyInProgress: wasAlreadyRequested !== undefined,
    }),
    fetchProductPrice(CORVEL_PRODUCT),
  ]);
  // The list of barrings replaces the empty one from the shared part. Its entries have the shape
  // that the subscription cart takes to delete them when the full control is bought.
  return {
    ...action,
    description: translate('manage.account.corvel.page.description'),
    productActions,
    productPrice: price,
    status,
    managementData: toManagementData(control),
    controlLiteSubscribedPOs: [
      ...(voice ? [{ poId: VOICE_BARRING_PRODUCT, offerInstanceId: voice.id }] : []),
      ...(sms ? [{ poId: SMS_BARRING_PRODUCT, offerInstanceId: sms.id }] : []),
    ],
  };
}
