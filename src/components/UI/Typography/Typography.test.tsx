import { render, screen } from '@testing-library/react-native';
import { type ComponentProps } from 'react';
import { isRightToLeft } from '../../../platform/direction';
import { Typography, TypographyType } from './Typography';

jest.mock('../../../platform/direction');

const draw = (props: ComponentProps<typeof Typography>) => {
  render(<Typography {...props}>Text</Typography>);
  return screen.getByText('Text');
};

test.each<[string, ComponentProps<typeof Typography>, object]>([
  ['nothing said', {}, { fontFamily: 'Tavro-Regular', fontSize: 14, lineHeight: 20 }],
  [
    'a type',
    { type: TypographyType.H3 },
    { fontFamily: 'Tavro-Medium', fontSize: 24, lineHeight: 36, textAlign: 'center' },
  ],
  ['a type from elsewhere', { type: 'H9' as TypographyType }, { fontSize: 14, lineHeight: 16 }],
  ['a size of its own', { type: TypographyType.H3, size: 30 }, { fontSize: 30, lineHeight: 36 }],
  ['bold beside a weight', { bold: true, weight: 'Light' }, { fontFamily: 'Tavro-Bold' }],
  ['an empty colour', { color: '' }, { color: '#000000' }],
  ['a style', { color: 'red', style: [{ color: 'blue' }, { margin: 1 }] }, { color: 'blue' }],
  [
    'three distances',
    { distance: [1, 2, 3] },
    { paddingTop: 1, paddingEnd: 2, paddingBottom: 3, paddingStart: 2 },
  ],
])('with %s', (_, props, style) => {
  expect(draw(props)).toHaveStyle(style);
});

test('more than four distances give no padding', () => {
  expect(draw({ distance: [1, 2, 3, 4, 5] })).not.toHaveStyle({ paddingTop: 1 });
});

test.each([
  [false, 2],
  [true, 0],
])('right-to-left %s: letters are %d apart', (rightToLeft, letterSpacing) => {
  jest.mocked(isRightToLeft).mockReturnValue(rightToLeft);
  expect(draw({ letterSpacing: 2 })).toHaveStyle({ letterSpacing });
  screen.unmount();
  expect(draw({ style: { letterSpacing: 2 } })).toHaveStyle({ letterSpacing });
});

test('a tight line has room for Arabic letters, and takes no more of the page for it', () => {
  jest.mocked(isRightToLeft).mockReturnValue(true);
  const tight = { size: 10, lineHeight: 10, style: { marginVertical: 5 } };
  expect(draw(tight)).toHaveStyle({ lineHeight: 14, marginTop: 3, marginBottom: 3 });
});
