/*
 * Shows a group of four options in Storybook, at rest and while a change is being saved. The
 * options differ in status, length of title and description.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { RequestStatusEnum } from 'tavro_library';
import { scale } from '../../../theme';
import { OptionsItem, type OptionData } from './OptionsItem';

const OPTIONS: OptionData[] = [
  { title: 'Calls abroad', isActive: true },
  { title: 'Roaming', isActive: false, status: RequestStatusEnum.InProgress },
  { title: 'Premium numbers', isActive: false, status: RequestStatusEnum.Error },
  {
    title: 'Share the balance with the other lines of the account',
    isActive: true,
    description: 'Every line may use what is left at the end of the month.',
  },
];

/**
 * Holds the options in state, so that the switches really move. Only the switched option is
 * replaced, found by identity, and it keeps its status. Titles serve as keys and must differ; the
 * first and last rows round off the group.
 */
function Options({ isUpdating }: { isUpdating?: boolean | undefined }) {
  const [options, setOptions] = useState(OPTIONS);
  return (
    <View style={{ width: scale(335), gap: scale(2) }}>
      {options.map((optionData, index) => (
        <OptionsItem
          key={optionData.title}
          optionData={optionData}
          switchAction={(isActive) =>
            setOptions(
              options.map((option) => (option === optionData ? { ...option, isActive } : option)),
            )
          }
          isUpdating={isUpdating}
          hasTopRadius={index === 0}
          hasBottomRadius={index === options.length - 1}
        />
      ))}
    </View>
  );
}

const meta = {
  title: 'OptionsItem',
  component: OptionsItem,
  args: { optionData: { title: 'Calls abroad', isActive: true } },
  // Draws the whole group whatever `optionData` the args hold; of the args, only `isUpdating` gets
  // through.
  render: ({ isUpdating }) => <Options isUpdating={isUpdating} />,
} satisfies Meta<typeof OptionsItem>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Group: Story = {};
/**
 * All four rows are told of the saving, but only Roaming has the status for it, so a busy row can
 * be seen beside waiting ones.
 */
export const GroupWhileSaving: Story = { args: { isUpdating: true } };
