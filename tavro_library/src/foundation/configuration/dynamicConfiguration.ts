import { isRecord } from '../requests/answers';
import { ResponseStatusEnum } from '../requests/apiResponse';
import { ApiJourneyEnum } from '../requests/journeys';
import { httpGet } from '../requests/sendRequest';
import { buildServiceUrl } from '../requests/serviceUrl';

/** What the back end may change without a new build. */
export interface DynamicConfiguration {
  defaultBirthDayFor2Fa: string;
}

const fetchConfigurations = () =>
  httpGet<{ defaultBirthDayFor2Fa?: string }>(
    buildServiceUrl({ journey: ApiJourneyEnum.DeliveryContent, path: 'configurations' }),
    { answer: isRecord() },
  );

/** Nothing when the back end tells nothing that can be read; what was known before stays good then. */
export async function getDynamicConfiguration(): Promise<DynamicConfiguration | undefined> {
  const response = await fetchConfigurations();
  if (response.status === ResponseStatusEnum.ERROR) return undefined;
  try {
    // The ciphers are large, and nothing waits for this answer.
    const { decrypt } = await import('./decrypt');
    const defaultBirthDayFor2Fa = decrypt(response.data.defaultBirthDayFor2Fa);
    return defaultBirthDayFor2Fa ? { defaultBirthDayFor2Fa } : undefined;
  } catch {
    return undefined;
  }
}
