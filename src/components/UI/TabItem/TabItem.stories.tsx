/*
 * Puts the kinds of tab card on one page where they can be pressed, with two dynamic buttons below
 * them. A single chosen id drives all three radio groups, so a press in one group changes the
 * others too, and chosen and unchosen looks can be compared at once.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Illustration2, Illustration3 } from '../../../assets';
import { scale } from '../../../theme';
import { DynamicButton } from '../Controls/Buttons/DynamicButton/DynamicButton';
import { Check, CardFlexContainer, TitlePrimary } from './TabCard';
import { TabItemSingleTitle, TabItemTripleTitle } from './TabItem';

function Cards() {
  const [chosen, choose] = useState('home');
  // Gives a card both halves of the choice, its state and its press handler. Pressing the card
  // that is already chosen sets the same id again and changes nothing, as with any radio button.
  const cardFor = (id: string) => ({ selected: chosen === id, onPress: () => choose(id) });
  return (
    <View style={styles.page}>
      <View role="radiogroup" style={styles.row}>
        <TabItemSingleTitle title="Home" {...cardFor('home')} />
        <TabItemSingleTitle title="Pick up" {...cardFor('shop')} />
      </View>
      <View role="radiogroup" style={styles.page}>
        <TabItemTripleTitle
          firstTitle="Express delivery"
          secondTitle="SAR 25"
          thirdTitle="Today"
          {...cardFor('home')}
        />
        <TabItemTripleTitle firstTitle="Standard delivery" {...cardFor('shop')} />
      </View>
      <View role="radiogroup" style={styles.row}>
        {['home', 'shop'].map((id) => (
          <CardFlexContainer key={id} flex={1} itemCount={2} {...cardFor(id)}>
            <TitlePrimary selected={chosen === id}>{id}</TitlePrimary>
            {chosen === id && <Check />}
          </CardFlexContainer>
        ))}
      </View>
      <View style={styles.row}>
        <DynamicButton title="New number" image={Illustration2} />
        <DynamicButton title="Keep mine" image={Illustration3} />
      </View>
    </View>
  );
}

/**
 * The args satisfy the required props of the component in the type check; the story's own `render`
 * takes no args, so changing them doesn't alter the page.
 */
const meta = {
  title: 'TabItem',
  component: TabItemSingleTitle,
  args: { title: 'Home', selected: true },
} satisfies Meta<typeof TabItemSingleTitle>;

export default meta;

export const AllCards: StoryObj<typeof meta> = { render: () => <Cards /> };

const styles = StyleSheet.create({
  page: { alignSelf: 'stretch', gap: scale(16), padding: scale(8) },
  row: { flexDirection: 'row', gap: scale(8) },
});
