/*
 * Shows the two forms of a failure: the page that fills a screen, and the sheet that opens over
 * one. The page runs on its default texts unless the controls override them, while the sheet gets
 * its own texts and a button to open it again.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState } from 'react';
import { Button } from 'react-native';
import { GenericBottomSheetError } from './GenericBottomSheetError';
import { GenericError } from './GenericError';

const meta = {
  title: 'GenericError',
  component: GenericError,
  tags: ['components'],
  parameters: { layout: 'fullscreen' },
  argTypes: {
    title: { control: 'text', description: 'Override for the default title' },
    subtitle: { control: 'text', description: 'Override for the default subtitle' },
    onTryAgain: {
      action: 'onReload',
      description: 'Callback function when the try again button is pressed',
    },
  },
} satisfies Meta<typeof GenericError>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};

/**
 * Starts open. No onPressTryAgain is given, so the sheet's retry button does nothing but call
 * onClose, which shuts it here.
 */
function SheetTemplate() {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <>
      <Button title="Open sheet" onPress={() => setIsOpen(true)} />
      <GenericBottomSheetError
        title="Your card wasn’t charged"
        description="The bank didn’t answer in time. You can try again now."
        isModalOpen={isOpen}
        onClose={() => setIsOpen(false)}
      />
    </>
  );
}

/**
 * Rendered as an element, so that the hook belongs to a component of its own.
 */
export const InSheet: Story = { render: () => <SheetTemplate /> };
