/*
 * Shows the lines of an account as a wrapping row of avatars, or a picture with an invitation when
 * there are none. The number of lines is looked at first; the limit only adds a notice below
 * existing lines. So an empty account gets the invitation even with `subscriptionsLimitReached`
 * set.
 */
import { Image, StyleSheet, View } from 'react-native';
import { FirstSIMDark } from '../../../assets';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { AccountAvatar } from '../AccountAvatar/AccountAvatar';
import { Card } from '../Card/Card';
import { Typography, TypographyType } from '../Typography/Typography';

interface SubscriptionsCardProps {
  /** The lines of the account, each with its name and number. */
  subscriptions?: readonly { alias?: string | undefined; msisdn?: string | undefined }[];
  /** The account holds as many lines as it may. */
  subscriptionsLimitReached: boolean;
}

/** The lines that the account has already, or an invitation to add the first. */
export function SubscriptionsCard({
  subscriptions = [],
  subscriptionsLimitReached,
}: SubscriptionsCardProps) {
  const { t } = useTranslation();

  // Both branches use this for their text, so the limit and the invitation look alike. It takes a
  // translation key, not finished text.
  const drawNotice = (key: string) => (
    <Typography type={TypographyType.P2} weight="Regular" style={styles.notice}>
      {t(key)}
    </Typography>
  );

  // A line without a number gets its index as key, since several empty numbers would otherwise
  // share one. Numbers that are present have to differ from each other.
  return (
    <Card>
      <View style={styles.column}>
        {subscriptions.length > 0 ? (
          <>
            <View style={styles.lines}>
              {subscriptions.map(({ alias = '', msisdn = '' }, index) => (
                <AccountAvatar
                  key={msisdn || index}
                  account={{ label: alias, msisdn }}
                  accessibilityLabel={msisdn}
                />
              ))}
            </View>
            {subscriptionsLimitReached && drawNotice('register.maxSubscriptionsReached')}
          </>
        ) : (
          <>
            <Image source={FirstSIMDark} resizeMode="contain" style={styles.picture} />
            {drawNotice('register.firstSubscription')}
          </>
        )}
      </View>
    </Card>
  );
}

/**
 * No colour of the theme is needed here, so a plain style sheet does.
 */
const styles = StyleSheet.create({
  column: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    minHeight: scale(190),
    paddingVertical: scale(30),
  },
  lines: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: scale(24) },
  picture: { width: scale(48), height: scale(48) },
  notice: { marginTop: scale(30), paddingHorizontal: scale(20), letterSpacing: scale(1) },
});
