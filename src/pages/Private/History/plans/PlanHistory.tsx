/*
 * Lists plan events by day, with a bar above that narrows them down by date. The logic hook
 * supplies the days and reports loading through callbacks, and the resulting flag drives both the
 * list and the placeholders in the bar. Each item becomes an event row with its status in words,
 * plus a line for a related number and one for each allowance.
 */
import { StyleSheet, View } from 'react-native';
import {
  groupPhoneNumber,
  PlanHistoryItemAllowanceEnum,
  PlanHistoryStatusEnum,
  usePlansHistoryLogic,
  type PlanHistoryItem,
} from 'tavro_library';
import { Icon } from '../../../../components/UI/Icon/Icon';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { scale, type Theme, useTheme } from '../../../../theme';
import { HistoryFilters } from '../filters/HistoryFilters';
import { EventList, useLoading } from './EventList';
import { EventRow } from './EventRow';

/** What became of plans and add-ons, day by day. */
export function PlanHistory() {
  const { t, i18n } = useTranslation();
  const { isLoading, callbacks } = useLoading();
  // The callbacks are what turns isLoading on and off. It starts out true, so the list would go on
  // loading forever if they weren't passed.
  const history = usePlansHistoryLogic({
    language: i18n.language,
    translator: t,
    ...callbacks,
  });
  // The hook's result serves directly as the fields of the filter bar. No handler for further
  // filters is given, so the bar offers days alone. Refreshing applies the chosen days again,
  // while a reload after an error uses the hook's own function.
  return (
    <EventList
      days={history.data}
      title={t('historyPage.section.plansAddons.title')}
      renderContent={renderContent}
      listHeaderComponent={<HistoryFilters fields={history} datesLoading={isLoading} />}
      isLoading={isLoading}
      hasError={history.hasError}
      reload={history.reload}
      refresh={() => history.onApplyFilters(true)}
    />
  );
}

/**
 * Kept outside the component so that its identity is the same on each render. It returns an
 * element instead of calling hooks, which a plain render function mustn't do.
 */
const renderContent = (item: PlanHistoryItem) => <PlansHistoryEnvelopeContent item={item} />;

function PlansHistoryEnvelopeContent({ item }: { item: PlanHistoryItem }) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const { name, status, time, relatedSubscriptionMsisdn, allowances = [] } = item;
  // The status is part of the translation key, so the text is looked up only when there is one;
  // otherwise the row gets no status text.
  return (
    <EventRow
      name={name}
      status={status && t(`historyPage.plans.status.${status}.title`)}
      statusColor={getPlanStatusTextColor(status, theme)}
      time={time}
    >
      {relatedSubscriptionMsisdn && <ListLine icon="Mobile" label={relatedSubscriptionMsisdn} />}
      {allowances.map((allowance, position) => (
        <ListLine
          key={position}
          icon={getListItemIconName(allowance.type)}
          label={allowance.name}
        />
      ))}
    </EventRow>
  );
}

const { Active, Deactivated } = PlanHistoryStatusEnum;

/**
 * Only two statuses have a colour of their own. Any other, and a missing one too, takes the
 * preActive colour.
 */
function getPlanStatusTextColor(status: PlanHistoryStatusEnum | undefined, theme: Theme) {
  const { active, deactivated, preActive } = theme.history.plans.statusText;
  if (status === Active) return active;
  return status === Deactivated ? deactivated : preActive;
}

/**
 * Typed over the whole enum, so a new kind of allowance fails to compile until it has an icon
 * here.
 */
const icons: Record<PlanHistoryItemAllowanceEnum, string> = {
  [PlanHistoryItemAllowanceEnum.Data]: 'Wifi',
  [PlanHistoryItemAllowanceEnum.Voice]: 'Voice',
  [PlanHistoryItemAllowanceEnum.Other]: 'SIM',
};

const getListItemIconName = (type: PlanHistoryItemAllowanceEnum) => icons[type];

/**
 * Every label goes through groupPhoneNumber, the names of allowances as well as phone numbers.
 */
function ListLine({ icon, label }: { icon: string; label: string }) {
  const { text } = useTheme().theme;
  return (
    <View style={styles.line}>
      <View style={styles.icon}>
        <Icon name={icon} size={12} tintColor={text.black} />
      </View>
      <Typography
        type={TypographyType.P2}
        weight="Regular"
        align="left"
        numberOfLines={1}
        style={styles.label}
      >
        {groupPhoneNumber(label)}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: scale(5), marginStart: scale(25) },
  icon: { alignItems: 'center', justifyContent: 'center', width: scale(15), height: scale(15) },
  label: { flexShrink: 1 },
});
