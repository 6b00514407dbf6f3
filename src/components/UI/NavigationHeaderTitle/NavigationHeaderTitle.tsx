import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { useBackButton } from '../../../navigation';
import { scale } from '../../../theme';
import { HeaderButton, HeaderButtonEnum } from '../Header/HeaderButton';
import { HeaderTitle } from '../Header/HeaderTitle';
import { StepperHeader } from '../Header/StepperHeader';

interface NavigationHeaderTitleProps {
  title?: string;
  /** The line under the title. */
  subtitle?: string;
  /** The title stands beside the back button instead of under it. */
  sameLine?: boolean;
  /** How many steps the journey has. */
  stepperTotal?: number;
  /** The current step, counted from 1. */
  stepperActive?: number;
  /** Moves the steps towards the back button. */
  stepperMarginLeft?: number;
  /** A panel inside the screen is open, and back closes it. */
  isOpen?: boolean;
  /** Opens or closes that panel. */
  handleAction?: (isOpen: boolean) => void;
  /** What back does in place of leaving the screen. */
  customBack?: () => void;
}

/** The top of a screen of the first generation. */
export function NavigationHeaderTitle({
  title,
  subtitle,
  sameLine = false,
  stepperTotal,
  stepperActive,
  stepperMarginLeft = 0,
  isOpen = false,
  handleAction,
  customBack,
}: NavigationHeaderTitleProps) {
  const navigation = useNavigation();

  const goBack = () => {
    if (isOpen && handleAction) handleAction(false);
    else if (customBack) customBack();
    else navigation.goBack();
  };

  return (
    <View style={styles.header}>
      {(customBack ?? (isOpen && handleAction)) && <PhonesBack onPress={goBack} />}
      <View style={styles.row}>
        <View style={styles.start}>
          <View style={styles.back}>
            <HeaderButton type={HeaderButtonEnum.Back} noMargin action={goBack} />
          </View>
          {sameLine && (
            <View style={styles.titleBeside}>
              <HeaderTitle title={title} subtitle={subtitle} />
            </View>
          )}
        </View>
        {stepperTotal && stepperActive ? (
          <View style={[styles.steps, { marginStart: -scale(stepperMarginLeft) }]}>
            <StepperHeader total={stepperTotal} active={stepperActive} />
          </View>
        ) : null}
      </View>
      {!sameLine && (
        <View style={styles.titleBelow}>
          <HeaderTitle title={title} subtitle={subtitle} noMargin />
        </View>
      )}
    </View>
  );
}

/** Android's back button does the same; without an action of the screen's own, it does so anyway. */
function PhonesBack({ onPress }: { onPress: () => void }) {
  useBackButton(onPress);
  return null;
}

const styles = StyleSheet.create({
  header: { width: '100%' },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  start: { flexDirection: 'row', flexShrink: 1 },
  back: { width: scale(16), paddingTop: scale(9) },
  titleBeside: { flexShrink: 1, alignItems: 'flex-start' },
  // They keep the space at the side that this header's screen already has.
  steps: { alignItems: 'flex-end', marginTop: scale(4), marginEnd: -scale(20) },
  titleBelow: { marginTop: scale(20) },
});
