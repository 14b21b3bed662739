/*
 * Shows how an approval stands as an icon and a word in one colour, looked up by the flow's
 * status. The gateway's own name for the state goes before the translated word.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import Clock from 'lucide-react-native/icons/clock';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { flowStatusEnum } from '#/shell/enums';
import type { FlowInstance } from '../flow/flowRecords';

const { accept, reject, cancel, checking } = flowStatusEnum;

/** The looks of a flow's states, by `flowStatusEnum`. */
export const flowStates = {
  [checking]: { icon: Clock, color: 'attentionText', word: 'inApproval' },
  [accept]: { icon: CircleCheck, color: 'doneText', word: 'agreed' },
  [reject]: { icon: CircleX, color: 'actionText', word: 'rejected' },
  [cancel]: { icon: CircleX, color: 'attentionText', word: 'canceled' },
} as const satisfies Record<string, { word: MessageKey; [look: string]: unknown }>;

/** How an approval stands. */
export function FlowState({ flow: { flowStatus, flowStatusName } }: { flow: FlowInstance }) {
  const s = useStyles();
  const colors = useColors();
  // The cast promises more than is known: the status may be missing or new to this table, so the
  // check below is needed although the types don't ask for it.
  const state = flowStates[flowStatus as keyof typeof flowStates];
  // An unknown status still shows the gateway's name, in plain text, or nothing if there is none.
  if (!state) return flowStatusName ? <Text style={s.fontTitle14}>{flowStatusName}</Text> : null;
  // The table holds names of theme colours, and the actual colour is only resolved here, for the
  // current theme.
  const color = colors[state.color];
  return (
    <View style={s.state}>
      <Picture source={state.icon} size={16} color={color} />
      <Text style={[s.fontTitle16, s.fontMedium, { color }]}>{flowStatusName || t(state.word)}</Text>
    </View>
  );
}

const useStyles = makeStyles(() => ({ state: { flexDirection: 'row', alignItems: 'center', gap: 4 } }));
