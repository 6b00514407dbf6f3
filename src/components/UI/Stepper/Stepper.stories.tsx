/*
 * Draws the same five pages, the second one current, in each template that has dots, one below the
 * other for comparison.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { View } from 'react-native';
import { scale } from '../../../theme';
import { Stepper } from './Stepper';

const meta = {
  title: 'Stepper (first generation)',
  component: Stepper,
  args: { length: 5, activeDotIndex: 1 },
} satisfies Meta<typeof Stepper>;

export default meta;

/**
 * `undefined` stands for the default template, which is why the key below needs a fallback name.
 */
const templates = [
  undefined,
  'notificationsStepper',
  'sharedPlansStepper',
  'cardsCarouselStepper',
  'plansStepper',
];

export const Templates: StoryObj<typeof meta> = {
  render: (args) => (
    <View style={{ gap: scale(20) }}>
      {templates.map((template) => (
        <Stepper key={template ?? 'default'} {...args} templateStepper={template} />
      ))}
    </View>
  ),
};
