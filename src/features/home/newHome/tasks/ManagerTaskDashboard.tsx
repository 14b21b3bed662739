/*
 * Joins the store's counts and the waiting approvals into one section of the home. The last answer
 * lives in the store under the section's name; loading and deciding run as store effects, and a
 * passed approval is also taken out of the kept answer directly. The component decides whether to
 * show anything, then a layout draws the same parts either as one card or as separate cards under
 * a title.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { t } from '#/i18n/i18n';
import { Global, type HomeTemplate } from '#/shell/Global';
import {
  kiv_public_sentiment_uuid,
  ma_from_page_enum,
  mobile_approval_ma_uuid,
  store_tasks_ma_uuid,
} from '#/shell/miniApps';
import { dispatch, useSelect } from '#/shell/store';
import { useReturn } from '#/shell/useReturn';
import { Card } from '../boards/Card';
import type { SectionProps } from '../sectionProps';
import { useSection } from '../useSection';
import { ApprovalList, ApprovalPlaceholder } from './ApprovalList';
import { CountCards } from './CountCards';
import { hasCounts, isNeeded } from './taskRules';
import type { Approval, TodoTasks } from './taskService';

const PASS = 1;

/**
 * The effect gives null for a failure, but only undefined leaves the last answer standing in
 * `useSection`. A null let through would be kept as the answer and replace it.
 */
const load = async (): Promise<TodoTasks | undefined> => {
  const payload = { homeTemplateCode: Global.homeTemplateCode || '' };
  return (await dispatch({ type: 'ManagerTaskDashboard/fetchTodoTasksInfo', payload })) ?? undefined;
};

const open = (uuid: string, target: { path?: string; uriParams?: Record<string, unknown> } = {}) =>
  jumpToMiniAppFunc({ fromPage: ma_from_page_enum.HomeView, uuid, ...target }, null, false);

const openDetail = ({ processKey, processId }: Approval) =>
  open(mobile_approval_ma_uuid, {
    path: '/processDetails',
    uriParams: { flowKey: processKey, instanceId: processId },
  });

/** What waits for the staff member: tasks of the store, and approvals. */
export function ManagerTaskDashboard({ topSpacing = 0 }: SectionProps) {
  // Without any known template this is an empty text: no counts are shown then, and only approvals
  // can open the section.
  const template = useSelect((state) => state.NewHome.templateType) || Global.homeTemplateType || '';
  const { answer, isLoading, change, reload } = useSection<TodoTasks>('ManagerTaskDashboard', load);

  // After a pass the row leaves at once and the promise doesn't wait for the reload. `change` also
  // makes a load that is still running no longer count, so an older answer can't bring the row
  // back. With approvals 1 to 5, passing 1 leaves 2 to 5, and the fifth moves into view.
  const approve = async ({ processId }: Approval) => {
    const payload = { instanceId: processId, operation: PASS };
    const isPassed = await dispatch({ type: 'ManagerTaskDashboard/operateAcceptance', payload });
    if (isPassed) {
      change(({ approveList, ...tasks }) => ({
        ...tasks,
        approveList: approveList?.filter((other) => other.processId !== processId),
      }));
      void reload();
      // A refused one may have been passed by a colleague: the row rests until that is known.
    } else await reload();
  };

  // Whoever comes back may have done what waits here.
  useReturn(() => {
    // With an answer, it loads again only if that answer still shows something. Without one, it
    // loads only when no load is running, as after a failure, so the first load isn't doubled.
    if (answer ? isNeeded(template, answer) : !isLoading) void reload();
  });

  // A guide rarely has to approve anything: no room is kept for it.
  const isAwaited = isLoading && !answer && template !== 'guide';
  // A kept answer stays visible during a reload, as waiting counts only when there is none. A
  // failure without an earlier answer falls back to the empty object and hides the section.
  if (!isAwaited && !isNeeded(template, answer ?? {})) return null;
  return (
    <ManagerTaskDashboardLayout
      topSpacing={topSpacing}
      template={template}
      tasks={answer}
      onApprove={approve}
      onDetail={openDetail}
    />
  );
}

interface LayoutProps {
  topSpacing: number;
  template: HomeTemplate | '';
  /** None while they are on their way. */
  tasks?: TodoTasks;
  onApprove: (item: Approval) => Promise<void>;
  onDetail: (item: Approval) => void;
}

/** On a phone cards under a title, in a column of its own one card. */
function ManagerTaskDashboardLayout({ topSpacing, template, tasks, onApprove, onDetail }: LayoutProps) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  const title = (
    <Text role="heading" aria-level={2} style={[s.title, isWide && s.titleWide]}>
      {t('pendingTasks')}
    </Text>
  );
  // While tasks are awaited the counts are empty too, so the count cards already stand and print
  // dashes.
  const { approveList, ...counts } = tasks ?? {};
  // False for templates without counts: React draws nothing for it, and the spacing further down
  // depends on it.
  const cards = hasCounts(template) && (
    <CountCards
      {...counts}
      isSplit={template === 'operate'}
      onOpClick={() => open(store_tasks_ma_uuid)}
      onStoreClick={() => open(kiv_public_sentiment_uuid)}
    />
  );
  const approvals = tasks ? (
    <ApprovalList list={approveList} onApproveClick={onApprove} onDetailClick={onDetail} />
  ) : (
    <ApprovalPlaceholder />
  );
  if (isWide) {
    return (
      <Card topSpacing={topSpacing}>
        {title}
        {cards}
        <View style={s.borderT_lightGray}>{approvals}</View>
      </Card>
    );
  }
  // An answer without approvals leaves the second card out, which would otherwise stand empty.
  // While loading it holds the placeholder. Its distance of 8 is needed only below the count
  // cards.
  return (
    <View style={{ marginTop: topSpacing }}>
      {title}
      {cards}
      {(!tasks || Boolean(approveList?.length)) && <Card topSpacing={cards ? 8 : 0}>{approvals}</Card>}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  title: {
    marginHorizontal: 12,
    marginTop: 4,
    marginBottom: 8,
    fontSize: 16,
    lineHeight: 24,
    fontWeight: '600',
    color: c.text,
  },
  titleWide: { marginTop: 12, marginBottom: 12 },
}));
