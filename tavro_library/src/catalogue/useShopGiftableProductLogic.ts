import { useState } from 'react';
import { useSelectContactLogic } from './useSelectContactLogic';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { raise } from '../foundation/requests/raise';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useOneAtATime } from '../foundation/useOneAtATime';
import { useRequest } from '../foundation/useRequest';
import { PackageOptionEnum } from '../foundation/values/basket';
import { buildAddProductCart } from './addProductCart';
import type { BasketAddProductInput } from './basketAddProduct';
import { packageOptionsList, ribbonOptionsList } from './giftOptions';
import type { ChangedBasket } from './shopBasketOperations';
import { buildGiftCart } from './specialCarts';
import { useVirtualBasket } from './useVirtualBasket';

export interface GiftOptions extends LoadingCallbacks {
  /** As the product's own screen has prepared it. */
  product?: BasketAddProductInput;
  language: string;
  translator: Translate;
  /** The recipient is being checked. */
  onLoadingMsisdnStart?: () => void;
  onLoadingMsisdnDone?: () => void;
}

const FIELDS = {
  [PackageOptionEnum.PACKAGE]: 'packageId',
  [PackageOptionEnum.RIBBON]: 'ribbonId',
  [PackageOptionEnum.MESSAGE]: 'message',
} as const;

const DEFAULT_PACKAGE = { packageId: '3', ribbonId: '2' };

/** The longest that the gift's card has room for. */
const MESSAGE_MAX_LENGTH = 75;

/** A product that somebody else gets, in a package with a few words. */
export function useShopGiftableProductLogic({
  product,
  language,
  translator,
  onLoadingMsisdnStart,
  onLoadingMsisdnDone,
  onLoadingStart,
  onLoadingDone,
}: GiftOptions) {
  const { session } = useSession();
  const { isTvr4557Enabled } = useFeatureTogglesContext();
  const { virtualBasket, addNewProductToBasket, updateBasketPaymentMethod, resetVirtualBasket } =
    useVirtualBasket({ language });
  const [selectedPackageOptions, setPackageOptions] = useState({ message: '', ...DEFAULT_PACKAGE });
  const submitting = useRequest<ChangedBasket | undefined>();
  const oneAtATime = useOneAtATime();
  const { accountStatus, sameAccountUser, ...recipient } = useSelectContactLogic({
    translator,
    onLoadingStart: onLoadingMsisdnStart,
    onLoadingDone: onLoadingMsisdnDone,
    canBeContactFromAccount: false,
  });

  useLoadingCallbacks(submitting.status === RequestStatusEnum.InProgress, {
    onLoadingStart,
    onLoadingDone,
  });

  const submit = async () => {
    const { productProvisioningInfo, ...given } = product ?? raise();
    const { provisioningType } = productProvisioningInfo ?? raise();
    const { cartItem: [item = raise()] = [] } = await buildAddProductCart(given, session);
    const cart = buildGiftCart(
      item,
      provisioningType,
      session,
      selectedPackageOptions,
      recipient.selectedContact,
      sameAccountUser,
      isTvr4557Enabled,
    );
    // A cart that is changed keeps its first recipient.
    resetVirtualBasket();
    return addNewProductToBasket(cart);
  };

  return {
    packageOptionsList,
    ribbonOptionsList,
    messageMaxLength: MESSAGE_MAX_LENGTH,
    selectedPackageOptions,
    updatePackageOptions: (option: `${PackageOptionEnum}`, value: string) =>
      setPackageOptions((options) => ({ ...options, [FIELDS[option]]: value })),
    /** The words stay. */
    onDefaultPackageSelected: () =>
      setPackageOptions((options) => ({ ...options, ...DEFAULT_PACKAGE })),

    ...recipient,
    sameAccountUser,
    /** The number chosen last is being checked; known as soon as the choice itself. */
    isContactLoading: accountStatus === RequestStatusEnum.InProgress,
    /** Nobody could say whether the number is one of ours. */
    hasNumberCheckFailed: isTvr4557Enabled && accountStatus === RequestStatusEnum.Error,

    isSubmitting: submitting.status === RequestStatusEnum.InProgress,
    hasError: !product || submitting.status === RequestStatusEnum.Error,
    /** Makes a cart of the gift, and gives it to `onDone` when it is there. One at a time. */
    onSubmit: (onDone?: (changed: ChangedBasket | undefined) => void) =>
      oneAtATime(async () => {
        const outcome = await submitting.run(submit);
        if (outcome?.status === RequestStatusEnum.Success) onDone?.(outcome.result);
      }),
    giftBasket: virtualBasket,
    updateGiftPaymentMethod: updateBasketPaymentMethod,
    handleResetGiftBasket: () => {
      submitting.reset();
      resetVirtualBasket();
    },
  };
}
