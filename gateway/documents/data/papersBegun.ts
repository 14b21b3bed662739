/*
 * Defines the papers and makes those that each store has at the beginning. `papersIn` builds the
 * part common to both kinds, and `carrierPaper` or `educationPaper` adds the rest, choosing by the
 * paper's place in its store's list. The results are keyed by `formNum`, ready for the books that
 * hold them. The same shapes are turned into applications for the approvers, and a paper's flow is
 * found from its store and number.
 */
import { type Application, flowId } from '../../approvals/data/approvalRecords';
import { timeBefore } from '../../core/demoStart';
import { customers } from '../../customer/data/customers';
import { allGoods, dice, type Goods } from '../../product/data/goods';
import { isForStudents, placeOf, priceAt } from '../../product/data/goodsInStore';
import { type Store, stores } from '../../session/data/company';
import { staff } from '../../session/data/staff';
import { carriers, departments, packageBy, packagesOf, packageTypes, userTypes } from './carriers';

/** What has become of a paper. */
export type PaperState = 'asked' | 'granted' | 'refused' | 'voided';

/** Something that staff have filed for a customer, to be approved. */
export interface Paper {
  formNum: string;
  /** Of the form that it was filed with: a form sent twice gives one paper. */
  formId?: string;
  tenant: string;
  shopId: number;
  staffPin: string;
  customerPin: string;
  customerName: string;
  createTime: string;
  state: PaperState;
}

/** What a customer has signed with a carrier. */
export interface CarrierPaper extends Paper {
  ispNum: string;
  businessPhone: string;
  areaCode: string;
  ispTypeId: string;
  userTypeId: string;
  /**
   * An id from `packagesOf`. The name and fee aren't kept here but looked up again with
   * `packageBy`.
   */
  comboRuleId: string;
  /**
   * Amounts are strings, and an empty one means that none was given.
   */
  prepayAmount: string;
  mainItemAmount: string;
  departmentCode: string;
  brandName: string;
  /** Who brought the customer, their leader, the specialist and theirs: names. */
  people: readonly string[];
  remark: string;
  /** Files in storage, or pictures of our own. */
  photos: readonly string[];
}

/** Somebody who learns or teaches, and buys for less. */
export interface EducationPaper extends Paper {
  appleNum: string;
  /**
   * Name, picture and price are copied when the paper is made, so later changes to the goods don't
   * reach it.
   */
  products: ReadonlyArray<{ skuId: string; skuName: string; mainPicUrl: string; price: number }>;
  photos: readonly string[];
}

const PICTURES = '/selvo/papers/';
/**
 * Dealt out in turn, so three in six are granted. The first is 'asked', which leaves the newest
 * paper of each store waiting for its approvers.
 */
const states: readonly PaperState[] = ['asked', 'granted', 'refused', 'granted', 'voided', 'granted'];

const HOURS_APART = 6.5;
/** The first store is the busiest. */
const countIn = (shopId: number) => (shopId === 1001 ? 34 : 7);

/** The papers of a store from before the demo began, the newest first. */
function papersIn({ id: shopId, tenantId: tenant }: Store, kind: 3 | 4): Paper[] {
  const own = staff.filter(({ posts }) => posts.some((post) => post.shopId === shopId && post.role === 'guide'));
  // Customers with area code 0852 go with tenant T4 and the others with the other tenants. Frozen
  // and company customers get no papers.
  const here = customers.filter(
    ({ areaCode, isFrozen, level }) => !isFrozen && level !== 'company' && (areaCode === '0852') === (tenant === 'T4'),
  );
  const count = countIn(shopId);
  // `at` counts back in time while the number counts down: of 34 carrier papers in store 1001 the
  // newest is "310010034", 8 hours old, and the next "310010033", 14.5 hours old. Education papers
  // begin an hour earlier and are never voided, a voided one being made 'granted'.
  return Array.from({ length: count }, (_, at) => {
    const customer = here[dice(here.length, at, shopId, kind)];
    const state = states[at % states.length] ?? 'granted';
    return {
      formNum: `${kind}${shopId}${String(count - at).padStart(4, '0')}`,
      tenant,
      shopId,
      staffPin: own[at % (own.length || 1)]?.pin ?? '',
      customerPin: customer?.pin ?? '',
      customerName: customer?.name ?? '',
      createTime: timeBefore((5 + kind + at * HOURS_APART) * 60),
      state: kind === 4 && state === 'voided' ? 'granted' : state,
    };
  });
}

