import { useNavigation } from '@react-navigation/native';
import { type ReactNode } from 'react';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';

/** A page behind the home of the loyalty programme, with its way back. */
export function MirelPage({ title, children }: { title: string; children?: ReactNode }) {
  const { goBack } = useNavigation();
  return (
    <InsetsContainer>
      <TopNavigation title={title} onBackPress={goBack} />
      {children}
    </InsetsContainer>
  );
}
