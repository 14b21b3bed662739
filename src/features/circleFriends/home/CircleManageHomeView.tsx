import { useState } from 'react';
import { View } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import { CircleNavigation } from './CircleNavigation';
import { TabContent } from './TabContent';
import { type TabName, tabs } from './tabs';

/** The circle friends of a staff member. Each tab has a head of its own, with the way back. */
export default function CircleManageHomeView() {
  const s = useCommonStyles();
  const [selectedTabName, setSelectedTabName] = useState<TabName>('solve');
  const tab = tabs.find(({ name }) => name === selectedTabName) ?? tabs[0];
  return (
    <View style={[s.flex1, s.bgColorWhite]}>
      <View style={[s.flex1, s.bgColorGray]}>
        <TabContent key={tab.name} screen={tab.content} />
      </View>
      <CircleNavigation selectedTabName={selectedTabName} selectCallBack={setSelectedTabName} />
    </View>
  );
}
