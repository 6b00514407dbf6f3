/*
 * Lays a scrolling page over a fixed backdrop of a coloured header and, unless calm, a looping
 * animation. The scroll position feeds one `Animated.Value`, from which the header gets its shift,
 * so that both move together without a render. The children bring their own titles and buttons.
 */
import { useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { createStyles, scale, useStyles, useTheme } from '../../theme';
import { nativeDriver } from '../overlay/nativeDriver';
import { AnimationsEnum, LottieAnimation } from '../UI/LottieAnimation/LottieAnimation';
import { SafeArea } from '../UI/SafeArea/SafeArea';
import { TopAnimatedIcon } from '../UI/TopAnimatedIcon/TopAnimatedIcon';
import { useInsets } from '../UI-V2/InsetsContainer/useInsets';

/** The page that ends a journey well: its content scrolls over a coloured top and moving shapes. */
export function SuccessPageFrame({
  isCalm = false,
  children,
}: {
  /** There is nothing to celebrate. */
  isCalm?: boolean;
  children: ReactNode;
}) {
  const { theme } = useTheme();
  const { top } = useInsets();
  const { header, content } = useStyles(styles);
  // Made once by the initialiser and kept over renders; a new value on each would lose the
  // position. Scrolled by 120, the header moves by -120. Pulled down to -40, the clamp keeps it at
  // 0, so that no gap opens above it.
  const [scrolled] = useState(() => new Animated.Value(0));
  // What stands below the top would be lost on its colour, so that it moves along.
  const translateY = scrolled.interpolate({
    inputRange: [0, 1],
    outputRange: [0, -1],
    extrapolateLeft: 'clamp',
  });
  // The backdrop comes first, so that the content is drawn above it, and is hidden from screen
  // readers as mere decoration. The header moves by a transform because the native driver can't
  // animate layout properties such as `top` or `height`.
  return (
    <SafeArea>
      <View aria-hidden style={StyleSheet.absoluteFill}>
        {!isCalm && (
          <LottieAnimation
            name={AnimationsEnum.RegisterBackground}
            autoPlay
            loop
            resizeMode="cover"
            style={StyleSheet.absoluteFill}
          />
        )}
        <Animated.View
          style={[header, { height: scale(290 + top), transform: [{ translateY }] }]}
        />
      </View>
      <View style={{ flex: 1, paddingTop: top }}>
        <TopAnimatedIcon color={theme.register.title} />
        <Animated.ScrollView
          showsVerticalScrollIndicator={false}
          scrollEventThrottle={16}
          onScroll={Animated.event(
            [{ nativeEvent: { contentOffset: { y: scrolled } } }],
            nativeDriver,
          )}
          contentContainerStyle={content}
        >
          {children}
        </Animated.ScrollView>
      </View>
    </SafeArea>
  );
}

/**
 * `flexGrow` stretches short content to the height of the view, so that a child that grows can
 * reach the bottom; longer content scrolls as usual.
 */
const styles = createStyles(({ register }) => ({
  header: { width: '100%', backgroundColor: register.overlay.firstSim },
  content: { flexGrow: 1, paddingHorizontal: scale(30), paddingVertical: scale(35) },
}));
