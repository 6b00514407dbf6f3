import { type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { scale } from '../../../theme';
import { NavigationHeaderTitle } from './NavigationHeaderTitle';

type AccountPageTitleProps = Pick<
  ComponentProps<typeof NavigationHeaderTitle>,
  'title' | 'subtitle' | 'customBack'
>;

/** The title of a page below the account header, further in than the page's content. */
export const AccountPageTitle = (props: AccountPageTitleProps) => (
  <View style={styles.title}>
    <NavigationHeaderTitle sameLine {...props} />
  </View>
);

const styles = StyleSheet.create({ title: { paddingStart: scale(35) } });
