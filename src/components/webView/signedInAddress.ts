import { type JumpTokenResult, KivVexaLogin } from '#/host/KivVexaLogin';
import { i18n } from '#/i18n/i18n';
import { within } from '#/shell/clock';
import { loginAppId } from '#/shell/config';

/** How long the login SDK may take, in ms: users can do nothing meanwhile. */
const PATIENCE = 15_000;

async function requestJumpToken(target: string): Promise<JumpTokenResult> {
  await KivVexaLogin.initSDK(loginAppId, i18n.language);
  return KivVexaLogin.requestJumpToken(JSON.stringify({ action: 'to', to: target }));
}

/** The address that opens a page with the login. Without one, the host's answer says why. */
export async function signedInAddress(target: string): Promise<{ address?: string; answer: JumpTokenResult }> {
  const answer = await within(PATIENCE, requestJumpToken(target));
  const { url, token } = answer.data ?? {};
  const isGranted = Number(answer.code) === 0 && url && token;
  return { address: isGranted ? `${url}?wjmpkey=${token}&to=${encodeURIComponent(target)}` : undefined, answer };
}
