/*
 * Answers the calls about favourite menus and about the store that headquarters staff work for.
 * Favourites are read and written under one key built by listOf, and the starting list stands in
 * until something has been saved. The store calls pass through forHeadquarters, which looks up the
 * caller's post before the wrapped answer runs, so those answers don't check the role themselves.
 */
import { stored } from '../core/store';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { divisions, storeById, stores } from '../session/data/company';
import { postOf } from '../session/data/staff';
import { chooseStore } from '../session/data/workplaces';
import { firstFavourites } from './data/menus';

/** Menu codes by pin, tenant and edition. The new home has one list for all editions. */
const favourites = stored<Record<string, string[]>>('favourites', () => ({}));

/**
 * Reading and saving must both build the key here. Pin "a", tenant "T1" and edition "P0013" give
 * "a T1 P0013"; without an edition, trim drops the last space and leaves "a T1".
 */
const listOf = ({ pin, tenant }: Call, edition = '') => [pin, tenant, edition].join(' ').trim();
/** Everybody begins with some; the application leaves out what someone's menus don't hold. */
const favouritesOf = (call: Call, edition?: string) =>
  favourites.value[listOf(call, edition)] ?? firstFavourites(postOf(call.pin, call.tenant)?.role);
function keepFavourites(list: string, codes: string[]): Answer {
  favourites.change((all) => {
    // Replaces the whole list. An empty one is kept as such, because favouritesOf falls back to
    // the starting tools only when nothing is stored.
    all[list] = codes;
  });
  return {};
}

const noRight = { success: false, message: '暂无切换门店权限' };

/** Answers those who may work for other stores than their own. */
const forHeadquarters =
  <P>(answer: (params: P, call: Call) => Answer) =>
  (params: P, call: Call) =>
    postOf(call.pin, call.tenant)?.role === 'headquarters' ? answer(params, call) : noRight;

/**
 * Limited to the caller's tenant through the division; stores follow by division code. A division
 * without stores is still listed, with an empty storeList.
 */
const divisionsOf = (tenant: string) =>
  Object.entries(divisions)
    .filter(([, division]) => division.tenantId === tenant)
    .map(([divisionCode, { name }]) => ({
      divisionCode,
      divisionName: name,
      storeList: stores
        .filter((store) => store.divisionCode === divisionCode)
        .map(({ id, name: shopName, franchiseStores }) => ({
          shopId: String(id),
          shopName,
          franchiseStoreList: franchiseStores,
        })),
    }));

interface StoreChoice {
  /** "1" chooses a store, "0" goes back to having none. */
  updateFlag: string;
  /**
   * Needed only when updateFlag is "1".
   */
  shopId?: string;
  bStoreId?: string;
}

export const menuFunctions: GatewayFunctions = {
  'app.homepage.queryFavoriteMenu': (_, call) => ({ data: { menuCodes: favouritesOf(call) } }),
  'app.homepage.updateFavoriteMenu': ({ menuCodes }, call) => keepFavourites(listOf(call), menuCodes),
  'app.homepage.queryUsualModules': ({ productAppCode }, call) => ({
    data: { moduleAppCodes: favouritesOf(call, productAppCode) },
  }),
  'app.homepage.updateUsualModules': ({ productAppCode, moduleAppCodes }, call) =>
    keepFavourites(listOf(call, productAppCode), moduleAppCodes),

  'app.authPermissions.getUserDeptStores': forHeadquarters((_, { tenant }) => ({ data: divisionsOf(tenant) })),
  'app.authPermissions.saveSelectedShop': forHeadquarters(
    ({ updateFlag, shopId, bStoreId }: StoreChoice, { pin, tenant }) => {
      // Any flag but "1" clears the choice, before a store is looked up.
      if (updateFlag !== '1') {
        chooseStore(pin, tenant);
        return { data: {} };
      }
      const store = storeById(shopId);
      // Covers an unknown store as well, whose tenantId is undefined. It must come before
      // chooseStore, so that a store of another tenant is refused with nothing saved.
      if (store?.tenantId !== tenant) return { success: false, message: '门店不存在' };
      const { id, name, divisionCode } = store;
      chooseStore(pin, tenant, { shopId: id, bStoreId });
      const divisionName = divisions[divisionCode]?.name;
      return { data: { shopId: String(id), shopName: name, divisionCode, divisionName } };
    },
  ),
};
