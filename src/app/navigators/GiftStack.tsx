import type { BasketAddProductInput } from 'tavro_library';
import { stacks } from '../../navigation';
import { Gift } from '../../pages/Private/Gift/Gift';
import { GiftJourney } from '../../pages/Private/Gift/GiftJourney';
import { GiftPackageSelector } from '../../pages/Private/Gift/GiftPackageSelector';
import { createRouteStack, type PageProps } from './createRouteStack';

const Steps = createRouteStack(stacks.GiftStack, { Gift, GiftPackageSelector });

/** The way to give a product to somebody: to whom, how it is wrapped, and on to the checkout. */
export function GiftStack(props: PageProps) {
  const { product } = (props.route.params ?? {}) as { product?: BasketAddProductInput };
  return (
    <GiftJourney product={product}>
      <Steps {...props} />
    </GiftJourney>
  );
}
