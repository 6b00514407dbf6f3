/*
 * Puts the account header on top of a page and gives the page the room that is left. The page is
 * told through the insets context that nothing at the top remains to be avoided.
 */
import { type ComponentProps, type ReactNode } from 'react';
import { View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useInsets } from '../../components/UI-V2/InsetsContainer/useInsets';
import { UserAccountHeader } from '../../components/UserAccountHeader/UserAccountHeader';
import { createStyles, useStyles } from '../../theme';
import { ContainerAccountHeader } from './ContainerAccountHeader';

/** Draws a page below the account header, which already keeps clear of the status bar. */
export function WithAccountHeader({
  children,
  ...header
}: { children: ReactNode } & ComponentProps<typeof UserAccountHeader>) {
  // Read above the provider, which replaces the top inset alone: top 47 and bottom 34 reach the
  // page as 0 and 34. Without that, a page that pads itself by its insets would leave the same gap
  // twice.
  const insets = useInsets();
  return (
    <View style={useStyles(styles).screen}>
      <ContainerAccountHeader>
        <UserAccountHeader {...header} />
      </ContainerAccountHeader>
      <SafeAreaInsetsContext value={{ ...insets, top: 0 }}>{children}</SafeAreaInsetsContext>
    </View>
  );
}

const styles = createStyles((theme) => ({
  screen: { flex: 1, backgroundColor: theme.background },
}));
