import { hostModule } from '#/shell/hostModule';

export interface KivVexaRouterModule {
  openURL(url: string, params?: object): Promise<unknown>;
  openURLV2(url: string, params: object | undefined, flag: boolean): Promise<unknown>;
}

const host = () => hostModule<KivVexaRouterModule>('KivVexaRouterModule') as KivVexaRouterModule;

/** Calls a method of the host by its address, "router://<module>/<method>". Answers what that method answers. */
export const KivVexaRouter = {
  openURL: async (url: string, params?: object): Promise<unknown> => host().openURL(url, params),
  openURLV2: async (url: string, params?: object, flag = false): Promise<unknown> =>
    host().openURLV2(url, params, flag),
};
