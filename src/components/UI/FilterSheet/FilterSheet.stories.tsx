import { type Meta, type StoryObj } from '@storybook/react-native';
import { View } from 'react-native';
import { scale } from '../../../theme';
import { ModalStory } from '../../UI-V2/Modal/ModalStory';
import { Switch } from '../Controls/Switch/Switch';
import { FilterSheet } from './FilterSheet';

const meta = {
  title: 'FilterSheet',
  component: FilterSheet,
  args: {
    isVisible: true,
    title: 'Filters',
    applyLabel: 'Show',
    cleanLabel: 'Start over',
    children: (
      <View style={{ padding: scale(30) }}>
        <Switch value descriptionLabel="Calls" onChange={() => {}} />
      </View>
    ),
    onApply: () => {},
    onClean: () => {},
    onClose: () => {},
  },
  render: (args) => (
    <ModalStory>
      {({ close }) => <FilterSheet {...args} onApply={close} onClose={close} />}
    </ModalStory>
  ),
} satisfies Meta<typeof FilterSheet>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
