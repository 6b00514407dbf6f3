import { useNavigation } from '@react-navigation/native';
import { Trans } from 'react-i18next';
import { ButtonStyleEnum, type SelectedContact } from 'tavro_library';
import { getContactLabel } from '../../../components/UI/ContactsAutoComplete/phoneContacts';
import { toPhoneContact } from '../../../components/UI/ContactsAutoComplete/toPhoneContact';
import { ErrorComponent } from '../../../components/UI/ErrorComponent/ErrorComponent';
import { ErrorIllustration } from '../../../components/UI/ErrorComponent/ErrorIllustration';
import { SectionName } from '../../../components/UI/ErrorComponent/sectionName';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { openShop, openShopCategory, ShopCategoryId, useCanGoBack } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';

interface GiftErrorProps {
  /** To whom the gift was to go. */
  contact: SelectedContact | undefined;
  /** Only lines of Tavro can get gifts, and this is none. */
  isContactError: boolean;
  /** Asks for the recipient anew. */
  onResetState: () => void;
}

/** Says why a gift can't be made, in place of its steps. */
export function GiftError({ contact, isContactError, onResetState }: GiftErrorProps) {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const canGoBack = useCanGoBack();
  const recipient = toPhoneContact(contact);
  return (
    <ErrorComponent
      title={t('topUp.recharge.error.title')}
      subtitle={
        <Trans
          t={t}
          i18nKey={
            isContactError
              ? 'recharge.error.isNotClient.label.coExistence'
              : 'gift.product.button.error.title'
          }
          values={{
            number: recipient?.msisdn ?? '',
            alias: recipient ? getContactLabel(recipient, t) : '',
          }}
          components={[
            <Typography
              key="recipient"
              type={TypographyType.H5}
              bold
              uppercase
              letterSpacing={scale(1)}
            />,
          ]}
        />
      }
      actionTitle={
        isContactError
          ? t('recharge.error.actionTitle.sendInvite')
          : t('gift.product.button.error.actionTitle.tryAgain')
      }
      illustration={<ErrorIllustration />}
      section={SectionName.GiftError}
      actionButtons={
        isContactError
          ? [
              {
                title: t('gift.product.button.error.giftSomeoneElse'),
                variant: ButtonStyleEnum.Tertiary,
                action: onResetState,
              },
            ]
          : [
              {
                title: t('recharge.error.tryAgain.button'),
                action: canGoBack ? goBack : openShop,
              },
              {
                title: t('gift.product.button.error.giftOtherProduct'),
                variant: ButtonStyleEnum.Tertiary,
                action: () => openShopCategory(ShopCategoryId.Plans),
              },
            ]
      }
    />
  );
}
