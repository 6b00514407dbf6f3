/*
 * Draws one entry of the points history as a list row and, once pressed, a modal with its details.
 * Both views take the same transaction object and share two helpers, one telling gains from other
 * entries and one writing the points, so they can't disagree. Whether the modal is open is state
 * of the row itself, so each row opens its own and the list above knows nothing of it.
 */
import { useState } from 'react';
import { Image, View } from 'react-native';
import type { MirelTransactionItem, Translate } from 'tavro_library';
import { IconSetChevronRight, MinusCircleIconV2, PlusCircleIconV2 } from '../../../../assets';
import { ClipboardButton } from '../../../../components/UI-V2/ClipboardButton/ClipboardButton';
import {
  InfoModal,
  ListItemInfoDescription,
  ListItemInfoTitle,
} from '../../../../components/UI-V2/InfoModal/InfoModal';
import { ListItem } from '../../../../components/UI-V2/List/ListItem/ListItem';
import { TypographyTypeV2, TypographyV2 } from '../../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../../texts';
import { ColorsV2, createStyles, mirrored, scale, useStyles } from '../../../../theme';

interface MirelDailyTransactionProps {
  transactionDetails: MirelTransactionItem;
  showDivider: boolean;
}

/**
 * The points come as text and are converted for the comparison. "50" and "+50" count as gained,
 * while "-20" and "0" do not. Text that isn't a plain number, such as "1,000", becomes NaN, and as
 * NaN is greater than nothing, it counts as not gained.
 */
const isGained = ({ points }: MirelTransactionItem) => Number(points) > 0;

/** Keeps the sign before the number within Arabic text, whose direction stays its own. */
const writePoints = (points: string, translate: Translate) =>
  `\u2066${points}\u2069 ${translate('mirel.page.history.points.label', { count: Number(points) })}`;

/** Points that came or went; a press tells all about them. */
export function MirelDailyTransaction({
  transactionDetails,
  showDivider,
}: MirelDailyTransactionProps) {
  const { t } = useTranslation();
  // Lives as long as the row is mounted. A row that the list drops while scrolling comes back
  // closed.
  const [isOpen, setIsOpen] = useState(false);
  const { icon, amount, points, gained, chevron } = useStyles(styles);
  const { transactionId, description, formattedTime } = transactionDetails;
  // Decides both the icon and the colour of the amount, so plus goes with green and minus with the
  // ordinary text colour.
  const hasGained = isGained(transactionDetails);
  return (
    <>
      <ListItem
        showDivider={showDivider}
        titleComponentProps={{ type: TypographyTypeV2.ButtonL }}
        item={{
          id: transactionId,
          title: description,
          description: formattedTime,
          leftElement: (
            <Image
              source={hasGained ? PlusCircleIconV2 : MinusCircleIconV2}
              resizeMode="contain"
              style={icon}
            />
          ),
          rightElement: (
            <View style={amount}>
              <TypographyV2 type={TypographyTypeV2.BodyL} style={[points, hasGained && gained]}>
                {writePoints(transactionDetails.points, t)}
              </TypographyV2>
              <Image source={IconSetChevronRight} resizeMode="contain" style={chevron} />
            </View>
          ),
          // Only opens. Closing is left to the modal's `onClose`, which sets the state back and
          // thereby unmounts the details.
          onClick: () => setIsOpen(true),
        }}
      />
      {isOpen && (
        <MirelTransactionDetails
          transactionDetails={transactionDetails}
          onClose={() => setIsOpen(false)}
        />
      )}
    </>
  );
}

interface MirelTransactionDetailsProps {
  transactionDetails: MirelTransactionItem;
  onClose: () => void;
}

/**
 * Mounted only while open, so its rows are not built for each entry of a long history.
 */
function MirelTransactionDetails({ transactionDetails, onClose }: MirelTransactionDetailsProps) {
  const { t } = useTranslation();
  const { transactionId, points, reference, formattedDate, formattedTime } = transactionDetails;
  // One entry for each line of the modal, in the order shown. Only the transaction id carries a
  // button; for the others `button` is undefined when the entries are taken apart below. The ids
  // need to differ from each other but are not shown.
  const rows = [
    {
      id: 'type',
      title: t('mirel.page.transaction.type.label'),
      value: isGained(transactionDetails)
        ? t('mirel.page.transaction.type.gain.label')
        : t('mirel.page.transaction.type.redemption.label'),
    },
    {
      id: 'points',
      title: t('mirel.page.transaction.points.label'),
      value: writePoints(points, t),
    },
    {
      id: 'reference',
      title: t('mirel.page.transaction.reference.label'),
      value: reference,
    },
    {
      id: 'transactionID',
      title: t('mirel.page.transaction.transactionId.label'),
      value: transactionId,
      button: <ClipboardButton textToCopy={transactionId} />,
    },
  ];
  return (
    <InfoModal
      title={t('mirel.page.transaction.title')}
      subtitle={`${formattedDate} • ${formattedTime}`}
      onClose={onClose}
      items={rows.map(({ id, title, value, button }) => ({
        id,
        title: <ListItemInfoTitle>{title}</ListItemInfoTitle>,
        description: <ListItemInfoDescription>{value}</ListItemInfoDescription>,
        descriptionRightElement: button,
        rightElement: <></>,
      }))}
    />
  );
}

/**
 * In the amount's style array `gained` comes after `points`, so its green overrides the text
 * colour; the `false` that stands there for other entries is ignored by React Native. `mirrored`
 * is spread last into the chevron, so it would win over a key set before it.
 */
const styles = createStyles(({ V2 }) => ({
  icon: { width: scale(24), height: scale(24), tintColor: V2.text.primary },
  amount: { flexDirection: 'row', alignItems: 'center' },
  points: { color: V2.text.primary },
  gained: { color: ColorsV2.green[500] },
  chevron: { width: scale(24), height: scale(24), tintColor: V2.text.primary, ...mirrored },
}));
