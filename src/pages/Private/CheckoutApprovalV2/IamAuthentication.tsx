/*
 * Draws the second checkout's identity step: a heading, a picture, two numbered instructions and a
 * button that starts the approval. The button sets isModalOpen, which mounts NafathModalV2 above
 * the page; its onClose takes it down again. Unlike the first checkout's step it gets no props,
 * and takes the way back from the checkout manager's context.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { ButtonSize, ButtonType, useCheckoutManagerContext } from 'tavro_library';
import { NafathAppIcon } from '../../../assets';
import { BadgeV2 } from '../../../components/UI-V2/Badge/Badge';
import { ButtonV2 } from '../../../components/UI-V2/Button/Button';
import { InsetsContainer } from '../../../components/UI-V2/InsetsContainer/InsetsContainer';
import { ListItem } from '../../../components/UI-V2/List/ListItem/ListItem';
import { PageV2ContentContainer } from '../../../components/UI-V2/PageV2ContentContainer/PageV2ContentContainer';
import { TopNavigation } from '../../../components/UI-V2/TopNavigation/TopNavigation';
import {
  TypographyTypeV2,
  TypographyV2,
  TypographyWeight,
} from '../../../components/UI-V2/Typography/Typography';
import { useTranslation } from '../../../texts';
import { scale } from '../../../theme';
import { NafathModalV2 } from './NafathModalV2';

/** Has the buyer confirm who they are, in the second checkout. */
export function IamAuthentication() {
  const { t } = useTranslation();
  // Leaves this step of the checkout; used only when no modal is open.
  const { goBack } = useCheckoutManagerContext();
  // Also decides what the back arrow does, so it has to live here and not within the modal.
  const [isModalOpen, setIsModalOpen] = useState(false);
  // Each id serves twice, as React key and as the number in the badge, so the ids have to be
  // unique and in reading order. The rest of a step is spread into the list item, whose title and
  // description fields these names must match.
  const steps = [
    {
      id: '1',
      title: t('checkout.v2.steps.iamAuthentication.nafath.step1.title'),
      description: t('checkout.v2.steps.iamAuthentication.nafath.step1.description'),
    },
    {
      id: '2',
      title: t('checkout.v2.steps.iamAuthentication.nafath.step2.title'),
      description: t('checkout.v2.steps.iamAuthentication.nafath.step2.description'),
    },
  ];
  // The back arrow undoes one thing at a time: with the modal open, the first press closes it and
  // the next one calls goBack. The button stands outside the ScrollView, so it stays in place
  // while the instructions scroll under a small screen.
  return (
    <>
      <InsetsContainer>
        <TopNavigation
          title={t('checkout.v2.headerBar.title.iamAuthentication')}
          onBackPress={() => (isModalOpen ? setIsModalOpen(false) : goBack())}
        />
        <PageV2ContentContainer>
          <ScrollView contentContainerStyle={styles.content}>
            <TypographyV2 type={TypographyTypeV2.H3} role="heading">
              {t('checkout.v2.steps.iamAuthentication.title')}
            </TypographyV2>
            <Image source={NafathAppIcon} resizeMode="contain" style={styles.picture} />
            <View>
              {steps.map((step) => (
                <ListItem
                  key={step.id}
                  item={{
                    ...step,
                    leftElement: <BadgeV2 variant="new" value={step.id} />,
                    rightElement: <></>,
                  }}
                  titleComponentProps={{
                    type: TypographyTypeV2.ButtonL,
                    weight: TypographyWeight.Bold,
                  }}
                />
              ))}
            </View>
          </ScrollView>
          <ButtonV2
            title={t('checkout.v2.buttons.start')}
            size={ButtonSize.Large}
            buttonType={ButtonType.Primary}
            fullWidth
            onPress={() => setIsModalOpen(true)}
          />
        </PageV2ContentContainer>
      </InsetsContainer>
      {isModalOpen && <NafathModalV2 onClose={() => setIsModalOpen(false)} />}
    </>
  );
}

/**
 * Vertical padding only: the content sets no side margins of its own and leaves those to the
 * containers around it.
 */
const styles = StyleSheet.create({
  content: { gap: scale(24), paddingVertical: scale(16) },
  picture: { alignSelf: 'center', width: scale(96), height: scale(96) },
});
