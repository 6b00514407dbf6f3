import { View } from 'react-native';
import type { ProductChoice, ProductData } from 'tavro_library';
import { ErrorWarning } from '../../../components/UI/Controls/Input/ErrorWarning';
import { Button } from '../../../components/UI/Controls/Buttons/Button/Button';
import { Shimmer } from '../../../components/UI/Shimmer/Shimmer';
import { UsersCarousel } from '../../../components/UsersCarousel/UsersCarousel';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { ProductVariants } from './ProductVariants/ProductVariants';

interface PurchaseChoicesProps {
  product: Pick<ProductData, 'canShowVariants' | 'variantGroupDescriptor' | 'variants'>;
  choice: ProductChoice;
  isLoading: boolean;
  /** What the customer has bought of it: then there is nothing left to choose. */
  ownedProductId?: string | undefined;
  /** Ends the row of lines with the way to somebody else's. */
  navigateToGift?: (() => void) | undefined;
}

/** All that has to be chosen before a product is bought: its variant, and the line that it is for. */
export function PurchaseChoices({
  product: { canShowVariants = false, variantGroupDescriptor, variants },
  choice: { selectedVariant, onVariantChange, linesToChoose, selectedMsisdn, ...choice },
  isLoading,
  ownedProductId,
  navigateToGift,
}: PurchaseChoicesProps) {
  const { t } = useTranslation();
  const { isLineMissing, selectLine, swapCheck } = choice;
  const isOwned = ownedProductId !== undefined;
  const hasVariants = variantGroupDescriptor !== undefined && variants.length > 0;
  const message = isLineMissing ? t('shop.product.noLine') : swapCheck.errorMessage;
  return (
    <>
      {hasVariants && (canShowVariants || isOwned) && (
        <ProductVariants
          variantGroupDescriptor={variantGroupDescriptor}
          variants={variants}
          selectedProductId={ownedProductId ?? selectedVariant?.productId}
          onVariantChange={isOwned ? undefined : onVariantChange}
        />
      )}
      {hasVariants && !canShowVariants && isLoading && <Shimmer plain style={variantsToCome} />}
      {!isOwned && linesToChoose.length > 0 && (
        <View style={lines}>
          <UsersCarousel
            title={t('shop.product.chooseUser')}
            subscriptions={linesToChoose}
            selectedSubscriptionsMsisdn={selectedMsisdn}
            handleCardPress={selectLine}
            isGiftable={navigateToGift !== undefined}
            navigateToGift={navigateToGift}
          />
        </View>
      )}
      {!isOwned && message ? (
        <View>
          <ErrorWarning showIcon errorMessage={message} />
          {swapCheck.checkAgain && (
            <Button small title={t('error.action.tryAgain')} onPress={swapCheck.checkAgain} />
          )}
        </View>
      ) : null}
    </>
  );
}

/** The title brings more space than there is between the choices. */
const lines = { marginTop: scale(-28) };
const variantsToCome = { height: scale(104), borderRadius: scale(8) };
