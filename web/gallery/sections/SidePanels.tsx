/*
 * Shows banks grouped by initial, once on the page and once in a drawer that a button opens. The
 * groups are worked out when the module loads, and the only state is whether the drawer is open.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { Contact } from '#/components/list/Contact';
import { KivDrawerLayout } from '#/components/sheet/KivDrawerLayout';
import { makeStyles } from '#/components/styles';

const banks = [
  '工商银行',
  '光大银行',
  '广发银行',
  '华夏银行',
  '建设银行',
  '交通银行',
  '民生银行',
  '农业银行',
  '平安银行',
];
/**
 * One letter for each bank, matched by position: the first three banks are G, the fourth is H. A
 * bank added to the list needs its letter at the same place here, or it lands in the wrong group
 * or in none.
 */
const initials = 'GGGHJJMNP';
/**
 * The Set drops repeated letters and keeps their order, leaving G, H, J, M, N and P. Each group
 * then takes the banks whose position holds its letter: J is at positions 4 and 5, which gives
 * 建设银行 and 交通银行.
 */
const sections = [...new Set(initials)].map((group) => ({
  group,
  data: banks.filter((_, i) => initials[i] === group),
}));

/** An index list, and the drawer that holds it here. */
export default function SidePanels() {
  const s = useStyles();
  const [isOpen, setOpen] = useState(false);
  // One element used in two places. React mounts a separate instance for each, so the two lists
  // don't share a scroll position.
  const list = (
    <Contact
      sections={sections}
      renderItem={({ item }) => (
        <View style={s.bank}>
          <Text style={s.fontTitle16}>{item}</Text>
        </View>
      )}
    />
  );
  return (
    <View style={s.p12}>
      <KivButton kind="second" title="选择银行" onPress={() => setOpen(true)} />
      <View style={s.list}>{list}</View>
      <KivDrawerLayout visible={isOpen} drawerWidth={300} onDrawerClose={() => setOpen(false)}>
        {list}
      </KivDrawerLayout>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  list: { height: 300, marginTop: 12, backgroundColor: c.card },
  bank: { flex: 1, minHeight: 50, paddingLeft: 15, justifyContent: 'center', backgroundColor: c.card },
}));
