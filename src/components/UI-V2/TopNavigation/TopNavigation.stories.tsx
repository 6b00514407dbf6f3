/*
 * Shows the top bar in the catalogue: alone, with a second line, and at the head of a full page.
 * The first two differ only in their args, while the last one draws its own surroundings.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { View } from 'react-native';
import { CrossIconV2 } from '../../../assets';
import { EmptyList } from '../EmptyList/EmptyList';
import { InsetsContainer } from '../InsetsContainer/InsetsContainer';
import { Loader } from '../Loader/Loader';
import { TopNavigation } from './TopNavigation';

const meta = {
  title: 'TopNavigation',
  component: TopNavigation,
  parameters: { layout: 'fullscreen' },
  args: { title: 'Delivery address' },
  argTypes: {
    hideIcon: { control: 'boolean' },
    onBackPress: { action: 'onBackPress' },
  },
} satisfies Meta<typeof TopNavigation>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
/**
 * A picture without an `accessibilityLabel` makes the button announce itself as closing instead of
 * going back. The subtitle also cuts the title down to one line.
 */
export const WithSubtitle: Story = { args: { subtitle: 'Step 2 of 4', iconSource: CrossIconV2 } };

export const OnPage: Story = {
  // The long title stands after the spread, so it wins over the one in `args`; without a subtitle
  // it may take two lines.
  render: (args) => (
    <InsetsContainer>
      <TopNavigation {...args} title="Choose where we should bring your new SIM card and phone" />
      <View style={{ flex: 1, alignItems: 'center', justifyContent: 'space-evenly' }}>
        <Loader />
        <EmptyList
          isVisible
          hasError
          labels={{
            empty: { title: '', description: '' },
            error: {
              title: 'No addresses',
              description: 'We couldn’t load your addresses.',
              button: 'Try again',
            },
          }}
        />
      </View>
    </InsetsContainer>
  ),
};
