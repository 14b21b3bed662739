/*
 * Shows a staff member's month in one of three layouts, chosen by position code: two large amounts
 * for proposal roles, four small ones for co-build roles, and two sales columns for everyone else.
 * Each layout picks its fields from the same figures object and passes the values through figure
 * for display. The placeholder is separate, for callers to show while figures are on their way.
 */
import { Text, View } from 'react-native';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles } from '#/components/styles';
import { isCoBuildRole, isProposalRole } from '#/features/permissions/permissions';
import { type MessageKey, t } from '#/i18n/i18n';
import { type Figures, figure } from './figures';

/**
 * isExpanded, hasYoy and posFirst matter only to the default layout; the two role layouts ignore
 * them.
 */
interface Props {
  data?: Figures | null;
  positionCode?: string | null;
  /** The details below the two amounts. */
  isExpanded: boolean;
  /** The change since last year, under each amount. */
  hasYoy?: boolean;
  /** The sales through the till stand before those of all channels. */
  posFirst?: boolean;
}

/** The month's figures of a staff member, as their position reckons. */
export function PerformanceSection({ data, positionCode, isExpanded, hasYoy = false, posFirst = false }: Props) {
  // Without data the layout still appears, with each field undefined.
  const figures = data ?? {};
  // The proposal check comes first and would win if a code passed both.
  if (isProposalRole(positionCode)) return <ProposalContent figures={figures} />;
  if (isCoBuildRole(positionCode)) return <CoBuildContent figures={figures} />;
  // toReversed makes a copy. An in-place reverse would turn round the shared sales array, and the
  // order would flip again on each render.
  const columns = posFirst ? sales.toReversed() : sales;
  return <DefaultContent figures={figures} columns={columns} isExpanded={isExpanded} hasYoy={hasYoy} />;
}

/** Two amounts on their way; by whose figures they go may not be known yet. */
export function PerformancePlaceholder() {
  const s = useStyles();
  // Each place is 68 high with 3 of padding above and below, which leaves 62. The blocks take 12 +
  // 22 + 12 = 46, and the remaining 16 is shared between the two gaps.
  return (
    <View aria-busy style={s.columns}>
      {[0, 1].map((place) => (
        <View key={place} style={[s.column, s.blocks, place > 0 && s.divided]}>
          <PlaceholderBlock style={s.labelBlock} />
          <PlaceholderBlock style={s.amountBlock} />
          <PlaceholderBlock style={s.labelBlock} />
        </View>
      ))}
    </View>
  );
}

/**
 * The key is the prefix of the field names: 'pos' leads to posSaleReal, posTarget, posYoy and so
 * on. A further column would need its figures under the same endings.
 */
const sales = [
  { key: 'gmv', title: 'monthlySalesGMV' },
  { key: 'pos', title: 'monthlySalesPOS' },
] as const satisfies readonly { key: string; title: MessageKey }[];

interface DefaultProps {
  figures: Figures;
  columns: readonly (typeof sales)[number][];
  isExpanded: boolean;
  hasYoy: boolean;
}

/**
 * The divider belongs to the position, not to the key, so it stays between the columns when their
 * order is turned.
 */
function DefaultContent({ figures, columns, isExpanded, hasYoy }: DefaultProps) {
  const s = useStyles();
  return (
    <View style={s.columns}>
      {columns.map(({ key, title }, place) => (
        <View key={key} style={[s.column, place > 0 && s.divided]}>
          <Text style={s.fontSubtitle12}>{t(title)}</Text>
          <Text numberOfLines={1} adjustsFontSizeToFit style={s.amount}>
            {figure(figures[`${key}SaleReal`])}
          </Text>
          {hasYoy && <Yoy value={figures[`${key}Yoy`]} type={figures[`${key}YoyType`]} />}
          {isExpanded && (
            <View style={s.details}>
              <Detail label="monthlyTagret" value={figures[`${key}Target`]} />
              <Detail label="monthlySalesCompletion" value={figures[`${key}Performance`]} />
              <Detail label="completionRateNew" value={figures[`${key}CompletionRate`]} />
            </View>
          )}
        </View>
      ))}
    </View>
  );
}

