/*
 * Gathers the route names of all features and draws them as a scrolling list of links. A press
 * pushes the chosen screen on top of the list, so going back returns here.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Pressable, ScrollView, Text } from 'react-native';
import { makeStyles, px2dp, useColors } from '#/components/common/styles';
import { Actions, isRoute } from '../Actions';
import { features } from './features';

/** Lists every screen of the application and opens it. */
export default function RouteListView() {
  const s = useStyles();
  const c = useColors();
  // `Object.keys` yields plain strings, which `Actions.push` doesn't accept; filtering with
  // `isRoute` narrows them to checked routes. For those `props` is optional, so a screen opens
  // without any, even one whose own type requires some.
  const names = features.flatMap((feature) => Object.keys(feature.routes ?? {})).filter(isRoute);
  return (
    <ScrollView style={s.page}>
      {names.map((name) => (
        <Pressable key={name} role="link" style={s.line} onPress={() => Actions.push({ routeName: name })}>
          <Text style={s.fontTitle16}>{name}</Text>
          <ChevronRight size={px2dp(16)} color={c.text3} />
        </Pressable>
      ))}
    </ScrollView>
  );
}

const useStyles = makeStyles((c) => ({
  page: { flex: 1, backgroundColor: c.page },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 48,
    paddingHorizontal: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
    backgroundColor: c.card,
  },
}));
