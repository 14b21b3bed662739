import { hostService } from './hostService';

export interface UnionSetup {
  /** Issued to the application, one for each kind of client. */
  token: string;
  appFlag: string;
  uaExtra: string;
  jumpDesPageRouter: string;
  viewEnabled: boolean;
  debug: boolean;
}

export interface AffiliateClick {
  /** An affiliate's link to a product. */
  url: string;
  from: string;
  unionSource: string;
}

/** The affiliate SDK on Android; iOS has it behind the router. */
export interface KivUnionModule {
  initUnion(setup: UnionSetup): Promise<unknown>;
  /** The limit is in ms. */
  jumpUnion(click: AffiliateClick, flag: boolean, timeout: number): Promise<unknown>;
}

export const getKivUnion = () => hostService<KivUnionModule>('KivUnionModule');

/** The host's tracking module keeps the mark of the last click. */
export const getKivMaUnpl = () => hostService<{ getUnpl(): Promise<unknown> }>('KivMaModule');
