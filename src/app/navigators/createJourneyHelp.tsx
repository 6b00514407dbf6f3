/*
 * Wraps a help stack in a component that adds a top bar with a way back while the stack shows its
 * first screen. Call the factory outside of render: each call makes a new component type, and
 * React would mount the help afresh.
 */
import { useNavigationState } from '@react-navigation/native';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { TopNavigation } from '../../components/UI-V2/TopNavigation/TopNavigation';
import { useInsets } from '../../components/UI-V2/InsetsContainer/useInsets';
import { useTranslation } from '../../texts';
import { createStyles, useStyles } from '../../theme';
import type { Page, PageProps } from './createRouteStack';

/** The help with a way back to the journey below it, which stays as it was. */
export function createJourneyHelp(HelpStack: Page): Page {
  return function JourneyHelp(props: PageProps) {
    const { t } = useTranslation();
    const insets = useInsets();
    const { screen } = useStyles(styles);
    // What lies further inside has a way back of its own.
    const isAtFirst = useNavigationState(
      ({ routes }) => !routes.find(({ key }) => key === props.route.key)?.state?.index,
    );
    // At first the outer view pads the top, so the help gets a top inset of 0 and doesn't add it
    // twice. Further in, at index 1 say, bar and padding go and it gets the full insets.
    return (
      <View style={[screen, isAtFirst && { paddingTop: insets.top }]}>
        {isAtFirst && (
          <TopNavigation
            title={t('common.navigation.helpScreen')}
            onBackPress={() => props.navigation.goBack()}
          />
        )}
        <SafeAreaInsetsContext value={isAtFirst ? { ...insets, top: 0 } : insets}>
          <HelpStack {...props} />
        </SafeAreaInsetsContext>
      </View>
    );
  };
}

const styles = createStyles(({ V2: { background } }) => ({
  screen: { flex: 1, backgroundColor: background.surface.primary },
}));
