/*
 * Offers a paged search over a fixed list of home services. The typed words are matched against
 * one text for each service, made of its code and both forms of its name, and the matches are then
 * cut to a page and renamed to the fields of a SKU.
 */
import { homeServices } from '../comfort/data/homeServices';
import { pageFrom1 } from '../core/pageFrom';
import type { GatewayFunctions } from '../core/types';
import { inEnglish } from '../core/words/english';
import { inBothWays } from '../core/words/hongKong';

interface Search {
  searchKeyWord?: string;
  /** From 1. */
  page?: number;
  size?: number;
}

/** What smart comfort does at the customer's home. */
export const homeServiceFunctions: GatewayFunctions = {
  'app.sch.sku.page'({ searchKeyWord = '', page = 1, size }: Search) {
    // An empty or blank search gives '', which every text includes, so the whole list is found.
    const word = searchKeyWord.trim().toLowerCase();
    const found = homeServices.filter(({ productCode, productName }) =>
      [productCode, inBothWays(productName), inEnglish(productName)].join(' ').toLowerCase().includes(word),
    );
    const { content, totalPages, last } = pageFrom1(found, page, size);
    const services = content.map((service) => ({
      skuId: service.productCode,
      skuName: service.productName,
      mainImage: service.mainImage,
      price: service.price,
    }));
    return { data: { content: services, totalPages, number: page, first: page === 1, last } };
  },
};
