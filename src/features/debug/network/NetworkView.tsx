/*
 * Lists the recorded requests and swaps the whole view for the network settings while `isSetting`
 * is true. The rows come from `NetworkMonitor` through a subscription, and this component keeps
 * just the id of the open row. Pressing a row changes that id, which the list passes back to the
 * rows as `isExpanded`.
 */
import { useState } from 'react';
import { FlatList, Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { Nothing, RED, SmallButton, Toolbar } from '../parts';
import { useRecorded } from '../recorder';
import { NetworkSettings } from '../settings/NetworkSettings';
import { NetworkMonitor } from './NetworkMonitor';
import { RequestRow } from './RequestRow';

/** The requests that the application has sent, the newest first. */
export function NetworkView() {
  const s = useStyles();
  const requests = useRecorded(NetworkMonitor.getRequests, NetworkMonitor.addListener);
  const [isSetting, setSetting] = useState(false);
  // One id, so at most one row is open. Pressing row 7 while 3 is open closes 3; pressing 7 again
  // sets `undefined`.
  const [expanded, setExpanded] = useState<number>();
  const clear = () => {
    NetworkMonitor.clear();
    setExpanded(undefined);
  };
  // Must stay below the hooks, which have to run in the same order on each render. The open row is
  // remembered meanwhile, because its state lives here.
  if (isSetting) {
    return (
      <View style={s.flex1}>
        <Toolbar>
          <SmallButton text="← 返回" label="返回请求列表" onPress={() => setSetting(false)} />
          <Text style={[s.title, s.textCenter]}>网络设置</Text>
          <View style={s.opposite} />
        </Toolbar>
        <NetworkSettings />
      </View>
    );
  }
  // `extraData` tells the list that rows depend on `expanded` too, which can change while
  // `requests` stays the same.
  return (
    <View style={s.flex1}>
      <Toolbar>
        <Text style={s.title}>{`请求列表 (${requests.length})`}</Text>
        <SmallButton text="⚙️" label="网络设置" onPress={() => setSetting(true)} />
        <SmallButton text="清空" color={RED} onPress={clear} />
      </Toolbar>
      <FlatList
        data={requests}
        extraData={expanded}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <RequestRow
            request={item}
            isExpanded={item.id === expanded}
            onPress={() => setExpanded(item.id === expanded ? undefined : item.id)}
          />
        )}
        ListEmptyComponent={<Nothing text="暂无请求" />}
        initialNumToRender={15}
        maxToRenderPerBatch={10}
        windowSize={8}
        removeClippedSubviews
        style={s.flex1}
      />
    </View>
  );
}

/**
 * `opposite` is an empty block to the right of the settings title, a counterweight to the back
 * button on its left.
 */
const useStyles = makeStyles((c) => ({
  title: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: '600', color: c.text },
  opposite: { width: 64 },
}));
