/*
 * Shows the switches and the limit for the console recorder, and one unrelated switch for the
 * upgrade check outside production. The first draw takes its values from the running logger; the
 * stored choices arrive later and correct the switches. A change goes to the screen, then into
 * force, then to storage.
 */
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import {
  getLegacyApkUpgradeInNonPrdEnabled,
  setLegacyApkUpgradeInNonPrdEnabled,
} from '#/features/update/legacyPackageSwitch';
import { recall } from '#/shell/storage';
import { ConsoleLogger } from '../console/ConsoleLogger';
import { useStyles } from '../parts';
import { debugKeys, saveChoice } from '../storageKeys';
import { LimitRow, SwitchRow } from './parts';

/** What the console keeps. What was chosen before is in force since the start. */
export function DebugSettings() {
  const s = useStyles();
  // The function itself is handed over, so React calls it for the first draw only. Both switches
  // begin with the same answer until the effect has read the stored ones.
  const [isMonitoring, setMonitoring] = useState(ConsoleLogger.isEnabled);
  const [isLogging, setLogging] = useState(ConsoleLogger.isEnabled);
  const [most, setMost] = useState(ConsoleLogger.getMaxLogs);
  const [isApkChecked, setApkChecked] = useState(false);
  useEffect(() => {
    void getLegacyApkUpgradeInNonPrdEnabled().then(setApkChecked);
    // Both drive one recorder, which can't tell them apart.
    const show = (key: string, set: (isOn: boolean) => void) =>
      void recall(key).then((stored) => stored && set(stored === 'true'));
    // A stored "true" turns the switch on and other text turns it off; with nothing stored, the
    // logger's own state stays on show. Only the switches move here, not the logger.
    show(debugKeys.CONSOLE_MONITORING_ENABLED, setMonitoring);
    show(debugKeys.CONSOLE_LOGGER_ENABLED, setLogging);
  }, []);

  // Saving is not waited for, so slow storage never holds up the switch.
  const toggleConsoleMonitoring = (isOn: boolean) => {
    setMonitoring(isOn);
    ConsoleLogger.setEnabled(isOn);
    void saveChoice(debugKeys.CONSOLE_MONITORING_ENABLED, isOn, '保存控制台监听设置失败:');
  };
  const toggleConsoleLogger = (isOn: boolean) => {
    setLogging(isOn);
    ConsoleLogger.setEnabled(isOn);
    void saveChoice(debugKeys.CONSOLE_LOGGER_ENABLED, isOn, '保存控制台日志记录设置失败:');
  };
  const updateMaxLogs = (next: number) => {
    setMost(next);
    ConsoleLogger.setMaxLogs(next);
    void saveChoice(debugKeys.CONSOLE_MAX_LOGS, next, '保存最大日志数量设置失败:');
  };
  // This choice does not concern the logger. When it can't be kept, the error is logged and the
  // switch stays where it was put.
  const toggleLegacyApkUpgradeNonPrd = (isOn: boolean) => {
    setApkChecked(isOn);
    setLegacyApkUpgradeInNonPrdEnabled(isOn).catch((error) => console.error('保存非生产 APK 升级检测开关失败:', error));
  };

  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={s.panel}>
      <SwitchRow
        title="控制台监听"
        hint="监听应用的控制台输出"
        value={isMonitoring}
        onChange={toggleConsoleMonitoring}
      />
      <SwitchRow title="日志记录" hint="保留日志，供“控制台”查看" value={isLogging} onChange={toggleConsoleLogger} />
      <LimitRow title="最大日志数量" value={most} tooLarge="最大日志数量不能超过1000条" onChange={updateMaxLogs} />
      <SwitchRow
        title="非生产环境 APK 升级检测"
        hint="打开后，测试和预发版本也会检查安装包更新"
        value={isApkChecked}
        onChange={toggleLegacyApkUpgradeNonPrd}
      />
    </ScrollView>
  );
}
