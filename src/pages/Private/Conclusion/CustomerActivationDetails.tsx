/*
 * Lists the details of an activated line as a card of labelled rows. The rows follow the order of
 * SelfActivationSuccessFieldsEnum, not that of the data passed in, so a new member of the enum
 * becomes a row as soon as it has a value.
 */
import { View } from 'react-native';
import { SelfActivationSuccessFieldsEnum, SelfActivationSuccessLabels } from 'tavro_library';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles } from '../../../theme';

/**
 * The keys are the enum's values written as plain strings, so callers can pass an ordinary object
 * literal. An empty string counts as no value and drops its row, label included.
 */
interface CustomerActivationDetailsProps {
  /** Rows without a value are left out. */
  activationData: Partial<Record<`${SelfActivationSuccessFieldsEnum}`, string>>;
}

/** What is known of a line that was activated. */
export function CustomerActivationDetails({ activationData }: CustomerActivationDetailsProps) {
  const { t } = useTranslation();
  // The label style is shared by the heading and the row labels, so a change to it shows in both.
  const { card, label } = useStyles(styles);
  return (
    <View style={card}>
      <Typography type={TypographyType.P2} bold role="heading" align="left" style={label}>
        {t('self.activation.step.checkout.activated.detailsTitle')}
      </Typography>
      {Object.values(SelfActivationSuccessFieldsEnum).map((field) =>
        activationData[field] ? (
          <View key={field}>
            <Typography type={TypographyType.P3} bold align="left" numberOfLines={1} style={label}>
              {t(SelfActivationSuccessLabels(field))}
            </Typography>
            <Typography type={TypographyType.P2} align="left" selectable>
              {activationData[field]}
            </Typography>
          </View>
        ) : null,
      )}
    </View>
  );
}

const styles = createStyles(({ register }) => ({
  card: {
    gap: scale(16),
    width: '100%',
    padding: scale(24),
    borderRadius: scale(12),
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.1)',
    backgroundColor: register.card.background.primary,
  },
  label: { textTransform: 'uppercase' },
}));
