/*
 * Looks up the questions to offer on a page, first by tenant, then by route, and for a route that
 * shows many pages also by name. The texts go through t() inside a function, so each lookup builds
 * the table afresh in the language of that moment; a constant would keep the language of its first
 * load. A tenant, route or name that the table lacks leads to an empty list, so callers need no
 * check for undefined.
 */
import { t } from '#/i18n/i18n';
import type { RouteName } from '#/shell/feature';
import {
  COMMON_MINI_APP_PAGE_ROUTE_NAME,
  cps_ma_uuid,
  personnel_commision_ma_uuid,
  virtual_shelf_ma_uuid,
} from '#/shell/miniApps';
import type { PageContext } from './pageContext';

type Questions = readonly string[];
/** Of a page; where one route shows many pages, of each by its name. */
type PageQuestions = Questions | Readonly<Partial<Record<string, Questions>>>;

/** What staff like to ask, by tenant and page, in the language of the moment. */
const introduceQuestions = (): Readonly<
  Partial<Record<string, Readonly<Partial<Record<RouteName, PageQuestions>>>>>
> => ({
  F0: {
    HomeView: [t('queryMyCommission'), t('prototypeProductionRequirements'), t('howToModifyOrderDeliveryInfo')],
    Workbenche: [t('selvoIntroduce'), t('howToQuickSale'), t('howToQueryCommission')],
    PersonalCenter: [t('selvoIntroduce'), t('howToQuickSale'), t('howToQueryCommission')],
    PrestoreActivityList: [t('whatIsPrestore'), t('howToUsePrestore'), t('howToRefundPrestore')],
    ProductListSearch: {
      normal: [t('howToHelpCustomerOrder'), t('WhatIfCustomerNoVexaAccount'), t('howParticipateStateSubsidy')],
      prototype: [t('howToSellProtoType')],
    },
    CommonMiniApp: {
      [virtual_shelf_ma_uuid]: [t('whatIsVShelf'), t('howToSellVShelfProduct'), t('whatIsDiffBetVAndN')],
      [cps_ma_uuid]: [t('whereToWithDrawCommOfShare'), t('findNoProductWantToShare'), t('doesShCommisCalcuStorePer')],
      [personnel_commision_ma_uuid]: [
        t('whatCommiCanBeFound'),
        t('whatIfCannotFindCommis'),
        t('whenCommisDistributed'),
      ],
    },
    OrderList: [t('whatOrderCanbeQueryInM'), t('whatIsProOrder')],
    DepositDepositList: [t('whatIsDailyDeposit'), t('howToUseDailyDeposit'), t('howToRefundDailyDeposit')],
    SmartComfortHome: [t('whatIsSmartComfortHome'), t('howToSell'), t('howDoCustomerViewCon')],
    ProductDetail: [t('sumTheSellingPoints'), t('helpGenXHSCopyWriting')],
  },
});

/** The questions that fit a page; none for most. */
export function suggestedQuestions(tenant: string, { routeName, params }: PageContext): Questions {
  // Undefined for an unlisted tenant or route, a plain list where the route is one page, otherwise
  // a record by name.
  const ofPage = introduceQuestions()[tenant]?.[routeName as RouteName];
  if (!ofPage || Array.isArray(ofPage)) return (ofPage as Questions) ?? [];
  // For F0 on ProductListSearch with params.page 'prototype' this gives the single question of
  // that entry; a mini-app is told apart by its targetUuid instead.
  const name = routeName === COMMON_MINI_APP_PAGE_ROUTE_NAME ? params.extras?.targetUuid : params.page;
  return (ofPage as Readonly<Partial<Record<string, Questions>>>)[name ?? ''] ?? [];
}
