import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { type Fact, Facts } from '#/components/text/Facts';
import type { FlowInstance } from '../flow/flowRecords';
import { FlowState } from './FlowState';

interface Props {
  flow: FlowInstance;
  facts: readonly Fact[];
  /** Stands in place of the plain state. */
  status?: ReactNode;
  /** In two columns. */
  isWide: boolean;
}

/** What is asked for, how that stands, and what is worth knowing about it. */
export function ApprovalHead({ flow, facts, status, isWide }: Props) {
  const s = useStyles();
  return (
    <View style={s.head}>
      <View style={s.row}>
        <Text role="heading" numberOfLines={2} style={s.name}>
          {flow.instanceName}
        </Text>
        {!status && <FlowState flow={flow} />}
      </View>
      {status}
      <Facts facts={facts} isWide={isWide} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  head: { padding: 12, gap: 8, backgroundColor: c.card },
  row: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', gap: 12 },
  name: { flex: 1, fontSize: 18, lineHeight: 26, fontWeight: '500', color: c.text },
}));
