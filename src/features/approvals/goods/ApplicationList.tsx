/*
 * A list of applications that its callers fill with their own records, states and texts. One
 * `list` from `useRecords` is shared by the tabs, the search box and the rows: tabs and search
 * change its query, `load` fetches the pages, and `renderRecord` draws what came.
 */
import Plus from 'lucide-react-native/icons/plus';
import type { ReactNode } from 'react';
import { FootButton } from '#/components/button/FootButton';
import { emptyIcon1 } from '#/components/images/icons';
import { ListTabs } from '#/components/list/ListTabs';
import { RecordRows } from '#/components/list/RecordRows';
import type { PageAnswer } from '#/components/list/recordPages';
import { useListSearch } from '#/components/list/useListSearch';
import { useRecords } from '#/components/list/useRecords';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { backToWork } from '#/shell/openHome';
import { useReturn } from '#/shell/useReturn';
import { useSystemBack } from '#/shell/useSystemBack';

/**
 * What `load` is asked for, apart from the page.
 */
export interface ApplicationSearch<S> {
  /** As the gateway knows the state. */
  status: S;
  /**
   * Empty as long as nobody has searched.
   */
  number: string;
}

/**
 * `S` may include null, so a gateway can use that for one of its states.
 */
interface Props<R, S> {
  /** What the gateway calls each state. */
  states: Readonly<Record<'all' | 'pending' | 'rejected' | 'approved', S>>;
  /** Pages count from 0. */
  load: (search: ApplicationSearch<S>, page: number) => Promise<PageAnswer<R>>;
  /**
   * Used by the loading as well as by the rows, so it has to identify an application across pages.
   */
  keyOf: (application: R) => string;
  renderRecord: (application: R) => ReactNode;
  searchPlaceholder: string;
  addText: string;
  onAdd: () => void;
}

/** What the store has applied for, and the way to a new application. Its way back leads home, also from above a result. */
export function ApplicationList<R extends object, S extends string | null>(props: Props<R, S>) {
  const { states, keyOf, renderRecord } = props;
  const s = useCommonStyles();
  // Starts with all states and no number.
  const list = useRecords<R, ApplicationSearch<S>>({
    load: props.load,
    first: { status: states.all, number: '' },
    keyOf,
  });
  // The search box hands over its text as the number only; the state is left to the tabs.
  const search = useListSearch(list, (number) => ({ number }));
  useReturn(list.renew);
  // The header and the system's back share this one, so both end up at the same place. True
  // reports the step back as handled.
  const leave = () => {
    backToWork();
    return true;
  };
  useSystemBack(leave);

  // Choosing the tab that is already chosen does nothing, which spares a request for the same
  // query.
  return (
    <PageContainer
      leftFunc={leave}
      {...search.box}
      searchPlaceholder={props.searchPlaceholder}
      hasBottomTabBar
      style={s.bgColorGray}
    >
      <ListTabs
        tabs={[
          { name: t('all'), value: states.all },
          { name: t('pendingApprovalSimple'), value: states.pending },
          { name: t('rejected'), value: states.rejected },
          { name: t('approved'), value: states.approved },
        ]}
        chosen={list.query.status}
        onChoose={(status) => status !== list.query.status && void list.ask({ status })}
      />
      <RecordRows
        list={list}
        keyOf={keyOf}
        renderRecord={renderRecord}
        onRefresh={list.onRefresh}
        empty={{ type: emptyIcon1, text: t('noApplications') }}
      />
      <FootButton icon={Plus} title={props.addText} onPress={props.onAdd} />
    </PageContainer>
  );
}
