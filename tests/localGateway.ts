import { File } from 'node:buffer';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { NativeModules } from 'react-native';
import { afterAll, beforeAll, vi } from 'vitest';
import { Global } from '#/shell/Global';
import { createGateway } from '../gateway/core/gateway';
import { issueTicket } from '../gateway/core/keys';
import { answerNode } from '../gateway/core/node';
import KivMiniAppUtil from '../web/host/modules/KivMiniAppUtil';
import KivNetworkModule from '../web/host/modules/KivNetworkModule';

/** The page that the tests run in. */
declare const jsdom: {
  constructor: new (html: string, options: object) => { window: { XMLHttpRequest: typeof XMLHttpRequest } };
  cookieJar: object;
  reconfigure(settings: { url: string }): void;
};

/** Serves the local gateway while a file's tests run, with the page at its address. */
export function serveGateway(): void {
  const { href } = location;
  const gateway = createGateway();
  const server = createServer((req, res) => void answerNode(gateway, req, res));
  beforeAll(async () => {
    await new Promise<void>((resolve) => server.listen(0, 'localhost', resolve));
    jsdom.reconfigure({ url: `http://localhost:${(server.address() as AddressInfo).port}/` });
  });
  afterAll(async () => {
    await KivNetworkModule.clearAll();
    jsdom.reconfigure({ url: href });
    server.closeAllConnections();
    server.close();
  });
}

/** Lets a fresh application call that gateway for real: signed by the browser's host, over the network. */
export function connect(faults: { slow?: string; fail?: string } = {}): void {
  vi.unstubAllGlobals();
  // A page that has moved still sends its requests from where it was first; one made here sends them from here.
  const { window } = new jsdom.constructor('', { url: location.href, cookieJar: jsdom.cookieJar });
  vi.stubGlobal('XMLHttpRequest', window.XMLHttpRequest);
  // Node reads a form's files into this, whose place the page's own has taken.
  vi.stubGlobal('File', File);
  const tarnDefaultParams = async () => ({ ...(await KivNetworkModule.tarnDefaultParams()), ...faults });
  NativeModules.KivNetworkModule = { ...KivNetworkModule, tarnDefaultParams };
  NativeModules.KivMiniAppUtil = KivMiniAppUtil;
}

/** Signs a member of the demo store's staff in, as the login does. */
export function signIn(pin = 'lin_xia'): void {
  Global.vexaLoginInfo = { pin, a2: issueTicket('wskey', pin) };
  Global.token = issueTicket('token', pin);
}
