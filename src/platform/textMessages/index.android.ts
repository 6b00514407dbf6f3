import { requireOptionalNativeModule, type NativeModule } from 'expo';

type MessageListener = (text: string) => void;

declare class ConsentService extends NativeModule<{
  TVR_SMS_RETRIEVED: (event: { sms?: string }) => void;
}> {
  startNativeSmsListener(): Promise<void>;
  stopNativeSmsListener(): Promise<void>;
}

declare class RetrieverService extends NativeModule<{
  tavro_sms_event_success: (event: { message?: string }) => void;
  tavro_sms_event_timeout: () => void;
}> {
  startSmsListener(): Promise<void>;
}

// Builds that run without the app's own native code don't have them, and phones without Google's
// services refuse to start them. Codes are then typed.
const consent = requireOptionalNativeModule<ConsentService>('SmsUserConsent');
const retriever = requireOptionalNativeModule<RetrieverService>('SmsRetriever');

const nothing = () => {};

/** Hears of each message that its reader agrees to share with the app. */
export function onSharedMessage(listener: MessageListener): () => void {
  if (!consent) return nothing;
  const subscription = consent.addListener('TVR_SMS_RETRIEVED', ({ sms }) => {
    if (sms) listener(sms);
  });
  consent.startNativeSmsListener().catch(nothing);
  return () => {
    subscription.remove();
    consent.stopNativeSmsListener().catch(nothing);
  };
}

/** Hears of the next message that is addressed to the app itself. */
export function onNextOwnMessage(listener: MessageListener): () => void {
  if (!retriever) return nothing;
  const end = () => subscriptions.forEach((subscription) => subscription.remove());
  const subscriptions = [
    retriever.addListener('tavro_sms_event_success', ({ message }) => {
      end();
      if (message) listener(message);
    }),
    retriever.addListener('tavro_sms_event_timeout', end),
  ];
  retriever.startSmsListener().catch(nothing);
  return end;
}
