/*
 * Shows the tag list in Storybook with two sets of samples: the tags that are the default, and the
 * features that replace them in the second story.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { ProductFeaturesMock, ProductTagsMock } from '../../../../components/catalogueSamples';
import { TagList } from './TagList';

const meta = {
  title: 'TagList',
  component: TagList,
  args: { tags: ProductTagsMock },
} satisfies Meta<typeof TagList>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Tags: Story = {};
export const Features: Story = { args: { tags: ProductFeaturesMock } };
