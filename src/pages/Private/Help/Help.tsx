import { useState, type ReactNode } from 'react';
import { FlatList, Image, ScrollView, View } from 'react-native';
import { type HelpCommunityEntry, useFeedbackOperations, useHelpContentLogic } from 'tavro_library';
import { BackIcon } from '../../../assets';
import { CustomWebView } from '../../../components/CustomWebView/CustomWebView';
import { SupportOptions } from '../../../components/SupportOptions/SupportOptions';
import { Touchable } from '../../../components/UI/Controls/Touchable/Touchable';
import { ErrorSection } from '../../../components/UI/ErrorSection/ErrorSection';
import { GradientContainer } from '../../../components/UI/GradientContainer/GradientContainer';
import { ImageParser } from '../../../components/UI/ImageParser/ImageParser';
import { SafeArea } from '../../../components/UI/SafeArea/SafeArea';
import { Typography, TypographyType } from '../../../components/UI/Typography/Typography';
import { HelpStackScreensEnum, navigate } from '../../../navigation';
import { isRightToLeft } from '../../../platform/direction';
import { openOutside } from '../../../platform/outside';
import { useTranslation } from '../../../texts';
import {
  createStyles,
  getColorWithOpacity,
  Metrics,
  scale,
  useStyles,
  useTheme,
} from '../../../theme';
import { HowToVideo } from './HowToVideo';

/** Answers, videos, and the ways to reach somebody who helps. */
export function Help() {
  const { t, i18n } = useTranslation();
  const drawn = useStyles(styles);
  const { background } = useTheme().theme;
  const { showLoading, hideLoading } = useFeedbackOperations();
  const { content, isLoading, hasError, tryAgain } = useHelpContentLogic({
    language: i18n.language,
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });
  /** The address that the page shows inside the app. */
  const [shownPage, setShownPage] = useState('');

  if (hasError && !isLoading)
    return (
      <SafeArea>
        <View style={drawn.failure}>
          <ErrorSection image onReload={tryAgain} />
        </View>
      </SafeArea>
    );
  if (isLoading || !content) return <SafeArea />;

  const { banner, tabCommunity, tabHowTo, tabSocial } = content;
  const openEntry = ({ isTroubleshooting, url, external }: HelpCommunityEntry) => {
    if (isTroubleshooting) navigate(HelpStackScreensEnum.TROUBLESHOOTING);
    else if (url && external) void openOutside(url);
    else if (url) setShownPage(url);
  };

  return (
    <SafeArea insets={banner ? undefined : ['top']}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={drawn.page}>
        {banner && (
          <View aria-hidden style={drawn.banner}>
            <ImageParser renditions={banner.renditions} resizeMode="cover" />
            <View style={drawn.fade}>
              <GradientContainer colors={[getColorWithOpacity(background, 0), background]} />
            </View>
          </View>
        )}
        {tabCommunity.length > 0 && (
          <View style={drawn.community}>
            {tabCommunity.map((entry) => (
              <CommunityRow key={entry.id} entry={entry} onPress={() => openEntry(entry)} />
            ))}
          </View>
        )}
        {tabHowTo.length > 0 && (
          <Section title={t('helpPage.section.howTo')}>
            <FlatList
              horizontal
              data={tabHowTo}
              keyExtractor={({ id }) => id}
              renderItem={({ item: { title, thumbnail, videoUrl } }) => (
                <HowToVideo
                  title={title}
                  renditions={thumbnail?.renditions}
                  onPress={videoUrl ? () => void openOutside(videoUrl) : undefined}
                />
              )}
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={drawn.videos}
            />
          </Section>
        )}
        {tabSocial.length > 0 && (
          <Section title={t('helpPage.section.askUs')}>
            <View style={drawn.support}>
              <SupportOptions options={tabSocial} onOpenPage={setShownPage} />
            </View>
          </Section>
        )}
      </ScrollView>
      <CustomWebView
        isVisible={shownPage !== ''}
        uri={shownPage}
        onClose={() => setShownPage('')}
      />
    </SafeArea>
  );
}

function CommunityRow({ entry, onPress }: { entry: HelpCommunityEntry; onPress: () => void }) {
  const { row, icon, rowTitle, arrow } = useStyles(styles);
  const { help } = useTheme().theme;
  return (
    <Touchable label={entry.title} hitSlop={20} onPress={onPress} style={row}>
      <View style={icon}>
        <ImageParser renditions={entry.icon?.renditions} />
      </View>
      <View style={rowTitle}>
        {entry.title ? (
          <Typography
            type={TypographyType.L3}
            weight="ExtraBold"
            uppercase
            letterSpacing={scale(1)}
            numberOfLines={1}
            align="left"
            color={help.helpOptionsTextColor}
          >
            {entry.title}
          </Typography>
        ) : null}
      </View>
      <Image source={BackIcon} resizeMode="contain" style={arrow} />
    </Touchable>
  );
}

function Section({ title, children }: { title: string; children: ReactNode }) {
  const { section, sectionTitle } = useStyles(styles);
  const { sectionTextColor } = useTheme().theme.help;
  return (
    <View style={section}>
      <Typography
        type={TypographyType.P1}
        role="heading"
        bold
        uppercase
        letterSpacing={scale(1)}
        align="left"
        color={sectionTextColor}
        style={sectionTitle}
      >
        {title}
      </Typography>
      {children}
    </View>
  );
}

const SIDE = scale(30);

const styles = createStyles(({ help }) => ({
  failure: { flex: 1, justifyContent: 'center' },
  page: { paddingBottom: scale(60) },
  banner: { width: '100%', height: Math.min((Metrics.screen.width * 2) / 3, scale(250)) },
  fade: { position: 'absolute', bottom: 0, width: '100%', height: '30%' },
  community: { gap: scale(8), paddingVertical: scale(16), paddingHorizontal: SIDE },
  row: { flexDirection: 'row', alignItems: 'center', gap: scale(16), minHeight: scale(44) },
  icon: { width: scale(24), height: scale(24) },
  rowTitle: { flex: 1, maxWidth: Metrics.screen.width * 0.7 },
  arrow: {
    width: scale(16),
    height: scale(16),
    marginStart: 'auto',
    tintColor: help.helpOptionArrowColor,
    // The picture points left.
    transform: [{ rotate: isRightToLeft() ? '0deg' : '180deg' }],
  },
  section: { paddingTop: scale(20) },
  sectionTitle: { marginBottom: scale(16), marginHorizontal: SIDE },
  videos: { gap: scale(16), paddingHorizontal: SIDE },
  support: { marginHorizontal: SIDE },
}));
