import { useRef, useState } from 'react';
import { useReVidadLogic, type AccountPlan, type ProductContent } from 'tavro_library';
import { ProductDetailsModal } from '../../../components/ProductDetailsModal/ProductDetailsModal';
import { ReVidadErrorPage } from '../../../components/ReVidadErrorPage/ReVidadErrorPage';
import {
  UserAccountHeader,
  type UserAccountHeaderHandle,
} from '../../../components/UserAccountHeader/UserAccountHeader';
import { useTranslation } from '../../../texts';
import { HomeFrame } from './frame/HomeFrame';
import { ReVidadPageShimmer } from './frame/ReVidadPageShimmer';
import { HomePlans } from './plans/HomePlans';

interface Details {
  isOpen: boolean;
  content?: ProductContent | undefined;
  plan?: AccountPlan | undefined;
}

/** The account home of registered customers: each of its sections loads and fails on its own. */
export function HomePage() {
  const { t, i18n } = useTranslation();
  const { plans, isLoading, error, reload } = useReVidadLogic({
    language: i18n.language,
    translator: t,
  });
  const [details, setDetails] = useState<Details>({ isOpen: false });
  const accountHeader = useRef<UserAccountHeaderHandle>(null);
  const refresh = () => {
    reload();
    accountHeader.current?.fetchWallet();
  };
  const closeDetails = () => setDetails({ ...details, isOpen: false });

  return (
    <HomeFrame
      header={<UserAccountHeader ref={accountHeader} isParentLoading={isLoading} />}
      onRefresh={refresh}
      isLoading={isLoading}
    >
      {error.hasPlansError ? (
        <ReVidadErrorPage reload={reload} />
      ) : (
        <ReVidadPageShimmer isLoading={isLoading}>
          <HomePlans
            plans={plans}
            handleDetailsModal={(content, plan) => setDetails({ isOpen: true, content, plan })}
            reload={reload}
            errors={error}
          />
          <ProductDetailsModal
            isVisible={details.isOpen}
            content={details.content}
            plan={details.plan}
            closeModal={closeDetails}
            ErrorComponent={
              (error.hasDetailsError || !(details.content || details.plan?.commercialName)) && (
                <ReVidadErrorPage
                  reload={() => {
                    closeDetails();
                    reload();
                  }}
                />
              )
            }
          />
        </ReVidadPageShimmer>
      )}
    </HomeFrame>
  );
}
