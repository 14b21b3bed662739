/*
 * Keeps a list of products for each staff member, sorted into groups and with some held on top,
 * and answers the requests that read or edit it. Reads go through collectionOf, which falls back
 * on a begun collection without storing it. Edits go through change, which stores the collection
 * under the pin first and then lets the caller alter it in place. Prices and availability are not
 * kept but worked out at each query for the caller's store.
 */
import { pageFrom1 } from '../core/pageFrom';
import { stored } from '../core/store';
import type { Answer, Call, GatewayFunctions } from '../core/types';
import { storeOf } from '../session/storeOf';
import { begunCollection, type Collection } from './data/collections';
import { goodsBySku, PICTURES } from './data/goods';
import { obstacleOf, placeOf, priceAt } from './data/goodsInStore';
import { wordTest } from './wordTest';

/** What staff members have changed their collections to, by pin. */
const collections = stored<Record<string, Collection>>('productCollections', () => ({}));

/**
 * The default for all is read at each call, so readers see the present state, while change passes
 * the state that it is editing.
 */
const collectionOf = (pin = '', all = collections.value): Collection => all[pin] ?? begunCollection(pin);

function change<R>(pin: string | undefined, edit: (collection: Collection) => R): R {
  return collections.change((all) => {
    const collection = collectionOf(pin, all);
    // This has to come before the edit: a begun collection belongs to no stored state yet, and
    // changes to it would be lost. The edit must alter this object, not build another.
    all[pin ?? ''] = collection;
    return edit(collection);
  });
}

export const isCollected = (pin: string | undefined, skuId: string): boolean =>
  collectionOf(pin).products.some((product) => product.skuId === skuId);

interface Query {
  page?: number;
  size?: number;
  groupIdList?: number[];
  skuSearchParam?: string;
}

function query({ page, size, groupIdList = [], skuSearchParam = '' }: Query, call: Call): Answer {
  const place = placeOf({ shopId: storeOf(call)?.id });
  const isWanted = wordTest(skuSearchParam);
  // Products whose sku is no longer known are left out. An empty list of groups means all
  // products; with a filter set, a product without a group becomes NaN and matches no group id.
  const found = collectionOf(call.pin).products.flatMap(({ skuId, groupId }) => {
    const goods = goodsBySku(skuId);
    if (!goods || (groupIdList.length && !groupIdList.includes(Number(groupId)))) return [];
    return isWanted(goods) ? [goods] : [];
  });
  // Paging comes after the filters, so totalPages counts only what matches.
  const { content, totalPages, last } = pageFrom1(found, page, size);
  // Products that can't be sold at this place stay in the list and are marked, so that a member
  // can still find and remove them.
  const rows = content.map((goods) => {
    const skuPrice = priceAt(goods, place);
    return {
      skuId: goods.skuId,
      skuName: goods.name,
      imagePrefix: PICTURES,
      mainPic: goods.picture.slice(PICTURES.length),
      skuPrice,
      priceResult: { skuPrice },
      isOffline: obstacleOf(goods, place) !== undefined,
    };
  });
  return { data: { content: rows, totalPages, last } };
}

/**
 * Refusals are returned like any answer, not thrown, and the edits below return them before they
 * change anything.
 */
const nameTaken = { success: false, resCode: 'RA0409', message: '已有同名分组' };
const noSuchGroup = { success: false, resCode: 'RA0404', message: '分组不存在' };

/** Puts products before or behind the others, in the order that they have. */
const arrange = (collection: Collection) =>
  collection.products.sort((a, b) => Number(b.isOnTop ?? false) - Number(a.isOnTop ?? false));

