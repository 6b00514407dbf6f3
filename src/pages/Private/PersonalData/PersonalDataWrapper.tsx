/*
 * Gathers what the personal data page needs from the checkout summary, the basket and the feature
 * toggles, and mounts PersonalData in its short or its full variant. Initial values, schema and
 * fields are chosen together here, as the page itself doesn't check that they match.
 */
import {
  DEFAULT_SAUDI_COUNTRY_ID,
  defaultTypeIdentifiers,
  getBuyerIdentity,
  getPersonalDataEsimSwapInitialValues,
  getPersonalDataEsimSwapValidationSchema,
  getPersonalDataFields,
  getPersonalDataSimSwapFields,
  getPersonalDataValidationSchema,
  IdTypeEnum,
  needsOnlyNationality,
  PERSONAL_DATA_INITIAL_VALUES,
  useCheckoutBasketContext,
  useCheckoutManagerContext,
  useFeatureTogglesContext,
} from 'tavro_library';
import { PersonalData } from './PersonalData';

/**
 * Asks in the second checkout who gets an eSIM; for a line that has a SIM already, less of it. Nothing
 * that one buyer has typed is left for another.
 */
export function PersonalDataWrapper() {
  const { isTvr69Enabled } = useFeatureTogglesContext();
  const { summary } = useCheckoutManagerContext();
  const { basket } = useCheckoutBasketContext();
  // The customerId is the key of both variants; a new one mounts a fresh page, which is what makes
  // it read initialValues again.
  const { customerId, customerIdType } = getBuyerIdentity(summary);
  const isSaudiNational = customerIdType === defaultTypeIdentifiers[IdTypeEnum.SAUDI].id;
  const isRoaming = summary?.identityIdValidationDetails?.isCustomerRoaming ?? false;
  // Goes to all three swap helpers, which have to agree: a schema that required an email without a
  // field for it could never be met.
  const includeEmail = isRoaming && isTvr69Enabled;

  // In the full variant the Saudi nationality is spread last, so it replaces an earlier stored
  // one. The list is disabled for such a buyer, who couldn't correct it by hand.
  return needsOnlyNationality(basket) ? (
    <PersonalData
      key={customerId}
      initialValues={getPersonalDataEsimSwapInitialValues({ includeEmail, isSaudiNational })}
      validationSchema={getPersonalDataEsimSwapValidationSchema(includeEmail)}
      fieldsHelper={getPersonalDataSimSwapFields(includeEmail)}
      isEsimSwap
      isSaudiNational={isSaudiNational}
    />
  ) : (
    <PersonalData
      key={customerId}
      initialValues={{
        ...PERSONAL_DATA_INITIAL_VALUES,
        ...summary?.personalDataDetails?.personalData,
        ...(isSaudiNational && { nationality: DEFAULT_SAUDI_COUNTRY_ID }),
      }}
      validationSchema={getPersonalDataValidationSchema()}
      fieldsHelper={getPersonalDataFields()}
      isEsimSwap={false}
      isSaudiNational={isSaudiNational}
    />
  );
}
