/*
 * Checks which ids are asked of the catalogue for a plan, and how the answer is attached to it.
 * The plan has two extra allowances, of which one is given content as a product and the other just
 * as a nested variant.
 */
import { TypePillEnum } from '../foundation/values/allowances';
import type { AccountPlan } from './accountPlans';
import { attachPlanContentDetails, collectPlanContentIds } from './planContent';

const pill = { minValue: 0, maxValue: 10, amount: 5, unit: 'GB', payloadUnit: 'GB' };
const extra = (allowanceId: string) => ({ id: allowanceId, allowanceId, name: 'Extra', pill });

const plan: AccountPlan = {
  id: 'P1',
  name: 'OFFER',
  isByop: false,
  isSubscriptionLevel: false,
  actions: [],
  extras: [{ type: TypePillEnum.available, extras: [extra('A1'), extra('A2')] }],
};

const titled = (productId: string, title: string) => ({ productId, content: { en: { title } } });

test('asks for plans and their extra allowances, each once', () => {
  expect(collectPlanContentIds([plan, plan], [])).toEqual(['OFFER', 'A1', 'A2']);
});

test('finds a plan among the variants of others, but an allowance only by itself', () => {
  // Both variants sit two levels deep under X1, so finding OFFER takes a search through a variant
  // that has no id of its own.
  const variants = [titled('OFFER', 'Plan'), titled('A2', 'Not an allowance')];
  const [described] = attachPlanContentDetails(
    'en',
    [plan],
    [
      titled('A1', 'Social media'),
      { productId: 'X1', variantsData: { variants: [{ variantsData: { variants } }] } },
    ],
  );
  expect(described?.details).toMatchObject({ id: 'OFFER', content: { title: 'Plan' } });
  // A1 takes the title of its product. A2 exists as a variant only, so it keeps the name `Extra`.
  expect(described?.extras?.[0]?.extras).toMatchObject([
    { name: 'Social media', content: { title: 'Social media' } },
    { name: 'Extra' },
  ]);
});