/** A staff member's own list of products, in groups of their own. */
export const productCollectionFunctions: GatewayFunctions = {
  'app.collect.product.collect': ({ skuId }: { skuId: string }, { pin }) =>
    change(pin, (collection) => {
      const rest = collection.products.filter((product) => product.skuId !== skuId);
      // A product collected again begins anew in front, without its group or its place on top.
      collection.products = [{ skuId }, ...rest];
      // The new entry must still go behind those on top: with A on top and B below, collecting C
      // gives C, A, B and then A, C, B. Sort is stable, so the rest keep their order.
      arrange(collection);
      return { data: true };
    }),
  'app.collect.product.collect.cancel': ({ skuIdList }: { skuIdList: string[] }, { pin }) =>
    change(pin, (collection) => {
      collection.products = collection.products.filter(({ skuId }) => !skuIdList.includes(skuId));
      return { data: true };
    }),
  'app.collect.product.query': query,
  'app.collect.product.group.query'(_, { pin }) {
    const { products, groups } = collectionOf(pin);
    return {
      data: groups.map((group) => ({
        ...group,
        collectProductCount: products.filter(({ groupId }) => groupId === group.id).length,
      })),
    };
  },
  'app.collect.product.group.add': ({ groupName }: { groupName: string }, { pin }) =>
    change(pin, ({ groups }) => {
      if (groups.some((group) => group.groupName === groupName)) return nameTaken;
      // The 0 covers a member without groups, for whom Math.max would give -Infinity. Groups 1, 2
      // and 5 give 6; once the highest is deleted, its id is given out again.
      const id = Math.max(0, ...groups.map((group) => group.id)) + 1;
      groups.push({ id, groupName });
      return { data: id };
    }),
  'app.collect.product.group.update': ({ id, groupId, groupName }: Record<string, string>, { pin }) =>
    change(pin, ({ groups }) => {
      // Either name for the id will do, and groupId wins if both are sent. Number is needed
      // because they may come as text.
      const group = groups.find((one) => one.id === Number(groupId ?? id));
      if (!group) return noSuchGroup;
      // The group itself is passed over, so saving it under its present name is no clash.
      if (groups.some((one) => one !== group && one.groupName === groupName)) return nameTaken;
      group.groupName = groupName ?? group.groupName;
      return { data: true };
    }),
  'app.collect.product.group.delete': ({ id, groupId }: Record<string, string>, { pin }) =>
    change(pin, (collection) => {
      const gone = Number(groupId ?? id);
      collection.groups = collection.groups.filter((group) => group.id !== gone);
      // The products stay in the collection but lose the group. As ids can be given out again, one
      // left here could put them into a later group.
      for (const product of collection.products) if (product.groupId === gone) delete product.groupId;
      return { data: true };
    }),
  'app.collect.product.moveGroup': ({ skuIdList, groupId }: { skuIdList: string[]; groupId: number }, { pin }) =>
    change(pin, ({ products, groups }) => {
      // Checked first, so that no product can point to a group that doesn't exist. Skus that
      // aren't in the collection are passed over.
      if (!groups.some(({ id }) => id === Number(groupId))) return noSuchGroup;
      for (const product of products) if (skuIdList.includes(product.skuId)) product.groupId = Number(groupId);
      return { data: true };
    }),
  'app.collect.product.topUp': ({ skuId }: { skuId: string }, { pin }) => pinProduct(pin, skuId, true),
  'app.collect.product.topUp.cancel': ({ skuId }: { skuId: string }, { pin }) => pinProduct(pin, skuId, false),
};

/**
 * Defined below the table that uses it, which works because the functions there call it only when
 * a request comes.
 */
const pinProduct = (pin: string | undefined, skuId: string, isOnTop: boolean) =>
  change(pin, (collection) => {
    const product = collection.products.find((one) => one.skuId === skuId);
    // The product goes to the front first, so it leads its own part after sorting. With A and B on
    // top and C below, taking A off gives B, A, C. An unknown sku changes nothing and is still
    // answered with true.
    if (product)
      collection.products = [{ ...product, isOnTop }, ...collection.products.filter((one) => one !== product)];
    arrange(collection);
    return { data: true };
  });
