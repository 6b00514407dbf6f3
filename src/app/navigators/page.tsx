import { lazy, useState, type ComponentType } from 'react';
import type { Page, PageProps } from './createRouteStack';

/**
 * A page whose code is loaded when it is first opened:
 * `page(() => import('../../pages/Private/Profile/MyProfile').then(({ MyProfile }) => MyProfile))`
 *
 * It can also be loaded ahead. It is drawn at once then, which React's `lazy` alone never does.
 */
export function page(importPage: () => Promise<ComponentType<PageProps>>) {
  const LaterPage = lazy(async () => ({ default: await importPage() }));
  let loadedPage: ComponentType<PageProps> | undefined;
  // Out here, since the React compiler would move it away from what it reads.
  const getPage = () => loadedPage ?? LaterPage;

  const OpenedPage: Page = (props) => {
    // The same one for as long as the page is open, or it would lose its state.
    const [ThisPage] = useState(getPage);
    return <ThisPage {...props} />;
  };
  const load = async () => {
    loadedPage = await importPage();
  };
  return Object.assign(OpenedPage, { load });
}
