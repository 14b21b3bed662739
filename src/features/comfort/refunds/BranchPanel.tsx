import { View } from 'react-native';
import { KivList } from '#/components/common/KivList';
import { ListEmptyImage } from '#/components/common/ListEmptyImage';
import { SearchBar } from '#/components/common/SearchBar';
import { Sheet, SheetPanel } from '#/components/common/Sheet';
import { useCommonStyles } from '#/components/common/styles';
import { useRecords } from '#/components/common/useRecords';
import { emptyIcon5 } from '#/components/images/icons';
import { BankRow } from '#/features/results/payOut/account/BankRow';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { type BranchSearch, queryRefundBankInfo } from '../contracts/contractService';
import type { BankBranch } from '../contracts/records';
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
const keyOf = ({ cnapsNo }: BankBranch) => cnapsNo;
const load = (search: Omit<BranchSearch, 'page' | 'size'>, page: number) =>
  queryRefundBankInfo({ ...search, page: page + 1, size: SIZE });

function Branches({ area, onChoose, onClose }: Props) {
  const s = useCommonStyles();
  const height = useSelect((state) => state.commonModelStyles.height);
  const first = { branchNameKey: '', province: area.province.value, city: area.city.value };
  const list = useRecords({ load, first, keyOf });
  return (
    <Sheet title={t('branchName')} isTall height={height * 0.8} onClose={onClose}>
      <View style={s.flex1}>
        <SearchBar
          placeholder={t('enterBranchName')}
          onSearch={(words) => void list.ask({ branchNameKey: words.trim() })}
        />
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
