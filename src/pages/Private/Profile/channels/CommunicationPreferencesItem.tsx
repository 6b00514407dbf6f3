/*
 * Draws the card of one channel: logo, texts and switch at the top, the connection and the drag
 * handle at the bottom. It holds no state of its own; switch and button report to the parent with
 * the channel's type, and what is drawn follows from card. Two things shape it most: whether the
 * channel is in use, and whether the parent gave a connect handler.
 */
import { type ReactNode } from 'react';
import { Image, View, type ImageSourcePropType } from 'react-native';
import {
  AssetRenditionEnum,
  ButtonStyleEnum,
  ImageParser as ContentPictures,
  MediumTypeEnum,
  type CommunicationChannelCard,
} from 'tavro_library';
import {
  DragIcon,
  EmailIconSquare,
  LightLogoSquare,
  SmsIconSquare,
  TwitterLight,
  WhatsappLight,
} from '../../../../assets';
import { Button } from '../../../../components/UI/Controls/Buttons/Button/Button';
import { Switch } from '../../../../components/UI/Controls/Switch/Switch';
import { ImageParser } from '../../../../components/UI/ImageParser/ImageParser';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { circle, Colors, createStyles, scale, useStyles } from '../../../../theme';

/**
 * Plain names for the enum's values, which serve as computed keys below.
 */
const { SMS, EMAIL, PUSH, TWITTER, WHATSAPP } = MediumTypeEnum;

/**
 * Used where a card has no iconUrl. Record asks for an entry per member of the enum, so a channel
 * added there doesn't compile until it has a picture and a colour here.
 */
const logos: Record<MediumTypeEnum, { picture: ImageSourcePropType; color: string }> = {
  [SMS]: { picture: SmsIconSquare, color: Colors.social.sms },
  [PUSH]: { picture: LightLogoSquare, color: Colors.social.tavro },
  [EMAIL]: { picture: EmailIconSquare, color: Colors.social.email },
  [WHATSAPP]: { picture: WhatsappLight, color: Colors.social.whatsapp },
  [TWITTER]: { picture: TwitterLight, color: Colors.social.twitter },
};

interface CommunicationPreferencesItemProps {
  card: CommunicationChannelCard;
  /**
   * Changes the colour of the border and nothing else here.
   */
  isDragged: boolean;
  /** Makes a picture what the card is dragged by. */
  drawHandle: (picture: ReactNode) => ReactNode;
  /**
   * Gets the state the switch should have next, whereas onPressConnectButton gets the connection
   * as it is now.
   */
  onToggleSwitch: (type: CommunicationChannelCard['type'], isEnabled: boolean) => void;
  /** Absent where connections can't be changed. */
  onPressConnectButton?:
    ((type: CommunicationChannelCard['type'], isConnected: boolean) => void) | undefined;
}

/** A channel by which the customer can be written to. */
export function CommunicationPreferencesItem({
  card: { type, title, description, iconUrl, isEnabled, isConnected, canConnect },
  isDragged,
  drawHandle,
  onToggleSwitch,
  onPressConnectButton,
}: CommunicationPreferencesItemProps) {
  const { t } = useTranslation();
  const drawn = useStyles(styles);
  // A channel that can't be connected counts as in use whatever isConnected says; one that can
  // counts only once it is connected. So canConnect true with isConnected false gives false, and
  // then neither the switch nor the drag icon is drawn.
  const isInUse = !canConnect || isConnected;
  // The bottom left has three outcomes. With a handler and canConnect there is the button; without
  // a handler, a channel not in use gets the hint; otherwise the place is empty, but its View
  // remains and keeps the handle at the end of the row. The handle likewise keeps its 56 by 56 box
  // when the icon is left out, so drawHandle gets a picture either way.
  return (
    <View style={[drawn.card, isDragged && drawn.dragged]}>
      <View style={drawn.top}>
        {iconUrl ? (
          <View style={drawn.logo}>
            <ImageParser
              renditions={[
                {
                  path: ContentPictures.parseRenditionImage(iconUrl),
                  rendition: AssetRenditionEnum.ORIGINAL,
                },
              ]}
              aspectRatio={1}
              style={drawn.picture}
            />
          </View>
        ) : (
          <View style={[drawn.logo, { backgroundColor: logos[type].color }]}>
            <Image source={logos[type].picture} resizeMode="contain" style={drawn.sign} />
          </View>
        )}
        <View style={drawn.texts}>
          <Typography type={TypographyType.L1} bold uppercase align="left" role="heading">
            {title}
          </Typography>
          {description ? (
            <Typography type={TypographyType.P3} weight="Regular" align="left">
              {description}
            </Typography>
          ) : null}
        </View>
        {isInUse && (
          <Switch
            value={isEnabled}
            onChange={(isOn) => onToggleSwitch(type, isOn)}
            accessibilityLabel={title}
          />
        )}
      </View>
      <View style={drawn.bottom}>
        <View style={[drawn.connection, !onPressConnectButton && drawn.hint]}>
          {!isInUse && !onPressConnectButton && (
            <Typography type={TypographyType.P3} weight="Regular" align="left">
              {t('profile.communicationPreferences.onlyOwnConnections')}
            </Typography>
          )}
          {canConnect && onPressConnectButton && (
            <Button
              title={t(
                isConnected
                  ? 'profile.communicationPreferences.options.action.connected'
                  : 'profile.communicationPreferences.options.action.connect',
              )}
              accessibilityLabel={t(
                isConnected ? 'accessibility.channel.disconnect' : 'accessibility.channel.connect',
                { name: title },
              )}
              variant={isConnected ? ButtonStyleEnum.Primary : ButtonStyleEnum.Tertiary}
              onPress={() => onPressConnectButton(type, isConnected)}
              style={drawn.button}
            />
          )}
        </View>
        {drawHandle(
          <View style={drawn.handle}>
            {isInUse && <Image source={DragIcon} resizeMode="contain" style={drawn.dragIcon} />}
          </View>,
        )}
      </View>
    </View>
  );
}

/**
 * Top and bottom are at least 105 and 70 high, which makes up the card's 175; longer texts make
 * the card higher. The later style in an array wins: dragged replaces the border colour of card,
 * and hint replaces the 50% width of connection, so its text can take the room it needs and still
 * shrink beside the handle.
 */
const styles = createStyles(({ myprofile: { communicationsPreferences }, text }) => ({
  card: {
    minHeight: scale(175),
    borderWidth: scale(1),
    borderRadius: scale(12),
    borderColor: communicationsPreferences.card.borderColor,
    backgroundColor: communicationsPreferences.card.background,
  },
  dragged: { borderColor: text.orange },
  top: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: scale(12),
    minHeight: scale(105),
    paddingVertical: scale(12),
    paddingHorizontal: scale(16),
  },
  logo: {
    ...circle(46),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  picture: { width: '100%' },
  sign: { width: scale(28), height: scale(28) },
  texts: { flex: 1, gap: scale(4) },
  bottom: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: scale(70),
    paddingStart: scale(16),
  },
  connection: { width: '50%' },
  hint: { width: 'auto', flexShrink: 1 },
  button: { width: '100%', marginVertical: 0 },
  handle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: scale(56),
    height: scale(56),
    marginEnd: scale(4),
  },
  dragIcon: { width: scale(20), height: scale(20), tintColor: text.midGrey },
}));
