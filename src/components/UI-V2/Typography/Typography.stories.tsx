/*
 * Lists the text types in the catalogue, one story for each of most types and one that draws them
 * all together. The single stories share the sample text of `meta` and replace only the type.
 */
import { type Meta, type StoryObj } from '@storybook/react-native';
import { ScrollView } from 'react-native';
import { scale } from '../../../theme';
import { TypographyTypeV2, TypographyV2 } from './Typography';

const meta = {
  title: 'Typography',
  component: TypographyV2,
  tags: ['components'],
  args: { type: TypographyTypeV2.H1, children: 'Lorem Ipsum' },
} satisfies Meta<typeof TypographyV2>;

export default meta;

type Story = StoryObj<typeof meta>;

/**
 * Builds a story that changes nothing but `type`; the sample text still comes from the args of
 * `meta`.
 */
const inType = (type: TypographyTypeV2): Story => ({ args: { type } });

export const H1 = inType(TypographyTypeV2.H1);
export const H2 = inType(TypographyTypeV2.H2);
export const H3 = inType(TypographyTypeV2.H3);
export const H4 = inType(TypographyTypeV2.H4);
export const H5 = inType(TypographyTypeV2.H5);
export const H6 = inType(TypographyTypeV2.H6);
export const BodyXL = inType(TypographyTypeV2.BodyXL);
export const BodyL = inType(TypographyTypeV2.BodyL);
export const BodyM = inType(TypographyTypeV2.BodyM);
export const BodyS = inType(TypographyTypeV2.BodyS);
export const BodyXS = inType(TypographyTypeV2.BodyXS);
/**
 * The numbered names run from large to small: 1 is `ButtonL`, 2 is `ButtonM` and 3 is `ButtonS`.
 * The links below follow the same order with two sizes.
 */
export const Button1 = inType(TypographyTypeV2.ButtonL);
export const Button2 = inType(TypographyTypeV2.ButtonM);
export const Button3 = inType(TypographyTypeV2.ButtonS);
export const Navigation = inType(TypographyTypeV2.Navigation);
export const Link1 = inType(TypographyTypeV2.LinkL);
export const Link2 = inType(TypographyTypeV2.LinkM);
export const Caption = inType(TypographyTypeV2.Caption);

/** The whole scale, in both scripts. */
export const Scale: Story = {
  parameters: { layout: 'fullscreen' },
  // Goes through the enum itself, so a type added there appears here without a change, in the
  // order of its declaration. `CaptionL` has no story of its own and is seen only here. Each line
  // starts with the name of its type.
  render: () => (
    <ScrollView tabIndex={0} contentContainerStyle={{ padding: scale(16), gap: scale(12) }}>
      {Object.values(TypographyTypeV2).map((type) => (
        <TypographyV2 key={type} type={type}>
          {type} باقتك Your plan 25
        </TypographyV2>
      ))}
    </ScrollView>
  ),
};
