/// <reference types="@storybook/react-native/metro-env" />
import AsyncStorage from '@react-native-async-storage/async-storage';
import '@storybook/addon-ondevice-actions/register';
import '@storybook/addon-ondevice-controls/register';
import { darkTheme, start, updateView, type View } from '@storybook/react-native';
import * as frameworkPreview from '@storybook/react-native/preview';
import * as preview from './preview';

const annotations = [preview, frameworkPreview];
const storyEntries = [
  {
    titlePrefix: '',
    directory: './src',
    files: '**/*.stories.tsx',
    importPathMatcher: /\.stories\.tsx$/,
    req: require.context('../src', true, /\.stories\.tsx$/),
  },
];

// An edited story runs this module again: the catalogue stays and takes the new stories.
module.hot?.accept();
const kept = globalThis as { storyView?: View };
if (kept.storyView) updateView(kept.storyView, annotations, storyEntries);
const view = (kept.storyView ??= start({ annotations, storyEntries }));

/** The component catalogue, which a development build starts in place of the app. */
export const StoryCatalogueRoot = view.getStorybookUI({
  storage: { getItem: AsyncStorage.getItem, setItem: AsyncStorage.setItem },
  theme: darkTheme,
});
