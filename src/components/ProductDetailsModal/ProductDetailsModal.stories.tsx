/*
 * Shows the details sheet filled with a description, two tabs of HTML and a carousel whose items
 * have no pictures. It is open from the start, and the button brings it back once it has been
 * closed.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { Button } from '../UI/Controls/Buttons/Button/Button';
import { ProductDetailsModal } from './ProductDetailsModal';

/**
 * The arg gives only the first value of the visibility. After that the button and the sheet's own
 * requests to close decide, since both props come after the spread.
 */
function OpenedByButton(props: ComponentProps<typeof ProductDetailsModal>) {
  const [isVisible, setIsVisible] = useState(props.isVisible);
  return (
    <>
      <Button title="Details" onPress={() => setIsVisible(true)} />
      <ProductDetailsModal
        {...props}
        isVisible={isVisible}
        closeModal={() => setIsVisible(false)}
      />
    </>
  );
}

const meta = {
  title: 'ProductDetailsModal',
  component: ProductDetailsModal,
  render: OpenedByButton,
  args: {
    isVisible: true,
    // Required by the props, but replaced by the wrapper's own handler.
    closeModal: () => {},
    content: {
      title: 'Family',
      description: 'Your own mix of data and minutes, shared by all your lines.',
      tabs: [
        { id: 'included', title: 'Included', body: '<ul><li>50 GB</li><li>300 minutes</li></ul>' },
        { id: 'validity', title: 'Validity', body: '<p>Good for 30 days.</p>' },
      ],
      carrousel: {
        title: 'In this plan',
        carrouselItems: [
          { id: 'data', title: 'Data', subTitle: '50 GB' },
          { id: 'voice', title: 'Local minutes', subTitle: '300' },
        ],
      },
    },
  },
} satisfies Meta<typeof ProductDetailsModal>;

export default meta;

export const Details: StoryObj<typeof meta> = {};
