/// <reference types="@storybook/react-native/metro-env" />
import AsyncStorage from '@react-native-async-storage/async-storage';
import '@storybook/addon-ondevice-actions/register';
import '@storybook/addon-ondevice-controls/register';
import { darkTheme, start } from '@storybook/react-native';
import * as frameworkPreview from '@storybook/react-native/preview';
import { use } from 'react';
import { loadFonts } from '../src/theme/fonts';
import * as preview from './preview';

const view = start({
  annotations: [preview, frameworkPreview],
  storyEntries: [
    {
      titlePrefix: '',
      directory: './src',
      files: '**/*.stories.tsx',
      importPathMatcher: /\.stories\.tsx$/,
      req: require.context('../src', true, /\.stories\.tsx$/),
    },
  ],
});

/** The component catalogue, which a development build starts in place of the app. */
export const StoryCatalogueRoot = view.getStorybookUI({
  storage: { getItem: AsyncStorage.getItem, setItem: AsyncStorage.setItem },
  theme: darkTheme,
});

const fonts = loadFonts();

export function App() {
  use(fonts);
  return <StoryCatalogueRoot />;
}
