import { type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { createStyles, scale, useStyles, useTheme } from '../../theme';
import { AnimationsEnum, LottieAnimation } from '../UI/LottieAnimation/LottieAnimation';
import { SafeArea } from '../UI/SafeArea/SafeArea';
import { TopAnimatedIcon } from '../UI/TopAnimatedIcon/TopAnimatedIcon';
import { useInsets } from '../UI-V2/InsetsContainer/useInsets';

/** The page that ends a journey well: its content scrolls over a coloured top and moving shapes. */
export function SuccessPageFrame({ children }: { children: ReactNode }) {
  const { theme } = useTheme();
  const { top } = useInsets();
  const { header, content } = useStyles(styles);
  return (
    <SafeArea>
      <View aria-hidden style={StyleSheet.absoluteFill}>
        <LottieAnimation
          name={AnimationsEnum.RegisterBackground}
          autoPlay
          loop
          resizeMode="cover"
          style={StyleSheet.absoluteFill}
        />
        <View style={[header, { height: scale(290 + top) }]} />
      </View>
      <View style={{ flex: 1, paddingTop: top }}>
        <TopAnimatedIcon color={theme.register.title} />
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={content}>
          {children}
        </ScrollView>
      </View>
    </SafeArea>
  );
}

const styles = createStyles(({ register }) => ({
  header: { width: '100%', backgroundColor: register.overlay.firstSim },
  content: { flexGrow: 1, paddingHorizontal: scale(30), paddingVertical: scale(35) },
}));
