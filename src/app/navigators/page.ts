import { lazy, type ComponentType } from 'react';
import type { Page, PageProps } from './createRouteStack';

/**
 * A page whose code is loaded when it is first opened:
 * `page(() => import('../../pages/Private/Profile/MyProfile').then(({ MyProfile }) => MyProfile))`
 */
export const page = (load: () => Promise<ComponentType<PageProps>>): Page =>
  lazy(async () => ({ default: await load() }));
