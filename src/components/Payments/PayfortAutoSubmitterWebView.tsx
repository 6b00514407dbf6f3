import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import {
  getConfigs,
  isCardTaken,
  parseUrlForQueryStringParams,
  type PayfortResponse,
} from 'tavro_library';
import { WebView, type WebNavigation } from '../../platform/webView';
import { readPayfortValues, SEND_PAYFORT_VALUES } from './payfortValues';

interface PayfortAutoSubmitterWebViewProps {
  /** The page that takes the card to the gateway. A new page needs a new view. */
  html: string;
  /** Called once: with the gateway's answer, or with the code of its refusal where it gave one. */
  onPayfortAuthorizationComplete: (answer?: PayfortResponse, responseCode?: string) => void;
}

/** Takes a card to the gateway and comes back with its answer, out of sight. */
export function PayfortAutoSubmitterWebView({
  html,
  onPayfortAuthorizationComplete,
}: PayfortAutoSubmitterWebViewProps) {
  const isComplete = useRef(false);

  const complete = (answer?: PayfortResponse, responseCode?: string) => {
    if (isComplete.current) return;
    isComplete.current = true;
    onPayfortAuthorizationComplete(answer, responseCode);
  };

  const giveUp = useEffectEvent(() => complete());
  useEffect(() => {
    const timer = setTimeout(() => giveUp(), getConfigs().timeoutRequestsInMilliseconds);
    return () => clearTimeout(timer);
  }, []);

  const follow = ({ address, isFormSubmission }: WebNavigation) => {
    const { purchaseReturnUrl, testPaymentPage, productionPaymentPage } =
      getConfigs().payfort ?? {};
    const answer = parseUrlForQueryStringParams(address);
    const isAt = (page?: string) => Boolean(page && address.includes(page));
    // Not every phone tells what led to a page. Where one doesn't, only a success is taken from the
    // address; of a failure the page itself tells.
    if (isAt(purchaseReturnUrl) && isFormSubmission !== false && isCardTaken(answer))
      complete(answer);
    else if (isFormSubmission === false && (isAt(testPaymentPage) || isAt(productionPaymentPage)))
      complete(undefined, answer.response_code);
  };

  const hear = (message: string) => {
    const answer = readPayfortValues(message);
    if (isCardTaken(answer)) complete(answer);
    else complete(undefined, answer?.response_code);
  };

  return (
    <View aria-hidden style={{ width: 0, height: 0, overflow: 'hidden' }}>
      <WebView
        label=""
        source={{ html }}
        scriptAfterLoad={SEND_PAYFORT_VALUES}
        onNavigate={follow}
        onMessage={hear}
        onLoadError={() => complete()}
        onServerError={() => complete()}
      />
    </View>
  );
}
