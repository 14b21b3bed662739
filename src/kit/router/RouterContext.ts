import { createContext } from 'react';

interface KitRouter {
  goBack: () => void;
}

/** Whatever holds the pages gives them their way back here; without it the bar's back button leads nowhere. */
export const RouterContext = createContext<KitRouter>({ goBack() {} });
