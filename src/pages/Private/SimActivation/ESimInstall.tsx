/*
 * Offers two ways to bring an eSIM onto a phone: installing it directly, where the phone supports
 * that, or showing its code as a QR code to scan or share. The code comes from the parameters of
 * the screen, is decoded, and becomes the key of the component that holds the state. The chosen
 * method opens a modal, in which a failed direct installation can lead over to the QR code. A
 * successful one closes the modal and opens a sheet that asks the user whether the eSIM has
 * arrived.
 */
import { useState } from 'react';
import { Image, ScrollView, type ImageSourcePropType } from 'react-native';
import { ButtonSize, ButtonType } from 'tavro_library';
import { EsimIcon, QrCodeDownload, ShareIconV2 } from '../../../assets';
import { EsimInstallationQrCode } from '../../../components/EsimInstallation/EsimInstallationQrCode';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { ListItem } from '../../../components/UI-V2/List/ListItem/ListItem';
import { ModalV2 } from '../../../components/UI-V2/Modal/Modal';
import {
  Notification,
  NotificationStateTypes,
} from '../../../components/UI-V2/NotificationComponent/Notification';
import { ToastType } from '../../../components/UI-V2/Toast/Toast';
import { useToast } from '../../../components/UI-V2/Toast/useToast';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { Spinner } from '../../../components/UI/Spinner/Spinner';
import { AppStackScreensEnum, navigate, useScreenParams } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';
import { EsimInstallationNative } from './EsimInstallationNative';
import { EsimUserConfirmationBottomSheet } from './EsimUserConfirmationBottomSheet';
import { useEsimManager } from './useEsimManager';
import { useQrCodeSave } from './useQrCodeSave';

/** Links bring the code encoded, and no code has a percent sign of its own. */
function decode(activationCode = '') {
  // 'LPA%3A1%24a%24b' becomes 'LPA:1$a$b', and a code that is already plain comes out unchanged,
  // as it has no percent sign to decode. A missing code becomes an empty string, for which the
  // page shows its error notice.
  try {
    return decodeURIComponent(activationCode);
  } catch {
    // decodeURIComponent throws on a broken sequence, such as a percent sign at the very end. The
    // code is then used as it came, and the page doesn't fail while rendering.
    return activationCode;
  }
}

/**
 * Brings the eSIM of an activation code onto this phone or another one. The link to the next one leads to
 * the same page, on which nothing is said any more of the one before.
 */
export function ESimInstall() {
  const activationCode = decode(useScreenParams<'ESimInstallation'>().activationCode);
  // Another key makes React mount a new Installation, which resets the method and the confirmation
  // sheet together. Decoding first means that the encoded and the plain form of one code give the
  // same key and reset nothing.
  return <Installation key={activationCode} activationCode={activationCode} />;
}

