/*
 * Puts the form inputs into one section with sample values, so that their variants can be seen and
 * tried together. One name state feeds both the first item and the KivFormInput lower down, so
 * typing in either changes both. The quantity state does the same for the first stepper and the
 * first Quantity, which takes it as its default. The other steppers and quantities get fixed
 * numbers and no handlers, so this section never hears of their changes.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { AgreementItem, MultiAgreement } from '#/components/form/AgreementItem';
import { Kiv_Stepper } from '#/components/form/Kiv_Stepper';
import { KivFormInput } from '#/components/form/KivFormInput';
import { KivInputItem } from '#/components/form/KivInputItem';
import { Quantity } from '#/components/form/Quantity';
import { useCommonStyles } from '#/components/styles';
import { getAgreementTypeEnum } from '#/features/settings/agreement';

const labels = { name: '收货人', phone: '手机号', card: '银行卡' };

export default function Inputs() {
  const s = useCommonStyles();
  const [name, setName] = useState('林知夏');
  // Ten digits, one short of the eleven that maxLength names, which fits the error flag on this
  // item. The flag is fixed, so it stays on even when the number is completed.
  const [phone, setPhone] = useState('138 0013 204');
  // Typing changes this, and so does the extra button, which replaces whatever was there with a
  // fixed number of sixteen digits in groups of four.
  const [card, setCard] = useState('');
  // Starts between the first stepper's min of 1 and max of 200. That stepper's add, sub and blur
  // callbacks are the bare setter, so the value they pass becomes the state with no check here.
  const [quantity, setQuantity] = useState(2);
  const { privacy, userUse } = getAgreementTypeEnum();
  return (
    <View style={[s.bgColorWhite, s.ph12, s.pb24]}>
      <KivInputItem type="text" labelNumber={4} clear value={name} onChange={setName} clearClick={() => setName('')}>
        {labels.name}
      </KivInputItem>
      <KivInputItem type="phone" labelNumber={4} maxLength={11} error value={phone} onChange={setPhone}>
        {labels.phone}
      </KivInputItem>
      <KivInputItem
        type="bankCard"
        labelNumber={4}
        placeholder="请输入银行卡号"
        extra="扫描"
        onExtraClick={() => setCard('6222 0212 3456 7890')}
        value={card}
        onChange={setCard}
      >
        {labels.card}
      </KivInputItem>
      <View style={s.mt16}>
        <KivFormInput inputBorderAlert value={name} onChangeText={setName} />
      </View>
      <View style={[s.mt16, s.rowJustifyLeftRightCenter]}>
        <Kiv_Stepper num={quantity} min={1} max={200} onAdd={setQuantity} onSub={setQuantity} onBlur={setQuantity} />
        <Kiv_Stepper num={1} />
        <Kiv_Stepper num={200} />
      </View>
      <View style={[s.mt16, s.rowJustifyLeftRightCenter]}>
        <Quantity defaultValue={quantity} maxValue={200} onChangeText={setQuantity} />
        <Quantity defaultValue={0} />
        <Quantity size defaultValue={10} step={10} />
      </View>
      <Text style={[s.mt16, s.fontSubtitle12]}>
        已阅读并同意
        <MultiAgreement agreementTypeList={[privacy, userUse]} />
      </Text>
      <AgreementItem agreementType={privacy} style={s.mt8} />
    </View>
  );
}
