/*
 * Registers the story catalogue as the root component and holds it back until the fonts are there.
 */
import '../src/platform/random';
import { registerRootComponent } from 'expo';
import { use } from 'react';
import { loadFonts } from '../src/theme/fonts';
import { StoryCatalogueRoot } from './StoryCatalogueRoot';

/**
 * Made once, outside the component, because `use` needs the same promise at each drawing.
 */
const fonts = loadFonts();

function Catalogue() {
  use(fonts);
  return <StoryCatalogueRoot />;
}

registerRootComponent(Catalogue);
