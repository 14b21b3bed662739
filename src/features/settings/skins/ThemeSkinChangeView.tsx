/*
 * Shows the skins as cards and lets one be chosen. The list has three states that decide what is
 * drawn: undefined while loading gives placeholders, null after a failure gives the error with a
 * reload, and an array gives the cards. A choice goes out as ThemeChange/userThemeSave, and the
 * code kept in saving marks the busy card and holds back further choices until the save fails or
 * the page closes.
 */
import { useCallback, useEffect, useState } from 'react';
import { Image, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { dispatch } from '#/shell/store';
import type { Skin } from './themeService';

/** The skins for the home screens, each with a button that puts it on. */
export default function ThemeSkinChangeView() {
  const s = useStyles();
  /** Null when they could not be loaded. */
  const [skins, setSkins] = useState<readonly Skin[] | null>();
  // The code of the skin being saved, or undefined when none is.
  const [saving, setSaving] = useState<string>();

  const load = useCallback(async () => {
    // On a reload this takes the error away and brings the placeholders back.
    setSkins(undefined);
    // A failed load answers undefined, which here would read as still loading, so it becomes null.
    // An empty array stays as it is and shows neither cards nor an error.
    setSkins((await dispatch({ type: 'ThemeChange/getThemeList' })) ?? null);
  }, []);
  // The void matters: an effect may return only a cleanup function, not the promise of load.
  useEffect(() => void load(), [load]);

  const choose = ({ code }: Skin) => {
    // Only the card being saved shows as busy, so a tap on another one is stopped here.
    if (saving) return;
    setSaving(code);
    // The effect calls finishCallback only when saving fails. After a success the page closes with
    // saving still set, so no second choice slips in meanwhile.
    void dispatch({ type: 'ThemeChange/userThemeSave', payload: code, finishCallback: () => setSaving(undefined) });
  };

  return (
    <PageContainer title={t('personalCcenter-themeSkinChange')} needScroll style={s.bgColorGray}>
      {skins === null && <ErrorState onReload={load} />}
      <View style={s.list}>
        {skins === undefined && [0, 1, 2].map((place) => <PlaceholderBlock key={place} style={s.waiting} />)}
        {skins?.map((skin) => (
          <SkinCard key={skin.code} skin={skin} isSaving={saving === skin.code} onChoose={() => choose(skin)} />
        ))}
      </View>
    </PageContainer>
  );
}

interface CardProps {
  skin: Skin;
  isSaving: boolean;
  onChoose: () => void;
}

function SkinCard({ skin, isSaving, onChoose }: CardProps) {
  const s = useStyles();
  // The empty default keeps the text argument of lastUsed a string for a skin without an end.
  const { name, endTime = '', themeBgImage, defaultFlag, selectedFlag } = skin;
  return (
    <View style={[s.card, selectedFlag && s.chosen]}>
      <Image source={{ uri: themeBgImage }} resizeMode="cover" style={s.picture} />
      <View style={s.foot}>
        <View style={s.flex1}>
          <Text numberOfLines={1} style={[s.fontTitle16, s.fontMedium]}>
            {name}
          </Text>
          <Text style={s.fontSubtitle12}>{defaultFlag ? t('permanentValidity') : t('lastUsed', [endTime])}</Text>
        </View>
        <KivButton
          kind="main"
          title={t(selectedFlag ? 'inUse' : 'goToUse')}
          disabled={selectedFlag}
          busy={isSaving}
          isNeedTimeOut={false}
          contentContainerStyle={s.button}
          textStyle={[s.fontWhite14, s.fontMedium]}
          onPress={onChoose}
        />
      </View>
    </View>
  );
}

/**
 * Each card has a border in its own background colour, so chosen changes only the colour and the
 * content does not shift by a pixel when a skin comes into use.
 */
const useStyles = makeStyles((c) => ({
  list: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 12, gap: 12 },
  waiting: { height: 188, borderRadius: 8 },
  card: { borderRadius: 8, borderWidth: 1, borderColor: c.card, overflow: 'hidden', backgroundColor: c.card },
  chosen: { borderColor: c.action },
  picture: { width: '100%', height: 122 },
  foot: { padding: 12, flexDirection: 'row', alignItems: 'center', gap: 12 },
  button: { height: 32, minWidth: 72, paddingHorizontal: 12 },
}));
