/*
 * Sets up the surroundings in which stories are drawn. The theme switch is outermost, so
 * navigation, overlays and the story all stand inside its theme; the overlay host lies within the
 * navigation container. The innermost view places the story by its `layout` parameter.
 */
import { NavigationContainer } from '@react-navigation/native';
import { type Preview } from '@storybook/react-native';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { OverlayHost } from '../src/components/overlay/OverlayHost';
import { scale } from '../src/theme';
import { StoryThemeSwitch } from './StoryThemeSwitch';

/** What all stories share. A story stands in the middle, unless its `layout` gives it more room. */
const StoryPreview: Preview = {
  parameters: {
    controls: { matchers: { color: /(background|color)$/i, date: /Date$/ } },
  },
  decorators: [
    (Story, { parameters }) => (
      <StoryThemeSwitch>
        <NavigationContainer>
          <OverlayHost>
            <View style={[styles.story, layouts.get(parameters.layout) ?? styles.centred]}>
              <Story />
            </View>
          </OverlayHost>
        </NavigationContainer>
      </StoryThemeSwitch>
    ),
  ],
};

const styles = StyleSheet.create({
  story: { flex: 1 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  padded: { justifyContent: 'center', padding: scale(16) },
  fullscreen: {},
});

/**
 * A layout that isn't listed falls back to centred. 'fullscreen' needs its entry although its
 * style is empty, or it would be centred too.
 */
const layouts = new Map<unknown, ViewStyle>([
  ['padded', styles.padded],
  ['fullscreen', styles.fullscreen],
]);

export default StoryPreview;
