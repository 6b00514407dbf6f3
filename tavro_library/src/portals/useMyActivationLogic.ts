/*
 * Looks up the SIM and order that an activation link names, and gives the page either the order
 * details or a mapped error. `checkLink` does the work for all entry points: it fetches the SIM,
 * then the catalogue content of its first product, and stores the mapped result. With
 * `isTvr8722Enabled` off, the check runs on opening; with it on, it waits until the customer has
 * entered an id number and a contact number. State and the newest-check guard are both keyed by
 * the link, and an answer that a later check has overtaken is dropped.
 */
import { useEffect, useEffectEvent } from 'react';
import { findCatalogueProducts } from '../catalogue/contentCalls';
import type { CatalogueContentProduct } from '../catalogue/contentProduct';
import { fetchIccidResource, type SimResource } from '../foundation/calls/resource';
import { getConfigs } from '../foundation/configuration/configs';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { useFeedbackOperations } from '../foundation/holders/feedback';
import { useLoadingCallbacks } from '../foundation/holders/useLoadingCallbacks';
import { useNewest } from '../foundation/newest';
import { type ApiError, ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { useLiveState } from '../foundation/useLiveState';
import { CurrencyEnum } from '../foundation/values/currency';
import { resolveNafathServiceName } from '../identity/approval/nafathServiceNames';

/** The SIM that a link is about, with the order that has brought it. */
export interface ActivationOrderDetails {
  msisdn?: string;
  iccid?: string;
  name?: string;
  price?: { value?: string | number; unit: string };
  clientId?: string;
  orderType?: string;
  donorOperator?: string;
}

export interface ActivationLinkError {
  type: 'invalidLink' | 'verificationFrom' | 'generic';
  title?: string;
  description: string;
}

/** The parameters of the link. */
export interface ActivationLinkParams {
  /** The delivery order. */
  oid?: string;
  /** The serial number of the SIM. */
  sid?: string;
}

/**
 * Uses only the first product and its 'unitPrice' entry. Without a tax-included amount there is no
 * price at all, whereas an amount without a unit is taken as SAR: `{ value: 50 }` gives 50 with
 * the translated name of that currency.
 */
function mapPrice({ productDetails: [bought] }: SimResource) {
  const amount = bought?.itemPrice?.find(({ id }) => id === 'unitPrice')?.price?.taxIncludedAmount;
  if (!amount) return undefined;
  const { value, unit = CurrencyEnum.SAR } = amount;
  return { value, unit: getConfigs().translate(`currency.${unit}`) };
}

const mapActivationOrderDetails = (
  sim: SimResource,
  contents: readonly CatalogueContentProduct[],
  language: string,
): ActivationOrderDetails => {
  const product = sim.productDetails[0]?.product;
  // The title in the asked language comes first; if the catalogue has no such product or no text
  // in that language, the name from the order stands in.
  const content = contents.find(({ productId }) => productId === product?.id)?.content;
  const address = sim.contactMedium?.find(({ mediumType }) => mediumType === 'personal_address');
  return {
    msisdn: sim.phoneNumber,
    iccid: sim.iccid,
    name: content?.[language]?.title ?? product?.name,
    price: mapPrice(sim),
    clientId: address?.mediumCharacteristic?.recipientId,
    orderType: sim.orderType,
    donorOperator: sim.donorOperator,
  };
};

const INVALID_LINK_CODES = ['APIM-40000', '005'];
const WRONG_INFORMATION_CODE = 'APIM-40005';

/**
 * A refusal without a code becomes an empty string, matches neither constant and so ends as
 * 'generic'. The 'verificationFrom' error is the one kind without a title.
 */
function mapActivationOrderError(code = ''): ActivationLinkError {
  const { translate } = getConfigs();
  if (INVALID_LINK_CODES.includes(code))
    return {
      type: 'invalidLink',
      title: translate('myActivation.orderDetails.error.invalidLink.title'),
      description: translate('myActivation.orderDetails.error.invalidLink.subtitle'),
    };
  if (code === WRONG_INFORMATION_CODE)
    return {
      type: 'verificationFrom',
      description: translate('myActivation.validateInformation.error.validate'),
    };
  return {
    type: 'generic',
    title: translate('myActivation.orderDetails.error.generic.title'),
    description: translate('myActivation.orderDetails.error.generic.subtitle'),
  };
}

interface Check {
  isChecking: boolean;
  orderDetails?: ActivationOrderDetails;
  error?: ActivationLinkError;
}

/**
 * The undefined fields are written out on purpose: spread into `change`, they wipe the details or
 * error of an earlier check, which leaving them out would not do.
 */
const NOT_CHECKED: Check = { isChecking: false, orderDetails: undefined, error: undefined };

/** The page that a link opens which came with a SIM that was bought online. */
export function useMyActivationLogic({
  language,
  paramsData: { oid, sid },
  onValidateInfoSuccess,
}: {
  language: string;
  paramsData: ActivationLinkParams;
  /** The customer has said who they are, and it is right. */
  onValidateInfoSuccess?: () => void;
}) {
  const { isTvr8722Enabled, isPending: areFlagsPending } = useFeatureTogglesContext();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const link = `${sid}/${oid}`;
  const startCheck = useNewest(link);
  const { state, change } = useLiveState(() => NOT_CHECKED, link);
  const { orderDetails, error } = state;
  useLoadingCallbacks(state.isChecking, {
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });

  // Sets the error alone, so order details already on the page stay there.
  const onError = (refusal?: ApiError) =>
    change({ error: mapActivationOrderError(refusal?.referenceError) });
  // The order matters: NOT_CHECKED carries an undefined error, so applying it after `onError`
  // would erase the error just set.
  const fail = (refusal?: ApiError) => {
    change(NOT_CHECKED);
    onError(refusal);
  };

  // The id number comes before the contact number here, but `fetchIccidResource` takes them the
  // other way round. Swapping either call would compile, as both are strings.
  const checkLink = async (iccid: string, orderId: string, idNumber = '', contactNumber = '') => {
    const isNewest = startCheck();
    change({ ...NOT_CHECKED, isChecking: true });
    const response = await fetchIccidResource(iccid, orderId, contactNumber, idNumber);
    if (response.status === ResponseStatusEnum.ERROR) {
      if (isNewest()) fail(response.error);
      return;
    }
    // The mapping reads only the first product, so content is asked for that one; an order without
    // products gives an empty list of ids.
    const ids = response.data.productDetails.slice(0, 1).map(({ product }) => product.id);
    const contents = await findCatalogueProducts(ids);
    // Asked again because the catalogue call is a second wait, during which another check may have
    // begun.
    if (!isNewest()) return;
    const checked = mapActivationOrderDetails(response.data, contents, language);
    change({ ...NOT_CHECKED, orderDetails: checked });
    if (isTvr8722Enabled) onValidateInfoSuccess?.();
  };

  // With the flag on, nothing is fetched until the customer gives their details. Otherwise a link
  // lacking `sid` or `oid` fails at once with the generic error, without a request.
  const start = useEffectEvent(() => {
    if (isTvr8722Enabled) return;
    if (sid && oid) void checkLink(sid, oid);
    else fail();
  });
  // Whether the customer has to say first who they are is known by a flag.
  useEffect(() => {
    if (!areFlagsPending) start();
  }, [areFlagsPending, link]);

  return {
    orderDetails,
    error,
    /** The approval that the activation asks for. */
    nafathServiceName: resolveNafathServiceName(
      orderDetails?.orderType,
      orderDetails?.donorOperator,
    ),
    reset: () => change({ error: undefined }),
    onError,
    onValidateInfo: async (idNumber: string, contactNumber: string) => {
      if (sid && oid) await checkLink(sid, oid, idNumber, contactNumber);
    },
    // Unlike `onValidateInfo`, which does nothing for an incomplete link, this shows the generic
    // error. Omitted numbers are sent as empty strings.
    tryAgain: async (idNumber?: string, contactNumber?: string) => {
      if (sid && oid) await checkLink(sid, oid, idNumber, contactNumber);
      else fail();
    },
  };
}
