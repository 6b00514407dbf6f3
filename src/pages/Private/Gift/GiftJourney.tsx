/*
 * Runs the gift logic of the library for a whole journey and shares it with the steps through a
 * context. GiftJourney remembers the product and gives GiftHolder a key that changes with it, so
 * another product starts with fresh state. GiftHolder provides the gift to the steps, or shows
 * GiftError in their place when something failed.
 */
import { createContext, use, useState, type ReactNode } from 'react';
import { useShopGiftableProductLogic, type BasketAddProductInput } from 'tavro_library';
import { carryIntoOverlays } from '../../../components/overlay/surroundings';
import { useTranslation } from '../../../texts';
import { GiftError } from './GiftError';

export type GiftLogic = ReturnType<typeof useShopGiftableProductLogic> & {
  productGift: BasketAddProductInput;
};

const GiftContext = carryIntoOverlays(createContext<GiftLogic | undefined>(undefined));

/** The gift that is being made, for the steps of its journey. */
export function useGift() {
  const gift = use(GiftContext);
  if (!gift) throw new Error('Only the steps of a gift have one');
  return gift;
}

interface GiftJourneyProps {
  product: BasketAddProductInput | undefined;
  /** The steps. */
  children: ReactNode;
}

/** Holds a gift for as long as its journey is open; another product begins another one. */
export function GiftJourney({ product, children }: GiftJourneyProps) {
  // Products are compared by reference. Going from one at position 0 to another gives position 1
  // and remounts the holder, while undefined keeps the old product and position. Setting state
  // while rendering is fine here, as the condition no longer holds on the next pass.
  const [opened, setOpened] = useState({ product, position: 0 });
  // Whoever comes back from the checkout brings no product along.
  if (product && product !== opened.product) setOpened({ product, position: opened.position + 1 });
  return (
    <GiftHolder key={opened.position} productGift={opened.product}>
      {children}
    </GiftHolder>
  );
}

interface GiftHolderProps {
  productGift: BasketAddProductInput | undefined;
  children: ReactNode;
}

function GiftHolder({ productGift, children }: GiftHolderProps) {
  const { t, i18n } = useTranslation();
  const gift = useShopGiftableProductLogic({
    product: productGift,
    language: i18n.language,
    translator: t,
  });
  const { selectedContact, isContactLoading } = gift;
  // Waits for loading to end, so a contact still being checked isn't reported as a failure.
  const isContactError = Boolean(selectedContact && !selectedContact.isTavro && !isContactLoading);
  // The contact comes first: if it failed, an error of the gift isn't considered.
  const getFailure = () => {
    if (isContactError) return gift.hasNumberCheckFailed ? 'notChecked' : 'notTavro';
    return !productGift || gift.hasError ? 'other' : undefined;
  };
  const failure = getFailure();
  /** The recipient, the box and the words stay. */
  const tryAgain = () => {
    // Selecting the same contact again repeats its check; other failures only need the gift's
    // basket reset.
    if (isContactError) void gift.onSelectContact(selectedContact);
    else gift.handleResetGiftBasket();
  };
  // Testing productGift again tells TypeScript that it is defined for the context below.
  if (!productGift || failure)
    return (
      <GiftError
        contact={selectedContact}
        failure={failure ?? 'other'}
        onTryAgain={productGift && tryAgain}
        onResetState={() => {
          // Selecting nobody clears the contact, and the text has to go too, or the old number
          // would still stand in the field.
          void gift.onSelectContact();
          gift.handleSearchValue('');
        }}
      />
    );
  return <GiftContext value={{ ...gift, productGift }}>{children}</GiftContext>;
}
