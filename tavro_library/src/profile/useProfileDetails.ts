/*
 * Loads the contact of the profile's owner, and in some setups a contract, and turns them into
 * content to show and edit. The load and the record that holds its result go by the same pair of
 * SSOId and msisdn. What is shown comes from the record, so an edit appears there without another
 * load. An alias is changed by checking out a cart without payment, while other fields are sent as
 * a whole changed contact. Either way the new value is kept through the same record.
 */
import {
  type CustomerContact,
  fetchContact,
  updateContact,
} from '../foundation/calls/customerManagement';
import { fetchContract } from '../foundation/calls/documents';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { carryOut, type ChangeOutcome } from '../foundation/requests/carryOut';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { findSelectedLine } from '../foundation/session/selectedLine';
import { useSession } from '../foundation/session/sessionContext';
import { getSession } from '../foundation/session/sessionStore';
import { useRefreshToken } from '../foundation/session/useRefreshToken';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { checkoutCartWithoutPayment } from '../checkout/checkoutCartWithoutPayment';
import { buildAliasUpdateCart } from '../lines/lineCarts';
import {
  type CommunicationPreferencesRecord,
  takeCommunicationPreferences,
} from './channelPreferences';
import {
  buildProfileDetailsContent,
  changeContactDetail,
  isProfileBasketField,
  readContactDetail,
} from './profileDetails';
import { getProfileOwner } from './profileOwner';
import { useProfileRecord } from './useProfileRecord';

const { InProgress, Error: Failed } = RequestStatusEnum;

/** What is known of whose profile is shown, and its changes. */
export function useProfileDetails({ language }: { language: string }) {
  const { session } = useSession();
  const { enableProfileDocuments } = useFeatureTogglesContext();
  const { refreshToken } = useRefreshToken();
  const owner = getProfileOwner(session);
  const { SSOId, msisdn } = owner;
  // An account has no line, which leaves the alias below empty and the activation code undefined.
  const line = session.selectedAccountOrSubscription.isAccount
    ? undefined
    : findSelectedLine(session);

  /** Where it can't be had, the profile does without. */
  const loadContract = async () => {
    // This call is made only while the documents toggle is off and the session lists at least one
    // subscription. An answer with another status than SUCCESS gives undefined, so that the
    // contact still loads.
    if (enableProfileDocuments || session.accountSubscriptions.length === 0) return undefined;
    const answer = await fetchContract(owner);
    return answer.status === ResponseStatusEnum.SUCCESS
      ? answer.data.characteristic[0].value
      : undefined;
  };
  const load = useSelectionLoad(
    session.isUserAuthenticated ? `${SSOId}/${msisdn}` : undefined,
    async () => {
      // Both requests start together. Without an SSOId there is nobody to ask for, so the load
      // fails instead of showing an empty profile.
      const [contact, contract] = await Promise.all([
        SSOId ? requireAnswer(fetchContact(SSOId)) : raise(),
        loadContract(),
      ]);
      // The alias starts undefined and is set only by an edit; until then the name in the session
      // is shown.
      return { contact, contract, alias: undefined as string | undefined };
    },
  );
  const record = useProfileRecord(`${SSOId}/${msisdn}`, load.result);
  const { held } = record;

  const orderAlias = async (alias: string): Promise<ChangeOutcome<undefined>> => {
    // The session is read from the store at the time of the order, not taken from the render that
    // made this function.
    const { status } = await checkoutCartWithoutPayment(
      buildAliasUpdateCart(alias, getSession()),
      getSession(),
      language,
      { change: { of: `alias/${line?.id}`, wish: alias }, isAlwaysFree: true },
    );
    if (status === ResponseStatusEnum.ERROR) return { outcome: 'notDone' };
    // The lines of the new session have the new name, wherever they are listed.
    void refreshToken();
    return { outcome: 'done', data: undefined };
  };

  // The id holds the field and the value, so two different birth dates are two different changes.
  // To look whether the change was made, the contact is fetched again and the field compared; a
  // mismatch gives undefined rather than false.
  const changeContact = (field: string, value: string, changed: CustomerContact) =>
    carryOut({
      id: `contact/${SSOId}/${field}/${value}`,
      send: () => updateContact(changed),
      look: async () =>
        readContactDetail(await requireAnswer(fetchContact(SSOId)), field) === value || undefined,
    });

  // The alias shown is the first that isn't empty of the edited one, the session's and the number:
  // a line without either name shows its msisdn.
  return {
    contact: held?.contact,
    content:
      held &&
      buildProfileDetailsContent({
        ...held,
        alias: line ? held.alias || line.alias || line.msisdn : '',
        activationCode: line?.activationCode,
      }),
    loading: { getInfo: load.isLoading, edit: record.isAny(InProgress).edit },
    hasError: { getInfo: load.hasFailed, edit: record.isAny(Failed).edit },
    reload: load.reload,
    resetErrors: record.resetErrors,

    async handleEditPersonalField(
      field: string,
      value: string,
      onSuccess?: () => void,
      onError?: (field: string) => void,
    ) {
      // Before anything is held there is no contact to change, so the call ends without either
      // callback.
      const contact = record.getHeld()?.contact;
      if (!contact) return;
      const reportError = () => onError?.(field);
      if (isProfileBasketField(field))
        return record.perform(
          'edit',
          () => orderAlias(value),
          (kept) => ({ ...kept, alias: value }),
          onSuccess,
          reportError,
        );
      // A value that gives no changed contact is refused here: the edit is marked as failed and no
      // request is sent.
      const changed = changeContactDetail(contact, field, value);
      if (!changed) {
        record.fail('edit');
        return reportError();
      }
      // Only the contact is replaced in what is kept, so the alias and the contract outlive the
      // change.
      await record.perform(
        'edit',
        () => changeContact(field, value, changed),
        (kept) => ({ ...kept, contact: changed }),
        onSuccess,
        reportError,
      );
    },

    updateCommunicationPreferences: (preferences: CommunicationPreferencesRecord) =>
      record.keep((kept) =>
        // An answer may come when the line of somebody else is in view.
        kept.contact.id === preferences.id
          ? { ...kept, contact: takeCommunicationPreferences(kept.contact, preferences) }
          : kept,
      ),
  };
}
