/*
 * Sets up the shared PaperList for education discount applications with their loader, states,
 * texts and routes. Adding one goes through beginApplication, opening one pushes its details with
 * the formNum and approval of the row, and needReloadId is handed through.
 */
import type { ApprovalTarget } from '#/features/miniapp/toMobileApprovalDetail';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { PaperList } from '../papers/PaperList';
import { type ApplicationRow, applicationStates } from './educationRecords';
import { getApplyList } from './educationService';
import { beginApplication } from './newApplication';

/**
 * Only null and undefined turn into the two dashes; an empty number stays empty.
 */
const titleOf = ({ appleNum }: ApplicationRow) => t('eduDiscountOrderNumberPlaceholder', [appleNum ?? '--']);
const open = (formNum: string, approval: ApprovalTarget) =>
  Actions.push({ routeName: 'AppleEduDiscountsApplyDetails', props: { formNum, approval } });

/** The education discounts that the staff member has applied for. */
export default function ApplyList({ needReloadId }: { needReloadId?: number }) {
  return (
    <PaperList
      load={getApplyList}
      searchPlaceholder={t('enterAppleEduDiscountOrderNumber')}
      states={applicationStates}
      titleOf={titleOf}
      approvalRoute="AppleEduDiscountsApprovalDetails"
      emptyText={t('noRelevantApplication')}
      addText={t('applyForAppleEduDiscount')}
      onAdd={beginApplication}
      onOpen={open}
      needReloadId={needReloadId}
    />
  );
}
