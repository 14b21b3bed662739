/*
 * Draws one bar chart with a value for each of five weekdays.
 */
import { View } from 'react-native';
import { KivCharts } from '#/components/chart/KivCharts';
import { useCommonStyles } from '#/components/styles';

/**
 * Kept outside the component, so each render passes the same object. The values in data match the
 * weekdays by position: 12 belongs to 周一, 24 to 周五.
 */
const options = {
  xAxis: { type: 'category', data: ['周一', '周二', '周三', '周四', '周五'] },
  yAxis: { type: 'value' },
  series: [{ type: 'bar', data: [12, 20, 15, 8, 24] }],
};

export default function Charts() {
  const s = useCommonStyles();
  return (
    <View style={s.bgColorWhite}>
      <KivCharts options={options} finishedEchats={() => {}} />
    </View>
  );
}
