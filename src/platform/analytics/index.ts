/*
 * Hands events, screen views and the user's identity to the sandbox, without waiting for an
 * outcome.
 */
import { sendToSandbox } from '../sendToSandbox';

export const logAnalyticsEvent = (name: string, parameters?: Record<string, unknown>) =>
  void sendToSandbox('analytics/events', { name, parameters });

/**
 * The screen's name fills both parameters, as on phones.
 */
export const logScreenView = (screen: string) =>
  logAnalyticsEvent('screen_view', { screen_name: screen, screen_class: screen });

/** Whose events follow; nobody's without an id. */
export const setAnalyticsUser = (
  id: string | undefined,
  properties: Record<string, string | null>,
) => void sendToSandbox('analytics/user', { id, properties });
