import { type ComponentProps, useState } from 'react';
import { EnvelopeList } from '../../../../components/UI/EnvelopeList/EnvelopeList';

interface EventListProps<Item extends object> extends Pick<
  ComponentProps<typeof EnvelopeList<Item>>,
  'renderContent' | 'listHeaderComponent' | 'isLoading' | 'hasError' | 'reload' | 'refresh'
> {
  /** Nothing before the first answer, and after a failure. */
  days: readonly { date: string; items: readonly Item[] }[] | undefined;
  title: string;
}

/** What happened to plans or SIM cards, day by day. */
export const EventList = <Item extends object>({
  days = [],
  title,
  ...list
}: EventListProps<Item>) => (
  <EnvelopeList
    {...list}
    data={days.map(({ date, items }) => ({ id: date, sectionLabel: date, sectionElements: items }))}
    listItemKeyExtractor={String}
    labels={{ leftLabel: title }}
  />
);

/** Whether a logic unit loads, which it tells by these callbacks. It begins with a load. */
export function useLoading() {
  const [isLoading, setIsLoading] = useState(true);
  return {
    isLoading,
    callbacks: {
      onLoadingStart: () => setIsLoading(true),
      onLoadingDone: () => setIsLoading(false),
    },
  };
}
