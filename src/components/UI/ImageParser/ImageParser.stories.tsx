/*
 * Shows a picture from the server as a single rendition, as one of several, and with no rendition
 * at all.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { View } from 'react-native';
import { AssetRenditionEnum } from 'tavro_library';
import { scale } from '../../../theme';
import { SAMPLE_PICTURE } from '../../catalogueSamples';
import { ImageParser } from './ImageParser';

/**
 * The box has a fixed size because the picture's styles ask for the full width and height of what
 * holds it.
 */
const meta = {
  title: 'ImageParser',
  component: ImageParser,
  decorators: [
    (Story) => (
      <View style={{ width: scale(160), height: scale(90) }}>
        <Story />
      </View>
    ),
  ],
} satisfies Meta<typeof ImageParser>;

export default meta;

type Story = StoryObj<typeof meta>;

export const OnePicture: Story = {
  args: {
    aspectRatio: 16 / 9,
    renditions: [{ path: SAMPLE_PICTURE, rendition: AssetRenditionEnum.ORIGINAL }],
  },
};
/**
 * Each class gets the same sample, so one is found whatever the width of the screen.
 */
export const InAllSizes: Story = {
  args: {
    renditions: Object.values(AssetRenditionEnum).map((rendition) => ({
      path: SAMPLE_PICTURE,
      rendition,
    })),
  },
};
export const Missing: Story = {};
