/*
 * Puts the header above a scrolling body with the menus, or a picture with a text if there are
 * none. One load function serves the first display, the pull to refresh, the reload button and the
 * switch to another store. Its results reach the screen through the shared store, not through
 * return values.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { ListEmptyImage } from '#/components/common/ListEmptyImage';
import { makeStyles, useColors } from '#/components/common/styles';
import { t } from '#/i18n/i18n';
import { VexaScrollView } from '#/kit/VexaScrollView';
import { dispatch } from '#/shell/store';
import { HomeMenus, useIsWide, useMenuSections } from './HomeMenus';
import { PlainHomeHeader } from './PlainHomeHeader';

/**
 * Both requests run side by side, and the promise is done when the slower one is, which is what
 * the spinners wait for.
 */
const load = () =>
  Promise.all([dispatch({ type: 'PowerInfo/queryUsualPower' }), dispatch({ type: 'Common/getShopInfo' })]);

/** The home of editions whose own has yet to come. */
export function PlainHomeView() {
  const s = useStyles();
  const colors = useColors();
  const isWide = useIsWide();
  const sections = useMenuSections();
  const [refreshing, setRefreshing] = useState(false);

  // Only a pull sets the flag; on the first load the placeholders of HomeMenus show the wait
  // instead.
  const refresh = async () => {
    setRefreshing(true);
    await load();
    setRefreshing(false);
  };
  useEffect(() => {
    void load();
  }, []);

  // The rounded top is for narrow screens; on wide ones HomeMenus continues the dark ground behind
  // its first cards.
  return (
    <View style={s.page}>
      <PlainHomeHeader isWide={isWide} onRefresh={load} />
      <View style={[s.body, !isWide && s.rounded]}>
        <VexaScrollView
          bgColor={colors.page}
          refreshing={refreshing}
          onRefresh={refresh}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={s.content}
        >
          {sections.length > 0 ? (
            <HomeMenus sections={sections} onReload={load} />
          ) : (
            <ListEmptyImage type={ListEmptyImage.ImgType[2]} text={t('homeNoMenus')} />
          )}
        </VexaScrollView>
      </View>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { flex: 1, backgroundColor: c.page },
  body: { flex: 1, backgroundColor: c.page },
  /** Lies over the foot of the head. */
  rounded: { marginTop: -12, borderTopLeftRadius: 12, borderTopRightRadius: 12, overflow: 'hidden' },
  content: { flexGrow: 1 },
}));
