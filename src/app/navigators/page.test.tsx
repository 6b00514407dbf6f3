/*
 * Opens the same page twice, first through the Suspense fallback and then after load has finished.
 */
import { render, screen } from '@testing-library/react-native';
import { Suspense, type ComponentProps } from 'react';
import { Text, View } from 'react-native';
import { page } from './page';

const Profile = () => <Text>Profile</Text>;

test('a page is loaded when it is opened, or drawn at once if it was loaded ahead', async () => {
  const Page = page(async () => Profile);
  const open = () =>
    render(
      <View>
        <Suspense fallback={<Text>Loading</Text>}>
          <Page {...({} as ComponentProps<typeof Page>)} />
        </Suspense>
      </View>,
    );

  open();
  screen.getByText('Loading');
  await screen.findByText('Profile');
  screen.unmount();

  await Page.load();
  open();
  // getByText doesn't wait, so it throws if the fallback is drawn first; the search with
  // findByText above does wait.
  screen.getByText('Profile');
});
