/*
 * Draws a two-column table of scores and what they cost, with the rows taken from `deductRates`
 * and a shaded head above them.
 */
import { ScrollView, Text, View } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { deductRates } from '../deductRates';

/** What lost points cost. */
export default function EmployeePointsDeductRule() {
  const s = useStyles();
  // Serves the head and the rates alike. The left text is the row's key and each text its cell's
  // key, so scores must differ from one another, and a score from its rate.
  const row = (left: string, right: string, isHead = false) => (
    <View key={left} style={s.row}>
      {[left, right].map((text) => (
        <View key={text} style={[s.cell, isHead && s.head]}>
          <Text style={[s.fontTitle14, isHead && s.fontMedium]}>{text}</Text>
        </View>
      ))}
    </View>
  );
  return (
    <PageContainer title={t('pointsDeductRuleTitle')}>
      <ScrollView contentContainerStyle={s.table}>
        {row(t('pointsDeductRuleTableHeaderLeft'), t('pointsDeductRuleTableHeaderRight'), true)}
        {deductRates.map(({ score, rate }) => row(score, rate))}
      </ScrollView>
    </PageContainer>
  );
}

/**
 * Rows are 36 high but overlap by 1, so they begin at 0, 35, 70 within the padding and no line is
 * drawn double.
 */
const useStyles = makeStyles((c) => ({
  table: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 12 },
  row: { flexDirection: 'row', height: 36, marginBottom: -1 },
  // Neighbours share their line.
  cell: {
    flex: 1,
    marginRight: -1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: c.outline,
    backgroundColor: c.card,
  },
  head: { backgroundColor: c.field },
}));
