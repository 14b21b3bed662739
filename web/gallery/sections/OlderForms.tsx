/*
 * Shows the radio buttons, steppers, inputs and select of the older kind. The first radio group
 * and both inputs are controlled by state here, while the other parts get fixed values and no
 * change handler.
 */
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { KivFormInput } from '#/components/older/KivFormInput';
import { KivRadioButton } from '#/components/older/KivRadioButton';
import { KivSelect } from '#/components/older/KivSelect';
import { Stepper } from '#/components/older/Stepper';
import { makeStyles } from '#/components/styles';

/**
 * The values are numbers, as is defaultValue, while selected and disabled are passed as strings:
 * '2' refers to value 2. The state below is a string for that reason.
 */
const invoices = [
  { label: '电子普通发票', value: 1 },
  { label: '增值税专用发票', value: 2 },
];
const times = ['09:00–12:00', '12:00–15:00', '15:00–18:00', '18:00–21:00'];

/** Choices and fields of older forms. */
export default function OlderForms() {
  const s = useStyles();
  // The select is given the window's width less 24, the padding of 12 on either side: a window of
  // 390 leaves 366. The hook renders again when the window is resized.
  const { width } = useWindowDimensions();
  const [invoice, setInvoice] = useState('1');
  const [name, setName] = useState('林晓雨');
  // Seven digits, an unfinished number beside the alert border. The border is fixed and doesn't
  // depend on what is typed.
  const [phone, setPhone] = useState('1380013');
  return (
    <View style={s.forms}>
      <KivRadioButton
        radioMode="horizontal"
        radioData={invoices}
        defaultValue={1}
        selected={invoice}
        onChange={setInvoice}
      />
      <KivRadioButton radioMode="horizontal" radioData={invoices} defaultValue={2} disabled="2" selected="2" />
      <View style={s.row}>
        <Stepper defaultValue={1} min={1} max={5} />
        <Stepper defaultValue={3} disabled />
      </View>
      <KivFormInput value={name} autoFocus onChangeText={setName} onClear={() => setName('')} />
      <KivFormInput value={phone} inputBorderAlert onChangeText={setPhone} onClear={() => setPhone('')} />
      <KivSelect renderData={times} selectedValue={times[1]} width={width - 24} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  forms: { gap: 16, padding: 12, backgroundColor: c.card },
  row: { flexDirection: 'row', gap: 40 },
}));
