/*
 * Draws the map in three states: as it first appears, with a hint open on the pin, and centred on
 * the user.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { action } from 'storybook/actions';
import { StyleSheet, View } from 'react-native';
import { Metrics, scale } from '../../theme';
import { Map } from './Map';

/**
 * The button needs both the flag and `moveToCurrentLocation`; the callback is set here, so a story
 * has just the flag to turn on.
 */
const meta = {
  title: 'Map',
  component: Map,
  args: {
    showCurrentLocationButton: false,
    onPress: action('onPress'),
    onTouchStart: action('onTouchStart'),
    onTouchCancel: action('onTouchCancel'),
    onTouchEnd: action('onTouchEnd'),
    moveToCurrentLocation: action('moveToCurrentLocation'),
  },
  render: (args) => (
    <View style={styles.frame}>
      <Map {...args} />
    </View>
  ),
} satisfies Meta<typeof Map>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
export const WithHint: Story = {
  args: {
    tooltipConfig: {
      isOpen: true,
      title: 'We don’t deliver here yet',
      description: 'Move the pin into one of our delivery cities.',
    },
  },
};
/**
 * One place in the two shapes the props take, so the user's mark falls under the pin.
 */
export const AtTheUser: Story = {
  args: {
    center: { latitude: 24.7006, longitude: 46.6844 },
    currentLocation: { lat: 24.7006, lng: 46.6844 },
    showCurrentLocationButton: true,
  },
};

/**
 * `Map` fills its parent by `flex: 1`, so the frame has to give it a height.
 */
const styles = StyleSheet.create({ frame: { width: Metrics.screen.width, height: scale(500) } });
