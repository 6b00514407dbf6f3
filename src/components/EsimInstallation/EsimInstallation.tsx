/*
 * Lays out a scrollable page of numbered instructions, with room for a heading and other content
 * above them and something at the foot. It keeps no state: what it shows comes from its props, and
 * the caller's `children` stand between heading and steps.
 */
import { type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { createStyles, scale, useStyles } from '../../theme';
import { BadgeV2 } from '../UI-V2/Badge/Badge';
import { ListItem } from '../UI-V2/List/ListItem/ListItem';
import { TypographyTypeV2, TypographyV2, TypographyWeight } from '../UI-V2/Typography/Typography';

/**
 * The `id` of an instruction is both its badge and its React key, so no two may share one.
 */
export interface EsimInstallationProps {
  /**
   * Left out or empty, it draws no heading.
   */
  title?: string;
  children?: ReactNode;
  /** What to do, step by step; the id is the number of the step. */
  instructions: readonly { id: string; title: string }[];
  /** Stands at the foot of the page. */
  bottomContent?: ReactNode;
}

/** Says how an eSIM comes onto a phone. */
export function EsimInstallation({
  title,
  children,
  instructions,
  bottomContent,
}: EsimInstallationProps) {
  const { column, heading } = useStyles(styles);
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={column}>
      <View>
        {title ? (
          <TypographyV2 type={TypographyTypeV2.H3} role="heading" aria-level={2} style={heading}>
            {title}
          </TypographyV2>
        ) : null}
        {children}
        {instructions.map(({ id, title: step }) => (
          <ListItem
            key={id}
            item={{
              id,
              title: step,
              leftElement: <BadgeV2 value={id} variant="new" />,
              rightElement: <></>,
            }}
            titleComponentProps={{
              type: TypographyTypeV2.BodyL,
              weight: TypographyWeight.Medium,
            }}
          />
        ))}
      </View>
      {bottomContent}
    </ScrollView>
  );
}

/**
 * `flexGrow` lets a short page fill the screen, so `space-between` pushes the foot to the bottom.
 * On a page longer than the screen the foot follows the steps after the gap and scrolls with them.
 */
const styles = createStyles(() => ({
  column: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: scale(24),
    paddingBottom: scale(24),
  },
  heading: { textAlign: 'center' },
}));
