/*
 * Takes the hook through a first load that fails and a retry in another language, against a
 * sandbox back end. The number of calls at the end shows which of the steps sent something.
 */
import { act } from 'react';
import { startSandbox } from '../../../../sandbox/server';
import { LanguageEnum } from '../configuration/clientValues';
import { startBackEnd } from '../testing/backEnd';
import { renderHook } from '../testing/renderHook';
import { useOnboardingLogic } from './useOnboardingLogic';

const backEnd = startBackEnd(startSandbox);

test('loads the slides, and again when asked, but never twice at once', async () => {
  await backEnd.tell('faults', { path: 'onboarding', status: 500, times: 1 });
  const screen = await renderHook(useOnboardingLogic, { language: LanguageEnum.EN });
  expect(screen.result()).toMatchObject({ isLoading: true, onboarding: [] });
  await screen.until(({ isLoading }) => !isLoading);
  expect(screen.result()).toMatchObject({ hasError: true, onboarding: [] });

  // The new language alone sends nothing; the reload after it picks it up.
  await screen.rerender({ language: LanguageEnum.AR });
  await act(async () => screen.result().reloadOnboarding());
  // Comes while the reload before it is under way and is ignored, which leaves two calls: the
  // failed one and one retry.
  await act(async () => screen.result().reloadOnboarding());
  await screen.until(({ isLoading }) => !isLoading);
  expect(screen.result().hasError).toBe(false);
  const [slide] = screen.result().onboarding;
  expect(slide?.title).toMatch(/تافرو/);
  expect(slide?.fileAsset?.renditions?.[0]?.path).toMatch(/^http.+welcome\.svg$/);
  expect(await backEnd.getCalls('onboarding')).toHaveLength(2);
});
