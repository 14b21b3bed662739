import { Global } from '#/shell/Global';

const LONGEST = 2000;
/** Any parameter of an address may be a key to something. */
const parameterValue = /([?&][^?=&#\s"'\\]+=)[^&#\s"'\\]+/g;

/** What signs the staff member in, and so is for nobody else. */
export const loginSecrets = (): string[] =>
  [Global.token, Global.vexaLoginInfo.a2].filter((login): login is string => Boolean(login));

/** What the log may hold of addresses, questions and answers: no login, and not a whole picture. */
export function loggable(text: string): string {
  // First, so that no login is cut in two; pages decide how long a text is.
  const withoutLogin = loginSecrets().reduce((rest, login) => rest.split(login).join('***'), text);
  const isLong = withoutLogin.length > LONGEST;
  const shown = isLong ? `${withoutLogin.slice(0, LONGEST)}…` : withoutLogin;
  return shown.replace(parameterValue, '$1***');
}
