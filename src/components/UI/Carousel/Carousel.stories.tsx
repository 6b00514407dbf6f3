/*
 * Shows the carousel with three text slides on cards and the `Stepper` as its page marker.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { View } from 'react-native';
import { Colors, scale } from '../../../theme';
import { Card } from '../Card/Card';
import { Stepper } from '../Stepper/Stepper';
import { Typography, TypographyType } from '../Typography/Typography';
import { Carousel } from './Carousel';

/**
 * Receives one entry of `data` as `item`. The padding lies outside the card, so the card keeps a
 * distance from the edges of its page.
 */
const Slide = ({ item }: { item: string }) => (
  <View style={{ padding: scale(20) }}>
    <Card>
      <Typography
        type={TypographyType.H3}
        distance={[60, 20]}
        color={Colors.palette.primary.orange}
      >
        {item}
      </Typography>
    </Card>
  </View>
);

/**
 * `Carousel<string>` ties the types together: since `data` holds strings, `CarouselItem` must
 * accept a string as its `item`.
 */
const meta = {
  title: 'Carousel',
  component: Carousel<string>,
  parameters: { layout: 'fullscreen' },
  args: {
    label: 'What you get',
    data: ['Plans that fit', 'Numbers to like', 'Gifts for friends'],
    CarouselItem: Slide,
    Pagination: Stepper,
  },
} satisfies Meta<typeof Carousel<string>>;

export default meta;

export const Pages: StoryObj<typeof meta> = {};