/**
 * `at` starts from 0 in each store and drives every choice here. For 2 it gives carrier "3", user
 * type "1", type "31" and package 6 of 8, "31-1-199-12".
 */
function carrierPaper(paper: Paper, at: number): CarrierPaper {
  const carrier = carriers[at % carriers.length]?.code ?? '';
  const userType = userTypes[at % 2]?.code ?? '';
  const types = packageTypes(carrier);
  // Types follow the same count as carriers, so the third type, which new users can't have,
  // doesn't come up and the list has its eight packages.
  const combo = packagesOf(types[at % types.length]?.id ?? '', userType)[(at * 3) % 8];
  const department = departments[at % departments.length];
  // The common part holds only the customer's pin and name; phone and area code are looked up
  // here.
  const customer = customers.find(({ pin }) => pin === paper.customerPin);
  return {
    ...paper,
    ispNum: `${paper.tenant === 'T4' ? '6178' : '1780000'}${3320 + at * 37}`,
    businessPhone: customer?.phone ?? '',
    areaCode: customer?.areaCode ?? '',
    ispTypeId: carrier,
    userTypeId: userType,
    comboRuleId: combo?.id ?? '',
    prepayAmount: String(100 * (1 + (at % 6))),
    mainItemAmount: at % 3 ? '' : '1999',
    departmentCode: department?.optDeptCode ?? '',
    brandName: department?.brands[at % 5]?.brandName ?? '',
    people: ['林夏', '周远', '罗怡', '许诺'],
    remark: at % 4 ? '' : '顾客周六上午在家装宽带',
    photos: [`${PICTURES}contract.svg`, `${PICTURES}receipt.svg`].slice(0, 1 + (at % 2)),
  };
}

const forStudents = (): Goods[] => allGoods().filter((goods) => goods.picture && isForStudents(goods));

/**
 * Takes one to five products, stepping 11 places through the goods for students from a start that
 * moves by 7 with each paper. There must be at least one such product with a picture, or the
 * remainder picks nothing and reading `skuId` throws.
 */
function educationPaper(paper: Paper, at: number): EducationPaper {
  const goods = forStudents();
  const place = placeOf({ shopId: paper.shopId });
  return {
    ...paper,
    appleNum: `W${String(1204400 + at * 113)}`,
    products: Array.from(
      { length: 1 + (at % 5) },
      (_, line) => goods[(at * 7 + line * 11) % goods.length] as Goods,
    ).map((one) => ({ skuId: one.skuId, skuName: one.name, mainPicUrl: one.picture, price: priceAt(one, place) })),
    photos: [`${PICTURES}studentCard.svg`],
  };
}

const byNumber = <P extends Paper>(papers: readonly P[]): ReadonlyMap<string, P> =>
  new Map(papers.map((paper) => [paper.formNum, paper]));

export const begunCarrierPapers = () => byNumber(stores.flatMap((store) => papersIn(store, 3).map(carrierPaper)));
export const begunEducationPapers = () =>
  byNumber(
    stores
      .filter(({ appleEduQualification }) => appleEduQualification)
      .flatMap((store) => papersIn(store, 4).map(educationPaper)),
  );

/**
 * Renames what both kinds share to the names that an application uses: the paper's number is its
 * document, and who filed it is `by`.
 */
const asked = ({ formNum: document, tenant, shopId, staffPin: by }: Paper) => ({ document, tenant, shopId, by });

/** A paper, as its approvers read it. */
export const applicationForCarrier = (paper: CarrierPaper): Application => ({
  flowKey: 'operatorIssueCouponFlow',
  ...asked(paper),
  reason: paper.remark,
  fields: [
    ['顾客', paper.customerName],
    ['运营商号码', paper.ispNum],
    ['套餐', packageBy(paper.comboRuleId)?.comboName ?? ''],
  ],
});

export const applicationForEducation = (paper: EducationPaper): Application => ({
  flowKey: 'appleEducationOfferFlow',
  ...asked(paper),
  fields: [
    ['顾客', paper.customerName],
    ['订单编号', paper.appleNum],
    ['商品', `${paper.products.length} 种`],
  ],
});

/**
 * Rows show this id and `voidPaper` withdraws by it, so both must get it from here.
 */
export const flowOfPaper = ({ shopId, formNum: document }: Paper): string => flowId({ shopId, document });
