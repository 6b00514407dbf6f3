import { useCallback } from 'react';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { useRequest } from '../foundation/useRequest';
import { type HelpPageContent, loadHelpPageContent } from './helpPageContent';

/** The help page, loaded when the unit says so. */
export function useHelpPageContent({ language }: { language: string }) {
  const { enableSpammerCaseSupport } = useFeatureTogglesContext();
  const { status, result, run, reset } = useRequest<HelpPageContent>();

  /** Gives the page to whoever asked, also when somebody has asked again since; nothing on failure. */
  const fetchHelpPageContent = useCallback(async () => {
    const page = loadHelpPageContent(language, enableSpammerCaseSupport);
    await run(() => page);
    return page.catch(() => undefined);
  }, [language, enableSpammerCaseSupport, run]);

  return { pageContent: result, fetchStatus: status, fetchHelpPageContent, resetStatus: reset };
}
