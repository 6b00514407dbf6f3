import { type ComponentProps } from 'react';
import { View } from 'react-native';
import { createStyles, scale, useStyles } from '../../theme';
import { Button } from '../UI/Controls/Buttons/Button/Button';

/** For a button without a colour of its own: the moving shapes don't show through its letters. */
export function BareButton(props: Omit<ComponentProps<typeof Button>, 'style'>) {
  const { ground, button } = useStyles(styles);
  return (
    <View style={ground}>
      <Button {...props} style={button} />
    </View>
  );
}

const styles = createStyles(({ background }) => ({
  ground: {
    width: '100%',
    marginVertical: scale(10),
    borderRadius: scale(8),
    backgroundColor: background,
  },
  button: { width: '100%', marginTop: 0, marginEnd: 0, marginBottom: 0, marginStart: 0 },
}));
