import { Text, View } from 'react-native';
import { LanguageEnum } from 'tavro_library';

export function App() {
  return (
    <View>
      <Text>Tavro {LanguageEnum.EN}</Text>
    </View>
  );
}
