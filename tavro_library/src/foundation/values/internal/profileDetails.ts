import { ProfileCategoryContentTypeEnum } from '../profile';

/** Personal details; the values are the keys of the customer's record. */
export enum ProfileDetailFieldEnum {
  SIM_OWNER = 'name',
  BIRTHDATE = 'birthDate',
  EMAIL = 'emailAddress',
  PHONENUMBER1 = 'phoneNumber1',
  ALIAS = 'alias',
  CONTRACT = 'contract',
  ACTIVATION_CODE = 'activationCode',
}

/** The alias stands before these items, the activation code behind them. */
export const PROFILE_DETAIL_FIELD_ORDER: readonly ProfileDetailFieldEnum[] = [
  ProfileDetailFieldEnum.SIM_OWNER,
  ProfileDetailFieldEnum.BIRTHDATE,
  ProfileDetailFieldEnum.EMAIL,
  ProfileDetailFieldEnum.PHONENUMBER1,
  ProfileDetailFieldEnum.CONTRACT,
];

/** Read from the customer's contact medium; the others stand in the customer's record itself. */
export const CONTACT_MEDIUM_DETAIL_FIELDS: readonly ProfileDetailFieldEnum[] = [
  ProfileDetailFieldEnum.EMAIL,
  ProfileDetailFieldEnum.PHONENUMBER1,
];

interface ProfileDetailFieldDescriptor {
  readonly titleKey: string;
  readonly contentType: ProfileCategoryContentTypeEnum;
  readonly isEditable: boolean;
  /** Text of an item that has no value of its own to show. */
  readonly descriptionKey?: string;
}

export const PROFILE_DETAIL_FIELD_DESCRIPTORS: Readonly<
  Record<ProfileDetailFieldEnum, ProfileDetailFieldDescriptor>
> = {
  [ProfileDetailFieldEnum.SIM_OWNER]: {
    titleKey: 'profile.titles.owner',
    contentType: ProfileCategoryContentTypeEnum.TEXT,
    isEditable: false,
  },
  [ProfileDetailFieldEnum.ALIAS]: {
    titleKey: 'profile.titles.name',
    contentType: ProfileCategoryContentTypeEnum.TEXT,
    isEditable: true,
  },
  [ProfileDetailFieldEnum.BIRTHDATE]: {
    titleKey: 'profile.titles.birthDate',
    contentType: ProfileCategoryContentTypeEnum.DATE,
    isEditable: true,
  },
  [ProfileDetailFieldEnum.EMAIL]: {
    titleKey: 'profile.titles.emailAddress',
    contentType: ProfileCategoryContentTypeEnum.EMAIL,
    isEditable: true,
  },
  [ProfileDetailFieldEnum.PHONENUMBER1]: {
    titleKey: 'profile.titles.phoneNumber1',
    contentType: ProfileCategoryContentTypeEnum.TEXT,
    isEditable: false,
  },
  [ProfileDetailFieldEnum.CONTRACT]: {
    titleKey: 'profile.titles.contract',
    contentType: ProfileCategoryContentTypeEnum.CONTRACT,
    isEditable: true,
    descriptionKey: 'profile.titles.seeYourContract',
  },
  [ProfileDetailFieldEnum.ACTIVATION_CODE]: {
    titleKey: 'profile.titles.activationCodeTitle',
    contentType: ProfileCategoryContentTypeEnum.ACTIVATION_CODE,
    isEditable: true,
    descriptionKey: 'profile.titles.activationCodeDescription',
  },
};
