import { CommonActions, type NavigationState, type PartialState } from '@react-navigation/native';
import { isOrderAwaitedInView } from 'tavro_library';
import { ErrorComponent } from '../components/UI/ErrorComponent/ErrorComponent';
import { ErrorIllustration } from '../components/UI/ErrorComponent/ErrorIllustration';
import { SectionName } from '../components/UI/ErrorComponent/sectionName';
import { navigationRef } from '../navigation';
import { restart } from '../platform/direction';
import { useTranslation } from '../texts';

function findFocusedState(state: NavigationState): NavigationState {
  const inner = state.routes[state.index]?.state;
  return inner?.stale === false ? findFocusedState(inner as NavigationState) : state;
}

/** Draws the present screen anew, so that it loads again; what lies below it stays. */
function renewScreen(rootState: NavigationState) {
  const { key: target, index, routes } = findFocusedState(rootState);
  const renewed = routes.map((route, position) =>
    position === index ? { name: route.name, params: route.params } : route,
  );
  const state = { index, routes: renewed } as PartialState<NavigationState>;
  navigationRef.dispatch({ ...CommonActions.reset(state), target });
}

/** Covers the app once the network has gone. It stays until the user wants to go on. */
export function NetworkError({ onTryAgain }: { onTryAgain: () => void }) {
  const { t } = useTranslation();
  const tryAgain = () => {
    const state = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
    if (!state) return void restart();
    // A payment under way goes on, and its page tells what has become of it.
    if (!isOrderAwaitedInView()) renewScreen(state);
    onTryAgain();
  };
  return (
    <ErrorComponent
      coverScreen
      isInitialAppError
      isNetworkMissing
      title={t('error.network.title')}
      subtitle={t('error.network.subtitle')}
      actionTitle={t('error.network.action')}
      illustration={<ErrorIllustration />}
      actionButtons={[{ title: t('error.network.actionButtonTitle'), action: tryAgain }]}
      section={SectionName.NetworkError}
    />
  );
}
