import { useCallback } from 'react';
import type { NotificationNavigation } from 'tavro_library';
import { getJourneys, getOpenTab } from '../container';
import { follow } from '../follow';
import { ShopStackScreensEnum } from '../screenNames';
import { goOnceLeft } from '../stay';
import { useOpenLink } from './useOpenLink';

interface MessageTarget extends NotificationNavigation {
  /** Something on the page in view would be lost with it. */
  isBusy?: boolean;
}

/** Goes where a message leads: to the page of a product, else to what its link names. */
export function useFollowMessage() {
  const openLink = useOpenLink();
  return useCallback(
    ({ url, id, campaignProps, isInternalNavigation, isUnasked, isBusy }: MessageTarget) => {
      const openProduct = () =>
        follow(ShopStackScreensEnum.SHOP_PRODUCT_DETAILS, {
          id,
          openedFrom: getOpenTab(),
          ...campaignProps,
        });
      if (id && isInternalNavigation) {
        // Unasked it leads neither out of a checkout nor away from what is being typed.
        if (isUnasked && (isBusy || getJourneys().length > 0)) goOnceLeft(openProduct);
        else openProduct();
      } else openLink(url, { productId: id, productParams: { ...campaignProps } });
    },
    [openLink],
  );
}
