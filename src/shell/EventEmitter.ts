import type { FooterMenuType } from './footerMenu';

export const eventNameList = { routeChange: 'routeChange', moved: 'moved', switchTab: 'switchTab' } as const;

/** A tab of the bottom bar, as footers and home boards ask for it. */
export interface TabTarget {
  type: FooterMenuType;
  /** None for the tab that opens an order. */
  pageRoute?: string;
  pageProps?: object;
}

/** What each event carries. */
interface AppEvents {
  /** Names of the routes that the stack is about to hold, bottom first. */
  routeChange: readonly string[];
  /** The stack has changed, and screens that are gone have cleared up after themselves. */
  moved: undefined;
  switchTab: TabTarget;
}

type Handler<N extends keyof AppEvents> = (payload: AppEvents[N]) => void;

const handlers: { [N in keyof AppEvents]: Set<Handler<N>> } = {
  routeChange: new Set(),
  moved: new Set(),
  switchTab: new Set(),
};

/** The application's event bus. Handlers have run when `emit` returns. */
export const EventEmitter = {
  addEventListener<N extends keyof AppEvents>(name: N, handler: Handler<N>): void {
    handlers[name].add(handler);
  },
  removeEventListener<N extends keyof AppEvents>(name: N, handler: Handler<N>): void {
    handlers[name].delete(handler);
  },
  emit<N extends keyof AppEvents>(name: N, payload: AppEvents[N]): void {
    for (const handler of [...handlers[name]]) handler(payload);
  },
};
