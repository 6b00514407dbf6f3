/*
 * Catalogue page that draws the avatar in each combination of content, state and size at once.
 * Contents and states are multiplied into rows, and the grid draws each row once per size, largest
 * first. The showcase's render takes no args, so the controls set up by argTypes do not change the
 * grid.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { type ComponentProps } from 'react';
import { ScrollView, View } from 'react-native';
import { GiftIcon } from '../../../assets';
import { scale } from '../../../theme';
import { SAMPLE_PICTURE } from '../../catalogueSamples';
import { Avatar, AvatarSizesEnum } from './Avatar';

const sizes = Object.values(AvatarSizesEnum);
const states = ['icon', 'badge', 'active', 'not-active', 'default'] as const;

const meta = {
  title: 'Avatar',
  component: Avatar,
  tags: ['components'],
  args: { size: AvatarSizesEnum.TWO, state: 'icon', fallback: 'image' },
  argTypes: {
    size: {
      control: 'select',
      options: sizes,
      description: 'Avatar size (Figma: 1=lg, 2=md, 3=sm, 4=xs)',
    },
    state: { control: 'select', options: states, description: 'Avatar state (Figma)' },
    fallback: {
      control: 'select',
      options: ['image', 'initials'],
      description: 'Fallback type (Figma)',
    },
    value: { control: 'text', description: 'Initials or image URL' },
  },
} satisfies Meta<typeof Avatar>;

export default meta;

const contents: Partial<ComponentProps<typeof Avatar>>[] = [
  { fallback: 'image' },
  { fallback: 'initials', value: 'FL' },
  { fallback: 'image', value: SAMPLE_PICTURE },
];

/**
 * Three contents times five states give 15 rows. Only the last, group 2 with state 'default', is
 * disabled, so the dimmed picture is seen without a badge over it.
 */
const rows = contents.flatMap((content, group) =>
  states.map((state) => ({
    ...content,
    state,
    badgeIcon: GiftIcon,
    badgeValue: '1',
    disabled: group === contents.length - 1 && state === 'default',
  })),
);

const ShowcaseGrid = () => (
  <ScrollView tabIndex={0} contentContainerStyle={{ padding: scale(16), gap: scale(16) }}>
    {rows.map((row, index) => (
      <View key={index} style={{ flexDirection: 'row', alignItems: 'center', gap: scale(24) }}>
        {sizes.map((size) => (
          <Avatar key={size} size={size} {...row} />
        ))}
      </View>
    ))}
  </ScrollView>
);

export const Showcase: StoryObj<typeof meta> = { render: ShowcaseGrid };
