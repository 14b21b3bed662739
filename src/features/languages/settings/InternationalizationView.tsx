/*
 * Shows the chosen country and language as two rows and lets the user change either in a selection
 * panel. A tap first dispatches a query for the list behind that row, and the panel opens only
 * from the query's success callback. One `openPanel` state drives both panels, so at most one is
 * visible. Confirming a country just hands it to the store, while confirming a language runs the
 * whole language change and then queries the countries anew.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { KivLoading } from '#/components/dialog/KivLoading';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { SelectPanel } from '#/components/sheet/SelectPanel';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { newestOnly } from '#/shell/newest';
import { dispatch, useSelect } from '#/shell/store';
import { changeLanguage } from '../changeLanguage';
import { toCurrentCountry } from '../internationalizationDefaults';

type Setting = 'country' | 'language';

/** Country names come in the language they are asked for in. */
async function chooseLanguage(langCode: string): Promise<void> {
  // Every screen is built anew then: nothing may be typed meanwhile.
  await KivLoading.during(() => changeLanguage(langCode));
  // Chained as a callback so that the stored country is read after the new list has come in, not
  // alongside the query.
  const successCallBack = () => void dispatch({ type: 'Internationalization/getStorageCountry' });
  dispatch({ type: 'Internationalization/queryCountryList', successCallBack });
}

export default function InternationalizationView() {
  const s = useStyles();
  // Inside the selector `s` is the store's state and hides the styles of the same name.
  const { languageListInfo, countryList, currentCountry, currentLanguage } = useSelect((s) => s.Internationalization);
  const commonModelStyles = useSelect((s) => s.commonModelStyles);
  const [openPanel, setOpenPanel] = useState<Setting | null>(null);
  const close = () => setOpenPanel(null);
  // Gives the entries the shape of the stored country, so the one confirmed in the panel can be
  // dispatched as `currentCountry` without conversion.
  const countries = countryList.map(toCurrentCountry);
  const languages = languageListInfo.supportLangList.map(({ langCode, langName }) => ({
    code: langCode,
    name: langName,
  }));

  useEffect(() => {
    dispatch({ type: 'Internationalization/getStorageCountry' });
  }, []);

  // React calls `newestOnly` itself, on the first render only, so all taps share one tracker.
  // Calling it in the body would make a new one on each render, and an older tap could no longer
  // be told from a newer one.
  const [taps] = useState(newestOnly);
  /** The panel opens with a fresh list only, unless the other one was asked for meanwhile. */
  const open = (setting: Setting) => {
    console.log('点击设置项item', setting);
    // Must be taken before the dispatch. Tap country, then language: if the country list answers
    // last, its `isNewest()` is false and the language panel stays.
    const isNewest = taps.begin();
    // `as const` keeps the type a union of the two action names instead of a plain string.
    const type = `Internationalization/${setting === 'country' ? 'queryCountryList' : 'queryLanguageList'}` as const;
    dispatch({ type, params: {}, successCallBack: () => isNewest() && setOpenPanel(setting) });
  };

  return (
    <PageContainer title={t('countryLanguage')} needScroll>
      <View style={s.formWidth}>
        <View style={s.card}>
          <SettingRow name={t('country')} value={currentCountry.name} onPress={() => open('country')} />
          <View style={s.line} />
          <SettingRow name={t('language')} value={currentLanguage.name} onPress={() => open('language')} />
        </View>
      </View>
      <SelectPanel
        visible={openPanel === 'country'}
        commonModelStyles={commonModelStyles}
        title={t('selectCountry')}
        list={countries}
        currentSelect={countries.find(({ code }) => code === currentCountry.code)}
        currentSelectDesc={t('currentCountry')}
        onClose={close}
        onConfirm={(country) => {
          // Visibility hangs on `openPanel` alone, so confirming has to clear it as closing does.
          close();
          dispatch({ type: 'Internationalization/updateCurrentCountry', currentCountry: country });
        }}
      />
      <SelectPanel
        visible={openPanel === 'language'}
        commonModelStyles={commonModelStyles}
        title={t('language')}
        list={languages}
        currentSelect={languages.find(({ code }) => code === currentLanguage.code)}
        currentSelectDesc={t('currentLanguage')}
        onClose={close}
        onConfirm={({ code }) => {
          close();
          void chooseLanguage(code);
        }}
      />
    </PageContainer>
  );
}

/**
 * `value` defaults to an empty text, so a row whose name isn't known yet still draws.
 */
function SettingRow({ name, value = '', onPress }: { name: string; value?: string; onPress: () => void }) {
  const s = useStyles();
  const colors = useColors();
  return (
    <KivTouchableOpacity style={s.settingRow} onPress={onPress}>
      <Text style={s.fontTitle16}>{name}</Text>
      <View style={s.value}>
        <Text style={s.fontSubtitle16}>{value}</Text>
        <Picture source={ChevronRight} size={16} color={colors.text3} />
      </View>
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  card: { margin: 12, paddingHorizontal: 12, borderRadius: 8, backgroundColor: c.card },
  settingRow: { height: 48, flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' },
  value: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  line: { height: 1, backgroundColor: c.line },
}));
