/*
 * Shows the choice of a phone code and that of an area, both with fixed lists in place of a
 * server's answer, and writes the chosen area below.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivAreaSelect } from '#/components/area/KivAreaSelect';
import { useCommonStyles } from '#/components/styles';
import { AreaCodeSelectByTenant } from '#/features/customer/areaCode/AreaCodeSelectByTenant';

/**
 * Branches end at different depths: 西湖区 is on the third level, 绍兴市 on the second, and 上海市 has
 * nothing below it.
 */
const provinces = [
  {
    areaId: 330000,
    name: '浙江省',
    children: [
      {
        areaId: 330100,
        name: '杭州市',
        children: [
          { areaId: 330106, name: '西湖区' },
          { areaId: 330108, name: '滨江区' },
        ],
      },
      { areaId: 330600, name: '绍兴市' },
    ],
  },
  { areaId: 310000, name: '上海市' },
];
const codes = [
  { countryCode: 'CN', phoneCode: '86', nationalFlagUrl: '/selvo/flags/CN.png' },
  { countryCode: 'HK', phoneCode: '852', nationalFlagUrl: '/selvo/flags/HK.png' },
];

export default function Areas() {
  const s = useCommonStyles();
  const [areaCode, setAreaCode] = useState('0086');
  // The names of the choice joined by spaces, such as '浙江省 杭州市 西湖区'; empty until the first change.
  const [area, setArea] = useState('');
  return (
    <View>
      <View style={[s.bgColorWhite, s.ph12, s.mb12, s.row]}>
        <AreaCodeSelectByTenant value={areaCode} list={codes} onChange={setAreaCode} />
      </View>
      <KivAreaSelect
        availableRegions={provinces}
        onChange={(choice) => setArea(choice.map(({ name }) => name).join(' '))}
      />
      <Text style={[s.fontSubtitle14, s.p12]}>{area}</Text>
    </View>
  );
}
