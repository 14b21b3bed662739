/*
 * Shows the form parts as one refund form: choice rows, a phone field with an error, a remark,
 * photos, a consent line and the submit button. Each input is controlled by state here. The
 * consent decides whether the button is enabled, and submitting does nothing.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { ConsentLine } from '#/components/form/ConsentLine';
import { ChoiceRow, FormRow } from '#/components/form/FormRow';
import { PhotoTiles } from '#/components/form/PhotoTiles';
import { RemarkBox } from '#/components/form/RemarkBox';
import { useCommonStyles } from '#/components/styles';

export default function Forms() {
  const s = useCommonStyles();
  // Starts with an incomplete number to go with the error, which is fixed text and stays whatever
  // is typed.
  const [phone, setPhone] = useState('138 0013');
  const [remark, setRemark] = useState('');
  // Adding appends the same picture each time, so the list can hold duplicates. Removing therefore
  // goes by index; by address it would drop every copy.
  const [photos, setPhotos] = useState(['/selvo/goods/air-fryer.svg']);
  const [agrees, setAgrees] = useState(true);
  return (
    <View style={s.bgColorWhite}>
      <ChoiceRow label="门店" value="杉禾电器 滨江路店" />
      <ChoiceRow label="退款原因" onPress={() => {}} />
      <FormRow isLast label="手机号" error="手机号格式不正确，请重新输入" value={phone} onChangeText={setPhone} />
      <View style={[s.p12, { gap: 12 }]}>
        <RemarkBox label="备注" placeholder="请输入备注" maxLength={200} value={remark} onChange={setRemark} />
        <PhotoTiles
          label="凭证照片"
          photos={photos.map((uri) => ({ uri }))}
          max={3}
          onAdd={() => setPhotos([...photos, '/selvo/goods/dishwasher.svg'])}
          onRemove={(index) => setPhotos(photos.filter((_, at) => at !== index))}
        />
      </View>
      <ConsentLine title="退款说明" isSelected={agrees} onSelect={() => setAgrees(!agrees)} onRead={() => {}} />
      <FootButton title="提交" disabled={!agrees} onPress={() => {}} />
    </View>
  );
}
