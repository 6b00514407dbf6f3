/*
 * Joins seven groups of routes into the one app that the gateway serves for accounts, all of them
 * over the same world.
 */
import { Hono } from 'hono';
import type { World } from '../world';
import { accountPlanHistoryServices } from './accountPlanHistory';
import { accountProductServices } from './accountProducts';
import { accountRegistrationServices } from './accountRegistration';
import { accountSharingServices } from './accountSharing';
import { accountTransferServices } from './accountTransfers';
import { accountUsageServices } from './accountUsage';
import { lineServices } from './lineServices';

/**
 * No group has a prefix of its own, so where two match the same method and path, the one listed
 * earlier answers.
 */
export const accountServices = (world: World) =>
  new Hono()
    .route('/', accountProductServices(world))
    .route('/', accountSharingServices(world))
    .route('/', accountUsageServices(world))
    .route('/', accountPlanHistoryServices(world))
    .route('/', accountRegistrationServices(world))
    .route('/', accountTransferServices(world))
    .route('/', lineServices(world));
