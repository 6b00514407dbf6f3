import { fetchRemoteValues } from '../../platform/remoteValues';

const BUTTON_COLOR = 'change_default_buttons_colors';
const SHOP_BANNER = 'new_shop_banner_url';

async function fetchValues() {
  const defaults = { [BUTTON_COLOR]: 'false', [SHOP_BANNER]: '' };
  const values = await fetchRemoteValues(defaults).catch((): Record<string, string> => ({}));
  return {
    isNotDefaultButton: values[BUTTON_COLOR] ?? '',
    isNotDefaultBanner: values[SHOP_BANNER] ?? '',
  };
}

let values: ReturnType<typeof fetchValues> | undefined;

/** What the operator changes from afar: fetched once, and the same for the whole run. */
export const setupRemoteConfig = () => (values ??= fetchValues());
