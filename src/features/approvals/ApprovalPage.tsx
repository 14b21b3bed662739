import { useContext, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { Actions } from '#/shell/Actions';
import { flowStatusEnum } from '#/shell/enums';
import { useAlone } from '#/shell/useAlone';
import { useSystemBack } from '#/shell/useSystemBack';
import { ApprovalBody, type ApprovalDocument } from './ApprovalBody';
import { backToOpener } from './backToOpener';
import type { DecisionRules } from './DecisionDialog';
import { DecisionFoot } from './DecisionFoot';
import type { HistoryStep } from './flow/history';
import { PaneContext } from './frame/pane';
import type { Approval } from './useApproval';

interface Props {
  title: string;
  approval: Approval;
  /** None until it has come, and no decision without it. */
  document: ApprovalDocument | undefined;
  history: readonly HistoryStep[];
  rules: DecisionRules;
  /** "approvalList" or "orderList": where a decision has to show. */
  fromPage?: string;
}

/** From here on goods and history stand side by side, on every scale. */
const WIDE = 700;

/** An approval: what it is about, what has happened to it, and the decision of whoever is asked for one. */
export function ApprovalPage({ title, approval, document, history, rules, fromPage }: Props) {
  const s = useStyles();
  const pane = useContext(PaneContext);
  const window = useWindowDimensions();
  const isWide = (pane?.width ?? window.width) >= WIDE;
  const isFramed = isWide || pane !== undefined;
  const [hasAnswer, setAnswer] = useState(false);
  const alone = useAlone();
  const { flow, isLoading, reload } = approval;
  const isOpen = flow?.auth === true && flow.flowStatus === flowStatusEnum.checking && document !== undefined;

  // The list still has what was decided here, or meanwhile by a colleague.
  const leave = () => hasAnswer && !pane && backToOpener(fromPage);
  useSystemBack(leave);

  function onAnswer(): Promise<void> {
    setAnswer(true);
    pane?.onDecided();
    return reload();
  }
  const waiting = isLoading ? <PlaceholderRows count={3} /> : <ErrorState onReload={() => void reload()} />;
  const page = !flow ? (
    waiting
  ) : (
    <View style={[s.flex1, isWide && !pane && s.card]}>
      <ApprovalBody flow={flow} document={document} waiting={waiting} history={history} isWide={isWide} />
      {isOpen && (
        <DecisionFoot
          rules={rules}
          alone={alone}
          disabled={isLoading}
          isWide={isWide}
          style={isFramed && s.inner}
          onAnswer={onAnswer}
        />
      )}
    </View>
  );
  if (pane) return page;
  return (
    <PageContainer
      title={title}
      leftFunc={() => leave() || Actions.pop()}
      style={isOpen && !isFramed ? s.footed : s.bgColorGray}
    >
      {page}
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  // The bar at the foot is clear of the system's bottom bar by itself.
  footed: { paddingBottom: 0, backgroundColor: c.page },
  card: { margin: 24, borderRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
  inner: { paddingBottom: 8 },
}));
