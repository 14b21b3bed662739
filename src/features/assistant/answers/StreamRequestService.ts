import { t } from '#/i18n/i18n';
import { type Connection, openEvents } from '#/net/openEvents';
import { aiAnswerHost, getTarnAppid, LOGIN_TYPE, version } from '#/shell/config';
import { Global } from '#/shell/Global';
import { formText } from '#/shell/http';
import { isANDROID } from '#/shell/platform';
import { isRecord, parseRecord, uuid } from '#/shell/utils/records';

/** What is heard of an answer: all of it so far, again and again; perhaps why it failed; and its end, once. */
export type AnswerRecord =
  | { isFinished: false; content: string; reqId: string; traceId: string; finished: boolean }
  /** `content` tells the user that the answer failed. */
  | { isFinished: false; content: string; reqId?: undefined }
  | { isFinished: true };

export interface Question {
  /** The question, with what the asker knows around it. */
  keyword: string;
  /** Of the conversation. */
  traceId?: string;
  callback?: (record: AnswerRecord) => void;
}

const addressOf = ({ keyword, traceId }: Question) =>
  `${aiAnswerHost}/mirek/answer?${formText({
    token: Global.token,
    pin: Global.vexaLoginInfo.pin ?? '',
    appid: getTarnAppid(),
    functionId: 'app.mirek.ai.answer',
    t: String(Date.now()),
    partner: '',
    body: JSON.stringify({
      version,
      source: '',
      requestId: Date.now(),
      appId: getTarnAppid(),
      loginType: LOGIN_TYPE,
      tenantId: Global.identityInfo.currTenant,
      traceId: traceId || uuid(),
      keyword,
    }),
    client: isANDROID ? 'android' : 'apple',
    loginType: LOGIN_TYPE,
  })}`;

const textOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? `${value}` : '');

/** Asks the maker's agent and hands its answer on while it grows, one answer at a time. */
export class StreamRequestService {
  private connection?: Connection;

  questionMirek(question: Question): void {
    this.closeConnection();
    const { callback } = question;
    this.connection = openEvents(addressOf(question), {
      onMessage(text) {
        const data = parseRecord(text)?.data;
        if (!isRecord(data)) return;
        const content = textOf(data.responseAll);
        const { reqId, traceId, finished } = data;
        if (content)
          callback?.({
            isFinished: false,
            content,
            reqId: textOf(reqId),
            traceId: textOf(traceId),
            finished: finished === true,
          });
      },
      onError: () => callback?.({ isFinished: false, content: t('aiNetWorkErrorTip') }),
      onClose: () => callback?.({ isFinished: true }),
    });
  }

  /** Stops the answer; whoever waits for it hears the end before this returns. */
  closeConnection(): void {
    const open = this.connection;
    this.connection = undefined;
    open?.close();
  }
}
