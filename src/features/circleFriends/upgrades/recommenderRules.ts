/*
 * Sends a recommender's decision and supplies the decision dialog with the rules for it.
 * `recommenderRules` ties an application and the current choice to the dialog's callbacks:
 * `isReady` holds back an agreement without a category, and `decide` goes through `recommend`. The
 * page hears of it through `onDecided`, after a success only.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import type { DecisionRules } from '#/features/approvals/DecisionDialog';
import { reasonOrRemark } from '#/features/approvals/examine/useExamined';
import { type Opinion, opinionEnum } from '#/features/approvals/flow/flowRecords';
import { t } from '#/i18n/i18n';
import { writeOnce } from '#/net/writeOnce';
import { circleUpgradStatusEnum as STATUS } from '#/shell/enums';
import { replaceEmoji } from '#/shell/utils';
import { recommenderApprove, recommenderReject, upgradeApplyInfo } from './qualificationService';
import type { UpgradeChoice, UpgradeKey } from './upgradeRecords';

/** Says what the recommender thinks of an application; tells whether it was taken. */
export async function recommend(key: UpgradeKey, chosen: UpgradeChoice, opinion: Opinion, remark: string) {
  const { qyId, qyPin } = key;
  const { industryId, industryName, enterpriseId, enterpriseName } = chosen;
  // Picked out because `chosen` may be a larger record, whose other fields the spread below would
  // send along.
  const choice = { industryId, industryName, enterpriseId, enterpriseName };
  const isRefusal = opinion === opinionEnum.REFUSE;
  const answer = await KivLoading.during(() =>
    writeOnce({
      place: `upgrade ${qyId} ${qyPin}`,
      content: [opinion, remark, choice],
      // The remark travels as `rejectMsg` or as `recommenderRemark`, depending on the opinion. A
      // refusal leaves out category and company.
      write: () =>
        isRefusal
          ? recommenderReject({ qyId, qyPin, rejectMsg: remark })
          : recommenderApprove({ qyId, qyPin, ...choice, recommenderRemark: remark }),
      look: () => upgradeApplyInfo(key),
      isDone({ data }) {
        // Without a status the application counts as still waiting, so an empty answer doesn't
        // pass for a decision.
        const status = data?.applyStatus ?? STATUS.fillInfo;
        // Done means that the application has left the waiting state in the direction asked for.
        // After agreeing it may stand at `superiorChecking`: false equals false, so it is done.
        // Had it been refused instead, true against false says it isn't.
        return status !== STATUS.fillInfo && (status === STATUS.recommenderReject) === isRefusal;
      },
    }),
  );
  if (answer.success) toast(t('submitSuccess'), 2000);
  else sayFailure(answer, 'submissionFailed', 2000);
  return answer.success;
}

/** How a recommender decides. The leaders need to know what the friend does for a living. */
export const recommenderRules = (key: UpgradeKey, chosen: UpgradeChoice, onDecided: () => void): DecisionRules => ({
  closesAtOnce: true,
  clean: replaceEmoji,
  placeholder: (opinion) => t(reasonOrRemark(opinion)),
  askForRemark: () => toast(t('remarkInformationNotNull'), 1500),
  isReady(opinion) {
    // A refusal needs no category. For an agreement the name is what counts, and the company may
    // stay empty.
    const isReady = opinion === opinionEnum.REFUSE || Boolean(chosen.industryName);
    if (!isReady) toast(t('chooseCircleFriendCategory'), 1500);
    return isReady;
  },
  async decide(opinion, remark) {
    const isTaken = await recommend(key, chosen, opinion, remark);
    // After a failure the page isn't told, so the application stays there to be decided again.
    if (isTaken) onDecided();
    return isTaken;
  },
});
