/*
 * Sets what the network monitor records: whether it runs, whether it also writes to the console,
 * how many requests it keeps and which it leaves out. Switches and the limit take effect at once
 * and are then saved. The blacklist is a draft in the field until the user leaves it.
 */
import { useState } from 'react';
import { Alert, ScrollView } from 'react-native';
import { NetworkMonitor } from '../network/NetworkMonitor';
import { Field, Group, RED, SmallButton, useStyles } from '../parts';
import { debugKeys, saveChoice } from '../storageKeys';
import { LimitRow, SwitchRow, useLeaving } from './parts';

/**
 * The list in the form in which the field shows it, one id to a line, so that draft and monitor
 * can be compared as texts.
 */
const listed = () => NetworkMonitor.getBlacklist().join('\n');

/** What the network monitor records. What was chosen before is in force since the start. */
export function NetworkSettings() {
  const s = useStyles();
  const [isMonitoring, setMonitoring] = useState(NetworkMonitor.isEnabled);
  const [isLogging, setLogging] = useState(NetworkMonitor.isLogToConsoleEnabled);
  const [most, setMost] = useState(NetworkMonitor.getMaxRequests);
  const [ids, setIds] = useState(listed);

  const toggleNetworkMonitoring = (isOn: boolean) => {
    setMonitoring(isOn);
    NetworkMonitor.setEnabled(isOn);
    void saveChoice(debugKeys.NETWORK_MONITORING_ENABLED, isOn, '保存网络监听设置失败:');
  };
  const toggleNetworkConsoleLog = (isOn: boolean) => {
    setLogging(isOn);
    NetworkMonitor.setLogToConsole(isOn);
    void saveChoice(debugKeys.NETWORK_CONSOLE_LOG_ENABLED, isOn, '保存网络控制台输出设置失败:');
  };
  const updateMaxRequests = (next: number) => {
    setMost(next);
    NetworkMonitor.setMaxRequests(next);
    void saveChoice(debugKeys.NETWORK_MAX_REQUESTS, next, '保存最大网络请求数量设置失败:');
  };
  // Runs on blur and also when the panel goes away, where no blur need come first.
  const handleBlacklistInputBlur = useLeaving(() => {
    // An unchanged draft stops here, so a blur followed by closing the panel hands the list over
    // once.
    if (ids === listed()) return;
    NetworkMonitor.setBlacklist(ids.split('\n').map((id) => id.trim()));
    // Read back because the monitor tidies the list: " app.b ", an empty line, "app.a" and "app.b"
    // end as app.b and app.a.
    setIds(listed());
  });
  const clearBlacklist = () =>
    Alert.alert('清空黑名单', '确定要清空所有黑名单配置吗？', [
      { text: '取消', style: 'cancel' },
      {
        text: '确定',
        style: 'destructive',
        onPress() {
          // The draft has to go along with the list; left standing, it would differ from the empty
          // list and be written back on leaving.
          setIds('');
          NetworkMonitor.clearBlacklist();
        },
      },
    ]);

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={s.panel}>
      <SwitchRow title="网络监听" hint="记录应用发出的请求" value={isMonitoring} onChange={toggleNetworkMonitoring} />
      <SwitchRow title="控制台输出" hint="请求完成后写入控制台" value={isLogging} onChange={toggleNetworkConsoleLog} />
      <LimitRow
        title="最大请求数量"
        value={most}
        tooLarge="最大网络请求数量不能超过1000个"
        onChange={updateMaxRequests}
      />
      <Group title="黑名单" hint="每行一个 functionId，这些请求不会被记录">
        <Field
          multiline
          aria-label="黑名单"
          value={ids}
          style={s.list}
          onChangeText={setIds}
          onBlur={handleBlacklistInputBlur}
        />
        <SmallButton text="清空黑名单" color={RED} onPress={clearBlacklist} />
      </Group>
    </ScrollView>
  );
}
