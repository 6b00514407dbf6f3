/*
 * Shows the info panel in the catalogue, filled and loading. InfoModal is open for as long as it
 * is mounted, so Openable holds that state and its button mounts the panel again.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState, type ComponentProps } from 'react';
import { Button } from 'react-native';
import { InfoModal, ListItemInfoDescription, ListItemInfoTitle } from './InfoModal';

function Openable(props: ComponentProps<typeof InfoModal>) {
  const [isOpen, setIsOpen] = useState(true);
  return (
    <>
      <Button title="Open panel" onPress={() => setIsOpen(true)} />
      {isOpen && <InfoModal {...props} onClose={() => setIsOpen(false)} />}
    </>
  );
}

/**
 * The empty rightElement keeps the chevron away, since ListItem falls back to it only for
 * undefined.
 */
const describe = (title: string, description: string) => ({
  id: title,
  title: <ListItemInfoTitle>{title}</ListItemInfoTitle>,
  description: <ListItemInfoDescription>{description}</ListItemInfoDescription>,
  rightElement: <></>,
});

const meta = {
  title: 'InfoModal',
  component: InfoModal,
  args: {
    title: 'Outgoing call',
    subtitle: 'Today - 14:07',
    items: [describe('From', '0500000001'), describe('Duration', '05m 12s')],
    onClose: () => {},
  },
  render: (args) => <Openable {...args} />,
} satisfies Meta<typeof InfoModal>;

export default meta;

type Story = StoryObj<typeof meta>;

export const Default: Story = {};
/**
 * The items must be empty here, because one row is enough to hide the spinner.
 */
export const Loading: Story = { args: { items: [], isLoading: true } };
