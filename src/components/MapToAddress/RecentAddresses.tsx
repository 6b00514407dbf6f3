/*
 * Draws a heading and one pressable row for each recent search, in the order given. A press hands
 * back the whole search, place id included, and an empty list leaves the heading alone.
 */
import { View } from 'react-native';
import { useTranslation } from '../../texts';
import { scale } from '../../theme';
import { Typography, TypographyType } from '../UI/Typography/Typography';
import { type RecentSearch } from './recentSearches';
import { SuggestionRow } from './SuggestionRow';

interface RecentAddressesProps {
  /**
   * The ids serve as row keys and must differ; addRecentSearch sees to that by dropping an older
   * entry with the same id.
   */
  recentAddresses: readonly RecentSearch[];
  onLocationSelected: (search: RecentSearch) => void;
}

/** What was searched for before, oldest first. */
export function RecentAddresses({ recentAddresses, onLocationSelected }: RecentAddressesProps) {
  const { t } = useTranslation();
  return (
    <View>
      <Typography
        type={TypographyType.L3}
        bold
        uppercase
        align="left"
        role="heading"
        distance={[15, 20, 5, 20]}
        letterSpacing={scale(1)}
      >
        {t('common.maps.recentAddresses')}
      </Typography>
      {recentAddresses.map((search) => (
        <SuggestionRow
          key={search.id}
          text={search.description}
          onPress={() => onLocationSelected(search)}
        />
      ))}
    </View>
  );
}
