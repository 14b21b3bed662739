/*
 * Lists companies page by page, lets the user search them by name and hands the chosen one to the
 * caller. The search bar feeds `useListSearch`, which turns a name into the query of `useRecords`,
 * and that loads through `queryAllEnterpriseInfo`. Pressing a card reports the company and then
 * leaves the page.
 */
import { Keyboard, Text } from 'react-native';
import { SearchBar } from '#/components/form/SearchBar';
import { emptyIcon2, emptyIcon5 } from '#/components/images/icons';
import { ListCard } from '#/components/list/ListCard';
import { RecordRows } from '#/components/list/RecordRows';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { useSteady } from '#/shell/useSteady';
import { queryAllEnterpriseInfo } from './qualificationService';
import type { Enterprise } from './upgradeRecords';

/**
 * The query before anything is searched. It lives outside the component, so it is the same object
 * on every render.
 */
const first = { enterpriseName: '' };
/**
 * Shared by the loaded records and the rendered rows, so both agree on which company is which.
 */
const keyOf = ({ enterpriseId }: Enterprise) => enterpriseId;

/** Chooses the company that a circle friend works for. */
export default function SelectEnterprise({ onChoose }: { onChoose: (enterprise: Enterprise) => void }) {
  const s = useStyles();
  const list = useRecords({ load: queryAllEnterpriseInfo, first, keyOf });
  const search = useListSearch(list, (enterpriseName) => ({ enterpriseName }), { waitsEmptied: true });
  const renderEnterprise = useSteady((enterprise: Enterprise) => (
    <ListCard
      onOpen={() => {
        // The company is handed over while this page is still on the stack; if `onChoose` throws,
        // the page stays open.
        onChoose(enterprise);
        Actions.pop();
      }}
    >
      <Text numberOfLines={3} style={s.name}>
        {enterprise.enterpriseName || '--'}
      </Text>
    </ListCard>
  ));
  // What an empty list says depends on the list's query and not on the text in the bar: with a
  // name in it nothing matched, without one there are no companies at all.
  return (
    <PageContainer title={t('selectCompany')} style={s.bgColorGray}>
      <SearchBar
        placeholder={t('inputCompanyName')}
        onType={search.type}
        onSearch={(name) => {
          // The keyboard goes first, so that it doesn't cover the results.
          Keyboard.dismiss();
          search.submit(name);
        }}
      />
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={renderEnterprise}
        onRefresh={list.onRefresh}
        empty={
          list.query.enterpriseName
            ? { type: emptyIcon5, text: t('noCompanyFound') }
            : { type: emptyIcon2, text: t('noCompanies') }
        }
        endText="alreadyAtBottom"
      />
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  name: { paddingTop: 12, paddingHorizontal: 12, fontSize: 16, lineHeight: 24, color: c.text },
}));
