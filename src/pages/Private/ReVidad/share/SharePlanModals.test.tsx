/*
 * Renders the single-line modal under an admin's and then a user's session and expects the title
 * key that fits the role.
 */
import { render, screen } from '@testing-library/react-native';
import { type ContextType } from 'react';
import { emptyUserSession, SessionContext, SessionProviderRoleEnum } from 'tavro_library';
import { SingleSubBlockModal } from './SharePlanModals';

test.each([
  [SessionProviderRoleEnum.ADMIN, 'reVidadPage.sharePlan.singleSub.modal.title'],
  [SessionProviderRoleEnum.USER, 'reVidadPage.sharePlan.notAdmin.title'],
])('says why the role "%s" can not share a plan', (role, reason) => {
  // The modal reads nothing but the role, so the cast can leave the context's other members out.
  const holder = { session: { ...emptyUserSession, role } } as ContextType<typeof SessionContext>;
  render(
    <SessionContext value={holder}>
      <SingleSubBlockModal handleClose={() => {}} />
    </SessionContext>,
  );
  expect(screen.getByText(reason)).toBeOnTheScreen();
});
