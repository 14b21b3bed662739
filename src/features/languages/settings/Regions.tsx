/*
 * Draws a radio group of two languages and switches the app to the one that is tapped. The mark
 * follows local state: a tap sets it before the switch begins, and it is set again from
 * `i18n.language` once the switch has finished.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { i18n, LanguageEnum, t, useLanguage } from '#/i18n/i18n';
import { changeLanguage as switchLanguage } from '../changeLanguage';

/**
 * A function, not a constant, so that `t` runs on each render and the names follow the language.
 */
const choices = () => [
  { name: t('zhCN'), code: LanguageEnum.zhCN },
  { name: t('zhHK'), code: LanguageEnum.zhHK },
];

/** Chooses between the two kinds of written Chinese. */
export default function Regions() {
  const s = useStyles();
  const current = useLanguage();
  const [selectedRegionIsoCode, setSelected] = useState(current);
  const changeLanguage = async (code: string) => {
    if (__DEV__) console.log('切换语言到', code);
    // Marks the tapped row at once instead of after the switch.
    setSelected(code);
    await switchLanguage(code);
    // Takes the language that is really in force: if the switch ended on another one, the mark
    // moves back to it.
    setSelected(i18n.language);
  };
  return (
    <PageContainer title={t('language')} needScroll style={s.bgColorGray}>
      <View role="radiogroup" style={s.card}>
        {choices().map(({ name, code }) => {
          const isChosen = code === selectedRegionIsoCode;
          return (
            <KivTouchableOpacity
              key={code}
              role="radio"
              aria-checked={isChosen}
              timeOut={500}
              style={[s.choice, s.borderLine]}
              onPress={() => void changeLanguage(code)}
            >
              <Text style={s.fontTitle16}>{name}</Text>
              {isChosen && <Text style={s.fontRed16}>√</Text>}
            </KivTouchableOpacity>
          );
        })}
      </View>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  card: { marginTop: 12, marginHorizontal: 12, paddingLeft: 16, borderRadius: 8, backgroundColor: c.card },
  choice: {
    height: 66,
    paddingRight: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
}));
