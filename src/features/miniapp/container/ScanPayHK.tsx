import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { type PageAttributes, scanBottonType } from '#/features/scan/maskProps';
import { scanPagePathEnum } from '#/features/scan/scanPage';
import { t } from '#/i18n/i18n';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { Actions } from '#/shell/Actions';

/** Scenes that a page may name for a scan. */
export const ScanSceneEnum = { ScanPayHK: 'ScanPayHK' } as const;

interface OrderInfo {
  orderNum?: unknown;
  price?: unknown;
}

function Order({ orderNum, price }: OrderInfo) {
  const s = useStyles();
  return (
    <View style={s.order}>
      <View style={s.price}>
        <Text style={s.symbol}>{getCurrencySymbolByTenant()}</Text>
        <Text style={s.amount}>{String(price ?? '')}</Text>
      </View>
      <Text style={s.number}>
        {t('scanPayOrderNumber')}
        {String(orderNum ?? '')}
      </Text>
    </View>
  );
}

function Foot() {
  const s = useStyles();
  return (
    <View style={s.foot}>
      <KivTouchableOpacity onPress={() => Actions.pop()}>
        <Text style={s.other}>{t('scanPayStoreCode')}</Text>
      </KivTouchableOpacity>
      <View style={s.mode}>
        <Text style={s.current}>{t('scanPayScan')}</Text>
        <View style={s.mark} />
      </View>
    </View>
  );
}

const Space = () => <View style={{ flex: 1 }} />;
const space = { type: 'space', renderItem: () => <Space /> };

/** The scan page on which a store in Hong Kong takes the code of a paying customer. */
export const ScanPayHK = (order: OrderInfo) => ({
  // The only one with room for the order and a foot.
  ScanPagePath: scanPagePathEnum.ScanPageV3,
  hideUpTip: false,
  tipText: t('scanPayTip'),
  otherPageContainerAttribute: {
    contentCon: () => <Order {...order} />,
    bottomCons: [space, { type: scanBottonType.flashlight }, space],
    footerCon: () => <Foot />,
  } satisfies PageAttributes,
});

// The camera is dark in every theme.
const useStyles = makeStyles(() => ({
  order: { marginTop: 24, alignItems: 'center' },
  price: { flexDirection: 'row', alignItems: 'baseline' },
  symbol: { fontSize: 16, lineHeight: 24, color: '#FFFFFF' },
  amount: { fontSize: 32, lineHeight: 40, color: '#FFFFFF' },
  number: { marginBottom: 12, fontSize: 12, lineHeight: 18, color: '#FFFFFF' },
  foot: {
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    alignItems: 'center',
    paddingVertical: 16,
    backgroundColor: '#000000',
  },
  other: { fontSize: 14, lineHeight: 20, color: '#BFBFBF' },
  mode: { alignItems: 'center' },
  current: { fontSize: 18, lineHeight: 26, color: '#FFFFFF' },
  mark: { marginTop: 4, width: 24, height: 4, borderRadius: 6, backgroundColor: '#FFFFFF' },
}));
