/*
 * Draws a payment sheet in the browser as a modal dialog of the page. A request opens it and
 * waits: paying resolves with a token made here, cancelling removes the dialog and rejects. After
 * paying, the dialog stays with its controls disabled until `completeApplePay` removes it, so
 * callers have to report the outcome.
 */
import type { ApplePaySheet } from './applePay';

export const canPayWithApplePay = async (): Promise<boolean> => true;

const texts = {
  en: { pay: 'Pay', cancel: 'Cancel', card: 'Card', good: 'Visa •••• 1111', bad: 'A refused card' },
  ar: { pay: 'دفع', cancel: 'إلغاء', card: 'البطاقة', good: 'Visa •••• 1111', bad: 'بطاقة مرفوضة' },
};

/**
 * Shared by the request and its completion. After a cancel it still points to the removed dialog,
 * which does no harm, as removing an element twice does nothing.
 */
let sheet: HTMLDialogElement | undefined;

const STYLE = `
  .apple-pay { margin: auto auto 0; box-sizing: border-box; width: 100%; max-width: 420px; padding: 24px;
    border: 0; border-radius: 16px 16px 0 0; font: 17px/1.5 system-ui; color: #fff; background: #1c1c1e }
  .apple-pay::backdrop { background: #0008 }
  .apple-pay strong { display: block; font-size: 28px }
  .apple-pay label { display: flex; gap: 12px; align-items: center; justify-content: space-between; margin: 16px 0 }
  .apple-pay select, .apple-pay button { min-height: 48px; font: inherit; border: 0; border-radius: 12px; padding: 0 12px }
  .apple-pay button { width: 100%; margin-top: 8px; color: #fff; background: #48484a }
  .apple-pay button[value=pay] { color: #000; background: #fff }
  .apple-pay :disabled { opacity: .5 }`;

/** What Apple's token holds; the back end of this machine knows a refused card by its data. */
const createToken = (isRefused: boolean) =>
  JSON.stringify({
    paymentData: {
      data: isRefused ? 'refused' : 'approved',
      signature: 'signature',
      header: {
        transactionId: crypto.randomUUID(),
        ephemeralPublicKey: 'key',
        publicKeyHash: 'hash',
      },
    },
    paymentMethod: { displayName: 'Visa 1111', network: 'Visa', type: 2 },
  });

/** The page's own sheet in place of Apple's: with the amount, a card to pay by, and a way out. */
export function requestApplePay({ paymentSummaryItems, currencyCode }: ApplePaySheet) {
  const t = document.documentElement.lang === 'ar' ? texts.ar : texts.en;
  const dialog = document.createElement('dialog');
  dialog.className = 'apple-pay';
  dialog.setAttribute('aria-label', 'Apple Pay');
  // Only this module's own texts go in as markup. The item's label is set through `textContent`
  // below, so characters such as "<" show as they are.
  dialog.innerHTML = `<style>${STYLE}</style><span></span><strong></strong>
    <label>${t.card}<select><option>${t.good}</option><option value="refused">${t.bad}</option></select></label>
    <button value="pay">${t.pay}</button><button value="cancel">${t.cancel}</button>`;
  const [item] = paymentSummaryItems ?? [];
  const [name, amount] = [dialog.querySelector('span'), dialog.querySelector('strong')];
  if (name) name.textContent = item?.label ?? '';
  const sum = Number(item?.amount).toFixed(2);
  // An amount of "49.5" in SAR reads "SAR 49.50" in English; in Arabic the currency follows the
  // number.
  if (amount) amount.textContent = t === texts.ar ? `${sum} ر.س` : `${currencyCode} ${sum}`;
  // The dialog must be in the document first, or `showModal` throws.
  document.body.append(dialog);
  dialog.showModal();
  sheet = dialog;

  return new Promise<string>((resolve, reject) => {
    const leave = () => {
      dialog.remove();
      reject(new Error('Cancelled'));
    };
    // Browsers fire `cancel` when the dialog is dismissed with Escape, so that counts as the
    // cancel button does.
    dialog.addEventListener('cancel', leave);
    dialog.querySelector('[value=cancel]')?.addEventListener('click', leave);
    dialog.querySelector('[value=pay]')?.addEventListener('click', () => {
      // Disabling the controls keeps a second click from paying or cancelling while the payment is
      // handled.
      for (const control of dialog.querySelectorAll('button, select'))
        control.setAttribute('disabled', '');
      // The first option has no value attribute, so its value is its text, and only the second one
      // equals "refused".
      resolve(createToken(dialog.querySelector('select')?.value === 'refused'));
    });
  });
}

export async function completeApplePay(_isPaid: boolean): Promise<void> {
  sheet?.remove();
  sheet = undefined;
}
