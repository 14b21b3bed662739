interface Answer {
  functionId: string;
  data?: unknown;
}

declare global {
  interface Window {
    KivWebView?: { postMessage(text: string): void };
    Bundle_WebViewBridge?: { onMessage(answer: Answer | string): void };
  }
}

const waiting = new Map<string, (data: unknown) => void>();

const listeners = new Map<string, (data: unknown) => void>();

window.Bundle_WebViewBridge = {
  onMessage(answer) {
    const { functionId, data } = typeof answer === 'string' ? (JSON.parse(answer) as Answer) : answer;
    listeners.get(functionId)?.(data);
    waiting.get(functionId)?.(data);
    waiting.delete(functionId);
  },
};

/** Tells the application something. */
export const tell = (functionId: string, message: object = {}): void =>
  window.KivWebView?.postMessage(JSON.stringify({ functionId, ...message }));

/** Asks the application for something. */
export const ask = <T>(functionId: string, message: object = {}): Promise<T> =>
  new Promise((resolve) => {
    const callbackId = `answer${Math.random().toString(36).slice(2)}`;
    waiting.set(callbackId, (data) => resolve(data as T));
    tell(functionId, { ...message, callbackId });
  });

interface BaseInfo {
  tenantId?: string;
  userInfo?: { shopId?: string | number };
  /** "bottomTab" for a tab of the application's home. */
  fromPage?: string;
}

/** Who is signed in, and where. */
export const baseInfo = ask<BaseInfo>('getBaseInfo');

/** Hears what the application tells without being asked. */
export const hear = <T>(functionId: string, listen: (data: T) => void): void =>
  void listeners.set(functionId, (data) => listen(data as T));

/** Values that outlive the page. No other mini-app reaches them. */
export const kept = {
  get: (key: string) => ask<string | undefined>('localValue', { params: { type: 'get', key } }),
  save: (key: string, value: string) => tell('localValue', { params: { type: 'save', key, value } }),
};
