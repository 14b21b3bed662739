/*
 * Shows the shared button in its kinds and states, row by row, with a copyable product code below.
 * Only the first button has behaviour: its press sets a busy flag that a timer clears again. The
 * others hold one fixed state each, so they can be compared side by side.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { useCommonStyles } from '#/components/styles';
import { CopyContainer } from '#/components/text/CopyContainer';

const texts = { pay: '去付款', hold: '挂单', again: '重新获取', code: '商品编码：100238417' };

export default function Buttons() {
  const s = useCommonStyles();
  const [isBusy, setBusy] = useState(false);
  const pay = () => {
    setBusy(true);
    // Busy lasts 1500 ms from the press, a fixed wait with no request behind it.
    setTimeout(() => setBusy(false), 1500);
  };
  // One style array serves the three rows, so their gap of 12 changes in one place.
  const row = [s.rowJustifyLeftCenter, { gap: 12 }];
  return (
    <View style={[s.bgColorWhite, s.p12, { gap: 12 }]}>
      <View style={row}>
        <KivButton kind="main" title={texts.pay} busy={isBusy} onPress={pay} />
        <KivButton kind="main" title={texts.pay} disabled />
        <KivButton kind="main" title={texts.pay} busy />
      </View>
      <View style={row}>
        <KivButton kind="second" title={texts.hold} />
        <KivButton kind="second" title={texts.hold} disabled />
        <KivButton kind="words" title={texts.again} />
        <KivButton kind="words" title={texts.again} disabled />
      </View>
      <View style={row}>
        <KivButton title={texts.pay} style={s.flex1} />
        <KivButton title={texts.pay} style={s.flex1} disabled />
      </View>
      <CopyContainer text={texts.code} copyText="100238417" textStyle={s.fontTitle16} />
    </View>
  );
}
