/*
 * Sends router addresses to the host in one of two ways: `openURL` is held by `within` to a limit
 * that the caller may choose, while `openURLV2` hands on a flag and sets no limit here.
 */
import { within } from '#/shell/clock';
import { hostService, patience } from './hostService';

export interface KivVexaRouterModule {
  openURL(url: string, params?: object): Promise<unknown>;
  openURLV2(url: string, params: object | undefined, flag: boolean): Promise<unknown>;
}

const slow = { openURL: patience.open };
const host = () => hostService<KivVexaRouterModule>('KivVexaRouterModule', slow) as KivVexaRouterModule;

/** Calls a method of the host by its address, "router://<module>/<method>". Answers what that method answers. */
export const KivVexaRouter = {
  openURL: async (url: string, params?: object, limit: number = patience.own): Promise<unknown> =>
    within(limit, host().openURL(url, params)),
  openURLV2: async (url: string, params?: object, flag = false): Promise<unknown> =>
    host().openURLV2(url, params, flag),
};
