export enum PillEnum {
  data = 'Data',
  voice = 'Voice',
}

export enum AllowanceDataEnum {
  DATA = 'Data',
  VOICE = 'Voice',
}

/** Which amount a usage pill shows. */
export enum TypePillEnum {
  available = 'available',
  used = 'used',
  sent = 'sent',
}

export enum PillVariantsEnum {
  Available = 'available',
  Sent = 'sent',
  Used = 'used',
}

export enum VoiceUnitEnum {
  MINUTES = 'MINUTES',
  MIN = 'MIN',
}

export enum ModeUpdatePillEnum {
  increment = 'INCREMENT',
  decrement = 'DECREMENT',
}

export enum TypeUpdatePillEnum {
  data = 'DATA',
  voice = 'VOICE',
}

export enum OperationPropsEnum {
  PLUS = 'PLUS',
  MINUS = 'MINUS',
}

/** First come, first served, or a reserved amount for each line. */
export enum SharePlanTypeEnum {
  FIRST_COME = 'first-serve',
  ALLOCATED = 'reserved',
}

export enum SharePlanUnitTypeEnum {
  PERCENTAGE = 'percentage',
  UNIT = 'unit',
}
