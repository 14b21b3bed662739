import { useMemo, useState } from 'react';
import { AppRegistry, FlatList, StyleSheet, Text, TextInput, View } from 'react-native';
import { KivList } from '#/components/common/KivList';

/** One list of products, drawn by the application's list or by the framework's own, as the address says. */
const query = new URLSearchParams(location.search);
const products = Array.from({ length: Number(query.get('rows')) }, (_, id) => `${id % 2 ? '木澄' : '沁岚'} ${id}`);
const keyOf = (name: string) => name;
const draw = (name: string) => (
  <View testID="row" style={styles.row}>
    <View style={styles.picture} />
    <View>
      <Text>{name}</Text>
      <Text>¥2599.00</Text>
    </View>
  </View>
);

function Page() {
  const [word, setWord] = useState('');
  const data = useMemo(() => products.filter((name) => name.includes(word)), [word]);
  return (
    <View style={styles.page}>
      <TextInput value={word} onChangeText={setWord} />
      {query.get('list') === 'KivList' ? (
        <KivList data={data} keyExtractor={keyOf} renderItem={draw} />
      ) : (
        <FlatList data={data} keyExtractor={keyOf} renderItem={({ item }) => draw(item)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  row: { flexDirection: 'row', padding: 12, gap: 12 },
  picture: { width: 72, height: 72, backgroundColor: '#F5F5F5' },
});

AppRegistry.registerComponent('List', () => Page);
AppRegistry.runApplication('List', { rootTag: document.getElementById('root') });
