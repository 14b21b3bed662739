/*
 * Shows two tab views and a radio group. The first view has three tabs and sets its initial page;
 * the second has seven, is locked and brings its own tab bar with one font size for active and
 * inactive tabs. Both are filled with Page, which makes enough rows to scroll. The radio group is
 * controlled from here, while the tab views get no handler.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { VexaRadioGroup, VexaScrollTabView } from '#/kit/index';

const { ScrollTabView, ScrollTabBar } = VexaScrollTabView;
const tabs = ['报价单', '销售单', '门店订单'];
const many = ['全部', '待审批', '待退款', '已退款', '申请关闭', '已取消', '已完成'];
const sizes = ['8公斤', '10公斤', '12公斤', '10公斤 洗烘一体', '12公斤 洗烘一体'];

interface PageProps {
  name: string;
  /** Read by the tab view. */
  tabLabel: string;
}

/**
 * Uses the name alone; tabLabel is there for the tab view, which reads it from the element's
 * props, so it must be set wherever a Page is placed in one. The rows run from 报价单 1 to 报价单 20,
 * and the number makes each text unique enough to be its key.
 */
function Page({ name }: PageProps) {
  const s = useStyles();
  return (
    <ScrollView style={s.bgColorF5}>
      {Array.from({ length: 20 }, (_, row) => `${name} ${row + 1}`).map((text) => (
        <Text key={text} style={[s.fontTitle16, s.p12]}>
          {text}
        </Text>
      ))}
    </ScrollView>
  );
}

export default function TabsAndOptions() {
  const s = useStyles();
  // Starts at the second size, 10公斤. The state is the option's own text, not its index, so the
  // sizes must differ from one another.
  const [size, setSize] = useState(sizes[1]);
  return (
    <View style={s.bgColorWhite}>
      <View style={s.tabView}>
        <ScrollTabView initialPage={1}>
          {tabs.map((name) => (
            <Page key={name} name={name} tabLabel={name} />
          ))}
        </ScrollTabView>
      </View>
      <View style={s.tabView}>
        <ScrollTabView locked renderTabBar={() => <ScrollTabBar tabsFontSize={14} tabActiveFontSize={14} />}>
          {many.map((name) => (
            <Page key={name} name={name} tabLabel={name} />
          ))}
        </ScrollTabView>
      </View>
      <VexaRadioGroup
        accessibilityLabel="容量"
        options={sizes}
        selectedOption={size}
        onSelect={setSize}
        style={s.options}
        renderOption={(option, _, isSelected) => <Text style={[s.option, isSelected && s.chosen]}>{option}</Text>}
      />
    </View>
  );
}

/**
 * The option's line height of 30 is its height of 32 less the two borders of 1, which centres the
 * text; change them together. The chosen style follows option in the style array and so replaces
 * its three colours, while the border width stays the same and nothing shifts on selection.
 */
const useStyles = makeStyles((c) => ({
  tabView: { height: 200, marginBottom: 12 },
  options: { gap: 8, padding: 12 },
  option: {
    height: 32,
    paddingHorizontal: 12,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: c.field,
    backgroundColor: c.field,
    fontSize: 14,
    lineHeight: 30,
    color: c.text,
  },
  chosen: { borderColor: c.action, backgroundColor: c.tint, color: c.actionText },
}));
