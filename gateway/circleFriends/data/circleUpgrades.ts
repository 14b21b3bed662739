/*
 * Carries a friend's request for an upgrade from the recommender's answer to the changed friend.
 * Requests that were there at the start stay in `begun`; a changed one is written whole into
 * `book`, which wins wherever both hold the same number. `recommend` keeps the answer before it
 * files the application, and the status is worked out anew from that answer and the flow instead
 * of being kept.
 */
import dayjs from 'dayjs';
import { flowStatusEnum, circleUpgradStatusEnum as STATUS } from '#/shell/enums';
import { fileApplication, flowById, statusOf } from '../../approvals/data/approvals';
import { stored } from '../../core/store';
import { changeFriend } from './circleFriends';
import {
  applicationForUpgrade,
  begunUpgrades,
  flowOfUpgrade,
  type Recommendation,
  tradeOf,
  type Upgrade,
} from './circleUpgradesBegun';

const begun = stored('circleUpgradesBegun', begunUpgrades);
/** What was decided since, by number. */
const book = stored<Record<string, Upgrade>>('circleUpgrades', () => ({}));

const keep = (upgrade: Upgrade): Upgrade =>
  book.change((all) => {
    all[upgrade.number] = upgrade;
    return upgrade;
  });

/** The newest first. */
export const allUpgrades = (): Upgrade[] =>
  [...new Map<string, Upgrade>([...begun.value, ...Object.entries(book.value)]).values()].sort((one, other) =>
    other.askedAt.localeCompare(one.askedAt),
  );

export const upgradeByNumber = (number: string | undefined): Upgrade | undefined =>
  number ? (book.value[number] ?? begun.value.get(number)) : undefined;

const statusOfFlows = {
  [flowStatusEnum.checking]: STATUS.superiorChecking,
  [flowStatusEnum.accept]: STATUS.flowResolved,
  [flowStatusEnum.reject]: STATUS.flowReject,
  [flowStatusEnum.cancel]: STATUS.flowUnPass,
};

/** One of `circleUpgradStatusEnum`. */
export function statusOfUpgrade(upgrade: Upgrade): number {
  if (!upgrade.recommendation) return STATUS.fillInfo;
  // A refusal gives false here without a look at the flows, and so ends in `recommenderReject`
  // below.
  const flow = upgrade.recommendation.isAgreed && flowById(flowOfUpgrade(upgrade));
  return flow ? statusOfFlows[statusOf(flow) as keyof typeof statusOfFlows] : STATUS.recommenderReject;
}

/** The recommender has decided. What they are for goes on to the leaders of the store. */
export function recommend(upgrade: Upgrade, said: Omit<Recommendation, 'at'>): void {
  // The application takes its reason, trade and company from the recommendation, so it has to be
  // built from `recommended`: `upgrade` doesn't hold the new answer.
  const recommended = keep({ ...upgrade, recommendation: { ...said, at: dayjs().format('YYYY-MM-DD HH:mm:ss') } });
  if (said.isAgreed) fileApplication(applicationForUpgrade(recommended));
}

export const assignServicer = (upgrade: Upgrade, servicer: string): Upgrade => keep({ ...upgrade, servicer });

/** All have agreed, or one has refused. */
export function settleUpgrade(number: string, isAgreed: boolean): void {
  const upgrade = upgradeByNumber(number);
  if (!upgrade || !isAgreed) return;
  const { industryName: industry, enterpriseName: company } = tradeOf(upgrade);
  const { qyId, servicer } = upgrade;
  // While nobody is assigned, the key `servicer` is left out instead of being passed as undefined.
  changeFriend(qyId, {
    industry,
    company,
    upgradedAt: dayjs().format('YYYY-MM-DD HH:mm:ss'),
    ...(servicer && { servicer }),
  });
}
