/*
 * Shows one application and lets the recommender add an industry and a company before deciding on
 * it. The loaded detail is laid over the row that the opener passed, and the user's own changes
 * are kept apart and laid over both for the rules. Choices and the foot with its buttons are there
 * only while the application is open. After a decision, going back leads to where its outcome has
 * to show.
 */
import { useState } from 'react';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { useDetail } from '#/components/page/useDetail';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { backToOpener } from '#/features/approvals/backToOpener';
import { DecisionFoot } from '#/features/approvals/DecisionFoot';
import type { Opinion } from '#/features/approvals/flow/flowRecords';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { circleUpgradStatusEnum as STATUS } from '#/shell/enums';
import { useAlone } from '#/shell/useAlone';
import { useReturn } from '#/shell/useReturn';
import { useSystemBack } from '#/shell/useSystemBack';
import { ChoiceBand } from './ChoiceBand';
import { IndustryPanel } from './IndustryPanel';
import { upgradeApplyInfo } from './qualificationService';
import { recommenderRules } from './recommenderRules';
import { UpgradeBands } from './UpgradeBands';
import type { UpgradeChoice, UpgradeRow } from './upgradeRecords';

/** A message brings only the keys, the list all that it knows. */
interface Props extends Partial<UpgradeRow> {
  /** "orderList" or "approvalList": where a decision has to show. */
  fromPage?: string;
}

/** The application of a circle friend, on which whoever has won them decides first. */
export default function ApproveDetail({ fromPage, ...row }: Props) {
  const s = useStyles();
  // A message may lack some of these, and the request is made with empty strings then.
  const { qyId = '', qyPin = '', flowKey = '' } = row;
  const key = { qyId, qyPin, flowKey };
  const { detail, isFailed, load } = useDetail(() => upgradeApplyInfo(key), 'queryFailed', 2000);
  // Coming back to this page, for example from choosing a company, loads again; `changes` is
  // separate state and survives that.
  useReturn(() => void load());
  const [changes, setChanges] = useState<UpgradeChoice>({});
  const [showIndustry, setShowIndustry] = useState(false);
  const [hasApprove, setApprove] = useState(false);
  /** What was typed for a decision, should it fail. */
  const [remarks, setRemarks] = useState<Partial<Record<Opinion, string>>>({});
  const alone = useAlone();
  const isWide = useColumns() > 1;
  // False until a decision was made, so that the title's back button falls through to a plain
  // `pop`.
  const leave = () => hasApprove && backToOpener(fromPage);
  useSystemBack(leave);

  // Where nobody knows how it stands, the gateway refuses a second decision.
  const applyStatus = detail?.applyStatus ?? (hasApprove ? undefined : (row.applyStatus ?? STATUS.fillInfo));
  // All three are needed: an application that is loaded, a last load that did not fail, and a
  // status that still waits for the recommender. After a decision with no status in the detail,
  // `applyStatus` is undefined and the page stays closed.
  const isOpen = detail !== undefined && !isFailed && applyStatus === STATUS.fillInfo;
  // The later one wins: a newly chosen industry hides the stored one, and what was not touched
  // stays as loaded.
  const chosen = { ...detail, ...changes };
  // Merges into the latest state, so choosing a company does not undo an industry chosen before.
  const change = (more: UpgradeChoice) => setChanges((now) => ({ ...now, ...more }));
  const rules = recommenderRules(key, chosen, () => setApprove(true));
  return (
    <PageContainer
      title={t('upgradeApproval')}
      leftFunc={() => leave() || Actions.pop()}
      style={isOpen ? s.footed : s.bgColorGray}
    >
      {isFailed ? (
        <ErrorState onReload={() => void load()} />
      ) : detail ? (
        <UpgradeBands
          application={{ ...row, ...detail, applyStatus }}
          choices={
            isOpen && <ChoiceBand chosen={chosen} onChange={change} onShowIndustries={() => setShowIndustry(true)} />
          }
        />
      ) : (
        <PlaceholderRows count={4} />
      )}
      {isOpen && (
        <>
          <DecisionFoot
            rules={{
              ...rules,
              // Each opinion has its own text. An emptied remark stays empty, as `??` goes back to
              // the stored one only when nothing was typed for that opinion.
              firstRemark: (opinion) => remarks[opinion] ?? detail.recommenderRemark,
              decide(opinion, remark) {
                // Kept before the decision is sent, so the text is there again whatever the
                // answer.
                setRemarks((now) => ({ ...now, [opinion]: remark }));
                return rules.decide(opinion, remark);
              },
            }}
            alone={alone}
            isWide={isWide}
            onAnswer={load}
          />
          <IndustryPanel
            visible={showIndustry}
            chosen={chosen}
            onChange={change}
            onClose={() => setShowIndustry(false)}
          />
        </>
      )}
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  // The bar at the foot is clear of the system's bottom bar by itself.
  footed: { paddingBottom: 0, backgroundColor: c.page },
}));
