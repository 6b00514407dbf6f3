/*
 * Draws a sheet with a field for a promo code, a list of codes and a submit button. The typed text
 * lives in local state, which feeds the field and decides whether the button is enabled; the list
 * comes from a constant and doesn't depend on it. Closing is left to the owner through onClose.
 */
import { useState } from 'react';
import { Image, ScrollView, View } from 'react-native';
import { ButtonSize, ButtonType } from 'tavro_library';
import { CrossIconV2, GiftFilledIcon, GiftOutlineIcon } from '../../../assets';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { ButtonDock } from '../../../components/UI-V2/ButtonDock/ButtonDock';
import { ListItem } from '../../../components/UI-V2/List/ListItem/ListItem';
import { ModalV2 } from '../../../components/UI-V2/Modal/Modal';
import { TextField, TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';
import { TypographyTypeV2 } from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { ColorsV2, scale } from '../../../theme';

/** A draft of the sheet, with codes to look at. Behind its flag it neither adds nor removes any. */
const CODES = [
  { id: '1', title: 'Promo100code', description: 'Applied successfully' },
  { id: '2', title: 'Promo50code', description: 'Applied successfully' },
];

interface AddPromoCodeModalProps {
  /**
   * No open or closed state is kept here, so whoever renders the sheet has to stop rendering it
   * when this is called.
   */
  onClose: () => void;
  /**
   * Goes to ModalV2 and nowhere else; the field and the button don't look at it.
   */
  isLoading?: boolean;
}

export function AddPromoCodeModal({ onClose, isLoading = false }: AddPromoCodeModalProps) {
  const { t } = useTranslation();
  // Kept exactly as typed. The empty string disables the submit button, while a single space
  // already enables it. The text is lost when the sheet is unmounted, so it opens empty the next
  // time.
  const [code, setCode] = useState('');
  // Looked up once, since the field uses the same text as its title and its placeholder.
  const placeholder = t('checkout.v2.steps.payment.promocode.modal.input.placeholder');
  // The scroll view holds just the codes, so the field and the button stay in place while a long
  // list moves. Each code is spread into a new item before its icon and button are added, which
  // leaves the constant unchanged, and its id is the key, so ids must be unique.
  return (
    <ModalV2
      title={t('checkout.v2.steps.payment.selected.applyCode')}
      isLoading={isLoading}
      onClose={onClose}
    >
      <View style={{ flex: 1, gap: scale(16) }}>
        <Typography type={TypographyType.H4} bold align="left">
          {t('checkout.v2.steps.payment.promocode.modal.input.question')}
        </Typography>
        <TextField
          size={TextFieldSizeEnum.Large}
          title={placeholder}
          placeholder={placeholder}
          rightIcon={GiftOutlineIcon}
          value={code}
          onChangeText={setCode}
        />
        <ScrollView showsVerticalScrollIndicator={false}>
          {CODES.map((item) => (
            <ListItem
              key={item.id}
              descriptionComponentProps={{
                type: TypographyTypeV2.BodyM,
                color: ColorsV2.green[500],
              }}
              item={{
                ...item,
                leftElement: <Image source={GiftFilledIcon} />,
                rightElement: (
                  <ButtonV2
                    size={ButtonSize.Small}
                    buttonType={ButtonType.Tertiary}
                    leftIcon={CrossIconV2}
                    title={t('checkout.v2.steps.payment.promocode.modal.item.remove')}
                  />
                ),
              }}
            />
          ))}
        </ScrollView>
        <ButtonDock
          buttonsList={[
            {
              title: t('checkout.v2.steps.payment.promocode.modal.button.submit'),
              size: ButtonSize.Large,
              buttonType: ButtonType.Secondary,
              fullWidth: true,
              disabled: !code,
            },
          ]}
        />
      </View>
    </ModalV2>
  );
}
