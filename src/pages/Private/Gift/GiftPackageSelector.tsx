/*
 * Lets the user pick the colours of box and ribbon and write a message, then puts the gift into a
 * basket and opens the checkout. The choices live in the shared gift and change through
 * updatePackageOptions, so the preview, the selector and the message field show the same state.
 * Only the switch for the default package is kept here. Submitting goes through gift.onSubmit,
 * whose callback receives the basket to check out.
 */
import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatPhoneNumber, PackageOptionEnum, useFeatureTogglesContext } from 'tavro_library';
import { Input } from '../../../components/UI/Controls/Input/Input';
import { Switch } from '../../../components/UI/Controls/Switch/Switch';
import { Typography } from '../../../components/UI/Typography/Typography';
import { handleCheckoutNavigation } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { Giftbox } from './Giftbox';
import { useGift } from './GiftJourney';
import { GiftSectionTitle } from './GiftSectionTitle';
import { GiftStep } from './GiftStep';
import { PackageColorSelector } from './PackageColorSelector';

/** How the gift is wrapped, and the words that go with it. */
export function GiftPackageSelector() {
  const { t } = useTranslation();
  const { isTvr4930Enabled } = useFeatureTogglesContext();
  // Only stack navigators have push, so it is declared optional on top of the general type.
  const navigation = useNavigation<
    NavigationProp<ParamListBase> & { push?: (name: string) => void }
  >();
  // Starts off, so a message is needed until it is turned on. PackageColorSelector gets the setter
  // as well and can change the switch from there.
  const [isDefaultPackage, setDefaultPackage] = useState(false);
  const gift = useGift();
  const { packageOptionsList, ribbonOptionsList, selectedPackageOptions } = gift;
  const { message, packageId, ribbonId } = selectedPackageOptions;
  // The subtitle names the recipient by the first of these that isn't empty: the alias, the
  // formatted number, the word Account.
  const { alias, msisdn = '' } = gift.selectedContact ?? {};

  const handleAddingGiftToBasket = () => {
    // The checkout is on its way over this page.
    if (!navigation.isFocused()) return;
    // Not awaited, since the outcome arrives in the callback, while isSubmitting tells GiftStep
    // that the work is under way.
    void gift.onSubmit((basketData) => {
      // Without data there is no basket id to open the checkout with, so the page stays as it is.
      if (!basketData) return;
      handleCheckoutNavigation({
        navigation,
        basketBuyNowId: basketData.basket.id,
        basketData,
        navigateToNewCheckout: isTvr4930Enabled,
      });
    });
  };

  // Serves as the visible text and as the switch's accessibility label, because the two are
  // separate elements and a screen reader wouldn't link them.
  const defaultLabel = t('gift.product.sendDefaultPackage.check');
  // The button is disabled only if the default package is off and the message is empty; either one
  // is enough to go on. A colour id that matches no option gives Giftbox undefined.
  return (
    <GiftStep
      step={2}
      subtitle={t('gift.product.subtitle.package', {
        contact: alias || formatPhoneNumber(msisdn, false) || 'Account',
      })}
      button={{
        title: t('gift.product.button.proceedToPayments'),
        disabled: !isDefaultPackage && !message,
        onPress: handleAddingGiftToBasket,
      }}
      isSubmitting={gift.isSubmitting}
    >
      <Giftbox
        packageItemColor={packageOptionsList.find(({ id }) => id === packageId)}
        ribbonItemColor={ribbonOptionsList.find(({ id }) => id === ribbonId)}
        productGift={gift.productGift}
        message={message}
      />
      <PackageColorSelector
        packageOptions={packageOptionsList}
        ribbonOptions={ribbonOptionsList}
        selectedPackageOptions={selectedPackageOptions}
        handleUpdatePackageOptions={gift.updatePackageOptions}
        handleUpdateToggler={setDefaultPackage}
      />
      <GiftSectionTitle>{t('gift.product.typePersonalMessage.input')}</GiftSectionTitle>
      <Input
        name="giftMessage"
        label={t('gift.product.text.input.yourMessage')}
        placeholder={t('gift.product.question.input')}
        maxLength={gift.messageMaxLength}
        value={message}
        onChange={({ value }) => gift.updatePackageOptions(PackageOptionEnum.MESSAGE, value)}
      />
      <View style={styles.row}>
        <Typography size={scale(14)} align="left" style={styles.label}>
          {defaultLabel}
        </Typography>
        <Switch
          accessibilityLabel={defaultLabel}
          value={isDefaultPackage}
          onChange={(isOn) => {
            setDefaultPackage(isOn);
            // Only turning the switch on applies the default in the gift. Turning it off leaves
            // the options as they are, so earlier choices aren't brought back.
            if (isOn) gift.onDefaultPackageSelected();
          }}
        />
      </View>
    </GiftStep>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(12) },
  label: { flex: 1 },
});
