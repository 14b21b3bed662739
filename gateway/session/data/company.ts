/*
 * Describes the demo company in lookup tables that the session code joins by key. A store names
 * its tenant and its division by code, a division names its tenant, and a store may carry the
 * franchise stores below it. Those codes are plain strings, so the compiler doesn't check the
 * links between them. Tenants and divisions are read straight by key, whereas a store is found by
 * scanning the list for its id.
 */
import type { Tenant } from '#/features/session/identity/identityModel';
import type { ShopInfo } from '#/features/session/sessionRecords';

/** The tenants of the demo company, by code. */
export const tenants: Record<string, Tenant> = {
  F0: {
    tenantId: 'F0',
    tenantName: '杉禾电器',
    techTenantId: '10001',
    dcTenantId: '20001',
    dcTenantName: '杉禾电器有限公司',
  },
  T1: {
    tenantId: 'T1',
    tenantName: '杉禾工业品',
    techTenantId: '10002',
    dcTenantId: '20002',
    dcTenantName: '杉禾工业品有限公司',
  },
  T3: {
    tenantId: 'T3',
    tenantName: '杉禾数码',
    techTenantId: '10003',
    dcTenantId: '20003',
    dcTenantName: '杉禾数码有限公司',
  },
  T4: {
    tenantId: 'T4',
    tenantName: '杉禾香港',
    techTenantId: '10004',
    dcTenantId: '20004',
    dcTenantName: '杉禾電器（香港）有限公司',
  },
};

/**
 * Adds the links that the gateway works with to the shop data for the application.
 * `app.store.getDetail` takes these three fields off by name, so a field added here goes out with
 * the answer unless it's taken off there too.
 */
export interface Store extends ShopInfo {
  /**
   * `app.store.getDetail` compares it with the tenant of the call and refuses a store of another
   * tenant.
   */
  tenantId: string;
  /**
   * Key into `divisions`. The division should belong to the store's own tenant, as D11 and store
   * 1101 both belong to T1.
   */
  divisionCode: string;
  /** Franchise stores that belong to it. */
  franchiseStores?: ReadonlyArray<{ bStoreId: string; bStoreName: string }>;
}

/** Departments that stores belong to, by code. */
export const divisions: Record<string, { name: string; tenantId: string }> = {
  D01: { name: '杭州分部', tenantId: 'F0' },
  D02: { name: '绍兴分部', tenantId: 'F0' },
  D11: { name: '工业品华东分部', tenantId: 'T1' },
  D31: { name: '数码分部', tenantId: 'T3' },
  D41: { name: '香港分部', tenantId: 'T4' },
};

const hangzhou = {
  storeAddressProvince: '330000',
  storeAddressProvinceName: '浙江省',
  storeAddressCity: '330100',
  storeAddressCityName: '杭州市',
};
/**
 * The order counts: keys after the spread replace those of Hangzhou, so the province stays 330000
 * while the city becomes 330600.
 */
const shaoxing = { ...hangzhou, storeAddressCity: '330600', storeAddressCityName: '绍兴市' };
/**
 * District codes don't begin with the city code here (810103 under 52994) as they do in the other
 * stores (330108 under 330100 shares 3301), so one can't be worked out from the other.
 */
const hongKong = {
  storeAddressProvince: '52993',
  storeAddressProvinceName: '港澳',
  storeAddressCity: '52994',
  storeAddressCityName: '中国香港',
};

/**
 * Ids have to be unique, as a lookup stops at the first match, and the posts of staff refer to
 * them. Some stores have no street, such as 1101, so readers have to cope without it.
 */
export const stores: Store[] = [
  {
    id: 1001,
    name: '杉禾电器 滨江路店',
    siteId: '8001',
    tenantId: 'F0',
    divisionCode: 'D01',
    ...hangzhou,
    storeAddressCountry: '330108',
    storeAddressCountryName: '滨江区',
    storeAddressStreet: '330108001',
    storeAddressStreetName: '西兴街道',
    storeAddressDetail: '滨江路 218 号',
    appleEduQualification: true,
    franchiseStores: [{ bStoreId: '2001', bStoreName: '杉禾专卖 长河店' }],
  },
  {
    id: 1002,
    name: '杉禾电器 文新路店',
    siteId: '8002',
    tenantId: 'F0',
    divisionCode: 'D01',
    ...hangzhou,
    storeAddressCountry: '330106',
    storeAddressCountryName: '西湖区',
    storeAddressStreet: '330106009',
    storeAddressStreetName: '文新街道',
    storeAddressDetail: '文新路 66 号',
  },
  {
    id: 1003,
    name: '杉禾电器 迪荡店',
    siteId: '8003',
    tenantId: 'F0',
    divisionCode: 'D02',
    ...shaoxing,
    storeAddressCountry: '330602',
    storeAddressCountryName: '越城区',
    storeAddressStreet: '330602009',
    storeAddressStreetName: '迪荡街道',
    storeAddressDetail: '迪荡湖路 12 号',
    franchiseStores: [
      { bStoreId: '2002', bStoreName: '杉禾专卖 柯桥店' },
      { bStoreId: '2003', bStoreName: '杉禾专卖 东浦店' },
    ],
  },
  {
    id: 1101,
    name: '杉禾工业品 萧山店',
    siteId: '8101',
    tenantId: 'T1',
    divisionCode: 'D11',
    ...hangzhou,
    storeAddressCountry: '330109',
    storeAddressCountryName: '萧山区',
    storeAddressDetail: '通城大道 900 号',
  },
  {
    id: 1301,
    name: '杉禾数码 湖滨店',
    siteId: '8301',
    tenantId: 'T3',
    divisionCode: 'D31',
    ...hangzhou,
    storeAddressCountry: '330102',
    storeAddressCountryName: '上城区',
    storeAddressStreet: '330102001',
    storeAddressStreetName: '湖滨街道',
    storeAddressDetail: '平海路 33 号',
    appleEduQualification: true,
  },
  {
    id: 1401,
    name: '杉禾電器 旺角店',
    siteId: '8401',
    tenantId: 'T4',
    divisionCode: 'D41',
    ...hongKong,
    storeAddressCountry: '810103',
    storeAddressCountryName: '油尖旺区',
    storeAddressDetail: '西洋菜南街 88 號',
  },
  {
    id: 1402,
    name: '杉禾電器 沙田店',
    siteId: '8402',
    tenantId: 'T4',
    divisionCode: 'D41',
    ...hongKong,
    storeAddressCountry: '810114',
    storeAddressCountryName: '沙田区',
    storeAddressDetail: '正街 18 號',
  },
];

/**
 * Both sides become text, so 1001 and '1001' find the same store. An undefined id turns into
 * 'undefined', which matches none; that is how headquarters without a chosen store end up with no
 * store.
 */
export const storeById = (id: unknown): Store | undefined => stores.find((store) => String(store.id) === String(id));