function Yoy({ value, type }: { value: unknown; type: unknown }) {
  const s = useStyles();
  // Reads a number with or without a percent sign: '12.5%' gives 12.5. Null, undefined and text
  // without a leading number give NaN, shown as '--'.
  const amount = Number.parseFloat(String(value ?? ''));
  // The direction comes from the type alone, as 1 or '1'. The value's own sign is dropped with
  // Math.abs, so '-3.5' with type 2 reads -3.5% and not --3.5%.
  const isUp = Number(type) === 1;
  return (
    <Text style={s.yoy}>
      {`${t('yearOnYear')} `}
      {Number.isNaN(amount) ? (
        <Text>--</Text>
      ) : (
        <Text style={isUp ? s.up : s.down}>{`${isUp ? '+' : '-'}${Math.abs(amount)}%`}</Text>
      )}
    </Text>
  );
}

/**
 * Half a column wide, so the three details stand as two and one below.
 */
function Detail({ label, value }: { label: MessageKey; value: unknown }) {
  const s = useStyles();
  return (
    <View style={s.detail}>
      <Text numberOfLines={1} style={s.fontSubtitle12}>
        {t(label)}
      </Text>
      <Text numberOfLines={1} style={s.value}>
        {figure(value)}
      </Text>
    </View>
  );
}

/**
 * The large style follows the amount style and raises its size from 22 to 28; long amounts shrink
 * to stay on one line.
 */
function ProposalContent({ figures }: { figures: Figures }) {
  const s = useStyles();
  const items = [
    ['performanceSalesAmount', 'saleReal'],
    ['performanceUnionOrderAmount', 'unionOrderRea'],
  ] as const;
  return (
    <View style={s.columns}>
      {items.map(([label, field], place) => (
        <View key={field} style={[s.column, place > 0 && s.divided]}>
          <Text style={s.fontSubtitle12}>{t(label)}</Text>
          <Text numberOfLines={1} adjustsFontSizeToFit style={[s.amount, s.large]}>
            {figure(figures[field])}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * Four equal parts in one row under a common title, which is why the values use the smaller 16
 * size.
 */
function CoBuildContent({ figures }: { figures: Figures }) {
  const s = useStyles();
  const items = [
    ['performanceTarget', 'gmvTarget'],
    ['performanceActual', 'gmvSaleReal'],
    ['performanceDiff', 'gmvDiff'],
    ['performanceCompletion', 'gmvCompletionRate'],
  ] as const;
  return (
    <View>
      <Text style={[s.fontTitle14, s.fontMedium]}>{t('performanceGmvTitle')}</Text>
      <View style={[s.columns, s.mt4]}>
        {items.map(([label, field], place) => (
          <View key={field} style={[s.item, place > 0 && s.itemDivided]}>
            <Text numberOfLines={1} style={s.fontSubtitle12}>
              {t(label)}
            </Text>
            <Text numberOfLines={1} adjustsFontSizeToFit style={s.value}>
              {figure(figures[field])}
            </Text>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * Tabular digits are equally wide, so amounts keep their alignment when the numbers change.
 */
const useStyles = makeStyles((c) => ({
  columns: { flexDirection: 'row' },
  column: { flex: 1 },
  divided: { paddingLeft: 12, borderLeftWidth: 1, borderLeftColor: c.line },
  amount: {
    marginTop: 2,
    fontSize: 22,
    lineHeight: 30,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    color: c.text,
  },
  large: { fontSize: 28, lineHeight: 36 },
  value: { fontSize: 16, lineHeight: 24, fontWeight: '500', fontVariant: ['tabular-nums'], color: c.text },
  yoy: { fontSize: 12, lineHeight: 18, fontWeight: '500', fontVariant: ['tabular-nums'], color: c.text2 },
  up: { color: c.doneText },
  down: { color: c.actionText },
  details: { marginTop: 8, flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  detail: { width: '50%' },
  item: { flex: 1, gap: 2 },
  itemDivided: { paddingLeft: 8, borderLeftWidth: 1, borderLeftColor: c.line },
  blocks: { height: 68, justifyContent: 'space-between', paddingVertical: 3 },
  labelBlock: { width: 64, height: 12 },
  amountBlock: { width: 96, height: 22 },
}));
