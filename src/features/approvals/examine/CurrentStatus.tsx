/*
 * Shows one line with the state of an approval and the name of the step it is at. The step is
 * worked out from the results of the flow's nodes, while icon, color and word come from the flow's
 * own status.
 */
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { FlowInstance } from '../flow/flowRecords';
import { flowStates } from '../frame/FlowState';

/** The step that waits or, when none does, the last one that was decided. */
function currentStep({ nodeChangeResults }: FlowInstance): string {
  const nodes = nodeChangeResults ?? [];
  const next = nodes.findIndex(({ result }) => !result);
  // The first node never counts. With results [yes, yes, none, none] next is 2, so the third node
  // is named; with all decided next is -1 and the last node wins. No match gives an empty name.
  return nodes.findLast(({ result }, at) => at > 0 && (result || at === next))?.nodeName ?? '';
}

/** Where an approval stands, and with whom. */
export function CurrentStatus({ flow }: { flow: FlowInstance }) {
  const s = useStyles();
  const colors = useColors();
  // A status that flowStates doesn't have is shown as CHECKING.
  const { icon, color: name, word } = flowStates[flow.flowStatus as keyof typeof flowStates] ?? flowStates.CHECKING;
  const color = colors[name];
  return (
    <View style={s.status}>
      <Picture source={icon} size={16} color={color} />
      <Text style={[s.fontTitle14, s.fontBold, s.flex1, { color }]}>
        {t('currentStatusColon')}
        {t('flowStepState', [currentStep(flow), t(word)])}
      </Text>
    </View>
  );
}

const useStyles = makeStyles(() => ({ status: { flexDirection: 'row', alignItems: 'center', gap: 4 } }));
