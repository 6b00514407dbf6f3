/*
 * Draws the first checkout's identity step: a basket in read mode around a list of ways to
 * confirm, each a picture and a text to touch. Touching an option runs its action, which here sets
 * isModalOpen. That one flag both hides the basket and mounts NafathModal, and the modal's onClose
 * turns it back.
 */
import { useState } from 'react';
import { Image, ScrollView, type ImageSourcePropType } from 'react-native';
import type { CheckoutManager } from 'tavro_library';
import { NafathIcon } from '../../../assets';
import { buildCheckoutSummaryToPresentFromInvoiceDetails } from '../../../components/Basket/checkoutSummaryToPresent';
import { WithBasket } from '../../../components/Basket/WithBasket';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { HeaderTitle } from '../../../components/UI/Header/HeaderTitle';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { NafathModal } from './NafathModal';

/**
 * One touchable entry of the list. The title serves as React key too, so two options must not
 * share one.
 */
interface AuthenticationOption {
  /** A translation's key. */
  title: string;
  picture: ImageSourcePropType;
  action: () => void;
}

/** Has the buyer confirm who they are, in the first checkout. */
export function IamAuthentication({ summary }: Pick<CheckoutManager, 'summary'>) {
  const { t } = useTranslation();
  // `picture` is the style here; the loop below renames an option's own picture to `source`, so
  // that the two don't collide.
  const { content, subtitle, option, picture } = useStyles(styles);
  const [isModalOpen, setIsModalOpen] = useState(false);
  const options: AuthenticationOption[] = [
    {
      title: 'checkout.steps.iamAuthentication.options.nafath',
      picture: NafathIcon,
      // The modal is mounted only while the flag is set, so each opening starts with a new
      // NafathModal and fresh state, and the approval is asked for again.
      action: () => setIsModalOpen(true),
    },
  ];
  // The summary may be absent: the builder is then handed undefined in place of invoice details,
  // and the page is drawn all the same.
  return (
    <WithBasket
      readMode
      hideBasket={isModalOpen}
      readModeSummaryData={buildCheckoutSummaryToPresentFromInvoiceDetails(summary?.invoiceDetails)}
    >
      <SafeArea insets={['left', 'right', 'bottom']}>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={content}>
          <HeaderTitle title={t('checkout.steps.iamAuthentication.title')} noVerticalMargin />
          <Typography type={TypographyType.P1} align="left" style={subtitle}>
            {t('checkout.steps.iamAuthentication.subtitle')}
          </Typography>
          {options.map(({ title, picture: source, action }) => (
            <Touchable key={title} label={t(title)} onPress={action} style={option}>
              <Image source={source} resizeMode="contain" style={picture} />
              <Typography type={TypographyType.P1} bold>
                {t(title)}
              </Typography>
            </Touchable>
          ))}
        </ScrollView>
      </SafeArea>
      {isModalOpen && <NafathModal onClose={() => setIsModalOpen(false)} />}
    </WithBasket>
  );
}

/**
 * A function of the theme, since the option's background is taken from the theme's card colours;
 * the sizes don't depend on it.
 */
const styles = createStyles(({ card }) => ({
  content: { gap: scale(16), paddingBottom: scale(24) },
  subtitle: { marginHorizontal: scale(20) },
  option: {
    alignItems: 'center',
    gap: scale(16),
    marginHorizontal: scale(20),
    padding: scale(32),
    borderRadius: scale(12),
    backgroundColor: card.background,
  },
  picture: { width: scale(64), height: scale(64) },
}));
