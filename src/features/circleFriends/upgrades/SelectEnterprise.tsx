import { useState } from 'react';
import { Keyboard, Text, View } from 'react-native';
import { KivButton } from '#/components/common/KivButton';
import { KivList } from '#/components/common/KivList';
import { ListEmptyImage } from '#/components/common/ListEmptyImage';
import { PageContainer } from '#/components/common/PageContainer';
import { RowTouchable } from '#/components/common/RowTouchable';
import { SearchBox } from '#/components/common/SearchBox';
import { makeStyles } from '#/components/common/styles';
import { useRecords } from '#/components/common/useRecords';
import { emptyIcon2, emptyIcon5 } from '#/components/images/icons';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { useSteady } from '#/shell/useSteady';
import { queryAllEnterpriseInfo } from './qualificationService';
import type { Enterprise } from './records';

const first = { enterpriseName: '' };
const keyOf = ({ enterpriseId }: Enterprise) => enterpriseId;

/** Chooses the company that a circle friend works for. */
export default function SelectEnterprise({ onChoose }: { onChoose: (enterprise: Enterprise) => void }) {
  const s = useStyles();
  const { records, query, ask, ...list } = useRecords({ load: queryAllEnterpriseInfo, first, keyOf });
  const [searchEnterpriseName, setSearchEnterpriseName] = useState('');
  function search(): void {
    Keyboard.dismiss();
    void ask({ enterpriseName: searchEnterpriseName.trim() });
  }
  const renderItem = useSteady((enterprise: Enterprise) => (
    <View style={s.row}>
      <RowTouchable
        style={s.press}
        onPress={() => {
          onChoose(enterprise);
          Actions.pop();
        }}
      >
        <Text numberOfLines={3} style={s.fontTitle16}>
          {enterprise.enterpriseName || '--'}
        </Text>
      </RowTouchable>
    </View>
  ));
  return (
    <PageContainer title={t('selectCompany')} style={s.bgColorGray}>
      <View style={[s.formWidth, s.column]}>
        <View style={s.search}>
          <SearchBox
            searchValue={searchEnterpriseName}
            searchPlaceholder={t('inputCompanyName')}
            searchMaxLength={50}
            searchFunc={({ type, context }) => {
              if (type === 'input') setSearchEnterpriseName(context);
              if (type === 'onSubmitEditing') search();
            }}
          />
          <KivButton
            kind="main"
            title={t('search')}
            timeOut={500}
            contentContainerStyle={s.button}
            textStyle={s.fontWhite14}
            onPress={search}
          />
        </View>
        <KivList
          data={records}
          keyExtractor={keyOf}
          renderItem={renderItem}
          loadingState={list.loadingState}
          refreshing={list.refreshing}
          onRefresh={list.onRefresh}
          onLoadMore={list.onLoadMore}
          empty={
            query.enterpriseName ? (
              <ListEmptyImage type={emptyIcon5} text={t('noCompanyFound')} />
            ) : (
              <ListEmptyImage type={emptyIcon2} text={t('noCompanies')} />
            )
          }
        />
      </View>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  column: { flex: 1, backgroundColor: c.card },
  search: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12, paddingVertical: 4 },
  button: { width: 60, height: 36, paddingHorizontal: 0 },
  row: { marginLeft: 12, borderBottomWidth: 1, borderBottomColor: c.line },
  press: { minHeight: 48, justifyContent: 'center', paddingVertical: 11, paddingRight: 12 },
}));
