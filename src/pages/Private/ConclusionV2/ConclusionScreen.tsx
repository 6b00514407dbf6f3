/*
 * Lays out the last page of a purchase as a scrolling area above a dock of buttons. The caller
 * passes the head of the page as children, for which ConclusionScreenDefaultContent is the
 * ready-made choice, and may add a record that PurchaseSummary draws below it. Nothing is kept or
 * fetched here: what is shown follows from the props.
 */
import { type ReactNode } from 'react';
import { Image, ScrollView, View, type ImageSourcePropType } from 'react-native';
import type { PurchaseSummaryRecord, RechargePurchaseSummaryRecord } from 'tavro_library';
import type { ButtonV2Props } from '../../../components/UI-V2/Button/Button';
import { ButtonDock } from '../../../components/UI-V2/ButtonDock/ButtonDock';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { TypographyTypeV2, TypographyV2 } from '../../../components/UI-V2/Typography/Typography';
import { createStyles, scale, useStyles } from '../../../theme';
import { PurchaseSummary } from './PurchaseSummary';

interface ConclusionScreenProps {
  children: ReactNode;
  /**
   * Without a record the summary is left out and the children stand alone in the scrolling area.
   */
  purchaseSummary?: PurchaseSummaryRecord | RechargePurchaseSummaryRecord;
  buttons?: ButtonV2Props[];
}

/** The page that ends a purchase of the second generation: how it went, what it was, what now. */
export function ConclusionScreen({
  children,
  purchaseSummary,
  buttons = [],
}: ConclusionScreenProps) {
  const { scroll, content } = useStyles(styles);
  return (
    <InsetsContainer>
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={scroll}
        contentContainerStyle={content}
      >
        {children}
        {purchaseSummary && <PurchaseSummary summary={purchaseSummary} />}
      </ScrollView>
      <ButtonDock orientation="vertical" buttonsList={buttons} />
    </InsetsContainer>
  );
}

interface ConclusionScreenDefaultContentProps {
  title: string;
  /**
   * Left out for undefined and for an empty string alike, so no padded blank line remains under
   * the title.
   */
  description?: string;
  icon: ImageSourcePropType;
}

/** The head of the page. */
export function ConclusionScreenDefaultContent({
  title,
  description,
  icon,
}: ConclusionScreenDefaultContentProps) {
  const { head, picture, line, secondLine } = useStyles(styles);
  return (
    <View style={head}>
      <Image source={icon} resizeMode="contain" style={picture} />
      <TypographyV2 type={TypographyTypeV2.H3} role="heading" aria-level={1} style={line}>
        {title}
      </TypographyV2>
      {description ? (
        <TypographyV2 type={TypographyTypeV2.BodyL} style={[line, secondLine]}>
          {description}
        </TypographyV2>
      ) : null}
    </View>
  );
}

/**
 * In content, flexGrow lets a short page fill the height, and space-between then pushes the
 * summary down to its lower end; a longer page just scrolls. The flex of scroll gives it the
 * height that the dock leaves over, which keeps the buttons in view.
 */
const styles = createStyles(({ V2 }) => ({
  scroll: { flex: 1 },
  content: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: scale(16),
    paddingHorizontal: '5%',
    paddingBottom: scale(16),
  },
  head: { alignItems: 'center' },
  picture: { width: scale(240), height: scale(240) },
  line: { textAlign: 'center' },
  secondLine: {
    paddingVertical: scale(8),
    paddingHorizontal: scale(24),
    color: V2.text.secondary,
  },
}));
