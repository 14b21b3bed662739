import { useState } from 'react';
import { View } from 'react-native';
import { KivButton } from '#/components/common/KivButton';
import { KivList } from '#/components/common/KivList';
import { ListEmptyImage } from '#/components/common/ListEmptyImage';
import { makeStyles } from '#/components/common/styles';
import { emptyIcon5 } from '#/components/images/icons';
import { t } from '#/i18n/i18n';
import { VexaSearchInput } from '#/kit/VexaSearchInput';
import { dispatch, getStore, useSelect } from '#/shell/store';
import type { BankBranch } from '../records';
import { type BankChoiceProps, BankRow } from './BankRow';

const keyOf = ({ opBankName, unionNo }: BankBranch) => `${unionNo} ${opBankName}`;

/** Shows the branches whose names hold the words, all of them without any. */
function searchMethod(words: string): void {
  const { allBanks } = getStore().getState().IdentityAuthentication;
  const bankListResult = allBanks.filter(({ opBankName }) => opBankName.includes(words));
  dispatch({ type: 'IdentityAuthentication/setBankListResult', bankListResult });
}

/** The branches of one bank in a city, to search through. */
export function BranchList({ loadingState, onReload, onChoose }: BankChoiceProps) {
  const s = useStyles();
  const branches = useSelect((state) => state.IdentityAuthentication.bankListResult);
  const [searchBankName, setSearchBankName] = useState('');
  const search = () => searchMethod(searchBankName);
  return (
    <View style={s.flex1}>
      <View style={s.search}>
        <VexaSearchInput
          placeholder={t('enterBranchName')}
          maxLength={50}
          style={s.field}
          onChangeText={(text) => {
            setSearchBankName(text);
            searchMethod(text);
          }}
          onBlur={search}
        />
        <KivButton
          kind="main"
          title={t('search')}
          contentContainerStyle={s.button}
          textStyle={s.word}
          onPress={search}
        />
      </View>
      <KivList
        data={branches}
        keyExtractor={keyOf}
        renderItem={({ opBankName, unionNo }) => (
          <View style={s.row}>
            <BankRow
              name={opBankName}
              onPress={() => onChoose({ selectBankType: 'branch', opBankName, bankUnionNo: unionNo })}
            />
          </View>
        )}
        loadingState={loadingState}
        onLoadMore={onReload}
        empty={<ListEmptyImage type={emptyIcon5} text={t('noBranchFound')} />}
      />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  search: { flexDirection: 'row', gap: 8, padding: 12, backgroundColor: c.card },
  field: { flex: 1, width: 'auto', height: 36 },
  button: { width: 60, height: 36, paddingHorizontal: 0 },
  word: { fontSize: 14, lineHeight: 20 },
  row: { borderBottomWidth: 1, borderBottomColor: c.line },
}));
