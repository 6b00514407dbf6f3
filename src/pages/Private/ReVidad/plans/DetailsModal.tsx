import type { AccountPlan, ProductContent } from 'tavro_library';
import { ErrorBoundary } from '../../../../components/ErrorBoundary/ErrorBoundary';
import { FailurePage } from '../../../../components/ErrorBoundary/FailurePage';
import { later } from '../../../../components/ErrorBoundary/later';
import { ReVidadErrorPage } from '../../../../components/ReVidadErrorPage/ReVidadErrorPage';

/** With all that draws HTML, which the home itself doesn't need. */
const ProductDetailsModal = later(async () => {
  const sheet = await import('../../../../components/ProductDetailsModal/ProductDetailsModal');
  return sheet.ProductDetailsModal;
});

export interface Details {
  content?: ProductContent | undefined;
  plan?: AccountPlan | undefined;
}

interface DetailsModalProps extends Details {
  /** The catalogue couldn't be read. */
  hasError: boolean;
  onClose: () => void;
  /** Loads the plans and what the catalogue says of them again. */
  reload: () => void;
}

/** What the catalogue says of a plan or of one of its allowances. */
export function DetailsModal({ content, plan, hasError, onClose, reload }: DetailsModalProps) {
  const isMissing = hasError || (!content && !plan?.commercialName);
  const tryAgain = () => {
    onClose();
    reload();
  };
  return (
    <ErrorBoundary
      fallback={(resetError) => <FailurePage onTryAgain={resetError} onClose={onClose} />}
    >
      <ProductDetailsModal
        isVisible
        content={content}
        plan={plan}
        closeModal={onClose}
        ErrorComponent={isMissing && <ReVidadErrorPage reload={tryAgain} />}
      />
    </ErrorBoundary>
  );
}
