/*
 * Draws a band with one group per service category, each with its name and its priced services.
 * The groups are worked out by categoriesOf from the given detail together with the device info in
 * the store, and without groups nothing is drawn.
 */
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { useSelect } from '#/shell/store';
import type { ProductDetail } from '../detail/productRecords';
import { categoriesOf } from '../sku/services';

/** The services that there are for the machine, by kind. */
export function ServiceGroups({ detail }: { detail: Partial<ProductDetail> }) {
  const s = useStyles();
  const colors = useColors();
  // useSelect is called inside the argument list, yet it is still a hook: it has to stay above the
  // early return below, so that each render calls the same hooks in the same order.
  const groups = categoriesOf(
    detail,
    useSelect((state) => state.productDetail.productDeviceInfo),
  );
  if (!groups.length) return null;
  // A category without a name gets a general title, and one without services shows just its head.
  // Empty parts are filtered out before joining, so a service with no name shows its price without
  // a leading space.
  return (
    <View style={s.band}>
      {groups.map(({ c, dNm, fds }) => (
        <View key={c} style={s.group}>
          <View style={s.head}>
            <Picture source={ShieldCheck} size={16} color={colors.doneText} />
            <Text style={[s.fontTitle14, s.fontMedium]}>{dNm || t('unknowExtendedWarrantyType')}</Text>
          </View>
          <View style={s.items}>
            {fds?.map(({ bs, bsRn, p }) => (
              <Text key={bs} style={s.fontSubtitle14}>
                {[bsRn, moneyText(p)].filter(Boolean).join(' ')}
              </Text>
            ))}
          </View>
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  band: { padding: 12, gap: 14, backgroundColor: c.card },
  group: { gap: 6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  items: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
}));
