/*
 * Draws the open quick sales as rows, each with one touch area to go on with the customer and
 * another to delete the sale. Data and actions come from the caller as the result of
 * `useInService`; nothing is fetched here except through its `load`. Going on runs
 * `continueService`, which checks the customer and opens the next page, while deleting only asks
 * for confirmation first.
 */
import ArrowRight from 'lucide-react-native/icons/arrow-right';
import Trash2 from 'lucide-react-native/icons/trash-2';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useAlone } from '#/shell/useAlone';
import type { CustomerBatch } from '../quick/serviceBatchRecords';
import { continueService } from './quickSale';
import type { useInService } from './useInService';

const gold = ['#D4A92A', '#DBB648', '#E7CD6C', '#EDD87B'];

interface RowProps {
  customer: CustomerBatch;
  onContinue: () => void;
  onDelete: () => void;
}

/**
 * The nickname falls back to an empty text because both spoken labels are built from it and it may
 * be missing in the record.
 */
function CustomerRow({ customer: { customerNickName = '' }, onContinue, onDelete }: RowProps) {
  const s = useStyles();
  return (
    <View role="listitem" style={s.row}>
      <View style={s.tag}>
        <GradientGround colors={gold} to="corner" />
        <Text style={s.tagText}>{t('inService')}</Text>
      </View>
      <KivTouchableOpacity
        role="button"
        aria-label={t('continueServiceOf', [customerNickName])}
        isNeedTimeOut={false}
        style={s.go}
        onPress={onContinue}
      >
        <Text numberOfLines={1} style={[s.fontTitle14, s.fontMedium, s.name]}>
          {customerNickName}
        </Text>
        <View style={s.button}>
          <Picture source={ArrowRight} size={16} />
        </View>
      </KivTouchableOpacity>
      <KivTouchableOpacity
        role="button"
        aria-label={t('deleteServiceOf', [customerNickName])}
        isNeedTimeOut={false}
        style={s.button}
        onPress={onDelete}
      >
        <Picture source={Trash2} size={16} />
      </KivTouchableOpacity>
    </View>
  );
}

/** The customers whose quick sales go on, and the ways to them. */
export function InService({ inService }: { inService: ReturnType<typeof useInService> }) {
  const s = useStyles();
  // One guard is shared by all rows, not one per row: `continueService` waits for an answer before
  // it opens a page, and a tap on a second customer in that time must not start another sale.
  const alone = useAlone();
  const { customers, isFailed, load, askToDelete } = inService;
  // No list yet means either that loading failed or that it is still going on. The failure is
  // looked at only here, so while a list is present its rows are shown whatever `isFailed` says.
  if (!customers) return isFailed ? <ErrorState onReload={() => void load()} /> : null;
  // An empty list is a proper answer and gets its own text, unlike the missing list above.
  if (!customers.length)
    return (
      <View style={s.none}>
        <Text style={s.fontSubtitle14}>{t('noCustomerAvailable')}</Text>
      </View>
    );
  return (
    <View role="list" style={s.rows}>
      {customers.map((customer) => (
        <CustomerRow
          key={customer.batchCode}
          customer={customer}
          onContinue={() => void alone(() => continueService(customer))}
          onDelete={() => askToDelete(customer)}
        />
      ))}
    </View>
  );
}

/**
 * Both button areas are 44 wide and 54 high, as high as the row, so the touch area is much larger
 * than the 16 point icon within.
 */
const useStyles = makeStyles((c) => ({
  rows: { gap: 12 },
  row: {
    height: 54,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 4,
    borderWidth: 1,
    borderColor: c.line,
    backgroundColor: c.card,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.1)',
  },
  tag: { marginLeft: 12, paddingHorizontal: 4, borderRadius: 2, overflow: 'hidden' },
  tagText: { fontSize: 9, lineHeight: 16, fontWeight: '500', color: '#FFFFFF' },
  go: { flex: 1, minWidth: 0, flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, minWidth: 0, marginHorizontal: 8 },
  button: { width: 44, height: 54, alignItems: 'center', justifyContent: 'center' },
  none: { height: 74, alignItems: 'center', justifyContent: 'center', borderRadius: 4, backgroundColor: c.field },
}));
