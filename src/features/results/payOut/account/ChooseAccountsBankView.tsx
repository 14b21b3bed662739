/*
 * Loads either all banks or the branches of one bank in a city into the shared store, and shows
 * them in the list that fits. The page itself holds just the loading state; the rows travel
 * through the store, which is cleared when the route closes. A choice leaves by going back to the
 * `fromKey` page with the chosen item in its props.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { View } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { ListLoadingStateEnum } from '#/shell/enums';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import { BankList } from './BankList';
import { BranchList } from './BranchList';
import type { ChosenBank } from './useAccountForm';

interface Props {
  /** Any bank, or a branch of the bank `opBankName` in a city. */
  selectBankType: ChosenBank['selectBankType'];
  /** The page that gets what is chosen. */
  fromKey: 'BankCardInfo';
  /**
   * The three fields of the place matter for a branch alone; the request for all banks leaves them
   * out.
   */
  provinceCode?: string;
  cityCode?: string;
  opBankName?: string;
}

/** All branches of a city come at once, for the search to go through. */
const ALL = { page: 1, size: 1000 };

/** Chooses the bank that keeps an account, or the branch. */
export default function ChooseAccountsBankView({ selectBankType, fromKey, ...place }: Props) {
  const s = useStyles();
  const { dispatch } = useSale();
  const [loadingState, setLoadingState] = useState<ListLoadingStateEnum>(ListLoadingStateEnum.loading);
  const isBranch = selectBankType === 'branch';
  // An effect event reads the props of the latest render, so the effect below can do without them
  // as dependencies.
  const load = useEffectEvent(async () => {
    const { provinceCode = '', cityCode = '', opBankName = '' } = place;
    // Set again here because a reload comes through the same function after an error.
    setLoadingState(ListLoadingStateEnum.loading);
    const isLoaded = await (isBranch
      ? dispatch({
          type: 'IdentityAuthentication/getBankUnionInfo',
          payload: { provinceCode, cityCode, opBankName, ...ALL },
        })
      : dispatch({ type: 'IdentityAuthentication/getAllBank', payload: {} }));
    setLoadingState(isLoaded ? ListLoadingStateEnum.complete : ListLoadingStateEnum.error);
  });
  // `void` drops the promise, which React would otherwise take for a cleanup function.
  useEffect(() => void load(), []);
  // The lists are shared by both kinds of choice, so they must not outlive this page.
  useRouteClosed(() => void dispatch({ type: 'IdentityAuthentication/clearBanks' }));

  const choose = (selectedItem: ChosenBank) => Actions.popToWithProps(fromKey, { fromPage: 'bank', selectedItem });
  // Both lists take the same props, so the markup below serves either kind.
  const List = isBranch ? BranchList : BankList;
  return (
    <PageContainer title={t('selectBank')} style={s.bgColorGray}>
      <View style={s.column}>
        <List loadingState={loadingState} onReload={() => void load()} onChoose={choose} />
      </View>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  column: { flex: 1, width: '100%', maxWidth: 560, alignSelf: 'center', backgroundColor: c.card },
}));
