import { ScrollView, Text } from 'react-native';
import { makeStyles } from '#/components/common/styles';
import { features } from './features';

/** Lists every screen of the application. */
export default function RouteListView() {
  const s = useStyles();
  const names = features.flatMap((feature) => Object.keys(feature.routes ?? {}));
  return (
    <ScrollView style={s.page}>
      {names.map((name) => (
        <Text key={name} style={s.fontTitle16}>
          {name}
        </Text>
      ))}
    </ScrollView>
  );
}

const useStyles = makeStyles((c) => ({ page: { flex: 1, padding: 12, backgroundColor: c.page } }));
