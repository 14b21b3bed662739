/*
 * Tells the application who is signed in and what they may do and see for a tenant.
 * `app.base.user.login` comes first: it issues the token and lists the tenants to choose from.
 * Calls that depend on the chosen tenant go through `forPost`, which finds the post by pin and
 * tenant or refuses. Staff records combine that post with the current workplace, which may be
 * another store than the person's own.
 */
import type { StaffRecord } from '#/features/session/sessionService';
import { issueTicket } from '../core/keys';
import { expand, shorten } from '../core/shortTexts';
import { type Call, type GatewayFunctions, open } from '../core/types';
import { publicPinOf } from '../customer/data/customers';
import { productAppsOf } from '../permissions/data/editions';
import { menuGroupsOf } from '../permissions/data/menus';
import { divisions, storeById, tenants } from './data/company';
import { type Post, postOf, type Role, staffByPin } from './data/staff';
import { workplaceOf } from './data/workplaces';

const deptTypes: Partial<Record<Role, 'HEAD'>> = { headquarters: 'HEAD' };
/**
 * Turns 13800000001 into 138****0001. Text that doesn't begin with seven digits comes back
 * unchanged, so an empty phone stays empty.
 */
const masked = (phone: string) => phone.replace(/^(\d{3})\d{4}/, '$1****');

/** What the tenant knows of someone, with the store they work for now. */
export function staffRecordOf(pin: string, post: Post): StaffRecord {
  const member = staffByPin(pin);
  // Taken from the workplace, not from the post, so that a store chosen later counts. Headquarters
  // that have chosen one get its shop fields too, but stay HEAD.
  const { shopId, bStoreId } = workplaceOf(pin, post.tenantId);
  const shop = storeById(shopId);
  // Searched within the current store only, so a franchise store of another store isn't found.
  const franchise = shop?.franchiseStores?.find((store) => store.bStoreId === bStoreId);
  const division = divisions[shop?.divisionCode ?? ''];
  const userDeptType = deptTypes[post.role] ?? 'SHOP';
  // A guide in store 1001 gets 杉禾电器-杭州分部-杉禾电器 滨江路店. For headquarters with store 1002 chosen the
  // path stops at 杉禾电器-杭州分部, and without a store at the tenant. The filter below removes the gaps.
  const path = [tenants[post.tenantId]?.tenantName, division?.name, userDeptType === 'SHOP' && shop?.name];
  // `franchiseStoreRole` is null outside a franchise store; inside one it's 2 for the shopkeeper
  // and 1 for other roles.
  return {
    userName: member?.name,
    vexaErp: pin,
    accountName: member?.account,
    mobile: masked(member?.phone ?? ''),
    sex: member?.sex,
    userDeptType,
    deptNamePath: path.filter(Boolean).join('-'),
    deptCode: shop?.divisionCode,
    divisionCode: shop?.divisionCode,
    divisionName: division?.name,
    internal: true,
    shopId: shop?.id,
    shopName: shop?.name,
    bStoreId: franchise?.bStoreId ?? '',
    bStoreName: franchise?.bStoreName ?? '',
    franchiseStoreRole: franchise ? (post.role === 'shopkeeper' ? 2 : 1) : null,
  };
}

/**
 * The `Record` over `Role` makes the compiler ask for a template whenever a role is added. A
 * guide's ht01 also yields the page code ht01-home.
 */
const templates: Record<Role, string> = {
  guide: 'ht01',
  manager: 'ht02',
  shopkeeper: 'ht03',
  operations: 'ht04',
  headquarters: 'ht05',
  cpos: 'ht06',
};

const noTenant = { success: false, resCode: 'RA0427', message: '账号未开通租户权限' };

/** Answers for what someone does for the tenant that the application has chosen. */
const forPost =
  (answer: (post: Post, params: { clientType?: string }, pin: string) => object) =>
  (params: { clientType?: string }, { pin = '', tenant }: Call) => {
    // Looked up anew on each call, so a tenant for which the person has no post is refused
    // whatever the application sends.
    const post = postOf(pin, tenant);
    return post ? { data: answer(post, params, pin) } : noTenant;
  };

export const sessionFunctions: GatewayFunctions = {
  // 1: the login is known, 0: it isn't any more.
  'app.account.checkLoginStatus': open((_, { pin }) => ({ data: pin ? 1 : 0 })),
  'app.base.user.login': open((_, { pin = '' }) => {
    const member = staffByPin(pin);
    if (!member) return { success: false, code: '401', message: '登录已过期' };
    // Checked apart from the unknown pin above: this login is valid, there's just nothing to work
    // for.
    if (!member.posts.length) return noTenant;
    const ownTenants = member.posts.map(({ tenantId }) => tenants[tenantId]);
    const homeNewVersion = !member.hasClassicHome;
    return { data: { token: issueTicket('token', pin), homeNewVersion, tenants: ownTenants } };
  }),
  'app.account.checkLoginPower': forPost((post, _, pin) => staffRecordOf(pin, post)),
  'app.base.user.app.permissions': forPost((post, { clientType = '' }) => ({
    productApps: productAppsOf(post, clientType),
  })),
  'app.base.user.menu.permissions': forPost((post) => ({
    menuGroups: menuGroupsOf(post, false),
    homeTemplateCode: templates[post.role],
    pageCode: `${templates[post.role]}-home`,
  })),

  'app.store.getDetail': ({ storeId }, { tenant, pin, device }) => {
    const shop = storeById(storeId);
    // An unknown store and one of another tenant get the same answer. Since `shop?.tenantId` is
    // undefined for an unknown store, this one test covers both, and `shop` is defined from here
    // on.
    if (shop?.tenantId !== tenant) return { success: false, message: '门店不存在' };
    const { tenantId, divisionCode, franchiseStores, ...data } = shop;
    // The pin of the staff member stands in when the call names no device, or an empty one.
    return { data: { ...data, publicPin: publicPinOf(shop.id, device || String(pin)) } };
  },

  /** The departments of a store: its own, and the one that it belongs to. */
  'app.dept.queryByOutBussiness'({ outBussinessId }: { outBussinessId: string }) {
    const shop = storeById(outBussinessId);
    if (!shop) return { success: false, message: '门店不存在' };
    const { divisionCode } = shop;
    const division = { deptType: 'REGION', code: divisionCode, deptName: divisions[divisionCode]?.name };
    // The region comes first, then the store with an S before its id, such as S1001.
    return {
      data: { deptHeadInfoDTOList: [division, { deptType: 'SHOP', code: `S${shop.id}`, deptName: shop.name }] },
    };
  },

  /** 1 shortens a text, 2 gives it back. */
  'app.short.data.process'({ data, type }: { data: string; type: number }) {
    // Anything but the number 2 shortens, a missing type included.
    if (type !== 2) return { data: shorten(data) };
    const text = expand(data);
    return text ? { data: text } : { success: false, message: '二维码已失效' };
  },
};
