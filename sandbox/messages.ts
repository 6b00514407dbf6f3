/*
 * Prepares messages for the app: it picks one language out of bilingual records, and files pushed
 * messages in the inbox.
 */
import { daysFrom } from './clock';
import type { InboxMessage, Push } from './records/messages';
import type { World } from './world';

/** Puts the texts of one language where a record has them in both. */
export function inLanguage(value: unknown, language: 'en' | 'ar'): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if (Array.isArray(value)) return value.map((each) => inLanguage(each, language));
  // Both keys must be there for a value to count as bilingual; other objects and lists are walked
  // through and rebuilt, so the record itself stays unchanged. For "en", { title: { en: 'Hi', ar:
  // 'Ahlan' } } becomes { title: 'Hi' }.
  if ('en' in value && 'ar' in value) return value[language];
  return Object.fromEntries(
    Object.entries(value).map(([key, each]) => [key, inLanguage(each, language)]),
  );
}

/** What is pushed to a number also lies in its inbox, once. */
export function keepPush({ model, clock }: World, msisdn: string, pushId?: string) {
  // Without an id, or with one the model doesn't know, nothing is found and the inbox stays as it
  // is.
  const push = model.pushes.find(({ id }) => id === pushId);
  if (push && !model.messages.some(({ id }) => id === push.id))
    model.messages.push(toInboxMessage(push, msisdn, clock.now()));
}

const toInboxMessage = (
  { id, category, characteristics, message }: Push,
  msisdn: string,
  now: Date,
): InboxMessage => {
  const { title, description, images, primaryButtonTarget, primaryButtonName } = message;
  return {
    id,
    msisdn,
    category,
    state: 'unread',
    createdAt: now.toISOString(),
    endsAt: daysFrom(now, 2),
    characteristics,
    body: {
      title,
      smallDescription: description,
      images,
      primaryButtonTarget,
      primaryButtonName,
    },
  };
};
