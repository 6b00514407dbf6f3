import { useCallback } from 'react';
import type { NotificationNavigation } from 'tavro_library';
import { getOpenTab } from '../container';
import { follow } from '../follow';
import { ShopStackScreensEnum } from '../screenNames';
import { useOpenLink } from './useOpenLink';

/** Goes where a message leads: to the page of a product, else to what its link names. */
export function useFollowMessage() {
  const openLink = useOpenLink();
  return useCallback(
    ({ url, id, campaignProps, isInternalNavigation = false }: NotificationNavigation) => {
      if (id && isInternalNavigation)
        follow(ShopStackScreensEnum.SHOP_PRODUCT_DETAILS, {
          id,
          openedFrom: getOpenTab(),
          ...campaignProps,
        });
      else openLink(url, { productId: id, productParams: { ...campaignProps } });
    },
    [openLink],
  );
}
