/*
 * Draws the three states of a SIM in the checkout: without a number, with one, and as a
 * placeholder during loading. The cards keep no state and change nothing themselves; presses go to
 * the handlers of SelectNumber, which picks the card for each slot. They share one set of styles,
 * so a slot keeps its frame when its state changes.
 */
import { Image, View } from 'react-native';
import { Trans } from 'react-i18next';
import { formatPhoneNumber, useFeatureTogglesContext, type NumberToSelect } from 'tavro_library';
import { CrossIcon, ExistingNumberIcon, NewNumberIcon } from '../../../assets';
import { DynamicButton } from '../../../components/UI/Controls/Buttons/DynamicButton/DynamicButton';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { Shimmer } from '../../../components/UI/Shimmer/Shimmer';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { CheckoutScreensEnum, type CheckoutScreen } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { Colors, createStyles, scale, ThemeMode, useStyles, useTheme } from '../../../theme';

const { orange, tealGreen, darkYellow } = Colors.palette.primary;

/** A SIM that has no number yet. */
export function SIMContainerIncomplete({
  selectedSIM,
  handlePress,
}: {
  /**
   * Only the name is drawn from it. A press reports just the route, and the caller, who knows the
   * slot, lends it to the next screen before navigating.
   */
  selectedSIM: NumberToSelect;
  /** Gets the screen on which one is chosen. */
  handlePress: (route: CheckoutScreen) => void;
}) {
  const { t } = useTranslation();
  // The toggle decides whether bringing an existing number is offered; a new number can be chosen
  // either way.
  const { enableMnpPortIn } = useFeatureTogglesContext();
  const { card, options } = useStyles(styles);
  return (
    <View style={card}>
      <Typography type={TypographyType.H4} bold align="left">
        {selectedSIM.name}
      </Typography>
      <View style={options}>
        <DynamicButton
          image={NewNumberIcon}
          title={t('checkout.steps.selectNumber.options.newNumber')}
          titleColor={Colors.white}
          titleBackgroundColor={orange}
          onPress={() => handlePress(CheckoutScreensEnum.SELECT_NEW_NUMBER)}
        />
        {enableMnpPortIn && (
          <DynamicButton
            image={ExistingNumberIcon}
            title={t('checkout.steps.selectNumber.options.existingNumber')}
            titleColor={Colors.white}
            titleBackgroundColor={tealGreen}
            onPress={() => handlePress(CheckoutScreensEnum.SELECT_EXISTING_NUMBER)}
          />
        )}
      </View>
    </View>
  );
}

/** A SIM with its number. */
export function SIMContainerComplete({
  item: { name, phoneNumber, color, isNewNumber, categoryName, operator },
  handleEditPress,
}: {
  /**
   * SelectNumber uses this card only for a slot whose phoneNumber is set, so there is no case for
   * an empty one here.
   */
  item: NumberToSelect;
  /** Takes the number out again. */
  handleEditPress: () => void;
}) {
  const { t } = useTranslation();
  const { mode, theme } = useTheme();
  const { card, head, title, cross, body, number } = useStyles(styles);
  // Its yellow can't be read on a light card.
  const isLight = mode === ThemeMode.LIGHT;
  // The number takes its own colour if it has one, and otherwise dark yellow in light mode or the
  // theme's colour in other modes. Trans puts the two Typography elements into the text by their
  // position in the array, so their order matters to the translations. The second is bold only for
  // an existing number. Both sentences get the same values, and each uses those it names.
  return (
    <View style={card}>
      <View style={head}>
        <Typography type={TypographyType.H4} bold align="left" numberOfLines={2} style={title}>
          {name}
        </Typography>
        <Touchable
          label={t('accessibility.changeNumber', { number: phoneNumber })}
          drawnSize={{ width: scale(25), height: scale(25) }}
          onPress={handleEditPress}
        >
          <Image source={CrossIcon} resizeMode="contain" style={cross} />
        </Touchable>
      </View>
      <View style={body}>
        <Typography
          type={TypographyType.H3}
          bold
          size={scale(24)}
          align="left"
          color={color || (isLight ? darkYellow : theme.checkout.selectedSimCard)}
          style={number}
        >
          {formatPhoneNumber(phoneNumber, false)}
        </Typography>
        <Typography type={TypographyType.P1} align="left">
          <Trans
            i18nKey={
              isNewNumber
                ? 'checkout.steps.selectNumber.newNumber.finish'
                : 'selectNumber.selectExistingNumber.existingNumber'
            }
            values={{ categoryName, operator, SIMName: name }}
            components={[
              <Typography key="first" type={TypographyType.P1} bold />,
              <Typography key="second" type={TypographyType.P1} bold={!isNewNumber} />,
            ]}
          />
        </Typography>
      </View>
    </View>
  );
}

/** Stands there while the basket changes. */
export function SIMContainerCompleteShimmer() {
  // Borrows card, head and body from the real card. The two lines in the body are 24 and 45 high
  // before scaling, 69 together, so the minimum height of 96 applies and leaves 27 between them.
  const { card, head, body, shimmer } = useStyles(styles);
  return (
    <View style={card}>
      <View style={head}>
        <Shimmer plain style={[shimmer, { width: '60%' }]} />
        <Shimmer plain style={[shimmer, { width: scale(24) }]} />
      </View>
      <View style={body}>
        <Shimmer plain style={[shimmer, { width: '100%' }]} />
        <Shimmer plain style={[shimmer, { width: '90%', height: scale(45) }]} />
      </View>
    </View>
  );
}

/**
 * The minimum height of body keeps cards with short texts as tall as the placeholder, which limits
 * jumps when loading ends. The number is set to ltr so that its groups of digits keep their order
 * in a right-to-left language. The cross has the same size as the drawnSize given to its
 * Touchable, so a change to one calls for the other.
 */
const styles = createStyles(({ selectNumber, input }) => ({
  card: {
    gap: scale(16),
    marginHorizontal: scale(20),
    padding: scale(16),
    borderRadius: scale(10),
    backgroundColor: selectNumber.cardBackground,
  },
  options: { flexDirection: 'row', gap: scale(16) },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { width: '90%' },
  cross: { width: scale(25), height: scale(25), tintColor: input.icon.default },
  body: { justifyContent: 'space-between', minHeight: scale(96) },
  number: { writingDirection: 'ltr' },
  shimmer: { height: scale(24), borderRadius: scale(5) },
}));
