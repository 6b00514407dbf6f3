import { DefaultTheme, NavigationContainer as Container } from '@react-navigation/native';
import { useMemo, type ComponentProps } from 'react';
import { leaveLastPage, navigationRef, type RouteParams } from '../../navigation';
import { isRightToLeft } from '../../platform/direction';
import { useTheme } from '../../theme';

type ContainerProps = Omit<
  ComponentProps<typeof Container>,
  'ref' | 'theme' | 'direction' | 'navigationInChildEnabled'
>;

const NO_TITLES = { enabled: false };

/** Holds the app's navigation, in the app's colours and direction. */
export function NavigationContainer(props: ContainerProps) {
  const { background } = useTheme().theme;
  const theme = useMemo(
    () => ({ ...DefaultTheme, colors: { ...DefaultTheme.colors, background } }),
    [background],
  );
  return (
    <Container<Record<string, RouteParams | undefined>>
      {...props}
      ref={navigationRef}
      onUnhandledAction={leaveLastPage}
      theme={theme}
      direction={isRightToLeft() ? 'rtl' : 'ltr'}
      navigationInChildEnabled
      // The page keeps the app's name: screens have only names that the code uses.
      documentTitle={NO_TITLES}
    />
  );
}
