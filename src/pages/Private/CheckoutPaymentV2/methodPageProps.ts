import type { PaymentMethodOption } from 'tavro_library';

/** What the page of every way to pay gets. */
export interface MethodPageProps {
  /** What the shop says of the method. */
  content: PaymentMethodOption;
  /** Back to the other ways to pay or, where there are none, to the step before. */
  goBack: () => void;
}
