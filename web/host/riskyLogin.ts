/*
 * Parks a login behind a check page and runs it once that page hands back the right token. The
 * caller of holdRiskyLogin gets the page's address instead of a session; a press there posts a
 * callback address whose safe_token finishRiskyLogin compares with the one held.
 */
import type { LoginResult } from '#/host/KivVexaLogin';
import { RISK_CALLBACK } from '#/host/riskCallback';
import { uuid } from '#/shell/utils/records';
import { hostText } from './texts';

/**
 * One login waits at a time: holding another replaces it, and the earlier page's token then
 * matches nothing.
 */
let held: { token: string; login: () => Promise<LoginResult> } | undefined;

/** The maker's page that verifies a risky account. Its buttons lead back to the SDK. */
function verificationPage(token: string): string {
  const callback = (safeToken: string) => `${RISK_CALLBACK}?status=0&safe_token=${safeToken}`;
  const button = (text: string, safeToken: string, look = '') =>
    `<button class="${look}" value="${callback(safeToken)}">${text}</button>`;
  const page = `<!doctype html>
    <meta name="viewport" content="width=device-width, initial-scale=1">
    <link rel="stylesheet" href="${location.origin}/selvo/page.css">
    <script src="${location.origin}/selvo/page.js"></script>
    <small>${hostText('simulated')}</small>
    <p>${hostText('loginCheckHint')}</p>
    ${button(hostText('riskPass'), token, 'main')}${button(hostText('riskFail'), '')}
    <script>
      parent.postMessage({ title: "${hostText('riskCheck')}" }, '*');
      onclick = ({ target }) => target.value && parent.postMessage({ url: target.value }, '*');
    </script>`;
  return `data:text/html;charset=utf-8,${encodeURIComponent(page)}`;
}

/** Stops a login until the account has been verified. */
export function holdRiskyLogin(login: () => Promise<LoginResult>): LoginResult {
  const token = uuid();
  held = { token, login };
  return { code: -1005, data: { url: verificationPage(token) } };
}

export async function finishRiskyLogin(token: string): Promise<LoginResult> {
  // The button for failing carries an empty safe_token, so it ends here and the login stays held.
  if (!held || held.token !== token) return { code: -1100 };
  const { login } = held;
  // Cleared before the login runs, so that a token works once: a second call with it gets -1100.
  held = undefined;
  return login();
}
