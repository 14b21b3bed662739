/*
 * Shows one document in full, or an error with a way to reload, or placeholders while it is
 * awaited. `DocumentPage` makes that choice and sets up the follow-up place; `Content` draws the
 * document inside it. On a narrow screen everything is one column, and on a wide one the money,
 * customer and facts stand beside the goods. Loading is up to the caller, who passes the document
 * or the failure in.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { type Fact, Facts } from '#/components/text/Facts';
import { Price } from '#/components/text/Price';
import { useColumns } from '#/components/useColumns';
import { FollowUpPlace, useFollowUp } from '#/features/followUp/panel/FollowUpPlace';
import { stateIcons } from '#/features/order/list/stateIcons';
import type { StateLook } from '#/features/order/rules/orderStates';
import { t } from '#/i18n/i18n';
import { type Amount, numberFixTwo } from '#/shell/utils/amounts';
import { CustomerVisitEntryByTenant } from './CustomerVisitEntryByTenant';
import type { DocumentCustomer } from './customers';

/**
 * Made by the caller from its own kind of record, so deposits, prepayments and refunds can share
 * one page.
 */
interface ShownDocument {
  /**
   * Shown on one line, perhaps cut short, but copied whole by the button beside it.
   */
  number: string;
  /**
   * Without it the icon isn't shown either.
   */
  stateName?: string;
  icon: StateLook['icon'];
  /** What the amount is. */
  amountName: string;
  amount?: Amount;
  /** Below the amount. */
  note?: ReactNode;
  /**
   * Its `followUp` is handed over when the customer entry is pressed.
   */
  customer: DocumentCustomer;
  /** The goods that the money is for. */
  goods?: readonly ReactNode[];
  /** What they are called. */
  goodsName?: string;
  /**
   * Stand in the same block as the number, in the order they come.
   */
  facts: readonly Fact[];
}

interface Props {
  title: string;
  /** None until it has come. */
  document: ShownDocument | undefined;
  /**
   * Matters only while there is no document: one that has already loaded stays on show when a
   * later load fails.
   */
  isFailed: boolean;
  /**
   * Offered by the error state, so it has to start the load again.
   */
  onReload: () => void;
  /** What can be done, at the foot of the page. */
  foot?: ReactNode;
}

/** A deposit, a prepayment or a refund in full. */
export function DocumentPage({ title, document, isFailed, onReload, foot }: Props) {
  // With a foot the page gives up its own bottom padding. The foot itself waits for the document,
  // since its actions need one.
  const s = useStyles();
  return (
    <FollowUpPlace>
      <PageContainer title={title} style={foot ? s.footed : s.bgColorGray}>
        {document ? (
          <Content {...document} />
        ) : isFailed ? (
          <ErrorState onReload={onReload} />
        ) : (
          <PlaceholderRows count={4} />
        )}
        {document && foot}
      </PageContainer>
    </FollowUpPlace>
  );
}

/**
 * A component of its own, so that `useFollowUp` is called below the `FollowUpPlace` that
 * `DocumentPage` renders, not above it.
 */
function Content({
  number,
  stateName,
  icon,
  amountName,
  amount,
  note,
  customer,
  goods,
  goodsName,
  facts,
}: ShownDocument) {
  const s = useStyles();
  const colors = useColors();
  const followUp = useFollowUp();
  // More than one column counts as wide. The first column is then 400 across and the goods take
  // the rest; without goods it stands alone in the centre.
  const isWide = useColumns() > 1;
  // A pending state stands out in the action colour; the others use the colour of plain text. Icon
  // and words share it.
  const color = icon === 'pending' ? colors.actionText : colors.text;
  // The look of each block, with round corners when wide. The first block takes it only if there
  // is a state, a sum or a note; otherwise its padding would leave an empty strip.
  const band = [s.band, isWide && s.card];
  // Formatted once, as the text also decides whether the amount's line is there: an empty result
  // leaves out the name of the amount as well.
  const sum = numberFixTwo(amount);
  return (
    <ScrollView style={s.flex1} contentContainerStyle={[s.page, isWide && s.wide]}>
      <View style={[s.column, isWide && s.side]}>
        <View style={Boolean(stateName || sum || note) && band}>
          {stateName ? (
            <View style={s.state}>
              <Picture source={stateIcons[icon]} size={20} color={color} />
              <Text role="heading" style={[s.stateWord, { color }]}>
                {stateName}
              </Text>
            </View>
          ) : null}
          {sum ? (
            <View style={s.line}>
              <Text style={s.fontSubtitle14}>{amountName}</Text>
              <Price size={28} amount={sum} />
            </View>
          ) : null}
          {note}
        </View>
        <View style={band}>
          <CustomerVisitEntryByTenant item={customer} onVisitPress={() => followUp(customer.followUp)} />
        </View>
        <View style={band}>
          <View style={s.line}>
            <Text selectable numberOfLines={1} style={s.number}>
              {number}
            </Text>
            <KivTouchableOpacity role="button" hitSlop={12} onPress={() => copyToClipboard(number)}>
              <Text style={s.fontRed14}>{t('copy')}</Text>
            </KivTouchableOpacity>
          </View>
          <Facts facts={facts} />
        </View>
      </View>
      {goods && goods.length > 0 && (
        <View style={[s.column, isWide && s.main]}>
          <View style={band}>
            <Text role="heading" style={s.heading}>
              {goodsName ?? t('orderGoods')}
            </Text>
            {goods}
          </View>
        </View>
      )}
    </ScrollView>
  );
}

/**
 * `minWidth: 0` on the goods column lets it shrink below the width of its content, so long names
 * wrap rather than push the row wider.
 */
const useStyles = makeStyles((c) => ({
  footed: { paddingBottom: 0, backgroundColor: c.page },
  page: { gap: 12, paddingBottom: 24 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'center', gap: 16, padding: 24 },
  column: { gap: 12 },
  side: { width: 400, gap: 16 },
  main: { flex: 1, minWidth: 0 },
  band: { padding: 12, backgroundColor: c.card },
  card: { borderRadius: 8 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  stateWord: { fontSize: 18, lineHeight: 26, fontWeight: '500' },
  line: { minHeight: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  number: { flexShrink: 1, fontSize: 16, lineHeight: 24, fontWeight: '500', color: c.text },
  heading: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
}));
