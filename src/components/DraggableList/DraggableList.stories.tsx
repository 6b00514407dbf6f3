/*
 * Shows DraggableList in Storybook with three channels. The order lives in the story's state: the
 * list reports a move, the story works out the new order, and that comes back as data.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState } from 'react';
import { WarningCard } from '../WarningCard/WarningCard';
import { DraggableList } from './DraggableList';

function Channels() {
  // The names are also the keys, so no two may be alike. A moved channel is taken out before it is
  // put in, so its position counts among the others: Messages moved to 1 gives E-mail, Messages,
  // Calls.
  const [channels, setChannels] = useState(['Messages', 'E-mail', 'Calls']);
  return (
    <DraggableList
      data={channels}
      getKey={(channel) => channel}
      getName={(channel) => channel}
      gap={12}
      renderItem={(channel, _, drawHandle) => drawHandle(<WarningCard warningMessage={channel} />)}
      onMoveItem={(channel, position) =>
        setChannels(channels.filter((other) => other !== channel).toSpliced(position, 0, channel))
      }
    />
  );
}

const meta = {
  title: 'DraggableList',
  component: Channels,
  parameters: { layout: 'fullscreen' },
} satisfies Meta<typeof Channels>;

export default meta;

export const Default: StoryObj<typeof meta> = {};
