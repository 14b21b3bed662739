/*
 * Lays out the frame shared by goods orders and deposits: a title that opens the menu of kinds, a
 * search box with a scan button, the tabs, and the caller's rows. Search text, tab and rows belong
 * to the caller and come in as props; the page itself only remembers whether the menu is open. A
 * scan is started with the kind on show, which decides how a bare number is read.
 */
import { type ReactNode, useState } from 'react';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import type { MessageKey } from '#/i18n/i18n';
import { CashierSearch, CashierTabs, KindMenu, KindTitle } from './CashierHead';
import { type OrderKind, toScanPage } from './cashierOrders';

export interface KindProps {
  needReloadId?: number;
  /** Begins anew, with the same kind of orders or the other one. */
  changeOrderType: (kind: OrderKind) => void;
}

interface Props {
  kind: OrderKind;
  changeOrderType: (kind: OrderKind) => void;
  searchValue: string;
  searchPlaceholder: MessageKey;
  onChangeSearch: (text: string) => void;
  onSearch: (text: string) => void;
  selectedTab: number;
  onChangeTab: (tab: number) => void;
  children: ReactNode;
}

/** What both kinds of the cashier's orders have above their rows. */
export function CashierPage({ kind, changeOrderType, children, ...props }: Props) {
  const s = useStyles();
  // Lost when a chosen kind mounts the list under a new key, so the new page starts with its menu
  // closed.
  const [showOrderTypeModel, setShowOrderTypeModel] = useState(false);
  return (
    <PageContainer
      titleView={
        <KindTitle
          selected={kind}
          isOpen={showOrderTypeModel}
          onPress={() => setShowOrderTypeModel(!showOrderTypeModel)}
        />
      }
      navigationBarStyle={s.bar}
      style={s.page}
    >
      <CashierSearch
        value={props.searchValue}
        placeholder={props.searchPlaceholder}
        onChange={props.onChangeSearch}
        onSearch={props.onSearch}
        onScan={() => toScanPage(kind)}
      />
      <CashierTabs selected={props.selectedTab} onChoose={props.onChangeTab} />
      {children}
      {showOrderTypeModel && (
        <KindMenu selected={kind} onChoose={changeOrderType} onClose={() => setShowOrderTypeModel(false)} />
      )}
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  page: { backgroundColor: c.page, paddingBottom: 0 },
}));
