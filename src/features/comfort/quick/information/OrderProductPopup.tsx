import { ScrollView, View } from 'react-native';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';
import { SubRow } from '#/features/checkout/page/SubRows';
import { type MessageKey, t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { numberFixTwoWithZero, times } from '#/shell/utils/amounts';
import { ServiceCard } from '../../parts/ServiceCard';
import { ServiceItem } from '../ServiceItem';
import { isService, pictureOf, type QuotationGroup, type ShownQuotation } from './quotationRows';

interface Props {
  visible: boolean;
  title: string;
  orderData?: ShownQuotation;
  /** Names of the classes of goods. */
  productAttrsMap: Readonly<Record<string, string>>;
  onClose: () => void;
}

/** All that is in a quotation. */
export function OrderProductPopup({ visible, title, orderData, productAttrsMap, onClose }: Props) {
  const s = useStyles();
  const height = useSelect((state) => state.commonModelStyles.height);
  return (
    <SheetPanel visible={visible} title={title}>
      <Sheet title={title} height={height * 0.8} onBack={onClose} onClose={onClose}>
        <ScrollView
          bounces={false}
          showsVerticalScrollIndicator={false}
          style={[s.list, { minHeight: height * 0.5 }]}
          contentContainerStyle={s.rows}
        >
          {orderData?.groups.map((group, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same goods may stand there twice, and never change places
            <Group key={at} group={group} names={productAttrsMap} />
          ))}
        </ScrollView>
      </Sheet>
    </SheetPanel>
  );
}

const labels: Readonly<Record<number, MessageKey>> = { 1: 'attachment', 2: 'gift', 3: 'gift', 5: 'server' };
const isGift = (itemType = 0) => itemType === 2 || itemType === 3;

function Group({ group: { main, extras }, names }: { group: QuotationGroup; names: Readonly<Record<string, string>> }) {
  const s = useStyles();
  if (isService(main))
    return (
      <View style={s.card}>
        <ServiceItem service={main} />
      </View>
    );
  const { skuId, skuName, smartComfortItemType, price, num } = main;
  return (
    <View style={s.card}>
      <ServiceCard
        code={skuId}
        name={skuName}
        picture={pictureOf(main)}
        tag={names[smartComfortItemType ?? '']}
        price={numberFixTwoWithZero(price)}
        num={num}
        isService={false}
      >
        {extras.map((extra, at) => {
          const label = labels[extra.itemType ?? 0];
          return (
            <SubRow
              // biome-ignore lint/suspicious/noArrayIndexKey: they never change places
              key={at}
              label={label && t(label)}
              isGift={isGift(extra.itemType)}
              name={extra.skuName}
              value={times(extra.num)}
            />
          );
        })}
      </ServiceCard>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  list: { flexShrink: 1, backgroundColor: c.page },
  rows: { padding: 12, gap: 12 },
  card: { borderRadius: 8, overflow: 'hidden' },
}));
