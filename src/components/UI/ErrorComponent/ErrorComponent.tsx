import { useRef, type ReactNode } from 'react';
import { Platform, ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import {
  AnalyticsEventNamesEnum,
  useAnalytics,
  useInit,
  type ButtonStyleEnum,
} from 'tavro_library';
import { useBackButton } from '../../../navigation';
import { createStyles, scale, useStyles } from '../../../theme';
import { Overlay } from '../../overlay/Overlay';
import { useCover } from '../../overlay/reach';
import { Button } from '../Controls/Buttons/Button/Button';
import { HeaderButton, HeaderButtonEnum } from '../Header/HeaderButton';
import { ALL_EDGES, SafeArea } from '../SafeArea/SafeArea';
import { TopAnimatedIcon } from '../TopAnimatedIcon/TopAnimatedIcon';
import { Typography, TypographyType } from '../Typography/Typography';
import { type SectionName } from './sectionName';

interface ErrorActionButton {
  title: string;
  action: () => void;
  /** The primary style when not given. */
  variant?: ButtonStyleEnum;
}

interface ErrorComponentProps {
  title?: string | undefined;
  /** A text, or a text with parts in styles of their own. */
  subtitle?: ReactNode;
  /** The message in the card. */
  actionTitle?: string | undefined;
  /** Buttons in the card, under its message. */
  actionTitleButtons?: ErrorActionButton[] | undefined;
  /** Buttons at the foot of the page. */
  actionButtons: ErrorActionButton[];
  illustration?: ReactNode;
  /**
   * Leads away from what keeps failing, by an arrow at the top and by the phone's own way back; for
   * pages whose buttons only try again.
   */
  onBack?: (() => void) | undefined;
  visible?: boolean;
  /** With this and `isNetworkMissing` the page is drawn only while both or neither are set. */
  isInitialAppError?: boolean;
  isNetworkMissing?: boolean;
  /** Covers the whole screen; else only the view that the page stands in. */
  coverScreen?: boolean;
  /** Where it happened, for the analytics. */
  section?: SectionName | undefined;
}

/** The page for a failure that a screen can't go on from. */
export function ErrorComponent({
  title,
  subtitle,
  visible = true,
  isInitialAppError = false,
  isNetworkMissing = false,
  coverScreen = false,
  section,
  ...content
}: ErrorComponentProps) {
  const texts = [title, subtitle].filter((text) => typeof text === 'string').filter(Boolean);
  const [label] = texts;
  useFailureEvent(texts, section);
  if (!visible || isInitialAppError !== isNetworkMissing) return null;

  const page = <ErrorPage title={title} subtitle={subtitle} {...content} />;
  return coverScreen ? (
    // Without a network nothing else that has failed is worth a page.
    <Overlay placement="fill" isOnTop={isNetworkMissing} label={label} onBack={content.onBack}>
      {page}
    </Overlay>
  ) : (
    <InPlace label={label}>
      {content.onBack && <PhoneBackButton onPress={content.onBack} />}
      {page}
    </InPlace>
  );
}

/** Covers what else the view holds that the page stands in. */
function InPlace({ label, children }: { label: string | undefined; children: ReactNode }) {
  const view = useRef<View>(null);
  useCover(view);
  return (
    <View
      ref={view}
      role="dialog"
      aria-modal
      accessibilityViewIsModal
      aria-label={label}
      style={inPlace.page}
    >
      {children}
    </View>
  );
}

function PhoneBackButton({ onPress }: { onPress: () => void }) {
  useBackButton(onPress);
  return null;
}

/** Tells the analytics once, also of a page that isn't visible yet. */
function useFailureEvent(texts: string[], section: SectionName | undefined) {
  const { logEvent, userProperties } = useAnalytics();
  const { user_id, account_name } = userProperties;
  useInit(() =>
    logEvent(AnalyticsEventNamesEnum.ENCOUNTERED_ERROR, {
      user_id,
      account_name,
      error_id: texts[0],
      error_section: section,
      error_message: texts.join('; '),
      error_type: 'Crash',
      platform: Platform.OS,
    }),
  );
}

type ErrorPageProps = Pick<
  ErrorComponentProps,
  | 'title'
  | 'subtitle'
  | 'actionTitle'
  | 'actionTitleButtons'
  | 'actionButtons'
  | 'illustration'
  | 'onBack'
>;

function ErrorPage({
  title,
  subtitle,
  actionTitle,
  actionTitleButtons,
  actionButtons,
  illustration,
  onBack,
}: ErrorPageProps) {
  const { scrolled, content, heading, card } = useStyles(styles);
  return (
    <SafeArea insets={ALL_EDGES}>
      {onBack && <HeaderButton type={HeaderButtonEnum.Back} action={onBack} />}
      <TopAnimatedIcon />
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={scrolled}
      >
        <View style={content}>
          <View role="alert">
            {title ? (
              <Typography
                type={TypographyType.H2}
                weight="Regular"
                role="heading"
                align="left"
                letterSpacing={scale(1)}
                style={heading}
              >
                {title}
              </Typography>
            ) : null}
            <Typography
              type={TypographyType.H5}
              weight="Regular"
              align="left"
              letterSpacing={scale(1)}
            >
              {subtitle}
            </Typography>
          </View>
          {illustration}
          <View style={card}>
            <Typography type={TypographyType.P2} weight="Regular" letterSpacing={scale(1)}>
              {actionTitle}
            </Typography>
            <ActionButtons buttons={actionTitleButtons} style={inPlace.cardButton} />
          </View>
        </View>
        <ActionButtons buttons={actionButtons} />
      </ScrollView>
    </SafeArea>
  );
}

interface ActionButtonsProps {
  buttons?: ErrorActionButton[] | undefined;
  style?: ViewStyle;
}

const ActionButtons = ({ buttons = [], style }: ActionButtonsProps) =>
  buttons.map(({ title, action, variant }, position) => (
    <Button key={position} title={title} variant={variant} onPress={action} style={style} />
  ));

const inPlace = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, zIndex: 1 },
  cardButton: { width: '100%' },
});

const styles = createStyles((theme) => ({
  scrolled: { flexGrow: 1, paddingTop: scale(35), paddingBottom: scale(30) },
  content: { flexGrow: 1, gap: scale(24), margin: scale(30) },
  heading: { marginBottom: scale(10) },
  card: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: scale(110),
    paddingVertical: scale(30),
    paddingHorizontal: scale(20),
    borderRadius: scale(8),
    backgroundColor: theme.error.card.background,
  },
}));
