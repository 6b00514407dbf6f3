import { useCallback } from 'react';
import type { NotificationNavigation } from 'tavro_library';
import { getJourneys, getOpenTab } from '../container';
import { follow } from '../follow';
import { ShopStackScreensEnum } from '../screenNames';
import { goOnceLeft } from '../stay';
import { useOpenLink } from './useOpenLink';

/** Goes where a message leads: to the page of a product, else to what its link names. */
export function useFollowMessage() {
  const openLink = useOpenLink();
  return useCallback(
    ({ url, id, campaignProps, isInternalNavigation = false }: NotificationNavigation) => {
      const openProduct = () =>
        follow(ShopStackScreensEnum.SHOP_PRODUCT_DETAILS, {
          id,
          openedFrom: getOpenTab(),
          ...campaignProps,
        });
      if (id && isInternalNavigation) {
        // A campaign leads there unasked: not out of a checkout, with all that was typed.
        if (getJourneys().length > 0) goOnceLeft(openProduct);
        else openProduct();
      } else openLink(url, { productId: id, productParams: { ...campaignProps } });
    },
    [openLink],
  );
}
