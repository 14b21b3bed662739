/*
 * Declares the results feature to the shell: the models whose state its pages share, and the pages
 * by route name, each behind a dynamic import so that its code is loaded on demand. The routes
 * object serves twice, as the value handed to defineFeature and, through the module declaration at
 * the end, as the type by which the shell knows these routes.
 */
import { defineFeature, screen } from '#/shell/feature';
import { commissionModels } from './commission/commissionModels';
import { dailyQuestion } from './dailyQuestion';
import { identityAuthentication } from './payOut/model/identityModel';
import { salesPerformance } from './performance/salesPerformanceModel';
import { staffPerformance } from './performance/staffPerformanceModel';

const routes = {
  StaffPerformancePage: screen(async () => {
    // The page's first questions don't wait for their code.
    const effects = import('./performance/staffPerformanceEffects');
    // Both imports are under way together here. Only the page is kept; the effects are awaited so
    // that the screen opens with them loaded, and if either import fails, this loader fails too.
    const [page] = await Promise.all([import('./performance/StaffPerformancePage'), effects]);
    return page;
  }),
  StaffRankingPage: screen(() => import('./performance/StaffRankingPage')),
  StaffSalesOrderList: screen(() => import('./performance/SalesOrderList')),
  SalesPerformanceView: screen(() => import('./performance/SalesPerformanceView')),
  SalesOrderDetailView: screen(() => import('./performance/SalesOrderDetailView')),

  IdentityAuthentication: screen(() => import('./payOut/IdentityAuthenticationView')),
  IdCardInfo: screen(() => import('./payOut/idCard/IdCardInfoView')),
  BankCardInfo: screen(() => import('./payOut/account/BankCardInfoView')),
  ChooseAccountsBank: screen(() => import('./payOut/account/ChooseAccountsBankView')),
  ShowDocumentPage: screen(() => import('./payOut/document/ShowDocumentPageView')),
  TakePicturePage: screen(() => import('./payOut/photo/TakePicturePageView')),
};

export const resultsFeature = defineFeature({
  name: 'results',
  models: [dailyQuestion, identityAuthentication, ...commissionModels, staffPerformance, salesPerformance],
  routes,
});

declare module '#/shell/feature' {
  interface FeatureRoutes {
    results: typeof routes;
  }
}
