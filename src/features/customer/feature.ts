/*
 * Joins the customer models and pages into one feature for the shell. Pages are handed over as
 * import functions, so a view's module is loaded only when its function is called.
 */
import { defineFeature, screen } from '#/shell/feature';
import { address } from './address/addressModel';
import { cpsAuthorize } from './affiliate/cpsAuthorizeModel';
import { customerRegister } from './auth/register/customerRegisterModel';
import { customerAuth } from './customerAuthModel';

/**
 * Keys are the route names. `visit.ts` and `selectionEffects.ts` compare some of them as plain
 * strings, which the compiler won't catch on a rename.
 */
const routes = {
  AddCustomerAddress: screen(() => import('./address/form/AddCustomerAddressView')),
  AddressList: screen(() => import('./address/list/AddressListView')),
  CpsAuthH5: screen(() => import('./affiliate/CpsAuthH5View')),
  CustomerAuth: screen(() => import('./auth/screen/CustomerAuthView')),
  CustomerList: screen(() => import('./auth/list/CustomerListView')),
  CustomerRegister: screen(() => import('./auth/register/CustomerRegisterPage')),
};

export const customerFeature = defineFeature({
  name: 'customer',
  models: [customerAuth, customerRegister, cpsAuthorize, address],
  routes,
});

declare module '#/shell/feature' {
  interface FeatureRoutes {
    customer: typeof routes;
  }
}
