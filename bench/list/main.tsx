/*
 * Shows a text field above one long list of products, with the kind of list and the number of rows
 * taken from the address. Both kinds get the same data, keys, header and drawn rows, so a
 * difference between them comes from the lists themselves. Typing narrows the data, and a global
 * function scrolls the list and counts its faults.
 */
import { useMemo, useState } from 'react';
import { AppRegistry, FlatList, StyleSheet, Text, TextInput, View } from 'react-native';
import { KivList } from '#/components/list/KivList';
import { scroll } from './scroll';

/** One list of products, drawn by the application's list or by the framework's own, as the address says. */
const query = new URLSearchParams(location.search);
/** Names take one to four lines. */
const nameOf = (id: number) =>
  `${id % 2 ? '木澄' : '沁岚'} ${id}${' 变频静音除菌除螨热泵低温烘干'.repeat((id * 7) % 5)}`;
const products = Array.from({ length: Number(query.get('rows')) }, (_, id) => nameOf(id));
/**
 * A name can be its own key because it contains the id, which keeps it unique.
 */
const keyOf = (name: string) => name;
const draw = (name: string) => (
  <View testID="row" style={styles.row}>
    <View style={styles.picture} />
    <View style={styles.words}>
      <Text>{name}</Text>
      <Text>¥2599.00</Text>
    </View>
  </View>
);

function Page() {
  const [word, setWord] = useState('');
  const data = useMemo(() => products.filter((name) => name.includes(word)), [word]);
  const header = <View style={styles.header} />;
  return (
    <View style={styles.page}>
      <TextInput value={word} onChangeText={setWord} />
      {query.get('list') === 'KivList' ? (
        <KivList data={data} keyExtractor={keyOf} renderItem={draw} header={header} />
      ) : (
        <FlatList data={data} keyExtractor={keyOf} renderItem={({ item }) => draw(item)} ListHeaderComponent={header} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { height: 120 },
  row: { flexDirection: 'row', padding: 12, gap: 12 },
  picture: { width: 48, height: 48, backgroundColor: '#F5F5F5' },
  words: { flex: 1 },
});

AppRegistry.registerComponent('List', () => Page);
AppRegistry.runApplication('List', { rootTag: document.getElementById('root') });
// Takes the place of the browser's own `window.scroll`, so a script evaluated in the page reaches
// the measuring function by that name.
Object.assign(globalThis, { scroll });
