import type { PcmFormat } from '#/host/speechPlayers';
import { ContentTypeEnum, loginCookies, versionHeaders } from '#/net/headers';
import { getTarnSseHost } from '#/net/requestTarnSSE';
import { bodyText, SIGNING_TIME, signedForm } from '#/net/signedForm';
import { within } from '#/shell/clock';
import { formText } from '#/shell/http';

/** How the gateway's speech is laid out. */
const sessionSound: PcmFormat = { sampleRate: 24000, channels: 1, bitsPerSample: 16 };

export interface SpeechRequest extends PcmFormat {
  /** Holds the signature. */
  url: string;
  /** Hold the login. */
  headers: Record<string, string>;
  body: string;
}

/** The signed call that answers with a text of a session as speech. The host sends it, and plays what comes. */
export async function buildSessionTtsStreamRequest(spoken: {
  sessionKey: string;
  text: string;
}): Promise<SpeechRequest> {
  const { sessionKey, text } = spoken;
  const baseURL = getTarnSseHost();
  const body = bodyText({ homeTemplateCode: undefined, sessionKey, text });
  const form = await within(SIGNING_TIME, signedForm('app.simulation.session.tts', body));
  const { ver = '', pver = '' } = versionHeaders();
  const headers = {
    Cookie: await within(SIGNING_TIME, loginCookies(baseURL)),
    'Content-Type': ContentTypeEnum.json,
    ver,
    pver,
    Accept: 'audio/pcm',
  };
  return { url: `${baseURL}/?${formText(form)}`, headers, body, ...sessionSound };
}
