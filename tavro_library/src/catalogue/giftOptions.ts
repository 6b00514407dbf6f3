/** The colours of a gift's package. */
export const packageOptionsList = [
  { id: '1', color: '#FF6117' },
  { id: '2', color: '#F1F1F1' },
  { id: '3', color: '#0B1818' },
  { id: '4', color: '#00A5AE' },
];

/** The colours of its ribbon. */
export const ribbonOptionsList = [
  { id: '1', colors: { primary: '#FF6117', secondary: '#FFCD00' } },
  { id: '2', colors: { primary: '#00B0B9', secondary: '#D7B43C' } },
  { id: '3', colors: { primary: '#00C389', secondary: '#FF9D0A' } },
  { id: '4', colors: { primary: '#FF9D0A', secondary: '#D65A31' } },
  { id: '5', colors: { primary: '#E2A256', secondary: '#18B0D1' } },
  { id: '6', colors: { primary: '#A3C642', secondary: '#D7B43C' } },
];
