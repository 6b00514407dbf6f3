// Signs an agent in at a sandbox, finds a customer and puts 25 riyals into the wallet:
//   node docs/credit-a-wallet.mjs http://localhost:8082
import { createElement as draw } from 'react';
import { create } from 'react-test-renderer';
import * as tavro from 'tavro_library';

globalThis.IS_REACT_NATIVE_TEST_ENVIRONMENT = true; // Else the renderer advises against itself.
const [address] = process.argv.slice(2);
const AGENT = '966500000091';
tavro.init({ services: { apiGatewayEndpoint: `${address}/gateway` } });

// What the logic units gave when they were last drawn. A page would show it; a script waits for it.
const page = {};
const until = async (isSo) => {
  while (!isSo()) await new Promise((resolve) => setTimeout(resolve, 10));
};

function CreditForm() {
  page.credit = tavro.useCreditAccount({
    language: 'en',
    handleSubmitSuccess: () =>
      (page.outcome = `${page.credit.creditAccountValues.contactName} has SAR 25 more`),
    handleSubmitError: (amount, reason) => (page.outcome = `SAR ${amount} refused: ${reason}`),
  });
}
function Portal() {
  page.agent = tavro.useAgentSessionOperations();
  page.search = tavro.useCustomerThreeSixtyLogic();
  return tavro.useSession().session.isUserAuthenticated ? draw(CreditForm) : null;
}
const providers = [tavro.FeedbackProvider, tavro.SessionProvider, tavro.AgentSessionProvider];
create(providers.reduceRight((inner, provider) => draw(provider, null, inner), draw(Portal)));

await until(() => page.agent);
await page.agent.generateTemporaryToken('sara@care.example', 'sandbox');
const { code } = await (await fetch(`${address}/_sandbox/codes/${AGENT}`)).json();
await page.agent.authenticateAgentByOTP(code);
await page.search.getCustomerList({ idNumber: '1023456789' });
await until(() => page.search.customerList.length > 0);
await page.agent.contextualizesClient(page.search.customerList[0].msisdn);
await until(() => page.credit?.creditAccountValues.creditReason && !page.credit.errorMessage);
page.credit.handleChangeCreditFormValue('creditValue', '25');
await until(() => page.credit.creditAccountValues.creditValue === '25');
await page.credit.submitCreditAccountForm();
console.log(page.outcome ?? page.credit.errorMessage);
process.exit();
