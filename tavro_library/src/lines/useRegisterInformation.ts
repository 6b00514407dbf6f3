import { useState } from 'react';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { useSession } from '../foundation/session/sessionContext';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { loadRegisterInformation } from './loadRegisterInformation';
import type { RegisterOrderInformation } from './registerLine';

/** How the line was bought: what an earlier screen has found out, or else asked for at once. */
export function useRegisterInformation(initialData?: RegisterOrderInformation) {
  const { session } = useSession();
  const flags = useFeatureTogglesContext();
  const isMissing = !initialData?.deviceOrders.length;
  const [isWanted, setIsWanted] = useState(isMissing);
  const { result, status, reload } = useSelectionLoad(isWanted ? session.msisdn : undefined, () =>
    loadRegisterInformation(session, flags),
  );
  const load = (wanted: boolean) => {
    setIsWanted(wanted);
    reload();
  };
  return {
    information: result ?? initialData,
    status,
    isAlreadyRegistered: status === RequestStatusEnum.Success && !result,
    /** In one go with a reset, this still asks only once. */
    fetchInformation: () => load(true),
    resetInformation: () => load(isMissing),
  };
}
