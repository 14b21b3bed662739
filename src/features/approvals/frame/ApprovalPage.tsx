/*
 * Shows one approval and takes the user's decision on it, either as a page of its own or inside
 * the pane beside the list. The flow comes from `approval`; a button stores the chosen opinion,
 * which opens the dialog, and the dialog's answer triggers a reload. Once the reloaded flow is no
 * longer open, buttons and dialog disappear together, and leaving the page goes through
 * `backToOpener`.
 */
import { useContext, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { KivButton } from '#/components/common/KivButton';
import { ErrorState } from '#/components/common/ListEmptyImage';
import { PageContainer } from '#/components/common/PageContainer';
import { PageFoot } from '#/components/common/PageFoot';
import { PlaceholderRows } from '#/components/common/Placeholder';
import { makeStyles } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { flowStatusEnum } from '#/shell/enums';
import { useAlone } from '#/shell/useAlone';
import { useBackKey } from '#/shell/useBackKey';
import { useSwipeBack } from '#/shell/useSwipeBack';
import type { HistoryStep } from '../flow/history';
import { type Opinion, opinionEnum } from '../flow/records';
import { ApprovalBody, type ApprovalDocument } from './ApprovalBody';
import { backToOpener } from './backToOpener';
import { DecisionDialog, type DecisionRules } from './DecisionDialog';
import { PaneContext } from './pane';
import type { Approval } from './useApproval';

interface Props {
  title: string;
  /**
   * Loading state, flow and reload all come from here; the page keeps no copy of the flow.
   */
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
  // A pane's own width counts before that of the window: a pane of 600 in a window of 1200 is laid
  // out narrow.
  const isWide = (pane?.width ?? window.width) >= WIDE;
  // A pane counts as framed even when it is narrow, which matters for the padding at the foot.
  const isFramed = isWide || pane !== undefined;
  // Undefined means that no dialog is asked for. Compare with `undefined` and not by truthiness,
  // because `opinionEnum.AGREE` is 0.
  const [asked, setAsked] = useState<Opinion>();
  // Never goes back to false, so the way back stays changed for as long as this page is mounted.
  const [hasAnswer, setAnswer] = useState(false);
  const alone = useAlone();
  const { flow, isLoading, reload } = approval;
  // All of it has to hold: the flow waits for this user, is still being decided, and its document
  // has come. A missing `auth` counts as no.
  const isOpen = flow?.auth === true && flow.flowStatus === flowStatusEnum.checking && document !== undefined;

  // The list still has what was decided here, or meanwhile by a colleague.
  const leave = () => hasAnswer && !isOpen && !pane && backToOpener(fromPage);
  // The back key, the swipe and the header button share `leave`. It gives false while nothing was
  // answered, while the flow is still open, or in a pane; the header then simply pops the page.
  useBackKey(leave);
  useSwipeBack(leave);

  // Runs once the dialog has its answer. The flag and the pane's list come first, so neither
  // depends on whether the reload succeeds; the promise of the reload goes back to the dialog.
  function onAnswer(): Promise<void> {
    setAnswer(true);
    pane?.onDecided();
    return reload();
  }
  // Stands in for the whole content while there is no flow, and is also handed to the body for a
  // document that hasn't come.
  const waiting = isLoading ? <PlaceholderRows count={3} /> : <ErrorState onReload={() => void reload()} />;
  // Builds both buttons, so they differ only in kind, word and width. They are locked during a
  // reload, when the flow shown may be out of date.
  const button = (opinion: Opinion) => {
    const isRefusal = opinion === opinionEnum.REFUSE;
    return (
      <KivButton
        kind={isRefusal ? 'second' : 'main'}
        title={t(isRefusal ? 'reject' : 'approve')}
        disabled={isLoading}
        timeOut={500}
        style={isWide ? undefined : isRefusal ? s.refuse : s.flex1}
        contentContainerStyle={[s.button, isWide && (isRefusal ? s.width140 : s.width200)]}
        onPress={() => setAsked(opinion)}
      />
    );
  };
  const page = !flow ? (
    waiting
  ) : (
    <View style={[s.flex1, isWide && !pane && s.card]}>
      <ApprovalBody flow={flow} document={document} waiting={waiting} history={history} isWide={isWide} />
      {isOpen && (
        <PageFoot style={[isFramed && s.inner, isWide && s.right]}>
          {button(opinionEnum.REFUSE)}
          {button(opinionEnum.AGREE)}
        </PageFoot>
      )}
      {isOpen && asked !== undefined && (
        <DecisionDialog
          {...rules}
          opinion={asked}
          alone={alone}
          onClose={() => setAsked(undefined)}
          onAnswer={onAnswer}
        />
      )}
    </View>
  );
  // A pane gets the bare content without title or container. This return has to stay below the
  // hooks, which must run in the same order on each render.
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
  refuse: { width: 112 },
  button: { height: 48 },
  inner: { paddingBottom: 8 },
  right: { justifyContent: 'flex-end' },
}));
