import { useRef, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { PAYFORT_3DSECURE_SUCCESS_RESPONSE_CODE, type PayfortResponse } from 'tavro_library';
import { CloseIcon } from '../../assets';
import { useStay } from '../../navigation';
import { WebView } from '../../platform/webView';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles } from '../../theme';
import { Touchable } from '../UI/Controls/Touchable/Touchable';
import { EnumBackdropOpacity, Modal } from '../UI/Modal/Modal';
import { Loader } from '../UI-V2/Loader/Loader';
import { readPayfortValues, SEND_PAYFORT_VALUES } from './payfortValues';

interface PayfortThreeDSecureWebViewProps {
  threeDSecureUrl?: string | undefined;
  /** Called once, with what the gateway says; with nothing when its page can't be loaded. */
  onPaymentValidationComplete: (answer?: PayfortResponse, responseCode?: string) => void;
}

/** The page on which the bank asks its customer. */
function PayfortThreeDSecureWebView({
  threeDSecureUrl,
  onPaymentValidationComplete,
}: PayfortThreeDSecureWebViewProps) {
  const { t } = useTranslation();
  const { loading } = useStyles(styles);
  const [isLoading, setLoading] = useState(true);
  const isComplete = useRef(false);
  if (!threeDSecureUrl) return null;

  const complete = (answer?: PayfortResponse) => {
    if (isComplete.current) return;
    isComplete.current = true;
    const isApproved = answer?.status === PAYFORT_3DSECURE_SUCCESS_RESPONSE_CODE;
    onPaymentValidationComplete(answer, isApproved ? undefined : answer?.response_code);
  };

  return (
    <>
      <WebView
        label={t('accessibility.bankPage')}
        source={{ address: threeDSecureUrl }}
        scriptAfterLoad={SEND_PAYFORT_VALUES}
        onMessage={(message) => {
          const answer = readPayfortValues(message);
          if (answer?.status) complete(answer);
        }}
        onLoad={() => setLoading(false)}
        onLoadError={() => complete()}
      />
      {isLoading && (
        <View style={loading}>
          <Loader />
        </View>
      )}
    </>
  );
}

interface ThreeDSecureModalProps {
  showThreeDSecureForm: boolean;
  threeDSecureUrl?: string | undefined;
  submitSecure3DSecureResult: (isSuccess: boolean, responseCode?: string) => unknown;
  /** The customer doesn't want to go on: the `reload` of the payment. */
  onCloseThreeDSecure: () => unknown;
}

/** Where the bank's customer agrees to a payment by card, or leaves it. */
export function ThreeDSecureModal({
  showThreeDSecureForm,
  threeDSecureUrl,
  submitSecure3DSecureResult,
  onCloseThreeDSecure,
}: ThreeDSecureModalProps) {
  const { t } = useTranslation();
  const { page, close, icon } = useStyles(styles);
  const leave = () => void onCloseThreeDSecure();
  // Whoever agrees in the bank's own app and comes back by a link finds the payment here.
  useStay(showThreeDSecureForm);
  return (
    <Modal
      isVisible={showThreeDSecureForm}
      height={80}
      backdropOpacity={EnumBackdropOpacity.Medium}
      onBackButtonPress={leave}
      accessibilityLabel={t('accessibility.bankPage')}
    >
      <View style={page}>
        <Touchable label={t('accessibility.close')} onPress={leave} style={close}>
          <Image source={CloseIcon} resizeMode="contain" style={icon} />
        </Touchable>
        <PayfortThreeDSecureWebView
          // Another payment has a page of its own, to be heard anew.
          key={threeDSecureUrl}
          threeDSecureUrl={threeDSecureUrl}
          onPaymentValidationComplete={(answer, responseCode) => {
            const isSuccess = answer?.status === PAYFORT_3DSECURE_SUCCESS_RESPONSE_CODE;
            void submitSecure3DSecureResult(isSuccess, responseCode);
          }}
        />
      </View>
    </Modal>
  );
}

const styles = createStyles((theme) => ({
  page: { flex: 1 },
  // What has come of the page can be pressed already.
  loading: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  close: {
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(56),
    height: scale(56),
  },
  icon: { width: scale(16), height: scale(16), tintColor: theme.text.black },
}));
