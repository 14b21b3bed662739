import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import type { Fact } from '#/components/text/Facts';
import { t } from '#/i18n/i18n';
import type { FlowInstance } from './flow/flowRecords';
import type { HistoryStep } from './flow/history';
import { ApprovalHead } from './frame/ApprovalHead';
import { FlowHistory } from './frame/FlowHistory';
import { type Goods, GoodsBand } from './frame/GoodsBand';

/** What an approval decides on. */
export interface ApprovalDocument {
  facts: readonly Fact[];
  goods?: Goods;
  more?: ReactNode;
  /** Stands in place of the plain state. */
  status?: ReactNode;
}

interface Props {
  flow: FlowInstance;
  /** An element stands for one that hasn't come. */
  document: ApprovalDocument | undefined;
  waiting: ReactNode;
  history: readonly HistoryStep[];
  /** Goods and history stand side by side. */
  isWide: boolean;
}

/** What an approval is about, and what has happened to it. */
export function ApprovalBody({ flow, document, waiting, history, isWide }: Props) {
  const s = useStyles();
  const { facts = [], goods, more, status } = document ?? {};
  /** Where there are no goods, the rest stands in their place. */
  const isBeside = isWide && !goods && Boolean(more);
  return (
    <ScrollView style={s.flex1} contentContainerStyle={isWide ? s.joined : s.bands}>
      <ApprovalHead flow={flow} facts={facts} status={status} isWide={isWide} />
      {document ? !isBeside && more : waiting}
      <View style={isWide ? s.columns : s.bands}>
        {goods && <GoodsBand goods={goods} isWide={isWide} />}
        {isBeside && <View style={s.more}>{more}</View>}
        <View style={[s.history, isWide && s.beside]}>
          <Text role="heading" style={s.heading}>
            {t('approvalHistory')}
          </Text>
          <FlowHistory steps={history} />
        </View>
      </View>
    </ScrollView>
  );
}

const useStyles = makeStyles((c) => ({
  bands: { flexGrow: 1, gap: 12 },
  joined: { flexGrow: 1 },
  columns: { flexGrow: 1, flexDirection: 'row', borderTopWidth: 1, borderTopColor: c.line },
  history: { flexGrow: 1, padding: 12, backgroundColor: c.card },
  more: { flex: 3, minWidth: 0, borderRightWidth: 1, borderRightColor: c.line },
  beside: { flexShrink: 1, flexBasis: 0, flexGrow: 4 },
  heading: { marginBottom: 12, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
}));
