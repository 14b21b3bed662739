/*
 * Shows a sheet in which the branches of one city are searched by name and one is picked.
 * `BranchPanel` draws the content only once there is an area, so `Branches` can read its codes
 * without a check. The record list starts from a search with no name, the search bar hands on the
 * name typed, and `load` turns a search and a page into a request. A pressed row goes to
 * `onChoose`; hiding the sheet is up to the owner of `visible`.
 */
import { View } from 'react-native';
import { SearchBar } from '#/components/form/SearchBar';
import { emptyIcon5 } from '#/components/images/icons';
import { KivList } from '#/components/list/KivList';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { useCommonStyles } from '#/components/styles';
import { BankRow } from '#/features/results/payOut/BankRow';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import type { BankBranch } from '../contracts/contractRecords';
import { type BranchSearch, queryRefundBankInfo } from '../contracts/contractService';
import type { BankArea } from './refundForm';

interface Props {
  area: BankArea;
  onChoose: (branch: BankBranch) => void;
  onClose: () => void;
}

/** Finds the branch that keeps an account, among those of a city. */
export function BranchPanel({ area, ...props }: Omit<Props, 'area'> & { visible: boolean; area?: BankArea }) {
  return (
    <SheetPanel visible={props.visible} title={t('branchName')} onClose={props.onClose}>
      {area && <Branches area={area} {...props} />}
    </SheetPanel>
  );
}

const SIZE = 20;
/**
 * Used for the records as well as for the rows, so that both tell branches apart by the same
 * number.
 */
const keyOf = ({ cnapsNo }: BankBranch) => cnapsNo;
/**
 * The list counts pages from one lower than the request does: page 0 is asked for as 1, page 1 as
 * 2.
 */
const load = (search: Omit<BranchSearch, 'page' | 'size'>, page: number) =>
  queryRefundBankInfo({ ...search, page: page + 1, size: SIZE });

function Branches({ area, onChoose, onClose }: Props) {
  const s = useCommonStyles();
  // The sheet takes four fifths of this: a height of 800 gives 640.
  const height = useSelect((state) => state.commonModelStyles.height);
  const first = { branchNameKey: '', province: area.province.value, city: area.city.value };
  const list = useRecords({ load, first, keyOf });
  const search = useListSearch(list, (branchNameKey) => ({ branchNameKey }), { waitsEmptied: true });
  return (
    <Sheet title={t('branchName')} isTall height={height * 0.8} onClose={onClose}>
      <View style={s.flex1}>
        <SearchBar placeholder={t('enterBranchName')} onSearch={search.submit} />
        <KivList
          data={list.records}
          keyExtractor={keyOf}
          renderItem={(branch) => <BankRow isDivided name={branch.opBankName ?? ''} onPress={() => onChoose(branch)} />}
          loadingState={list.loadingState}
          onLoadMore={list.onLoadMore}
          empty={<ListEmptyImage type={emptyIcon5} text={t('noBranchFound')} />}
        />
      </View>
    </Sheet>
  );
}
