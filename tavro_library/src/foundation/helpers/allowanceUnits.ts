import type { Translate } from '../configuration/libraryConfig';
import { VoiceUnitEnum } from '../values/allowances';
import { HistoryFilterValueEnum } from '../values/history';
import { DataSizeConverter, DataSizeUnitEnum, isDataUnit } from './dataSizes';
import { translateUnit } from './units';

const DATA_LABEL = 'common.plans.data.unit';
const VOICE_LABEL = 'common.plans.voice.unit';
const SHORT_VOICE_LABEL = 'common.plans.voice.unit.diminutive';
const MESSAGE_LABEL = 'common.plans.text.unit';

export const isVoiceUnit = (unit: string) => unit.toUpperCase() in VoiceUnitEnum;

export const isUnlimitedValue = (value: unknown) =>
  typeof value === 'string' && value.toLowerCase() === 'unlimited';

/** The unit that customers read, behind an amount if one is given: data is always in gigabytes. */
export function getUnitLabel(
  unit: string | undefined,
  translate: Translate,
  isShort = false,
  amount?: number | string,
) {
  if (!unit) return '';
  if (isDataUnit(unit)) return translate(DATA_LABEL);
  if (isVoiceUnit(unit))
    return translateUnit(isShort ? SHORT_VOICE_LABEL : VOICE_LABEL, translate, amount);
  return unit.toUpperCase() === HistoryFilterValueEnum.SMS
    ? translateUnit(MESSAGE_LABEL, translate, amount)
    : unit;
}

/** The server's unit behind a label; gigabytes for a label that isn't known. */
export const getUnitFromLabel = (label: string, translate: Translate) =>
  [VOICE_LABEL, SHORT_VOICE_LABEL].some((key) => label === translateUnit(key, translate))
    ? VoiceUnitEnum.MINUTES.toLowerCase()
    : DataSizeUnitEnum.GB;

/** An amount in the unit that customers read. */
export const getAllowanceDisplayValue = (unit: string, value: number | string) =>
  isDataUnit(unit) && !isUnlimitedValue(value)
    ? DataSizeConverter.convertDataToConvesionUnit(Number(value), unit)
    : value;
