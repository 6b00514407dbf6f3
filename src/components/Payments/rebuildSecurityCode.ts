import { transformDigits } from '../Forms/transformDigits';

/**
 * The security code behind a field that shows only stars. Where one of several stars was replaced,
 * nobody can tell which, so the code starts anew.
 */
export function rebuildSecurityCode(code: string, shown: string) {
  const typed = transformDigits(shown);
  if (!shown.includes('*')) return typed;
  if (shown.length > code.length) return code + typed;
  return shown.length < code.length ? code.slice(0, shown.length) : '';
}
