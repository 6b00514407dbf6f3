/*
 * Collects the contact details for a delivery, checks them while they are typed and hands them to
 * submitDeliveryDetails. The fields are drawn from a shared description, so one loop serves them
 * all, and an edit passes through one change function. The agent's number is held twice: as typed
 * in the form, for display and checking, and in a phone number hook, whose completed form is sent.
 * A refused agent number comes back through a callback and blocks the button until something is
 * edited.
 */
import { useState, type ComponentProps } from 'react';
import { Image, Keyboard, ScrollView, View } from 'react-native';
import {
  ButtonSize,
  ButtonType,
  DELIVERY_DETAILS_FORM_FIELDS_HELPER,
  DELIVERY_DETAILS_FORM_VALIDATION,
  DeliveryDetailsFormFieldsEnum,
  DeliveryDetailsFormFieldsTypeEnum,
  getDeliveryDetailsFormFields,
  getDeliveryDetailsFormInitialValues,
  useCheckoutManagerContext,
  useFeatureTogglesContext,
  type DeliveryAddressRecord,
  type useCheckoutDeliveryLogic,
} from 'tavro_library';
import { OutlineQuestionIcon } from '../../../assets';
import { useLeftFields } from '../../../components/Forms/useLeftFields';
import { useLiveForm } from '../../../components/Forms/useLiveForm';
import { TooltipPopover } from '../../../components/Tooltip/TooltipPopover';
import { cleanPhoneNumber } from '../../../components/UI/Controls/PhoneNumberInput/phoneNumbers';
import { usePhoneNumber } from '../../../components/UI/Controls/PhoneNumberInput/usePhoneNumber';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import {
  Notification,
  NotificationStateTypes,
} from '../../../components/UI-V2/NotificationComponent/Notification';
import { TextField, TextFieldSizeEnum } from '../../../components/UI-V2/TextField/TextField';
import { isRightToLeft } from '../../../platform/direction';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';

const Field = DeliveryDetailsFormFieldsEnum;
const Type = DeliveryDetailsFormFieldsTypeEnum;

/**
 * Three members take their types from the checkout hook, so a change of its signatures shows up
 * here at compile time.
 */
interface DeliveryDetailsFormProps extends Pick<
  ReturnType<typeof useCheckoutDeliveryLogic>,
  'submitDeliveryDetails' | 'showAgentReferralCodefield' | 'selectOtherAddress'
> {
  /** What was typed last, and for which address. */
  sentDetails?: DeliveryAddressRecord | undefined;
  /** The chosen one. */
  address?: string | undefined;
  /** Something of the basket can't be had at the chosen address. */
  isOutOfStock?: boolean | undefined;
  /**
   * Goes into the starting values only; a later change of this prop doesn't reach a form that is
   * already open.
   */
  deliveryPhoneNumber: string;
  /** The back end knows whom to call. */
  disablePhoneNumberInput: boolean;
}

