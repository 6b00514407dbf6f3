import { View } from 'react-native';
import { createStyles, Metrics, scale, useStyles } from '../../theme';
import { ErrorWarning } from '../UI/Controls/Input/ErrorWarning';

/** Comes out from under the field of an address, and says why nothing can be delivered there. */
export function DeliveryEmptyStocks({ title }: { title: string }) {
  const { panel, content } = useStyles(styles);
  return (
    <View style={panel}>
      <View style={content}>
        <ErrorWarning showIcon errorMessage={title} />
      </View>
    </View>
  );
}

const UNDER_FIELD = 30;

const styles = createStyles(({ map }) => ({
  panel: {
    alignSelf: 'center',
    width: Metrics.screen.width * 0.9,
    marginTop: scale(-UNDER_FIELD),
    borderBottomStartRadius: scale(8),
    borderBottomEndRadius: scale(8),
    overflow: 'hidden',
    // On small phones the words at the pin stand behind it, and would show through its own colour.
    backgroundColor: map.dropdownHeader.background,
    boxShadow: `0 0 ${scale(8)}px rgba(0, 0, 0, 0.1)`,
  },
  content: {
    padding: scale(15),
    paddingTop: scale(15 + UNDER_FIELD),
    backgroundColor: map.dropdownHeader.contentBackground,
  },
}));
