/*
 * Feeds the picker a list of regions long enough to scroll, in a box of fixed height.
 */
import { View } from 'react-native';
import AlphabetPicker from '#/features/session/alphabetPicker/AlphabetPicker';

const names = [
  ...['北京', '天津', '河北', '山西', '内蒙古', '辽宁', '吉林', '黑龙江', '上海', '江苏', '浙江', '安徽', '福建'],
  ...['江西', '山东', '河南', '湖北', '湖南', '广东', '广西', '海南', '重庆', '四川', '贵州', '云南', '西藏', '陕西'],
  ...['甘肃', '青海', '宁夏', '新疆', '3 号仓'],
];
/**
 * Code and name are the same, so '北京' serves below as both the current value and its label.
 */
const regions = names.map((name) => ({ code: name, name }));

/** The page on which one of many names is chosen. */
export default function Alphabet() {
  return (
    <View style={{ height: 700 }}>
      <AlphabetPicker dataList={regions} currentValue="北京" currentLabel="北京" selectionLabel="当前地区" />
    </View>
  );
}
