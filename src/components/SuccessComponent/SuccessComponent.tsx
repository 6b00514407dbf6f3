/*
 * Draws the page that confirms a change to a number: titles, a card with a picture and a text, and
 * a button that closes it. `SuccessComponent` decides only where the page stands, in an `Overlay`
 * or in place, and hands all other props to `SuccessPage`. The picture follows from the action and
 * the theme's mode through the `pictures` table.
 */
import { Image, View, type ImageRequireSource } from 'react-native';
import { ManageAccountEnum } from 'tavro_library';
import { Illustration10, Illustration5, Illustration8, Illustration9 } from '../../assets';
import { createStyles, scale, ThemeMode, useStyles, useTheme } from '../../theme';
import { Overlay } from '../overlay/Overlay';
import { ContainerTitleSubtitle } from '../SuccessPageFrame/SuccessTitle';
import { SuccessPageFrame } from '../SuccessPageFrame/SuccessPageFrame';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { Spinner } from '../UI/Spinner/Spinner';
import { raised } from '../UI/TabItem/TabCard';
import { Typography, TypographyType } from '../UI/Typography/Typography';

const { REMOVE_NUMBER, TRANSFER_NUMBER, MOVE_NUMBER, ADD_NUMBER } = ManageAccountEnum;

/**
 * The order counts: `getSuccessIcon` takes the two apart by position, light first.
 */
type Pictures = readonly [light: ImageRequireSource, dark: ImageRequireSource];

const leaving: Pictures = [Illustration5, Illustration10];

/**
 * Partial, so an action may be missing here. Where one picture suits both modes it is given twice,
 * to keep the pair complete.
 */
const pictures: Partial<Record<ManageAccountEnum, Pictures>> = {
  [REMOVE_NUMBER]: leaving,
  [TRANSFER_NUMBER]: leaving,
  [MOVE_NUMBER]: [Illustration9, Illustration9],
  [ADD_NUMBER]: [Illustration8, Illustration8],
};

/**
 * For `TRANSFER_NUMBER` this gives `Illustration10` in dark mode and `Illustration5` in any other.
 * An action without an entry gets `Illustration5` in both.
 */
function getSuccessIcon(icon: ManageAccountEnum, mode: string) {
  const [light, dark] = pictures[icon] ?? [Illustration5, Illustration5];
  return mode === ThemeMode.DARK ? dark : light;
}

interface SuccessComponentProps {
  title: string;
  subTitle: string;
  description: string;
  /** Takes the place of the description. */
  alternateDescription?: string | undefined;
  /** What was done, for the picture; none is drawn without it. */
  successIcon?: ManageAccountEnum | undefined;
  buttonLabel: string;
  onClose: () => void;
  isLoading?: boolean;
  /** Covers the screen; else it is drawn in its place. */
  isModal?: boolean;
}

/** Tells that a line has left, or has come. */
export function SuccessComponent({ isModal = true, ...content }: SuccessComponentProps) {
  // Built once for both branches, and without `isModal`, so that the page is the same wherever it
  // stands. In the overlay, going back runs the same `onClose` as the button.
  const page = <SuccessPage {...content} />;
  return isModal ? (
    <Overlay placement="fill" label={content.title} onBack={content.onClose}>
      {page}
    </Overlay>
  ) : (
    page
  );
}

function SuccessPage({
  title,
  subTitle,
  description,
  alternateDescription,
  successIcon,
  buttonLabel,
  onClose,
  isLoading = false,
}: Omit<SuccessComponentProps, 'isModal'>) {
  const { mode } = useTheme();
  const { card, picture, foot, button } = useStyles(styles);
  // Without `successIcon` the frame is calm and the card holds its text alone. An empty
  // `alternateDescription` counts as none, since `||` then falls back to the description. The
  // spinner is a sibling of the frame, so that it isn't part of the content that scrolls.
  return (
    <>
      <SuccessPageFrame isCalm={!successIcon}>
        <ContainerTitleSubtitle title={title} subtitle={subTitle} />
        <View style={card}>
          {successIcon && (
            <Image
              source={getSuccessIcon(successIcon, mode)}
              resizeMode="contain"
              style={picture}
            />
          )}
          <Typography type={TypographyType.P2}>{alternateDescription || description}</Typography>
        </View>
        <View style={foot}>
          <Button title={buttonLabel} onPress={onClose} style={button} />
        </View>
      </SuccessPageFrame>
      {isLoading && <Spinner />}
    </>
  );
}

/**
 * `foot` grows into the height that is left and puts the button at its end, which works because
 * the frame's content container grows too. The minimum height of the card matters without a
 * picture: with one, 162 and the gap of 20 and twice the padding of 24 make 230 already, more than
 * 220. What follows `...raised` wins over it.
 */
const styles = createStyles(({ manageAccount }) => ({
  card: {
    ...raised,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(20),
    width: '100%',
    minHeight: scale(220),
    padding: scale(24),
    borderRadius: scale(12),
    backgroundColor: manageAccount.successCard.background,
  },
  picture: { width: scale(162), height: scale(162) },
  foot: {
    flexGrow: 1,
    justifyContent: 'flex-end',
    paddingTop: scale(40),
    paddingBottom: scale(25),
  },
  button: { width: '100%', marginHorizontal: 0 },
}));