function Installation({ activationCode }: { activationCode: string }) {
  const { t } = useTranslation();
  const { content, heading } = useStyles(styles);
  const { isEsimSupported, hasCheckedEsimSupport } = useEsimManager();
  // Undefined means that no modal is open. Going from 'native' to 'qrCode' exchanges the content
  // within the modal that is already open.
  const [method, setMethod] = useState<'native' | 'qrCode'>();
  // Held here and not in the content of the modal, since that content is gone by the time the
  // sheet opens.
  const [isConfirming, setIsConfirming] = useState(false);
  const close = () => setMethod(undefined);

  // Until the support is known, neither way is offered; otherwise the direct option could turn up
  // above the other one while the user is about to press. This return has to stay below the hooks.
  if (!hasCheckedEsimSupport)
    return (
      <InsetsContainer>
        <Spinner />
      </InsetsContainer>
    );
  return (
    <>
      <InsetsContainer>
        <TopNavigation
          title={t('esim.install.page.title')}
          onBackPress={() =>
            navigate(AppStackScreensEnum.APP, { screen: AppStackScreensEnum.SHOP_STACK })
          }
        />
        <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={content}>
          {activationCode ? (
            <>
              <Notification
                isOpen
                notificationState={NotificationStateTypes.SUCCESS}
                title={t('esim.install.page.notification.title')}
                description={t('esim.install.page.notification.description')}
              />
              <TypographyV2
                type={TypographyTypeV2.H3}
                role="heading"
                aria-level={2}
                style={heading}
              >
                {t('esim.install.page.subtitle')}
              </TypographyV2>
              {isEsimSupported && (
                <Method
                  id="install"
                  title={t('esim.install.options.direct.title')}
                  description={t('esim.install.options.direct.description')}
                  picture={EsimIcon}
                  onPress={() => setMethod('native')}
                />
              )}
              <Method
                id="download"
                title={t('esim.install.options.qrCode.title')}
                description={t('esim.install.options.qrCode.description')}
                picture={QrCodeDownload}
                onPress={() => setMethod('qrCode')}
              />
            </>
          ) : (
            <Notification
              isOpen
              notificationState={NotificationStateTypes.ERROR}
              title={t('esim.install.page.noCode.title')}
              description={t('esim.install.page.noCode.description')}
            />
          )}
        </ScrollView>
      </InsetsContainer>
      {method && (
        <ModalV2 title={t('esim.install.modal.header')} onClose={close}>
          {method === 'native' ? (
            <EsimInstallationNative
              activationCode={activationCode}
              onGoToQRCode={() => setMethod('qrCode')}
              onCloseThroughUserAction={() => {
                // Both updates belong together: the modal has to make way for the sheet, which is
                // drawn outside it and so outlasts it.
                close();
                setIsConfirming(true);
              }}
            />
          ) : (
            <QrCodeContent activationCode={activationCode} />
          )}
        </ModalV2>
      )}
      <EsimUserConfirmationBottomSheet
        isEsimInstalledUserConfirmationOpen={isConfirming}
        setIsEsimInstalledUserConfirmationOpen={setIsConfirming}
      />
    </>
  );
}

/**
 * The id, title and description go on to the list item under these same names, so renaming one of
 * them here means mapping it in Method.
 */
interface MethodProps {
  id: string;
  title: string;
  description: string;
  picture: ImageSourcePropType;
  onPress: () => void;
}

/**
 * What is left after taking out the picture and the handler is spread into the item. A property
 * added to MethodProps therefore reaches ListItem too, unless it is taken out here.
 */
function Method({ picture, onPress, ...texts }: MethodProps) {
  const { method, icon } = useStyles(styles);
  return (
    <ListItem
      item={{
        ...texts,
        leftElement: <Image source={picture} resizeMode="contain" style={icon} />,
        onClick: onPress,
      }}
      titleComponentProps={{ type: TypographyTypeV2.ButtonL }}
      style={method}
    />
  );
}

/**
 * Drawn only while the modal shows the QR code. It adds sharing to the code and tells in a toast
 * how that went.
 */
function QrCodeContent({ activationCode }: { activationCode: string }) {
  const { t } = useTranslation();
  const { showToast } = useToast();
  // The outcome arrives through these two callbacks, which is why the button below can drop the
  // promise of onShareQrCode.
  const { onShareQrCode } = useQrCodeSave({
    onErrorCallback: () =>
      showToast({
        type: ToastType.ERROR,
        title: t('esim.install.qrCode.toast.error.title'),
        message: t('esim.install.qrCode.toast.error.message'),
      }),
    onSuccessCallback: () =>
      showToast({ type: ToastType.SUCCESS, title: t('esim.install.qrCode.toast.success.title') }),
  });
  return (
    <EsimInstallationQrCode
      title={t('esim.install.qrCode.title')}
      activationCode={activationCode}
      instructions={[
        { id: '1', title: t('esim.install.qrCode.instruction1') },
        { id: '2', title: t('esim.install.qrCode.instruction2') },
      ]}
      bottomContent={
        <ButtonV2
          title={t('esim.install.qrCode.share.button')}
          size={ButtonSize.Large}
          buttonType={ButtonType.Secondary}
          rightIcon={ShareIconV2}
          onPress={() =>
            void onShareQrCode({ activationCode, shareMessage: t('esim.install.qrCode.share') })
          }
        />
      }
    />
  );
}

/**
 * The border takes its colour from the theme, so these styles are made by a function of the theme
 * and read through useStyles, in the page as well as in Method.
 */
const styles = createStyles(({ V2: { border } }) => ({
  content: { gap: scale(16), paddingHorizontal: '5%', paddingVertical: scale(16) },
  heading: { marginTop: scale(8) },
  method: {
    paddingHorizontal: scale(16),
    borderWidth: scale(1),
    borderColor: border.secondary,
  },
  icon: { width: scale(40), height: scale(40) },
}));
