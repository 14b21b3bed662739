import { ScrollView, Text, View } from 'react-native';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import type { ApprovalNode, ApprovalPreview } from '../contracts/contractService';

interface Props {
  visible: boolean;
  previewData?: ApprovalPreview | null;
  onClose: () => void;
}

export function approvalNodesOf(preview?: ApprovalPreview | null): readonly ApprovalNode[] {
  if (!preview || 'length' in preview) return preview ?? [];
  return preview.dataMap?.approvalNodes ?? [];
}

/** Who decides at a step, in one line. */
export function approversOf({ approverList, processNodeUserList }: ApprovalNode): string {
  const approvers = (approverList ?? processNodeUserList ?? []).map(
    ({ userName, approveUserName, approveUserCode = '' }) => `${userName || approveUserName || ''} ${approveUserCode}`,
  );
  return approvers.join('、') || '-';
}

const HEAD = 56;

/** Shows who will have to agree, before an application is sent. */
export function ApprovalPreviewModal({ visible, previewData, onClose }: Props) {
  const s = useStyles();
  const { height } = useSelect((state) => state.commonModelStyles);
  const title = t('approvalFlowPreview');
  const nodes = approvalNodesOf(previewData);
  return (
    <SheetPanel visible={visible} title={title} onClose={onClose}>
      <Sheet title={title} isTall height={HEAD + height / 2} onClose={onClose}>
        {nodes.length ? (
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={s.steps}>
            {nodes.map((node, at) => (
              <Step key={node.nodeId ?? at} node={node} isLast={at === nodes.length - 1} />
            ))}
          </ScrollView>
        ) : (
          <Text style={s.none}>{t('noApprovalNodes')}</Text>
        )}
      </Sheet>
    </SheetPanel>
  );
}

function Step({ node, isLast }: { node: ApprovalNode; isLast: boolean }) {
  const s = useStyles();
  return (
    <View style={s.step}>
      <View style={s.rail}>
        <View style={s.dot} />
        {!isLast && <View style={s.line} />}
      </View>
      <View style={s.words}>
        <Text style={s.fontTitle16}>{node.nodeName}</Text>
        <Text style={s.fontSubtitle14}>{approversOf(node)}</Text>
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  steps: { paddingTop: 8, paddingHorizontal: 24, paddingBottom: 24 },
  step: { flexDirection: 'row', gap: 12 },
  rail: { width: 10, alignItems: 'center' },
  dot: { width: 10, height: 10, marginVertical: 7, borderRadius: 5, backgroundColor: c.action },
  line: { flex: 1, width: 1, backgroundColor: c.outline },
  words: { flex: 1, gap: 4, paddingBottom: 24 },
  none: { marginTop: 64, fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text2 },
}));
