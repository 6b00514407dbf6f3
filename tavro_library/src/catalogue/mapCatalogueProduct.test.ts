/*
 * Checks how one content record becomes a shop product, without an offer, so price is not looked
 * at here. The host is set once while the module loads, and the picture tests rely on it: content
 * paths are relative and the mapper puts that host before them. Most cases hand a small record
 * straight to the mapper, and the variant cases go through a helper that wraps their list in a
 * colour choice.
 */
import { updateConfigs } from '../foundation/configuration/configs';
import { mapCatalogueProduct } from './mapCatalogueProduct';

const HOST = 'https://content.tavro.example';
updateConfigs({ services: { hostname: HOST } });

const picture = (path: string) => ({ renditions: [{ path }] });

test('gives what stands in the content of the language, with ids for its parts', () => {
  // The first tab has no id and gets one from product, kind and position, "D1-tab-0", while "own"
  // is kept. The page is marked "EN" but asked for as "en", so the match must ignore case.
  const product = mapCatalogueProduct(
    {
      productId: 'D1',
      content: {
        en: { title: 'Phone', tabs: [{ title: 'Size' }, { id: 'own', title: 'Colour' }] },
        ar: { title: 'هاتف' },
      },
      detailsPages: [{ language: 'EN', path: '/en/phone.html' }],
      badges: [{ name: 'new', titleEn: 'New', titleAr: '' }],
      allowanceVoice: { minValue: 10, maxValue: 100 },
    },
    'en',
  );
  expect(product).toMatchObject({
    id: 'D1',
    content: { title: 'Phone', tabs: [{ id: 'D1-tab-0' }, { id: 'own' }] },
    productDetailPageUrl: '/en/phone.html',
    badges: [{ title: 'New' }],
    allowanceLimits: { voice: { min: 10, max: 100 } },
    variants: [],
    hasAvailableStock: true,
  });
});

test('gives every picture its full address', () => {
  const image = picture('/phone.png');
  const content = {
    assets: [image],
    tabs: [{ image }],
    carrousel: { carrouselItems: [{ image }] },
  };
  const shown = picture(`${HOST}/phone.png`);
  // toEqual passes over keys whose value is undefined, so productBenefits needn't be listed.
  expect(mapCatalogueProduct({ productId: 'D1', content: { en: content } }, 'en').content).toEqual({
    assets: [shown],
    tabs: [{ id: 'D1-tab-0', image: shown }],
    carrousel: { carrouselItems: [{ id: 'D1-carousel-0', image: shown }] },
  });
});

test('an Arabic title that is missing is not replaced by the English one', () => {
  const tags = [{ name: 'sale', titleEn: 'Sale', icon: '/sale.svg' }];
  // With neither titleAr nor a fallback to titleEn, the tag's name "sale" is what remains.
  expect(mapCatalogueProduct({ productId: 'D1', tags }, 'ar').tags[0]?.title).toBe('sale');
});

test('what the content leaves empty is not there', () => {
  // Parsed from text because the types leave no room for null, which the server's JSON can still
  // hold.
  const content = '{"productId":"D1","content":null,"tags":null,"badges":null,"variantsData":null}';
  expect(mapCatalogueProduct(JSON.parse(content), 'en')).toMatchObject({ tags: [], badges: [] });
});

describe('variants', () => {
  const mapVariants = (variants: object[]) =>
    mapCatalogueProduct({ productId: 'D1', variantsData: { nameType: 'COLOR', variants } }, 'en');

  test('share the pictures of the one before them, and may lead to a further choice', () => {
    // V2 has an empty label and an empty picture list: both count as missing, so it shows "grey"
    // and the black picture.
    const { variants, variantGroupDescriptor } = mapVariants([
      { productId: 'V1', content: { en: { label: 'Black', assets: [picture('/black.png')] } } },
      { productId: 'V2', value: 'grey', content: { en: { label: '', assets: [] } } },
      {
        value: 'blue',
        variantsData: { nameType: 'CAPACITY', variants: [{ productId: 'V3', value: '128 GB' }] },
      },
    ]);
    expect(variantGroupDescriptor).toEqual({
      id: 'COLOR',
      label: '',
      representationType: 'NORMAL',
    });
    expect(variants).toMatchObject([
      { id: 'V1', label: 'Black', assets: [picture(`${HOST}/black.png`)] },
      { id: 'grey', productId: 'V2', label: 'grey', assets: [picture(`${HOST}/black.png`)] },
      { id: 'blue', variants: [{ productId: 'V3', label: '128 GB' }] },
    ]);
  });

  test('need a name', () => {
    // A product id alone doesn't serve as a label, so the whole mapping fails.
    expect(() => mapVariants([{ productId: 'V1' }])).toThrow('Not able to handle variant');
  });
});
