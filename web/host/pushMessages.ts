import { takeGiven } from '../givenOnce';
import { askInWords } from './askInWords';
import { emit } from './events';
import { launchOptions } from './launchOptions';
import { showNotice } from './notice';
import { hostText } from './texts';

interface Push {
  title: string;
  payload: string;
  extras: object;
}

/** As the system hands it over: Android a JSON text, iOS a record with the extras beside the notice. */
const argsOf = ({ title, payload, extras }: Push): string | object =>
  launchOptions.os === 'ios'
    ? { ...extras, aps: { alert: { title, body: payload } } }
    : JSON.stringify({ title, payload, extras });

async function pushOf(name: string): Promise<Push | undefined> {
  const { push } = await askInWords<{ push?: Push }>('pushMessage', { name });
  if (!push) console.error(`There is no message "${name}".`);
  return push;
}

/** The notice that was tapped last. */
let kept: Promise<string | object | undefined> | undefined;

async function takeStartingPush(): Promise<string | object | undefined> {
  const name = takeGiven('push');
  const push = name && (await pushOf(name));
  return push ? argsOf(push) : undefined;
}

/** What was tapped last; at the start the one that the address asks for: `?push=order_paid`. */
export function keptPush(): Promise<string | object | undefined> {
  kept ??= takeStartingPush();
  return kept;
}

export function forgetPush(): void {
  kept = Promise.resolve(undefined);
}

/** A notice arrives, as on a phone: a message of the gateway by its kind or its id. */
async function selvoPush(name: string): Promise<void> {
  const push = await pushOf(name);
  if (!push) return;
  const pushMessageArgs = argsOf(push);
  const tap = () => {
    kept = Promise.resolve(pushMessageArgs);
    emit('onReceivePushMessage', { pushMessageArgs });
  };
  showNotice({ title: push.title, text: push.payload, actions: { [hostText('view')]: tap } });
  emit('onPushMessageArrived', { pushMessageArgs });
}

Object.assign(globalThis, { selvoPush });
