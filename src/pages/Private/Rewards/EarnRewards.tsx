/*
 * Lists up to two shortcuts, each with its own condition. The game needs both the games kit and a
 * token in the session, and pressing it hands the session's access data to loadGame. The
 * invitation shortcut navigates to the rewards screen unless a feature toggle hides it. Both are
 * drawn by RewardShortcut, which fixes the look they share.
 */
import { type ComponentProps } from 'react';
import { View } from 'react-native';
import { getGamesAccess, useFeatureTogglesContext, useSession } from 'tavro_library';
import { GiftIcon, UserIcon } from '../../../assets';
import { Shortcut } from '../../../components/Shortcut/Shortcut';
import { NavigationHeaderTitle } from '../../../components/UI/NavigationHeaderTitle/NavigationHeaderTitle';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { AppStackScreensEnum, navigate } from '../../../navigation';
import { hasGamesKit, loadGame } from '../../../platform/games';
import { useTranslation } from '../../../texts';
import { createStyles, scale, useStyles, useTheme } from '../../../theme';

/** The ways to earn rewards. */
export function EarnRewards({ customBack }: { customBack?: () => void }) {
  const { t, i18n } = useTranslation();
  const { session } = useSession();
  // The toggle is worded negatively: the invitation shortcut shows while it is false or not set.
  const { enableHideMgmFunctions } = useFeatureTogglesContext();
  const { input, V2 } = useTheme().theme;

  // Works out the access data when pressed rather than when drawn, from the session of the latest
  // render.
  const play = () => {
    const { msisdn, apimUrl, authorizationToken, clientToken } = getGamesAccess(session);
    // The game gets the language code in capitals, so 'en' is passed as 'EN'.
    const language = i18n.language.toUpperCase();
    // The arguments go by position, so their order must stay in step with loadGame.
    loadGame(msisdn, apimUrl, '1', language, authorizationToken, '', clientToken);
  };
  return (
    <SafeArea insets={['top']}>
      <View style={useStyles(styles).page}>
        <NavigationHeaderTitle
          sameLine
          title={t('header.sideNavigation.earnRewards.pageTitle')}
          customBack={customBack}
        />
        {hasGamesKit && session.requestsToken.token ? (
          <RewardShortcut
            source={GiftIcon}
            title={t('earnRewards.playAndEarn.title')}
            description={t('earnRewards.playAndEarn.description')}
            backgroundColor={input.background}
            onPress={play}
          />
        ) : null}
        {!enableHideMgmFunctions && (
          <RewardShortcut
            source={UserIcon}
            title={t('earnRewards.inviteFamilyAndFriends.title')}
            description={t('earnRewards.inviteFamilyAndFriends.description')}
            backgroundColor={V2.background.surface.primary}
            onPress={() => navigate(AppStackScreensEnum.REWARDS)}
          />
        )}
      </View>
    </SafeArea>
  );
}

/**
 * The props a shortcut on this page may set. Arrow, border and tint are missing on purpose of
 * typing: passing one of them fails to compile.
 */
type Chosen = 'source' | 'title' | 'description' | 'backgroundColor' | 'onPress';

/**
 * Spreads the caller's props first and sets the shared ones after them, so the shared look would
 * win over a prop of the same name.
 */
function RewardShortcut(shortcut: Pick<ComponentProps<typeof Shortcut>, Chosen>) {
  const { rewards, text } = useTheme().theme;
  return (
    <Shortcut
      {...shortcut}
      showArrow={false}
      borderColor={rewards.earn.border}
      tintColor={text.black}
    />
  );
}

const styles = createStyles(() => ({
  page: { alignSelf: 'center', gap: scale(16), width: '90%', paddingTop: scale(16) },
}));
