import type { Translate } from '../configuration/libraryConfig';
import { isDateValid, MILLISECONDS_PER_DAY } from './dates';

/** "Today", "1 day" or "5 days", to the nearest day; empty for a date that can't be read. */
export function getDaysLeftText(date: Date | string | number, translate: Translate) {
  const end = new Date(date);
  if (!isDateValid(end)) return '';
  const days = Math.round((end.getTime() - Date.now()) / MILLISECONDS_PER_DAY);
  if (days < 1) return translate('reVidadPage.planAction.today');
  return translate('calendar.days', { count: days });
}

/** When a plan or an add-on begins, in words. */
export interface StartDateLabel {
  label: string;
  timeLeft: string;
}

/** Notes on the target when a product begins that was bought for later. */
export function setStartDateLabel(
  { autoActivationTime }: { autoActivationTime?: string | null },
  target: { startDate?: StartDateLabel },
  isPlan: boolean,
  translate: Translate,
) {
  if (!autoActivationTime) return;
  target.startDate = {
    label: translate(
      isPlan ? 'reVidadPage.planAction.starts' : 'productDetailPage.addonUsage.startsIn',
    ),
    timeLeft: getDaysLeftText(autoActivationTime, translate),
  };
}
