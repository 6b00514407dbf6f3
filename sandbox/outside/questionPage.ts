import { html } from 'hono/html';

interface QuestionPage {
  language: 'en' | 'ar';
  title: string;
  /** What it is about, in large letters. */
  subject?: string;
  /** Each leads to its own address below the page's. */
  answers?: readonly { address: string; label: string; isGood: boolean }[];
}

/** A page of somebody else's, where the customer is asked for a yes or a no. */
export const questionPage = ({ language, title, subject, answers = [] }: QuestionPage) =>
  html`<!doctype html>
    <html lang="${language}" dir="${language === 'ar' ? 'rtl' : 'ltr'}">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>${title}</title>
      <body style="font: 17px/1.5 system-ui; margin: 32px; color: #0b1818; background: #fff">
        <h1 style="font-size: 22px">${title}</h1>
        ${subject ? html`<p style="font-size: 32px" dir="auto">${subject}</p>` : ''}
        <form method="post" style="display: flex; gap: 12px">
          ${answers.map(
            ({ address, label, isGood }) =>
              html`<button
                formaction="${address}"
                style="font: inherit; flex: 1; height: 48px; border: 0; border-radius: 12px; color: #fff; background: ${
                  isGood ? '#0b7a5c' : '#68707d'
                }"
              >
                ${label}
              </button>`,
          )}
        </form>
      </body>
    </html>`;
