/*
 * Lists the branches held in the shared store and narrows them as the user types. The search reads
 * `allBanks` and writes its matches to `bankListResult`, which is the list drawn here, so the full
 * set stays whole for the next search. The parent loads the branches and reports through
 * `loadingState`; a pressed row goes back to it through `onChoose`.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { SearchBar } from '#/components/form/SearchBar';
import { emptyIcon5 } from '#/components/images/icons';
import { KivList } from '#/components/list/KivList';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { ListLoadingStateEnum } from '#/shell/enums';
import { useSelect } from '#/shell/store';
import { useSale } from '#/shell/useSale';
import { useSteady } from '#/shell/useSteady';
import { type BankChoiceProps, BankRow } from '../BankRow';
import type { BankBranch } from '../payOutRecords';

/**
 * Number and name together form the key, so two rows that share one of them still differ.
 */
const keyOf = ({ opBankName, unionNo }: BankBranch) => `${unionNo} ${opBankName}`;

/** The branches of one bank in a city, to search through. */
export function BranchList({ loadingState, onReload, onChoose }: BankChoiceProps) {
  const s = useCommonStyles();
  const branches = useSelect((state) => state.IdentityAuthentication.bankListResult);
  const { dispatch, getState } = useSale();
  const typed = useRef('');
  /** Shows the branches whose names hold the words, all of them without any. */
  const searchMethod = useSteady((words: string) => {
    // Kept in a ref, as the words have to outlive a reload but need no render of their own.
    typed.current = words;
    const { allBanks } = getState().IdentityAuthentication;
    // Empty words match every name, since `includes('')` is true. '西湖' keeps '杭州市西湖区支行' and drops
    // '杭州市滨江区支行'.
    const bankListResult = allBanks.filter(({ opBankName }) => opBankName.includes(words));
    dispatch({ type: 'IdentityAuthentication/setBankListResult', bankListResult });
  });
  // A list that has come since the words were typed holds all branches.
  useEffect(() => {
    // Runs again when a reload ends well, so words typed during an error or a wait still narrow
    // the new list.
    if (loadingState === ListLoadingStateEnum.complete) searchMethod(typed.current);
  }, [loadingState, searchMethod]);
  return (
    <View style={s.flex1}>
      <SearchBar placeholder={t('enterBranchName')} onSearch={searchMethod} onType={searchMethod} />
      <KivList
        data={branches}
        keyExtractor={keyOf}
        renderItem={({ opBankName, unionNo }) => (
          <BankRow
            isDivided
            name={opBankName}
            onPress={() => onChoose({ selectBankType: 'branch', opBankName, bankUnionNo: unionNo })}
          />
        )}
        loadingState={loadingState}
        onLoadMore={onReload}
        empty={<ListEmptyImage type={emptyIcon5} text={t('noBranchFound')} />}
      />
    </View>
  );
}
