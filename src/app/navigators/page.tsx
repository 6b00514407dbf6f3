import type { ComponentType } from 'react';
import { later } from '../../components/ErrorBoundary/later';
import type { PageProps } from './createRouteStack';

/**
 * A page whose code is loaded when it is first opened:
 * `page(() => import('../../pages/Private/Profile/MyProfile').then(({ MyProfile }) => MyProfile))`
 */
export const page = (importPage: () => Promise<ComponentType<PageProps>>) => later(importPage);
