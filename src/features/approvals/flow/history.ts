import { type MessageKey, t } from '#/i18n/i18n';
import { flowStatusEnum } from '#/shell/enums';
import type { FlowDetail, FlowNode } from './flowRecords';

const { accept, reject, cancel, checking } = flowStatusEnum;

const words: Readonly<Partial<Record<string, MessageKey>>> = {
  [accept]: 'agreed',
  [reject]: 'rejected',
  [cancel]: 'canceled',
};

const named = ({ nodeName = '' }: FlowNode, word: string): string =>
  word ? t('flowStepState', [nodeName, word]) : nodeName;

/** What has been decided and what comes next, the newest first. Who asked stands last, by the step's bare name. */
function timelineOf(nodes: readonly FlowNode[]): FlowNode[] {
  const decided = nodes.filter(({ result }) => result).length;
  return nodes
    .slice(0, decided + 1)
    .map((node, at) => ({
      ...node,
      newNodeName: at ? named(node, t(words[node.result ?? ''] ?? 'inApproval')) : node.nodeName,
    }))
    .reverse();
}

/** An approval with its steps as the history shows them. */
export function withTimeline(detail: FlowDetail): FlowDetail {
  const { flowInstanceInfo } = detail;
  const nodes = flowInstanceInfo?.nodeChangeResults;
  if (!nodes?.length) return detail;
  return { ...detail, flowInstanceInfo: { ...flowInstanceInfo, nodeChangeResults: timelineOf(nodes) } as never };
}

/** What stands at a step's picture. */
export type Mark = 'done' | 'waiting' | 'next' | 'refused' | 'withdrawn';

export interface HistoryStep extends Pick<FlowNode, 'operateName' | 'operateTime' | 'remark'> {
  title: string;
  mark?: Mark;
}

const marks: Readonly<Partial<Record<string, Mark>>> = { [accept]: 'done', [reject]: 'refused', [cancel]: 'withdrawn' };

/** The history of an approval that went through `withTimeline`. */
export const stepsOfTimeline = (nodes: readonly FlowNode[] | null | undefined): HistoryStep[] =>
  (nodes ?? []).map((node) => ({
    ...node,
    title: node.newNodeName ?? '',
    mark: marks[node.result ?? ''] ?? 'next',
  }));

/** The history of an approval whose steps are as they came, up to the first that waits. */
export function stepsOf(
  nodes: readonly FlowNode[] | null | undefined,
  wordOf = ({ result }: FlowNode): string => {
    const key = result ? words[result] : 'inApproval';
    return key ? t(key) : '';
  },
): HistoryStep[] {
  const all = nodes ?? [];
  const next = all.findIndex(({ result }) => !result);
  return all
    .slice(0, next < 0 ? undefined : next + 1)
    .map((node, at) => ({
      ...node,
      title: at ? named(node, wordOf(node)) : (node.nodeName ?? ''),
      mark:
        node.result === checking ? ('waiting' as const) : node.result === cancel ? undefined : marks[node.result ?? ''],
    }))
    .reverse();
}
