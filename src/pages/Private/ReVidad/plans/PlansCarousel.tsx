/*
 * Shows a plan's allowances in a pager with dots over its lower edge. The parent holds the
 * selected page: the pager reports a turn through `handleTabChange`, and the new page comes back
 * as `selectedTab`. Movement takes a separate path, from `onMove` into one animated value that the
 * dots read.
 */
import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import type { PlanPillsEntry } from 'tavro_library';
import { VoiceIcon, WifiIcon } from '../../../../assets';
import { Pager } from '../../../../components/UI/Pager/Pager';
import { useTranslation } from '../../../../texts';
import { Metrics, scale } from '../../../../theme';
import { PageDots } from './PageDots';
import { Pill } from './Pill';

interface PlansCarouselProps {
  /** One page for what is left, another for what was used. */
  data: readonly PlanPillsEntry[];
  selectedTab: number;
  handleTabChange: (page: number) => void;
}

/** A plan's allowances, page by page. */
export function PlansCarousel({ data, selectedTab, handleTabChange }: PlansCarouselProps) {
  const { t } = useTranslation();
  // The initialiser runs once, so pager and dots share the same value for as long as the carousel
  // lives. Moving it with `setValue` causes no render.
  const [position] = useState(() => new Animated.Value(0));
  return (
    <View style={styles.carousel}>
      <Pager
        label={t('accessibility.planUsage')}
        page={selectedTab}
        onTurn={handleTabChange}
        onMove={(moved) => position.setValue(moved)}
      >
        {data.map((item) => (
          <PlansCarouselItem key={item.type} item={item} />
        ))}
      </Pager>
      <PageDots length={data.length} page={selectedTab} position={position} />
    </View>
  );
}

/**
 * Either allowance may be missing; the other is then centred alone.
 */
const PlansCarouselItem = ({ item: { type, data, voice } }: { item: PlanPillsEntry }) => (
  <View style={styles.page}>
    {data && <Pill data={data} variant={type} icon={WifiIcon} bottomLabel="data" />}
    {voice && <Pill data={voice} variant={type} icon={VoiceIcon} bottomLabel="voice" />}
  </View>
);

/**
 * Shared by the carousel and its pages, so that the dots, placed from the carousel's bottom, keep
 * their distance to the pills.
 */
const CAROUSEL_HEIGHT = scale(350);

const styles = StyleSheet.create({
  carousel: { width: Metrics.screen.width, height: CAROUSEL_HEIGHT },
  page: {
    height: CAROUSEL_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scale(45),
    paddingHorizontal: scale(30),
    paddingBottom: scale(20),
  },
});
