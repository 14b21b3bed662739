/*
 * Offers two ways to pay through the bank, and the store's cashier, for one order. A press on a
 * bank way only stores it in chosen, which opens the dialog; agreeing there runs settle, which has
 * the choice confirmed through usePayMenu and then opens the page of that way. The cashier's row
 * skips this dialog and goes straight to toCashier.
 */
import Banknote from 'lucide-react-native/icons/banknote';
import Landmark from 'lucide-react-native/icons/landmark';
import Smartphone from 'lucide-react-native/icons/smartphone';
import TriangleAlert from 'lucide-react-native/icons/triangle-alert';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { tppPayWayEnum } from '../enums';
import type { PayPageProps } from '../payRecords';
import { PayDesk, WayRow } from './PayDesk';
import { PayPage } from './PayPage';
import { usePayMenu } from './usePayMenu';

interface BankWay {
  icon: PictureSource;
  name: string;
  /**
   * Serves twice, as the key of the pay type and as the name of the page to open, so the enum and
   * the feature's routes must spell it alike.
   */
  routeName: keyof typeof tppPayWayEnum;
}

/**
 * A function and not a constant, so t is called at each render and not once when the module loads.
 */
const bankWays = (): BankWay[] => [
  { icon: Smartphone, name: t('peltoApp'), routeName: 'CCBLifePay' },
  { icon: Landmark, name: t('peltoBankAggregat'), routeName: 'CCBAggregatedPay' },
];

/** The customer pays through the bank, or at the store's cashier. */
export default function CCBPayCenter({ payInfo, callback }: PayPageProps) {
  const s = useStyles();
  const colors = useColors();
  /** Waits to be confirmed: it can't be changed afterwards. */
  const [chosen, setChosen] = useState<BankWay>();
  const { leave, confirm, toCashier } = usePayMenu({ payInfo, callback });

  // Clearing chosen closes the dialog before the request; the way itself comes in as an argument,
  // so it outlasts that.
  const settle = async ({ routeName }: BankWay) => {
    setChosen(undefined);
    // CCBAggregatedPay sends 4 and CCBLifePay sends 0, so a zero here is a real choice and not a
    // missing one.
    const outcome = await confirm({ orderId: payInfo.orderNo, payType: tppPayWayEnum[routeName] });
    // Any other outcome opens nothing here. The pushed page gets the same callback to end with.
    if (outcome === 'confirmed') Actions.push({ routeName, props: { payInfo, callback } });
  };
  return (
    <PayPage title={t('cashierDesk')} onBack={leave}>
      <PayDesk payInfo={payInfo} sign="¥" />
      <View style={s.ways}>
        <View style={s.warning}>
          <Picture source={TriangleAlert} size={16} color={colors.deep} />
          <Text numberOfLines={2} style={s.warningText}>
            {t('xuanZeJianHangShengHuoAppHuoJianHangJuHeZhiFuFangShiHouBuKeXiuGai')}
          </Text>
        </View>
        {bankWays().map((way, index) => (
          <View key={way.routeName} style={index > 0 && s.borderTopLine}>
            <WayRow icon={way.icon} name={way.name} onPress={() => setChosen(way)} />
          </View>
        ))}
      </View>
      <WayRow icon={Banknote} name={t('goToCashier')} onPress={toCashier} />
      <KivDialog
        show={chosen !== undefined}
        titleText={t('tips')}
        contentText={t('confirmUseFunctionId', [chosen?.name ?? ''])}
        onClose={() => setChosen(undefined)}
        onConfirm={() => chosen && void settle(chosen)}
      />
    </PayPage>
  );
}

const useStyles = makeStyles((c) => ({
  ways: { borderRadius: 8, overflow: 'hidden', backgroundColor: c.card },
  warning: { paddingHorizontal: 12, paddingVertical: 8, flexDirection: 'row', gap: 8, backgroundColor: c.tint },
  warningText: { flex: 1, fontSize: 12, lineHeight: 18, color: c.deep },
}));
