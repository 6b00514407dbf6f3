import { useCallback } from 'react';
import { useRequest } from '../foundation/useRequest';
import { type HelpPageContent, loadHelpPageContent } from './helpPageContent';

/** The help page, loaded when the unit says so. */
export function useHelpPageContent({ language }: { language: string }) {
  const { status, result, run, reset } = useRequest<HelpPageContent>();

  /** Gives the page to whoever asked, also when somebody has asked again since; nothing on failure. */
  const fetchHelpPageContent = useCallback(async () => {
    const page = loadHelpPageContent(language);
    await run(() => page);
    return page.catch(() => undefined);
  }, [language, run]);

  return { pageContent: result, fetchStatus: status, fetchHelpPageContent, resetStatus: reset };
}
