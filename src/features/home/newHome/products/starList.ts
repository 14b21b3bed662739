/*
 * Turns the answer of the star topic into the products of the star tab: it finds one component,
 * parses the ids in its JSON text and looks them up among the topic's products. A missing
 * component, a broken text or a config without a list gives an empty list.
 */
import { AppLog } from '#/shell/log';
import type { StarTopic, TopicProduct } from './productService';

export interface StarProduct extends TopicProduct {
  skuCode?: TopicProduct['code'];
  picture?: { url?: string };
}

interface StarConfig {
  productManager?: { productList?: ReadonlyArray<{ skuId?: TopicProduct['code'] } | null> | null } | null;
}

/** The component of the topic that holds the stars. */
const STAR_COMPONENT = '4000';

function safeParseJson(text: unknown): StarConfig | null {
  if (typeof text !== 'string') return null;
  try {
    return JSON.parse(text) as StarConfig | null;
  } catch (error) {
    AppLog.w('NewHomeProductArea safeParseJson fail', (error as Error).message);
    return null;
  }
}

/** The products that the topic's star component names, in its order. */
export function parseHomepageTopicStarList({ componentList, productList }: StarTopic): StarProduct[] {
  const component = componentList?.find(({ type }) => String(type) === STAR_COMPONENT);
  const entries = safeParseJson(component?.dataConfig)?.productManager?.productList;
  // The parsed text was only cast to its type, so whether this is a list has to be checked at run
  // time.
  if (!Array.isArray(entries)) return [];
  return (entries as ReadonlyArray<{ skuId?: TopicProduct['code'] } | null>).flatMap((entry) => {
    // The comparison is strict: a configured 7 does not find the code '7'. Entries without a match
    // drop out, as `flatMap` flattens their empty array away.
    const product = entry?.skuId ? productList?.find(({ code }) => code === entry.skuId) : undefined;
    return product ? { ...product, skuCode: product.code, picture: { url: product.masterImageUrl } } : [];
  });
}
