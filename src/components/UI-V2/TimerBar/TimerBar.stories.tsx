/*
 * Runs TimerBar between a start and a reset button. The bar is mounted only while isRunning is
 * true, so starting means mounting it, and each start begins a new countdown. Reset goes through
 * the bar's ref instead and leaves it mounted.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useRef, useState, type ComponentProps } from 'react';
import { Button, View } from 'react-native';
import { action } from 'storybook/actions';
import { scale } from '../../../theme';
import { TimerBar, type TimerBarHandle } from './TimerBar';

function TimerBarTemplate({ onTimerEnd, ...props }: ComponentProps<typeof TimerBar>) {
  const [isRunning, setIsRunning] = useState(false);
  // Holds null until the bar is mounted, hence the optional call in the reset button.
  const bar = useRef<TimerBarHandle>(null);
  return (
    <View style={{ width: scale(200), gap: scale(20) }}>
      <Button title="Start Timer" disabled={isRunning} onPress={() => setIsRunning(true)} />
      <Button
        title="Reset Timer"
        disabled={!isRunning}
        onPress={() => bar.current?.onResetTimer()}
      />
      {isRunning && (
        <TimerBar
          {...props}
          ref={bar}
          onTimerEnd={() => {
            // The end of the countdown takes the bar away and frees the start button, and then the
            // story's own callback is told.
            setIsRunning(false);
            onTimerEnd?.();
          }}
        />
      )}
    </View>
  );
}

const meta = {
  title: 'TimerBar',
  component: TimerBar,
  tags: ['components'],
  argTypes: {
    durationInSeconds: { control: 'number', description: 'Duration in seconds for the timer' },
    onTimerEnd: { action: 'onTimerEnd', description: 'Callback function when timer ends' },
  },
  args: { durationInSeconds: 60 },
  render: (args) => <TimerBarTemplate {...args} />,
} satisfies Meta<typeof TimerBar>;

export default meta;

export const Default: StoryObj<typeof meta> = {
  args: { durationInSeconds: 60, onTimerEnd: action('Timer Ended') },
};