/** Whom to ask for at the door. */
export function DeliveryDetailsForm({
  submitDeliveryDetails,
  deliveryPhoneNumber,
  disablePhoneNumberInput,
  showAgentReferralCodefield,
  sentDetails,
  address,
  isOutOfStock = false,
  selectOtherAddress,
}: DeliveryDetailsFormProps) {
  const { t } = useTranslation();
  const { page, texts, description, fields } = useStyles(styles);
  const { summary } = useCheckoutManagerContext();
  const { enableSendContractCopyToEmail } = useFeatureTogglesContext();
  // Worked out once, on mounting. The parent sets sentDetails anew during a submission, and
  // recomputing from that would bring new starting values while the form is still in use.
  const [initialValues] = useState(() =>
    getDeliveryDetailsFormInitialValues({
      phoneNumber: deliveryPhoneNumber,
      checkoutSummary: summary,
      sentDetails,
      address,
    }),
  );
  const form = useLiveForm(DELIVERY_DETAILS_FORM_VALIDATION, initialValues);
  // Starts from the same stored code as the form, so that an agent number nobody touches is still
  // sent in its completed form.
  const agent = usePhoneNumber({ initialValue: initialValues.agentReferralCode });
  // Remembers which fields have been left, so that an error isn't shown while its text is still
  // being typed for the first time.
  const { follow, hasLeft } = useLeftFields<DeliveryDetailsFormFieldsEnum>();
  // Starts as false, false; a refusal makes it true, true; the next edit makes it false, true. The
  // first flag blocks the button and shows the error, while the second never goes back, so the
  // field doesn't vanish as soon as it is corrected.
  const [agentCode, setAgentCode] = useState({ isRefused: false, wasRefused: false });

  // Takes each edit of the form. Phone fields are cleaned before they are stored, so ٠٥٠٠٠٠٠٠٠٢ is
  // kept as 0500000002.
  const change = (name: DeliveryDetailsFormFieldsEnum, text: string) => {
    const isNumber = DELIVERY_DETAILS_FORM_FIELDS_HELPER[name].type === Type.Phone;
    form.change(name, isNumber ? cleanPhoneNumber(text) : text);
    // The hook has to see the edit too, since submit reads the agent's number from it and not from
    // the form's values.
    if (name === Field.AgentReferralCode) agent.handlePhoneNumberChange(text);
    // An edit in any field lifts the refusal, because the button is disabled by it and the form
    // could otherwise not be sent again.
    if (agentCode.isRefused) setAgentCode({ isRefused: false, wasRefused: true });
  };

  // Replaces the agent code as typed with the completed number: 0512345678 goes out as
  // 966512345678, an empty field as an empty string. The callback is how the caller reports that
  // this code was refused.
  const submit = () => {
    Keyboard.dismiss();
    void submitDeliveryDetails(
      { ...form.values, agentReferralCode: agent.completePhoneNumber },
      () => setAgentCode({ isRefused: true, wasRefused: true }),
    );
  };

  // Worked out on each render, so a refusal brings up the agent field at once, even where the
  // checkout doesn't ask for it.
  const shownFields = getDeliveryDetailsFormFields({
    enableEmailAddress: enableSendContractCopyToEmail,
    // One that was stored earlier is checked too: who is refused for it has to see it.
    showAgentReferralCode: showAgentReferralCodefield || agentCode.wasRefused,
  });

  return (
    <KeyboardAvoidingView>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={page}>
        <View style={texts}>
          <Typography type={TypographyType.H3} size={scale(20)} bold role="heading" align="left">
            {t('checkout.delivery.subSteps.deliveryDetails.form.title')}
          </Typography>
          <Typography type={TypographyType.P1} size={scale(14)} align="left" style={description}>
            {t('checkout.delivery.subSteps.deliveryDetails.form.description')}
          </Typography>
        </View>
        <View style={fields}>
          {shownFields.map((name) => {
            // Title, placeholder, info and error are keys still to be translated. Only a text area
            // uses its own placeholder; elsewhere, or where it has none, the title stands in.
            const { title, type, placeholder, info, error } =
              DELIVERY_DETAILS_FORM_FIELDS_HELPER[name];
            const value = form.values[name];
            const isAgentCode = name === Field.AgentReferralCode;
            // An ordinary error waits until the field has been left. A refusal shows immediately,
            // since it answers a submission and the form's own rules know nothing of it.
            const isWrong =
              (hasLeft(name) && Boolean(form.errors[name])) || (isAgentCode && agentCode.isRefused);
            return (
              <TextField
                key={name}
                {...looks[type]}
                {...typing[name]}
                {...follow(name)}
                title={t(title)}
                placeholder={t((type === Type.TextArea && placeholder) || title)}
                value={value}
                onChangeText={(text) => change(name, text)}
                disabled={name === Field.PhoneNumber && disablePhoneNumberInput}
                success={isAgentCode && Boolean(value) && !form.errors[name]}
                error={isWrong && error ? t(error) : undefined}
                {...(info && {
                  accessibilityHint: t(info),
                  // On the right in both directions.
                  [isRightToLeft() ? 'renderLeftIcon' : 'renderRightIcon']: <Info text={t(info)} />,
                })}
              />
            );
          })}
        </View>
        <Notification
          isOpen={isOutOfStock}
          notificationState={NotificationStateTypes.ERROR}
          title={t('checkout.delivery.stocks.noLocation')}
          actionButton={{
            title: t('delivery.deliverToAddress.selectNewAddress'),
            buttonType: ButtonType.Ghost,
            onPress: selectOtherAddress,
          }}
        />
        <ButtonV2
          title={t('checkout.delivery.subSteps.deliveryDetails.confirm.button')}
          size={ButtonSize.Large}
          disabled={!form.isValid || agentCode.isRefused || isOutOfStock}
          onPress={submit}
        />
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

/** Explains a field for as long as a finger is on it. */
function Info({ text }: { text: string }) {
  const { icon } = useStyles(styles);
  // Set on press-in and cleared on press-out, so the tooltip needs no closing control.
  const [isPressed, setIsPressed] = useState(false);
  return (
    <TooltipPopover isVisible={isPressed} description={text}>
      <Touchable
        label={text}
        drawnSize={ICON}
        pressedOpacity={1}
        onPressIn={() => setIsPressed(true)}
        onPressOut={() => setIsPressed(false)}
      >
        <Image source={OutlineQuestionIcon} resizeMode="contain" style={icon} />
      </Touchable>
    </TooltipPopover>
  );
}

type TextFieldProps = ComponentProps<typeof TextField>;

/**
 * Keyed by every field type, so a new type doesn't compile until it has a look. The settings per
 * field are spread after these and win, as with the keyboard for email.
 */
const looks: Record<DeliveryDetailsFormFieldsTypeEnum, TextFieldProps> = {
  [Type.Text]: { size: TextFieldSizeEnum.Large },
  [Type.Phone]: { size: TextFieldSizeEnum.Large, keyboardType: 'phone-pad' },
  [Type.TextArea]: { size: TextFieldSizeEnum.ExtraLarge, numberOfLines: 4 },
};

/** What the phone can offer to fill in. */
const typing: Partial<Record<DeliveryDetailsFormFieldsEnum, TextFieldProps>> = {
  [Field.ContactName]: { autoComplete: 'name' },
  [Field.PhoneNumber]: { autoComplete: 'tel' },
  [Field.EmailAddress]: {
    autoComplete: 'email',
    autoCapitalize: 'none',
    keyboardType: 'email-address',
  },
};

/**
 * Shared by the touchable and the picture inside it, so the size that is announced is the size
 * that is drawn.
 */
const ICON = { width: scale(24), height: scale(24) };

/**
 * Page and fields both grow: on a tall screen the fields take the spare height and the button sits
 * at the bottom, while longer content scrolls.
 */
const styles = createStyles(({ V2 }) => ({
  page: { flexGrow: 1, gap: scale(24), padding: scale(16) },
  texts: { gap: scale(4) },
  description: { color: V2.text.secondary },
  fields: { flexGrow: 1, gap: scale(12) },
  icon: { ...ICON, tintColor: V2.textField.search.placeholderColor },
}));
