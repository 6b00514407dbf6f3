/*
 * Lays out one step of a flow: a top bar, then the step's content in a container inside a view
 * that makes way for the keyboard. The bar receives its title, subtitle and icon unchanged through
 * the rest props, while the back handler is taken out of them because it is needed twice. The
 * heading is a separate component that a step places among its children.
 */
import type { ComponentProps, ReactNode } from 'react';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { PageV2ContentContainer } from '../../../components/UI-V2/PageV2ContentContainer/PageV2ContentContainer';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../components/UI-V2/Typography/Typography';
import { KeyboardAvoidingView } from '../../../components/UI/KeyboardAvoidingView/KeyboardAvoidingView';
import { useBackButton } from '../../../navigation';
import { createStyles, scale, useStyles } from '../../../theme';

interface StepPageProps extends Pick<
  ComponentProps<typeof TopNavigation>,
  'title' | 'subtitle' | 'iconSource'
> {
  /** The button at the top, and that of the phone. */
  onBack: () => void;
  children?: ReactNode;
}

/** A page on the way to a number. */
export function StepPage({ onBack, children, ...bar }: StepPageProps) {
  // The same handler serves the phone's back button and the bar's, so both ways back do the same
  // thing.
  useBackButton(onBack);
  return (
    <InsetsContainer>
      <TopNavigation {...bar} onBackPress={onBack} />
      <KeyboardAvoidingView>
        <PageV2ContentContainer>{children}</PageV2ContentContainer>
      </KeyboardAvoidingView>
    </InsetsContainer>
  );
}

export const StepTitle = ({ children }: { children: string }) => (
  <TypographyV2
    type={TypographyTypeV2.H3}
    weight={TypographyWeight.Bold}
    role="heading"
    style={useStyles(styles).title}
  >
    {children}
  </TypographyV2>
);

/**
 * The vertical margin belongs to the title, so a step need not add its own space around it.
 */
const styles = createStyles(({ V2 }) => ({
  title: { marginVertical: scale(16), color: V2.text.primary, textAlign: 'left' },
}));
