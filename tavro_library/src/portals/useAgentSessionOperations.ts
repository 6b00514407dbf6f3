import { useContext, useState } from 'react';
import { useFeatureTogglesContext } from '../foundation/flags/FeatureToggles';
import { isOtpFormatValid } from '../foundation/helpers/oneTimeCodes';
import { isValidMobileNumber } from '../foundation/helpers/phoneNumbers';
import { isEmailValid } from '../foundation/helpers/textChecks';
import { useFeedbackOperations } from '../foundation/holders/feedback';
import { useLoadingCallbacks } from '../foundation/holders/useLoadingCallbacks';
import { raise } from '../foundation/requests/raise';
import { requireAnswer } from '../foundation/requests/requireAnswer';
import { RequestStatusEnum } from '../foundation/requests/requestValues';
import { deleteUserSession } from '../foundation/session/authentication';
import { createSessionByFlags } from '../foundation/session/createSession';
import {
  followRequestUser,
  getRequestTokens,
  removeRequestTokens,
  setRequestTokens,
} from '../foundation/session/requestTokens';
import { changeUser, getSession } from '../foundation/session/sessionStore';
import { signOut } from '../foundation/session/signOut';
import { createOneAtATime } from '../foundation/useOneAtATime';
import {
  requestAgentTemporaryToken,
  requestImpersonationToken,
  submitAgentLoginOtp,
} from './agentCalls';
import {
  AgentSessionContext,
  followAgent,
  getAgentSession,
} from '../foundation/session/agentSession';
import { createAgentSessionFromToken, isAgentToken, setAgentRequestTokens } from './agentTokens';

const { Waiting, InProgress, Success, Error: Failed } = RequestStatusEnum;

/** The agent's session with all that a portal does with it: signing in and out, acting for customers. */
export function useAgentSessionOperations() {
  const { agentSession, clearAgentSession, setAgentSession, setTemporaryToken, resetForcedLogout } =
    useContext(AgentSessionContext);
  const flags = useFeatureTogglesContext();
  const { showLoading, hideLoading } = useFeedbackOperations();
  const [authenticationStatus, setStatus] = useState(Waiting);
  // Unlike a load, a step goes on when its screen has gone, as a login's does with its success.
  const [oneAtATime] = useState(createOneAtATime);

  useLoadingCallbacks(authenticationStatus === InProgress, {
    onLoadingStart: showLoading,
    onLoadingDone: hideLoading,
  });

  /** Tells whether it went well. Another step takes the place of the one that is under way. */
  const runStep = (name: string, step: (isNewest: () => boolean) => Promise<void>) =>
    oneAtATime(async (isNewest) => {
      setStatus(InProgress);
      const isDone = await step(isNewest).then(
        () => true,
        () => false,
      );
      if (isNewest()) setStatus(isDone ? Success : Failed);
      return isDone;
    }, name);

  const leaveStep = (next: Parameters<typeof setStatus>[0]) => {
    oneAtATime.leave();
    setStatus(next);
  };

  /** Requests go out for the agent until all that belongs to the customer is there. */
  const impersonateCustomer = async (msisdn: string, isNewest: () => boolean) => {
    const isSameUser = followRequestUser();
    const { token: impersonateToken } = await requireAnswer(requestImpersonationToken(msisdn));
    const customer = await createSessionByFlags(
      flags,
      { token: impersonateToken, auth: getAgentSession().requestsToken.auth },
      flags.enableAcountContextUsersJWTExtension ? undefined : msisdn,
    );
    if (!isNewest() || !isSameUser()) raise();
    // Read now: the answers may have brought the agent a new token.
    const agent = getAgentSession();
    const requestsToken = { ...agent.requestsToken, impersonateToken };
    setAgentRequestTokens(requestsToken);
    setAgentSession({
      ...agent,
      isAgentAuthenticated: true,
      impersonatedMsisdn: msisdn,
      requestsToken,
    });
    changeUser(customer);
  };

  const endImpersonation = () => {
    const customer = getSession();
    if (customer.isUserAuthenticated) {
      // The sign-out ends the session of the token that it goes out with, which must not be the agent's.
      if (isAgentToken(getRequestTokens().token)) setRequestTokens(customer.requestsToken);
      signOut();
    }
    const agent = getAgentSession();
    const requestsToken = { ...agent.requestsToken, impersonateToken: '' };
    setAgentSession({ ...agent, requestsToken });
    setAgentRequestTokens(requestsToken);
  };

  return {
    agentSession,
    /** Of the last login step or impersonation. */
    authenticationStatus,

    /** Rejects when no code was sent; what is plainly wrong is only an "error". */
    async generateTemporaryToken(email: string, password: string) {
      if (!isEmailValid(email) || !password) {
        leaveStep(Failed);
        return;
      }
      const isDone = await runStep(`password/${email}/${password}`, async (isNewest) => {
        const { temporaryToken } = await requireAnswer(requestAgentTemporaryToken(email, password));
        if (isNewest()) setTemporaryToken(temporaryToken);
      });
      if (!isDone) raise();
    },

    async authenticateAgentByOTP(code: string) {
      await runStep(`code/${code}`, async (isNewest) => {
        if (!isOtpFormatValid(code)) raise();
        const { authorization, authenticationToken } = await requireAnswer(
          submitAgentLoginOtp(code, getAgentSession().temporaryToken),
        );
        if (!isNewest()) return;
        const agent = createAgentSessionFromToken(authorization.token, authenticationToken);
        const { isUserAuthenticated, msisdn } = getSession();
        // With a customer still open the agent only shows when requests go out for that one again.
        setAgentSession({ ...agent, isAgentAuthenticated: !isUserAuthenticated });
        if (!isUserAuthenticated) return;
        const isSameAgent = followAgent();
        await impersonateCustomer(msisdn, isNewest).catch(() => {
          if (!isSameAgent()) return;
          endImpersonation();
          setAgentSession({ ...getAgentSession(), isAgentAuthenticated: true });
        });
      });
    },

    /** Has the agent act for a customer: the whole library then works as if they had signed in. */
    async contextualizesClient(msisdn: string) {
      const isPossible =
        getAgentSession().isAgentAuthenticated &&
        isValidMobileNumber(msisdn, flags.enableSaudiNumbersRestriction);
      if (isPossible)
        await runStep(`customer/${msisdn}`, (isNewest) => impersonateCustomer(msisdn, isNewest));
      else leaveStep(Failed);
    },

    clearContextClientSession() {
      leaveStep((status) => (status === InProgress ? Waiting : status));
      endImpersonation();
    },

    /** The agent's sign-out. A customer for whom the agent acts has to be left before it. */
    clearAgentSession() {
      leaveStep((status) => (status === InProgress ? Waiting : status));
      // First, while requests still carry the token.
      void deleteUserSession();
      removeRequestTokens();
      clearAgentSession();
    },

    clearForcedLogout: resetForcedLogout,

    resetLoginStatus() {
      leaveStep(Waiting);
      setTemporaryToken('');
    },
  };
}
