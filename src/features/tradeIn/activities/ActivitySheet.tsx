/*
 * Shows one subsidy activity in a panel at the foot of a page: its name, its period and, where
 * there is a promotion id, a link to the products it covers. The caller owns the state, since the
 * sheet is open exactly while an activity is passed and asks through onClose for that activity to
 * be dropped. The period text is built by a helper that is exported as well, so that the list of
 * activities words it the same way.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { closeIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import type { SubsidyActivity } from '../tradeInRecords';

/**
 * Missing parts become empty text while the separators stay, so the result is never empty. A type
 * "A" that runs from "1 May" without an end gives "A 1 May--", and with nothing known there is
 * still " --".
 */
export const periodOf = ({ typeName, timeStart, timeEnd }: SubsidyActivity): string =>
  `${typeName ?? ''} ${timeStart ?? ''}--${timeEnd ?? ''}`;

interface Props {
  /** Comes up as long as there is one. */
  activity?: SubsidyActivity;
  /**
   * Has to clear the activity, as visibility hangs on nothing else.
   */
  onClose: () => void;
}

/** What a subsidy is about. */
export function ActivitySheet({ activity, onClose }: Props) {
  return (
    <SheetPanel visible={activity !== undefined} title={t('refreshActivityDetails')} onClose={onClose}>
      {activity && <Details activity={activity} onClose={onClose} />}
    </SheetPanel>
  );
}

function Details({ activity, onClose }: Required<Props>) {
  const s = useStyles();
  const { actionText } = useColors();
  // The three amounts aren't shown here. They only travel with the link, so that the product page
  // can word the rule without loading the activity again.
  const { promoId, thresholdAmount, discountAmount, cappingAmount } = activity;
  // An undefined or empty value shows as "--", which keeps the label from standing alone. The
  // period never needs this, as it brings its own dashes.
  const row = (label: string, value?: string) => (
    <View style={s.row}>
      <Text style={s.label}>{label}</Text>
      <Text style={s.value}>{value || '--'}</Text>
    </View>
  );
  return (
    <View style={s.card}>
      <View style={s.head}>
        <Text role="heading" style={s.title}>
          {t('refreshActivityDetails')}
        </Text>
        <KivTouchableOpacity aria-label={t('close')} isNeedTimeOut={false} hitSlop={15} onPress={onClose}>
          <Picture source={closeIcon} size={14} />
        </KivTouchableOpacity>
      </View>
      {row(t('activityName'), activity.name)}
      {row(t('promotionTime'), periodOf(activity))}
      {promoId && (
        <KivTouchableOpacity
          role="link"
          style={s.products}
          onPress={() =>
            Actions.push({
              routeName: 'RenewActivityProductList',
              props: { promoId, thresholdAmount, discountAmount, cappingAmount },
            })
          }
        >
          <Text style={s.fontRed14}>{t('activityProducts')}</Text>
          <Picture source={ChevronRight} size={14} color={actionText} />
        </KivTouchableOpacity>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: {
    width: '100%',
    maxWidth: 560,
    height: 410,
    alignSelf: 'center',
    paddingHorizontal: 16,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: c.card,
  },
  head: { height: 60, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '600', color: c.text },
  row: { flexDirection: 'row', gap: 12, paddingVertical: 8 },
  label: { width: 80, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  value: { flex: 1, fontSize: 16, lineHeight: 24, color: c.text },
  products: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 2 },
}));
