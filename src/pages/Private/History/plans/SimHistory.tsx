/*
 * Lists SIM card events by day, using the same list and row as the plans but no filters. The logic
 * hook supplies the days and switches the loading flag through its callbacks.
 */
import { View } from 'react-native';
import {
  type SimHistoryItem,
  type SimHistoryItemStatusEnum,
  useSimHistoryLogic,
} from 'tavro_library';
import { useTranslation } from '../../../../texts';
import { scale, type Theme, useTheme } from '../../../../theme';
import { EventList, useLoading } from './EventList';
import { EventRow } from './EventRow';

/** The SIM cards that came and went. */
export function SimHistory() {
  const { t } = useTranslation();
  const { isLoading, callbacks } = useLoading();
  const { data, hasError, reload } = useSimHistoryLogic({ translator: t, ...callbacks });
  // With no filters to apply again, pulling to refresh and retrying after an error do the same
  // thing. The header is nothing but space above the first day.
  return (
    <EventList
      days={data}
      title={t('historyPage.section.simCards.title')}
      renderContent={renderContent}
      listHeaderComponent={<View style={{ paddingBottom: scale(20) }} />}
      isLoading={isLoading}
      hasError={hasError}
      reload={reload}
      refresh={reload}
    />
  );
}

const renderContent = (item: SimHistoryItem) => <SimHistoryEnvelopeContent item={item} />;

function SimHistoryEnvelopeContent({ item }: { item: SimHistoryItem }) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { msisdn, status, time } = item;
  return (
    <EventRow
      name={msisdn}
      status={status && t(`historyPage.simCards.status.${status}.title`)}
      statusColor={getMSISDNStatusTextColor(status, theme)}
      time={time}
    />
  );
}

/**
 * The status itself is the key of its colour in the theme, so each status needs an entry there.
 * Without a status the text is black.
 */
const getMSISDNStatusTextColor = (
  status: SimHistoryItemStatusEnum | undefined,
  { history, text }: Theme,
) => (status ? history.simHistory.statusText[status] : text.black);
