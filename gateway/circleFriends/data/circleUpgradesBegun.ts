import dayjs from 'dayjs';
import { type Application, flowId } from '../../approvals/data/approvalRecords';
import { demoStart } from '../../core/demoStart';
import { dice } from '../../product/data/goods';
import { staff } from '../../session/data/staff';
import { companiesOf } from './circleCompanies';
import { begunFriends, type CircleFriend, industries } from './circleFriendsBegun';

const TIME = 'YYYY-MM-DD HH:mm:ss';

/** What the recommender has said to an application. */
export interface Recommendation {
  isAgreed: boolean;
  at: string;
  remark?: string;
  /** Of `industries`, and of the store's companies. */
  industryId?: string;
  enterpriseId?: string;
}

/** A friend of a circle who asks for more to do and to earn. */
export interface Upgrade {
  /** Number of the application. */
  number: string;
  /** The friend. */
  qyId: string;
  qyPin: string;
  name: string;
  phone: string;
  tenant: string;
  shopId: number;
  /** Pin of who has won the friend for the circle, and is asked first. */
  recommender: string;
  askedAt: string;
  attachments: readonly string[];
  recommendation?: Recommendation;
  /** Pin of who will look after the friend. */
  servicer?: string;
}

/** How far an application had come when the demo began. */
type Progress = 'asked' | 'declined' | 'inStore' | 'atHead' | 'granted' | 'refused' | 'withdrawn';

export interface BegunUpgrade extends Upgrade {
  progress: Progress;
}

/** Of the friends who haven't been upgraded yet. */
const underWay: readonly Progress[] = [
  ...(['asked', 'inStore', 'asked', 'atHead', 'declined', 'asked', 'refused', 'asked', 'withdrawn'] as const),
];
/** So many have been. */
const GRANTED = 9;
const BUSINESS_CARD = '/selvo/papers/businessCard.svg';
const STUDIO = '/selvo/papers/studio.svg';

function upgradeOf(friend: CircleFriend, progress: Progress, at: number): BegunUpgrade {
  const { qyId, qyPin, name, phone, tenant, shopId, recommender, upgradedAt } = friend;
  // Whoever approves takes a while, so that the last one agrees at the time of the upgrade.
  const answered = upgradedAt
    ? dayjs(upgradedAt).subtract(50, 'minute')
    : demoStart().subtract(4 * 60 + at * 21 * 60 + dice(300, at, Number(qyId)), 'minute');
  const industry = industries.find(({ industryName }) => industryName === friend.industry) ?? industries[at % 6];
  const company = companiesOf(shopId)[at];
  const isAgreed = progress !== 'declined';
  return {
    qyId,
    qyPin,
    name,
    phone,
    tenant,
    shopId,
    recommender,
    progress,
    number: `9${qyId}`,
    askedAt: answered.subtract(3, 'hour').format(TIME),
    attachments: [BUSINESS_CARD, STUDIO].slice(0, 1 + (at % 2)),
    ...(progress !== 'asked' && {
      recommendation: {
        isAgreed,
        at: answered.format(TIME),
        remark: isAgreed ? '合作多次，介绍的顾客成交稳定' : '资料不完整，请补充名片后再申请',
        ...(isAgreed && { industryId: industry?.id, enterpriseId: company?.enterpriseId }),
      },
    }),
    ...((progress === 'atHead' || progress === 'granted') && { servicer: friend.servicer }),
  };
}

/** Of those whom somebody has won for the circle. */
function upgradesIn(own: readonly CircleFriend[]): BegunUpgrade[] {
  const waiting = own.filter(({ upgradedAt }) => !upgradedAt);
  const upgraded = own.filter(({ upgradedAt }) => upgradedAt);
  return [
    ...underWay.flatMap((progress, at) => (waiting[at] ? upgradeOf(waiting[at], progress, at) : [])),
    ...upgraded.slice(0, GRANTED).map((friend, at) => upgradeOf(friend, 'granted', at)),
  ];
}

/** What friends have asked for before the demo began, by number. */
export function begunUpgrades(): Map<string, BegunUpgrade> {
  const friends = [...begunFriends().values()];
  const all = staff.flatMap(({ pin, posts }) =>
    posts.flatMap(({ shopId }) =>
      upgradesIn(friends.filter((one) => one.recommender === pin && one.shopId === shopId)),
    ),
  );
  return new Map(all.map((upgrade) => [upgrade.number, upgrade]));
}

export const flowOfUpgrade = ({ shopId, number: document }: Upgrade): string => flowId({ shopId, document });

/** What the friend does for a living, and for whom, as the recommender says. */
export function tradeOf({
  recommendation = {},
  shopId,
}: Pick<Upgrade, 'shopId'> & { recommendation?: Partial<Recommendation> }) {
  const { industryId, enterpriseId } = recommendation;
  const industryName = industries.find(({ id }) => id === industryId)?.industryName;
  const enterpriseName = companiesOf(shopId).find((one) => one.enterpriseId === enterpriseId)?.enterpriseName;
  return { industryId, industryName, enterpriseId, enterpriseName };
}

/** What the recommender puts before the leaders of the store, and they before headquarters. */
export const applicationForUpgrade = (upgrade: Upgrade): Application => ({
  flowKey: 'friendsUpgradeFlow',
  document: upgrade.number,
  tenant: upgrade.tenant,
  shopId: upgrade.shopId,
  by: upgrade.recommender,
  reason: upgrade.recommendation?.remark,
  fields: [
    ['圈友', upgrade.name],
    ['圈友分类', tradeOf(upgrade).industryName ?? ''],
    ['所属企业', tradeOf(upgrade).enterpriseName ?? '未填写'],
  ],
});
