import { NavigationContainer } from '@react-navigation/native';
import { type Preview } from '@storybook/react-native';
import { StyleSheet, View } from 'react-native';
import { OverlayHost } from '../src/components/overlay/OverlayHost';
import { StoryThemeSwitch } from './StoryThemeSwitch';

/** What all stories share. A story stands in the middle, unless its `layout` is "fullscreen". */
const StoryPreview: Preview = {
  parameters: {
    controls: { matchers: { color: /(background|color)$/i, date: /Date$/ } },
  },
  decorators: [
    (Story, { parameters }) => (
      <StoryThemeSwitch>
        <NavigationContainer>
          <OverlayHost>
            <View style={[styles.story, parameters.layout !== 'fullscreen' && styles.centred]}>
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
});

export default StoryPreview;
