import { useEffect } from 'react';
import { View } from 'react-native';
import { Typography, TypographyType } from '../../components/UI/Typography/Typography';
import { useIsLate } from '../../components/UI/useIsLate';
import { Loader } from '../../components/UI-V2/Loader/Loader';
import { hideSplash } from '../../platform/splash';
import { useTranslation } from '../../texts';
import { createStyles, scale, useStyles } from '../../theme';

/** After this time the start picture looks as if nothing went on behind it. */
const PATIENCE = 5000;

/** Takes the place of the start picture when the lines of the customer take long. */
export function LongStart() {
  const { t } = useTranslation();
  const { page } = useStyles(styles);
  const isLate = useIsLate(PATIENCE);
  useEffect(() => {
    if (isLate) hideSplash();
  }, [isLate]);
  if (!isLate) return null;
  return (
    <View style={page}>
      <Loader />
      <Typography type={TypographyType.P1} role="status">
        {t('error.network.slow')}
      </Typography>
    </View>
  );
}

const styles = createStyles(({ background }) => ({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(16),
    padding: scale(40),
    backgroundColor: background,
  },
}));
