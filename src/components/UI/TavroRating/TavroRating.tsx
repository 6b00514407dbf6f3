import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import {
  ActiveRating1,
  ActiveRating2,
  ActiveRating3,
  ActiveRating4,
  ActiveRating5,
  InactiveRating1,
  InactiveRating2,
  InactiveRating3,
  InactiveRating4,
  InactiveRating5,
} from '../../../assets';
import { useTranslation } from '../../../texts';
import { Metrics } from '../../../theme';
import { Touchable } from '../Controls/Touchable/Touchable';
import { Typography, TypographyType } from '../Typography/Typography';

const PICTURES = [
  { active: ActiveRating1, inactive: InactiveRating1 },
  { active: ActiveRating2, inactive: InactiveRating2 },
  { active: ActiveRating3, inactive: InactiveRating3 },
  { active: ActiveRating4, inactive: InactiveRating4 },
  { active: ActiveRating5, inactive: InactiveRating5 },
];

interface TavroRatingProps {
  /** Stands above the pictures. */
  title: string;
  /** Called with the mark, 1 to 5, on every press. */
  onSelect: (mark: number) => void;
}

/** Asks for a mark from 1 to 5. */
export function TavroRating({ title, onSelect }: TavroRatingProps) {
  const { t } = useTranslation();
  const [chosen, setChosen] = useState(0);

  const choose = (mark: number) => {
    onSelect(mark);
    setChosen(mark);
  };

  return (
    <View style={styles.rating}>
      <Typography type={TypographyType.H6} align="left">
        {title}
      </Typography>
      <View role="radiogroup" aria-label={title} style={styles.marks}>
        {PICTURES.map(({ active, inactive }, index) => {
          const mark = index + 1;
          return (
            <Touchable
              key={mark}
              role="radio"
              aria-checked={mark === chosen}
              label={t('accessibility.mark', { mark, best: PICTURES.length })}
              onPress={() => choose(mark)}
              style={styles.mark}
            >
              <Image source={mark <= chosen ? active : inactive} />
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  rating: { paddingTop: 20 },
  marks: { flexDirection: 'row', justifyContent: 'center', paddingVertical: 30 },
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: (Metrics.screen.width - 40) / PICTURES.length,
    height: 60,
  },
});
