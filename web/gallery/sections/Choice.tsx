/*
 * Lets the user pick a language from a panel that a button opens. The button's title shows the
 * confirmed choice, which also goes back to the panel as its current one. The choice stays in this
 * component and does not change the language of the page.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { SelectPanel } from '#/components/sheet/SelectPanel';
import { useCommonStyles } from '#/components/styles';
import { useSelect } from '#/shell/store';

const languages = [
  { code: 'zh_CN', name: '简体中文' },
  { code: 'zh_HK', name: '繁體中文' },
  { code: 'en_US', name: 'English' },
];

export default function Choice() {
  const s = useCommonStyles();
  const metrics = useSelect((state) => state.commonModelStyles);
  const [visible, setVisible] = useState(false);
  // Indexing may be typed as possibly undefined, hence the optional access where the title is
  // read.
  const [language, setLanguage] = useState(languages[0]);
  const close = () => setVisible(false);
  return (
    <View style={[s.bgColorWhite, s.p12, { height: 420 }]}>
      <KivButton kind="second" title={language?.name} timeOut={500} onPress={() => setVisible(true)} />
      <SelectPanel
        visible={visible}
        commonModelStyles={metrics}
        title="语言"
        list={languages}
        currentSelect={language}
        currentSelectDesc="当前语言"
        onClose={close}
        onConfirm={(chosen) => {
          // The choice changes only on confirming; closing the panel keeps the former one.
          setLanguage(chosen);
          close();
        }}
      />
    </View>
  );
}
