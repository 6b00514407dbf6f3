import { useNavigation } from '@react-navigation/native';
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import { createStyles, useStyles } from '../../../theme';

/** A page behind the home of the loyalty programme, with its way back. */
export function MirelPage({ title, children }: { title: string; children?: ReactNode }) {
  const { goBack } = useNavigation();
  return (
    <View style={useStyles(styles).page}>
      <InsetsContainer>
        <TopNavigation title={title} onBackPress={goBack} />
        {children}
      </InsetsContainer>
    </View>
  );
}

const styles = createStyles(({ V2 }) => ({
  page: { flex: 1, backgroundColor: V2.background.surface.primary },
}));
