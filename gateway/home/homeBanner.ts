/*
 * Supplies the pictures at the top of the two kinds of home: a list of banners and an event page
 * with a strip of them. Both look up the caller's role and choose from the same banners. The
 * yearly report is kept apart from these, because its place differs: last in the list, first in
 * the strip for operations and absent from other strips.
 */
import type { Banner } from '#/features/home/homeService';
import { marketing_activity_uuid, store_tasks_ma_uuid, yearly_report_ma_uuid } from '#/shell/miniApps';
import type { GatewayFunctions } from '../core/types';
import { postOf } from '../session/data/staff';

const banners: readonly Banner[] = [
  {
    id: 'B1',
    imageUrl: '/selvo/banners/renewal.svg',
    title: '旧机换新机',
    subTitle: '上门取旧，送新一次办好',
    linkType: '9',
    linkUrl: marketing_activity_uuid,
  },
  {
    id: 'B2',
    imageUrl: '/selvo/banners/kitchen.svg',
    title: '厨房焕新周',
    subTitle: '冰箱、洗碗机满 3000 减 200',
    linkType: '10',
    linkUrl: 'A2026-12',
    activityType: 'PRODUCT_MARKETING',
  },
  {
    id: 'B3',
    imageUrl: '/selvo/banners/living.svg',
    title: '看片听歌都舒服',
    subTitle: '电视与音响同购立减',
    linkType: '9',
    linkUrl: store_tasks_ma_uuid,
  },
];

const yearlyReport: Banner = {
  id: 'B4',
  imageUrl: '/selvo/banners/year.svg',
  title: '年度报告',
  subTitle: '看看这一年的成交',
  linkType: '9',
  linkUrl: yearly_report_ma_uuid,
};

/**
 * The picture of a strip is found by the banner's id, so `B1` needs a file named `strip-B1.svg`. A
 * new banner must bring both pictures.
 */
const stripsOf = (shown: readonly Banner[]) => ({
  swipeTime: 4,
  elements: shown.map(({ id, linkUrl }) => ({ imageUrl: `/selvo/banners/strip-${id}.svg`, linkType: '9', linkUrl })),
});

/** Pictures at the top of the homes. */
export const homeBannerFunctions: GatewayFunctions = {
  'app.homepage.queryAdvertisementList'(_, { pin, tenant }) {
    const role = postOf(pin, tenant)?.role;
    // A shopkeeper gets just the first banner, so the order of the list matters. An account
    // without a post gets them all.
    return { data: { list: role === 'shopkeeper' ? banners.slice(0, 1) : [...banners, yearlyReport] } };
  },
  /** The household stores alone have an event page. That of operations leads to the yearly report. */
  'app.eventPage.config'(_, { pin, tenant }) {
    if (tenant !== 'F0') return { data: { componentList: [] } };
    const strips = stripsOf(postOf(pin, tenant)?.role === 'operations' ? [yearlyReport, ...banners] : banners);
    // The settings of the component travel as JSON text inside the JSON answer and have to be
    // parsed a second time.
    return { data: { componentList: [{ type: '1000', dataConfig: JSON.stringify(strips) }] } };
  },
};
