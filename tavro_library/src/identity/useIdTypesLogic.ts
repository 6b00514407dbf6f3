import { useEffect, useEffectEvent, useState } from 'react';
import {
  type IdTypeEnum,
  mapIdTypeNamedOptions,
  mapIdTypeOptions,
} from '../checkout/identityRules';
import { fetchIdTypes } from '../foundation/calls/deliveryContent';
import { LanguageEnum } from '../foundation/configuration/clientValues';
import { getConfigs } from '../foundation/configuration/configs';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { useSelectionLoad } from '../foundation/useSelectionLoad';
import { findIdType, matchIdTypeByFirstDigit } from '../checkout/idTypes';

/** The list of identity documents, from when it is wanted or asked for. */
function useIdTypesQuery(language: string, isWanted: boolean) {
  const [isAskedFor, setIsAskedFor] = useState(false);
  const { reload, ...load } = useSelectionLoad(isWanted || isAskedFor ? language : undefined, () =>
    requireAnswer(fetchIdTypes(language)),
  );
  return {
    ...load,
    reload() {
      setIsAskedFor(true);
      reload();
    },
  };
}

/** Tells the document of an id number, once the list of documents is there. */
export function useIdTypesLogic({
  idNumber,
  limitedAcceptedIdTypes,
  canFetchOnMount = true,
  onCustomerIdChange,
}: {
  idNumber: string;
  limitedAcceptedIdTypes?: readonly IdTypeEnum[];
  canFetchOnMount?: boolean;
  /** Gets the document whenever it is another one, or none. */
  onCustomerIdChange?: (type?: IdTypeEnum) => void;
}) {
  const { language = LanguageEnum.EN } = getConfigs();
  const { result, isLoading, hasFailed, reload } = useIdTypesQuery(language, canFetchOnMount);
  const availableIds = mapIdTypeOptions(result ?? []);

  const getIdTypeFromIdNumber = (selectedIdNumber: string) => {
    const found = matchIdTypeByFirstDigit({ selectedIdNumber, availableIds });
    return found && (limitedAcceptedIdTypes?.includes(found.type) ?? true) ? found : undefined;
  };
  const associatedIdType = getIdTypeFromIdNumber(idNumber);

  const type = associatedIdType?.type;
  const tell = useEffectEvent(() => onCustomerIdChange?.(type));
  useEffect(() => tell(), [type]);

  return {
    associatedIdType,
    getIdTypeFromIdNumber,
    isSaudiId: associatedIdType?.id === '1',
    isLoading,
    hasError: hasFailed,
    onTryAgain: reload,
  };
}

/** The list of documents to choose from, and the one that was chosen or that the number tells. */
export function useSelfActivationIdsQuery({
  language,
  idNumber,
  isHookEnabled = true,
  selectedIdType,
  acceptedIdTypes,
}: {
  language: string;
  idNumber: string;
  isHookEnabled?: boolean;
  selectedIdType?: string;
  acceptedIdTypes?: readonly IdTypeEnum[];
}) {
  const { result, status, reload } = useIdTypesQuery(language, isHookEnabled);
  const idsArray = mapIdTypeNamedOptions(result ?? []);
  const selected = idsArray.find(({ id }) => id === selectedIdType);
  return {
    status,
    idsArray,
    idType: selected
      ? { type: selected.name, id: selected.id }
      : findIdType(idNumber, acceptedIdTypes),
    fetchAllIdTypes: reload,
  };
}
