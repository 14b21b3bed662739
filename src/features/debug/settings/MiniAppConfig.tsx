/*
 * Shows the address from which mini-apps are loaded for debugging, and lets it be typed or
 * cleared. The store holds the address in force; the field keeps a draft that reaches the store
 * only through the button.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivToast } from '#/components/dialog/KivToast';
import { dispatch, useSelect } from '#/shell/store';
import { BLUE, Field, Group, SmallButton, useStyles } from '../parts';

const tips = [
  '1. 可在个人中心页面使用扫码功能扫描Ostra调试码',
  '2. 也可以手动输入调试URI',
  '3. 设置后重启应用生效',
  '4. 生产环境不支持此功能',
];

/** Lets mini-apps load their pages from a developer's machine. */
export function MiniAppConfig() {
  const s = useStyles();
  const debugUri = useSelect((state) => state.miniApp.debugUri) ?? '';
  const [typed, setTyped] = useState(debugUri);
  const [shownUri, setShownUri] = useState(debugUri);
  // A code scanned elsewhere shows here at once.
  if (shownUri !== debugUri) {
    // Changing state while drawing makes React draw again at once. Both values must be set here:
    // the first ends the repetition, the second replaces the draft.
    setShownUri(debugUri);
    setTyped(debugUri);
  }
  const change = (uri: string, news: string) => {
    dispatch({ type: 'miniApp/setDebugMiniApp', payload: { uri } });
    KivToast.showString(news, 2000);
  };
  // Blanks alone are refused, so the address is emptied only through the other button.
  const set = () => {
    const uri = typed.trim();
    if (uri) change(uri, '调试URI设置成功');
    else KivToast.showString('请输入调试URI', 2000);
  };
  const clear = () => {
    // The store may be empty already; then its value doesn't change and the comparison above would
    // leave the draft standing.
    setTyped('');
    change('', '已清除调试URI');
  };
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={s.panel}>
      <Group title="调试轻应用URI" hint={'设置后将使用指定的URI进行轻应用调试\n仅在测试和预发环境有效'} />
      <Group title="当前调试URI:">
        <Text selectable style={s.hint}>
          {debugUri || '未设置'}
        </Text>
      </Group>
      <Group title="输入调试URI:">
        <Field
          aria-label="输入调试URI"
          placeholder="请输入调试URI，例如: http://..."
          value={typed}
          onChangeText={setTyped}
        />
        <View style={s.row}>
          <SmallButton text="设置调试URI" color={BLUE} onPress={set} />
          <SmallButton text="清除" onPress={clear} />
        </View>
      </Group>
      <Group title="💡 使用提示：" hint={tips.join('\n')} />
    </ScrollView>
  );
}
