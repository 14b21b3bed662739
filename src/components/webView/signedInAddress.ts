import { type JumpTokenResult, KivVexaLogin } from '#/host/KivVexaLogin';
import { i18n } from '#/i18n/i18n';
import { loginAppId } from '#/shell/config';

/** The address that opens a page with the login. Without one, the host's answer says why. */
export async function signedInAddress(target: string): Promise<{ address?: string; answer: JumpTokenResult }> {
  await KivVexaLogin.initSDK(loginAppId, i18n.language);
  const answer = await KivVexaLogin.requestJumpToken(JSON.stringify({ action: 'to', to: target }));
  const { url, token } = answer.data ?? {};
  const isGranted = Number(answer.code) === 0 && url && token;
  return { address: isGranted ? `${url}?wjmpkey=${token}&to=${encodeURIComponent(target)}` : undefined, answer };
}
