/*
 * Draws a fixed screen from two constants: a wrapping grid of tool buttons above a row of figures.
 * It keeps no state and fetches nothing, so its cost is that of rendering alone. main.tsx imports
 * it dynamically at the end of its sign-in wait.
 */
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

/**
 * Each name is also its React key, so no two may be equal.
 */
const tools = ['商品开单', '订单管理', '暂存单', '意向单', '可售库存', '卡券核销', '员工积分', '更多'];
const figures = { 'GMV 销售额': '60480', 'POS 销售额': '42875' };

/** As many tools and figures as a guide has, and nothing behind them. */
export function Home() {
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.tools}>
        {tools.map((name) => (
          <Pressable key={name} accessibilityRole="button" style={styles.tool}>
            <ClipboardList size={32} />
            <Text>{name}</Text>
          </Pressable>
        ))}
      </View>
      <View style={styles.figures}>
        {Object.entries(figures).map(([name, value]) => (
          <View key={name}>
            <Text>{name}</Text>
            <Text style={styles.figure}>{value}</Text>
          </View>
        ))}
      </View>
    </ScrollView>
  );
}

/**
 * A tool takes 20% of the width, so five fill a row and the eight wrap as five and three.
 */
const styles = StyleSheet.create({
  page: { gap: 12 },
  tools: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: 'white' },
  tool: { width: '20%', alignItems: 'center', gap: 8, padding: 8 },
  figures: { flexDirection: 'row', gap: 24, margin: 12 },
  figure: { fontSize: 22 },
});
