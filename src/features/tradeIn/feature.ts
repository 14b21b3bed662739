/*
 * Gathers the screens of trading in under their route names and hands them with the oldToNew model
 * to defineFeature. Every import() stands inside a function, so a view's module is loaded when
 * screen calls that function, not when this module is read.
 */
import { defineFeature, screen } from '#/shell/feature';
import { oldToNew } from './oldToNewModel';

/**
 * The keys are the names that Actions.push takes as routeName, so a renamed key has to be renamed
 * at its callers, too.
 */
const routes = {
  OldToNew: screen(() => import('./home/OldToNewView')),
  ChooseOldProduct: screen(() => import('./choice/ChooseOldProductView')),
  RenewOrderSubmit: screen(() => import('./submit/RenewOrderSubmitView')),
  VIZOrderSubmit: screen(() => import('./submit/VIZOrderSubmitView')),
  RenewSuccess: screen(() => import('./submit/RenewSuccessView')),
  RenewOrderList: screen(() => import('./orders/RenewOrderListView')),
  RenewOrderDetail: screen(() => import('./orders/RenewOrderDetailView')),
  VIZOrderDetail: screen(() => import('./orders/VIZOrderDetailView')),
  RenewActivity: screen(() => import('./activities/RenewActivityView')),
  RenewActivityList: screen(() => import('./activities/RenewActivityListView')),
  RenewActivityGradient: screen(() => import('./activities/RenewActivityGradientView')),
  RenewActivityProductList: screen(() => import('./activities/RenewActivityProductListView')),
  Compass1: screen(() => import('./Compass1')),
  Compass2: screen(() => import('./Compass2')),
  Compass3: screen(() => import('./Compass3')),
  RecycleAgreementPage: screen(() => import('./RecycleAgreementPage')),
};

export const tradeInFeature = defineFeature({ name: 'tradeIn', models: [oldToNew], routes });

/**
 * Taking the type from routes itself keeps the known route names in step with the table above.
 */
declare module '#/shell/feature' {
  interface FeatureRoutes {
    tradeIn: typeof routes;
  }
}
