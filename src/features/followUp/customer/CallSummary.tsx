import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { type RecordedCall, VoiceSummaryStatusEnum } from '../followUpRecords';
import { CircularActivityIndicator } from './CircularActivityIndicator';

const { PARSING, RISK } = VoiceSummaryStatusEnum;

/** Nothing was said that is worth a line. */
export const hasNoSummary = ({ analyzeStatus = PARSING, analyzeContent }: RecordedCall): boolean =>
  analyzeStatus !== PARSING && analyzeStatus !== RISK && !analyzeContent;

interface Props {
  call: RecordedCall;
  /** Of the box. */
  style?: StyleProp<ViewStyle>;
  /** Stands below it. */
  children?: ReactNode;
}

/** What was said in a recorded call, or how far its summary is. */
export function CallSummary({ call, style, children }: Props) {
  const s = useStyles();
  const { actionText, deep } = useColors();
  const { analyzeStatus = PARSING, analyzeContent } = call;
  if (hasNoSummary(call)) return null;
  return (
    <View style={[s.box, style, analyzeStatus === RISK && s.risk]}>
      {analyzeStatus === PARSING ? (
        <View style={s.line}>
          <CircularActivityIndicator color={actionText} />
          <Text style={s.fontSubtitle14}>{t('trackingSummaryPending')}</Text>
        </View>
      ) : analyzeStatus === RISK ? (
        <View style={s.line}>
          <Picture source={TriangleAlert} size={16} color={deep} />
          <Text style={s.warning}>{t('trackingSummaryWarning')}</Text>
        </View>
      ) : (
        <Text style={s.words}>{analyzeContent}</Text>
      )}
      {children}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  box: { gap: 4, padding: 8, borderWidth: 1, borderColor: c.field, borderRadius: 4, backgroundColor: c.field },
  risk: { borderColor: c.action, backgroundColor: c.tint },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  warning: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.deep },
  words: { fontSize: 14, lineHeight: 20, color: c.text },
}));
