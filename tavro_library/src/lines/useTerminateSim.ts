import { fetchCustomerContactDetails } from '../foundation/calls/customerManagement';
import { getConfigs } from '../foundation/configuration/configs';
import {
  type LoadingCallbacks,
  useLoadingCallbacks,
} from '../foundation/holders/useLoadingCallbacks';
import { HttpStatusCodeEnum, ResponseStatusEnum } from '../foundation/requests/apiResponse';
import { raise } from '../foundation/requests/raise';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useRequest } from '../foundation/useRequest';
import type { CustomerContact } from './manageNumberOtp';

/** The customer has left nothing to be reached by. */
const NONE_ON_RECORD = String(HttpStatusCodeEnum.NOT_FOUND);

async function loadContacts(ssoId: string): Promise<CustomerContact[]> {
  const response = await fetchCustomerContactDetails(ssoId);
  if (response.status === ResponseStatusEnum.ERROR) throw new Error(String(response.statusCode));
  const { contact = [{}] } = response.data;
  const { characteristic = [] } = contact[0] ?? raise();
  return characteristic.flatMap(({ name, value }) => (value ? [{ type: name, value }] : []));
}

function getErrorTexts(error: string | undefined) {
  const { translate } = getConfigs();
  return error === NONE_ON_RECORD
    ? {
        title: translate('manage.account.numberActions.remove.optionTwo.empty.data.error.title'),
        description: translate(
          'manage.account.numberActions.remove.optionTwo.empty.data.error.description',
        ),
      }
    : {
        title: translate('manage.account.numberActions.remove.optionTwo.generic.error.title'),
        description: translate(
          'manage.account.numberActions.remove.optionTwo.generic.error.description',
        ),
      };
}

/**
 * Where a customer can be reached, for who removes a line with somebody's help: one of them goes to
 * `manageNumberInAccount`, and gets the code.
 */
export function useTerminateSim(callbacks: LoadingCallbacks) {
  const { msisdn } = useSession().session;
  const { status, result, error, run, reset } = useRequest<CustomerContact[]>(undefined, msisdn);
  useLoadingCallbacks(status === RequestStatusEnum.InProgress, callbacks);
  return {
    // While somebody else's are on their way, a code could be sent to the wrong person.
    contactsList: (status === RequestStatusEnum.Success && result) || [],
    errorMsg: status === RequestStatusEnum.Error ? getErrorTexts(error) : undefined,
    fetchContactsList: async (ssoId: string) => void (await run(() => loadContacts(ssoId))),
    resetState: reset,
  };
}
