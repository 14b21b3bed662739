/*
 * Draws one approval of the list as a pressable card and keeps no state of its own. The upper row
 * has a picture, the name and the start time; the lower one has a person and, outside the pending
 * list, a state tag. The flowType of the surrounding list decides who that person is, while the
 * parent says whether the card is chosen and what a press does.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { timeFormat } from '#/shell/time';
import type { FlowInstance } from '../flow/flowRecords';
import { flowKeyRouteTable } from '../flowKeyRouteTable';
import { StateTag } from '../StateTag';
import type { FlowType } from './flowApprovalModel';
import { iconOf } from './kindIcons';

/** Who has to decide; once all have, the last one. */
const approverOf = ({ nodeChangeResults }: FlowInstance): string =>
  nodeChangeResults?.find(({ result }) => !result)?.operateName || nodeChangeResults?.at(-1)?.operateName || '';

interface Props {
  flow: FlowInstance;
  flowType: FlowType;
  /** It shows beside the list. */
  isChosen: boolean;
  onPress: () => void;
}

/** An approval in the list. */
export function FlowCard({ flow, flowType, isChosen, onPress }: Props) {
  const s = useStyles();
  // An absent flowKey becomes '', so the route table is asked with a string and iconOf turns a
  // miss into its general icon. The picture at yunSmaImageUrl is laid over that icon, which thus
  // shows until the image has loaded.
  const { flowKey = '', instanceName, startTime, startUserName, startPin, yunSmaImageUrl } = flow;
  // In the user's own list the person is the first node without a result: with A decided and B
  // not, B is shown. The other lists show who started the approval, as in "Li（li01）".
  const person =
    flowType === 'my'
      ? t('currentApprover') + approverOf(flow)
      : `${t('initiatorColon')}${startUserName ?? ''}（${startPin ?? ''}）`;
  return (
    <KivTouchableOpacity timeOut={500} aria-current={isChosen} style={[s.card, isChosen && s.chosen]} onPress={onPress}>
      <View style={s.top}>
        <View style={[s.picture, isChosen && s.bgColorWhite]}>
          <Picture source={iconOf(flowKeyRouteTable.get(flowKey))} size={24} />
          {yunSmaImageUrl ? <Image source={{ uri: yunSmaImageUrl }} style={StyleSheet.absoluteFill} /> : null}
        </View>
        <View style={s.words}>
          <Text numberOfLines={1} style={[s.fontTitle18, s.fontMedium]}>
            {instanceName}
          </Text>
          <Text style={s.fontSubtitle14}>{startTime ? timeFormat(startTime, 'YYYY.MM.DD HH:mm:ss') : ''}</Text>
        </View>
      </View>
      <View style={s.bottom}>
        <Text numberOfLines={1} style={[s.fontTitle14, s.flex1]}>
          {person}
        </Text>
        {flowType !== 'pending' && <StateTag status={flow.flowStatus} name={flow.flowStatusName} />}
      </View>
    </KivTouchableOpacity>
  );
}

/**
 * The border is there in the card's own colour even when the card isn't chosen, so choosing
 * changes colours without moving the content by a pixel.
 */
const useStyles = makeStyles((c) => ({
  card: { padding: 12, gap: 12, borderRadius: 8, borderWidth: 1, borderColor: c.card, backgroundColor: c.card },
  chosen: { borderColor: c.action, backgroundColor: c.tint },
  top: { flexDirection: 'row', gap: 12 },
  picture: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: c.field,
    overflow: 'hidden',
  },
  words: { flex: 1, minWidth: 0, gap: 2 },
  bottom: { minHeight: 30, flexDirection: 'row', alignItems: 'center', gap: 12 },
}));
