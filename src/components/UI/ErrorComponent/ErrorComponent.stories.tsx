import { type Meta, type StoryObj } from '@storybook/react-native';
import { ButtonStyleEnum } from 'tavro_library';
import { ErrorImage, ErrorSection } from '../ErrorSection/ErrorSection';
import { ErrorComponent } from './ErrorComponent';

const nothing = () => {};

const meta = {
  title: 'ErrorComponent',
  component: ErrorComponent,
  parameters: { layout: 'fullscreen' },
  args: {
    title: 'Oops!',
    subtitle: 'We couldn’t finish your recharge.',
    actionTitle: 'Your card wasn’t charged. Check its details and try again.',
    actionTitleButtons: [
      { title: 'Change card', action: nothing, variant: ButtonStyleEnum.Secondary },
    ],
    actionButtons: [
      { title: 'Try again', action: nothing },
      { title: 'Back to home', action: nothing, variant: ButtonStyleEnum.Tertiary },
    ],
    illustration: <ErrorImage />,
  },
} satisfies Meta<typeof ErrorComponent>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const Section: Story = { render: () => <ErrorSection image onReload={nothing} /> };
