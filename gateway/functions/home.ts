/*
 * Serves the home page's favourite menus and lets headquarters staff switch stores. Favourites and
 * usual modules share one stored map and differ only in whether the key carries an edition. The
 * store choice is written to chosenStores under pin and tenant, where other home functions read it
 * ahead of the staff member's own post.
 */
import { divisions, storeById, stores } from '../data/company';
import { firstFavourites } from '../data/menus';
import { type Post, postOf } from '../data/staff';
import { stored } from '../store';
import type { Answer, Call, GatewayFunctions } from '../types';
import { chosenStores } from './session';

/** Menu codes by pin, tenant and edition. The new home has one list for all editions. */
const favourites = stored<Record<string, string[]>>('favourites', () => ({}));

/**
 * Trimming drops the trailing space when there is no edition, so the key is "u1 t1" for the new
 * home and "u1 t1 pos" for an edition named pos.
 */
const listOf = ({ pin, tenant }: Call, edition = '') => [pin, tenant, edition].join(' ').trim();
/** Everybody begins with some; the application leaves out what someone's menus don't hold. */
const favouritesOf = (call: Call, edition?: string) =>
  favourites.value[listOf(call, edition)] ?? firstFavourites(postOf(call.pin, call.tenant)?.role);
/**
 * Replaces the whole list. An empty list is kept as such and doesn't bring the first favourites
 * back.
 */
function keepFavourites(list: string, codes: string[]): Answer {
  favourites.change((all) => {
    all[list] = codes;
  });
  return {};
}

const noRight = { success: false, message: '暂无切换门店权限' };

/** Answers those who may work for other stores than their own. */
const forHeadquarters =
  <P>(answer: (params: P, call: Call, post: Post) => Answer) =>
  (params: P, call: Call) => {
    // The post is looked up on each call and handed on, so the handlers needn't look it up or test
    // for its absence.
    const post = postOf(call.pin, call.tenant);
    return post?.role === 'headquarters' ? answer(params, call, post) : noRight;
  };

/**
 * Builds the tenant's tree of divisions, stores and franchise stores. Store ids become strings
 * here, as in the answer to a saved choice.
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
  /** "1" chooses a store, "0" goes back to one's own. */
  updateFlag: string;
  shopId?: string;
  bStoreId?: string;
}

export const homeFunctions: GatewayFunctions = {
  'app.homepage.queryFavoriteMenu': (_, call) => ({ data: { menuCodes: favouritesOf(call) } }),
  'app.homepage.updateFavoriteMenu': ({ menuCodes }, call) => keepFavourites(listOf(call), menuCodes),
  'app.homepage.queryUsualModules': ({ productAppCode }, call) => ({
    data: { moduleAppCodes: favouritesOf(call, productAppCode) },
  }),
  'app.homepage.updateUsualModules': ({ productAppCode, moduleAppCodes }, call) =>
    keepFavourites(listOf(call, productAppCode), moduleAppCodes),

  'app.authPermissions.getUserDeptStores': forHeadquarters((_, { tenant }) => ({ data: divisionsOf(tenant) })),
  'app.authPermissions.saveSelectedShop': forHeadquarters(
    ({ updateFlag, shopId, bStoreId }: StoreChoice, { pin, tenant }, post) => {
      // Going back also resolves a store, the one in the post, because the answer describes the
      // store now in force.
      const store = storeById(updateFlag === '1' ? shopId : post.shopId);
      // An unknown store has no tenantId and fails here too, together with a store of another
      // tenant.
      if (store?.tenantId !== tenant) return { success: false, message: '门店不存在' };
      // Going back deletes the entry instead of storing the own store, so a later change of post
      // takes effect.
      chosenStores.change((all) => {
        if (updateFlag === '1') all[`${pin} ${tenant}`] = { shopId: store.id, bStoreId };
        else delete all[`${pin} ${tenant}`];
      });
      const { id, name, divisionCode } = store;
      const divisionName = divisions[divisionCode]?.name;
      return { data: { shopId: String(id), shopName: name, divisionCode, divisionName } };
    },
  ),
};
