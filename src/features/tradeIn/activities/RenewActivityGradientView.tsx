/*
 * Lists what a ladder covers and what it excludes, one table for each kind of entry, with a search
 * that marks matches in the tables. Everything comes in with the ladder, so nothing is loaded, and
 * the search hides no rows. The word in the search box and the word being marked are separate
 * states, and only the second reaches the tables.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { SearchBox } from '#/components/form/SearchBox';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { Ladder } from '../tradeInRecords';
import { ScopeTable } from './ScopeTable';
import { tablesOf } from './scopeTables';

const MOST_LETTERS = 50;

interface Props {
  ladder: Ladder;
  copywriting?: string;
}

/** What a ladder is for, and what it leaves out. */
export default function RenewActivityGradientView({ ladder, copywriting }: Props) {
  const s = useStyles();
  const [text, setText] = useState('');
  const [word, setWord] = useState('');
  return (
    <PageContainer title={copywriting ? copywriting + t('yuan') : t('activityGradientDetails')} style={s.bgColorGray}>
      <View style={s.search}>
        <SearchBox
          searchPlaceholder={t('enterKeywordSearch')}
          searchMaxLength={MOST_LETTERS}
          searchValue={text}
          searchFunc={({ type, context }) => {
            if (type === 'input') setText(context);
            // Typing "ab" changes the box alone, and the marks follow once it is submitted. An
            // emptied box counts at once, so old marks don't outlive the word that made them.
            if (type === 'onSubmitEditing' || !context) setWord(context);
          }}
        />
      </View>
      <ScrollView contentContainerStyle={s.tables}>
        {tablesOf(ladder.whiteScope).map((table) => (
          <ScopeTable key={table.kind} table={table} word={word}>
            {t('participating') + t(table.kind)}
          </ScopeTable>
        ))}
        {tablesOf(ladder.blackScope).map((table) => (
          <ScopeTable key={table.kind} table={table} word={word}>
            {t('below') + t(table.kind)}
            <Text style={s.not}>{t('notParticipate')}</Text>
            {t('activity')}
          </ScopeTable>
        ))}
      </ScrollView>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  search: { paddingHorizontal: 12, paddingBottom: 4, backgroundColor: c.card },
  tables: { width: '100%', maxWidth: 720, alignSelf: 'center', padding: 12, gap: 16 },
  not: { color: c.deep },
}));
