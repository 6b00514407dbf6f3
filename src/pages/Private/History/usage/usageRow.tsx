/*
 * Renders one usage record for the history lists, as a part that is in sight and a part for the
 * opened row. The two exported functions are plain render callbacks that wrap components, because
 * those components use hooks. Both parts turn the filled fields of the record into RowLine
 * elements and leave out the others. Plan descriptions are HTML and go through a parser that is
 * loaded on demand, with paragraphs drawn by a renderer of this module.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HistoryFilterValueEnum, type UsageHistoryItem } from 'tavro_library';
import { later } from '../../../../components/ErrorBoundary/later';
import type { HtmlRenderers } from '../../../../components/UI/HTMLParser/HtmlContent';
import { Typography, TypographyType } from '../../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { scale, useTheme } from '../../../../theme';
import { HistoryRow, RowAmount, RowLine, RowTime, RowTitle } from '../HistoryRow';
import { ContentType, getColorFromProps, getTitleColor } from '../itemLooks';

/** Only opened rows need it, and it brings a lot along. */
const HTMLParser = later(() =>
  import('../../../../components/UI/HTMLParser/HTMLParser').then(({ HTMLParser }) => HTMLParser),
);

/** What is always in sight of something that was used. */
export const renderItemContent = (item: UsageHistoryItem) => <UsageContent item={item} />;

/** What an opened row shows besides. */
export const renderItemExpandedContent = (item: UsageHistoryItem) => <UsageDetails item={item} />;

/**
 * Tells whether there is a number worth showing: null, '' and 0 fail the first test, '0' and
 * '0.00' the second. Text that is no number passes, since NaN !== 0. The result is a real boolean,
 * so `&&` in JSX never leaves a bare 0 behind, which React Native can't render outside a text
 * element.
 */
const hasValue = (value: unknown) => Boolean(value) && Number(value) !== 0;

function UsageContent({ item }: { item: UsageHistoryItem }) {
  const { t } = useTranslation();
  const { theme } = useTheme();
  const color = getTitleColor(theme, item);
  const { originPhoneNumber, data, unit, channel, initialBalance, remainderBalance } = item;
  // Joins a value and its unit, leaving out what is empty: 5 and 'GB' give '5 GB', and 5 without a
  // unit gives '5'. A numeric 0 would be dropped too and leave just the unit, which is why the
  // balances are tested with hasValue first.
  const measure = (value: unknown) => [value, unit].filter(Boolean).join(' ');
  // The order here is the order on screen. Entries without a value stay in the array and render as
  // null, so each line keeps its position, and with it its React key, when another one is missing.
  const lines = [
    { value: data?.unit, description: 'historyPage.usage.usage' },
    { value: channel, description: 'historyPage.usage.channel' },
    { value: data?.amount && measure(data.amount), description: 'historyPage.usage.usage' },
    {
      value: hasValue(initialBalance) && measure(initialBalance),
      description: 'historyPage.usage.balanceBefore',
    },
    {
      value: hasValue(remainderBalance) && measure(remainderBalance),
      description: 'historyPage.usage.balanceAfter',
    },
  ];
  // A cost of zero shows no amount at all, not even the currency.
  return (
    <HistoryRow
      end={
        <>
          {item.time ? <RowTime time={item.time} color={color} /> : null}
          {hasValue(item.cost) && <RowAmount unit={t('currency.SAR')} value={item.cost} />}
        </>
      }
    >
      <RowTitle type={item.type} label={item.typeLabel} color={color} />
      {originPhoneNumber && (
        <RowLine
          icon={ContentType.NUMBEROUT}
          label={originPhoneNumber}
          description={item.originCountry}
        />
      )}
      {lines.map(({ value, description }, position) =>
        value ? (
          <RowLine
            key={position}
            icon={ContentType.USAGE}
            label={String(value)}
            description={t(description)}
          />
        ) : null,
      )}
    </HistoryRow>
  );
}

function UsageDetails({ item }: { item: UsageHistoryItem }) {
  const { t } = useTranslation();
  const { destinationPhoneNumber, destinationCountry, voice, associatedPlans, type } = item;
  // The destination needs both its number and its country to appear. The test for VAS comes before
  // associatedPlans is read, so a VAS record may lack that array; a record of another type must
  // have it, if only empty.
  return (
    <View>
      {destinationPhoneNumber && destinationCountry && (
        <RowLine
          icon={ContentType.NUMBERIN}
          label={destinationPhoneNumber}
          description={destinationCountry}
        />
      )}
      {voice?.duration && (
        <RowLine
          icon={ContentType.DURATION}
          label={voice.duration}
          description={t('historyPage.usage.duration')}
        />
      )}
      {type !== HistoryFilterValueEnum.VAS &&
        associatedPlans.map(({ label, description }, position) => (
          <View key={position}>
            <RowLine icon={ContentType.PLAN} label={label ?? ''} />
            {description && (
              <View style={styles.plan}>
                <HTMLParser html={description} customRenderers={renderers} />
              </View>
            )}
          </View>
        ))}
    </View>
  );
}

/**
 * A component of its own because it reads the theme with a hook, which the plain function in the
 * renderers table could not do. Long paragraphs are cut off after three lines.
 */
function Paragraph({ children }: { children: ReactNode }) {
  const { theme } = useTheme();
  return (
    <Typography
      type={TypographyType.P2}
      align="left"
      numberOfLines={3}
      color={getColorFromProps({ theme })}
    >
      {children}
    </Typography>
  );
}

/**
 * Kept at module level so that the parser gets the same object on each render. UsageDetails stands
 * above it, but reads it only while rendering, when the module has been set up.
 */
const renderers: HtmlRenderers = {
  p: (_, children, __, { key }) => <Paragraph key={key}>{children}</Paragraph>,
};

const styles = StyleSheet.create({ plan: { paddingStart: scale(8) } });
