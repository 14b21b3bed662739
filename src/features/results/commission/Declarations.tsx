/*
 * Lays out what awaits approval as a column of tables, choosing them by the data that is given.
 * Pay-outs get one table for all, then one for each store with its types of commission. Products
 * of a rule get two tables, one of general columns and one of results by scope. The columns come
 * from declarationColumns, and DeclarationTable draws them.
 */
import { ScrollView, Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { listOf } from '#/shell/utils/records';
import {
  commissionTypeColumns,
  type Declaration,
  payOutColumns,
  productColumns,
  scopeResultColumns,
} from '../declarationColumns';
import { DeclarationTable } from './DeclarationTable';

export interface DeclarationsProps {
  /** Pay-outs that are declared. */
  detailData?: readonly Declaration[];
  /** The products of a commission rule, the divisions that carry it out, and the number of its scopes. */
  declarations?: readonly Declaration[];
  /**
   * Their names are joined into one text, which is the same for every product in the table.
   */
  branchRelations?: ReadonlyArray<{ branchName: string }>;
  /**
   * Sets how many scope columns there are; a text such as '3' works like the number, and without a
   * number only the fixed columns remain.
   */
  maxScopeColumn?: number | string;
}

/** What is declared for approval, in tables. */
export function Declarations(props: DeclarationsProps) {
  const s = useStyles();
  const { detailData, declarations, branchRelations, maxScopeColumn } = props;
  const divisions = listOf(branchRelations)
    .map(({ branchName }) => branchName)
    .join('、');
  // Whether a table shows depends on the prop itself, not on this list: an empty array still gives
  // a table with its head, undefined gives none.
  const payOuts = listOf(detailData);
  // Both product tables get this same list, so a row in one is the product in the same row of the
  // other.
  const products = listOf(declarations);
  return (
    <ScrollView style={s.flex1} contentContainerStyle={s.tables}>
      {detailData && <DeclarationTable columns={payOutColumns()} records={payOuts} />}
      {payOuts.map((payOut, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a store may declare twice
        <View key={at} style={s.store}>
          <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
            {t('storeNameDes')}
            {String(payOut.storeName ?? '')}
          </Text>
          <DeclarationTable
            columns={commissionTypeColumns()}
            records={listOf(payOut.commissionCollectItems as readonly Declaration[])}
          />
        </View>
      ))}
      {declarations && (
        <>
          <DeclarationTable columns={productColumns(divisions)} records={products} />
          <DeclarationTable columns={scopeResultColumns(maxScopeColumn)} records={products} />
        </>
      )}
    </ScrollView>
  );
}

const useStyles = makeStyles(() => ({
  tables: { gap: 24, padding: 12 },
  store: { gap: 12 },
}));
