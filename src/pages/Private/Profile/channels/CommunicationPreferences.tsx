/*
 * Draws the list of channels with its save button, and with it the modal, the web page and the
 * notice that connecting a channel may need. Requests and state of the channels are left to
 * useProfileCommunicationPreferences, which gets setters to open a web page, switch loading and
 * report a result. A login on the web goes round like this: the hook gives an address,
 * CustomWebView shows it, takeCode picks the code from an address the page reports, and
 * onSubmitConnection hands it back to the hook.
 */
import { useState } from 'react';
import { View } from 'react-native';
import {
  useFeedbackOperations,
  useProfileCommunicationPreferences,
  type CommunicationPreferencesActionResult,
  type CommunicationPreferencesRecord,
} from 'tavro_library';
import { CustomWebView } from '../../../../components/CustomWebView/CustomWebView';
import { getURLParameterValues } from '../../../../components/CustomWebView/getURLParameterValues';
import { DraggableList } from '../../../../components/DraggableList/DraggableList';
import { Overlay } from '../../../../components/overlay/Overlay';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { ErrorSection } from '../../../../components/UI/ErrorSection/ErrorSection';
import { FeedbackOverlay } from '../../../../components/UI/FeedbackOverlay/FeedbackOverlay';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { EnvironmentConfig } from '../../../../settings';
import { useTranslation } from '../../../../texts';
import { scale } from '../../../../theme';
import { CommunicationPreferencesItem } from './CommunicationPreferencesItem';
import { CommunicationPreferencesModal } from './CommunicationPreferencesModal';
import { resolveFeedbackModalContent } from './resolveFeedbackModalContent';

/**
 * One value serves both the hook and the check in takeCode, so the address a login returns to and
 * the one waited for can't drift apart.
 */
const { SOCIAL_NETWORK_REDIRECT_URL: redirectUrl } = EnvironmentConfig;

interface CommunicationPreferencesProps {
  initialData: CommunicationPreferencesRecord;
  updateCommunicationPreferences: (record: CommunicationPreferencesRecord) => void;
}

/** The channels by which Tavro may write, in the customer's order. */
export function CommunicationPreferences(props: CommunicationPreferencesProps) {
  const { t, i18n } = useTranslation();
  // Switched by the hook through the callbacks below; isLoading itself reaches only the modal.
  const { isLoading, showLoading, hideLoading } = useFeedbackOperations();
  // Empty means that no page is open.
  const [webPage, setWebPage] = useState('');
  const [result, setResult] = useState<CommunicationPreferencesActionResult>();
  // The props bring initialData and the update function. setWebPage is given as it is: the address
  // the hook passes becomes the state, and that opens the overlay.
  const channels = useProfileCommunicationPreferences({
    ...props,
    language: i18n.language,
    redirectUrl,
    onWindowTransfer: setWebPage,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
    onActionFinish: setResult,
  });

  const closePage = () => setWebPage('');
  const takeCode = (address: string) => {
    // Pages of the login may have codes of their own.
    const twitterAuthCode =
      address.startsWith(redirectUrl) && getURLParameterValues('code', address);
    // Ends here for an address outside redirectUrl, for one without a code, and once the page is
    // closed, so an address that still comes in after the redraw submits nothing.
    if (!twitterAuthCode || !webPage) return;
    closePage();
    void channels.onSubmitConnection({ twitterAuthCode });
  };

  // Stands after the hooks, which must run in each render. The list and its save button aren't
  // drawn in this case, only the offer to load again.
  if (channels.hasAdditionalDataFetchError)
    return (
      <View style={{ marginTop: scale(60) }}>
        <ErrorSection image onReload={channels.retryAdditionalDataFetch} />
      </View>
    );
  // The type identifies a card throughout: it is the key of the list, and moving, switching and
  // connecting all name it, so it must be unique among the cards. Where canChangeConnections is
  // false the item gets no connect handler and leaves out its button.
  return (
    <>
      <DraggableList
        data={channels.communicationPreferences}
        getKey={({ type }) => type}
        getName={({ title }) => title}
        onMoveItem={({ type }, position) => channels.onChangeCardOrder(type, position)}
        renderItem={(card, isDragged, drawHandle) => (
          <CommunicationPreferencesItem
            card={card}
            isDragged={isDragged}
            drawHandle={drawHandle}
            onToggleSwitch={channels.onToggleSwitch}
            onPressConnectButton={
              channels.canChangeConnections
                ? (type, isConnected) => void channels.onPressConnectButton(type, isConnected)
                : undefined
            }
          />
        )}
        gap={scale(12)}
        header={
          <Typography
            type={TypographyType.P2}
            weight="Regular"
            align="left"
            style={{ marginBottom: scale(16) }}
          >
            {t('profile.communicationPreferences.info')}
          </Typography>
        }
        footer={
          <Button
            title={t('profile.saveLabel')}
            disabled={!channels.isSaveEnabled}
            onPress={() => void channels.onSaveChanges()}
            style={{ width: '100%', marginTop: scale(20) }}
          />
        }
        contentContainerStyle={{ padding: scale(20), paddingBottom: scale(40) }}
      />
      <CommunicationPreferencesModal
        otpModalData={channels.otpModalData}
        isShowingDisconnectModal={channels.isShowingDisconnectModal}
        isConnectingEmail={channels.isConnectingEmail}
        onSubmit={channels.onSubmitConnection}
        onCloseModal={channels.onCloseConnectModal}
        onConfirmDisconnection={channels.onConfirmDisconnection}
        onResendOtp={channels.onResendOtp}
        isLoading={isLoading}
      />
      {webPage !== '' && (
        <Overlay placement="fill" label={t('accessibility.webPage')} onBack={closePage}>
          <CustomWebView
            isVisible
            uri={webPage}
            onClose={closePage}
            customNavigationHandler={takeCode}
          />
        </Overlay>
      )}
      {result && (
        <FeedbackOverlay
          isVisible
          message={
            resolveFeedbackModalContent(result.action, result.actionStatus, t, result.type)
              .description
          }
          buttons={[{ label: t('modals.buttons.close'), action: () => {} }]}
          onClose={() => {
            // The notice's button has an empty action of its own; the notice ends here. The hook's
            // connection error is cleared along with result, whose undefined takes the overlay
            // away.
            channels.clearConnectionError();
            setResult(undefined);
          }}
        />
      )}
    </>
  );
}
