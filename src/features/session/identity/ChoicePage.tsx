import { type ReactNode, useState } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions, getCurrentRouteInfo } from '#/shell/Actions';
import { dispatch } from '#/shell/store';
import { useBackKey } from '#/shell/useBackKey';

interface Props {
  /** Its own route: while it is on top the back key does nothing. */
  routeName: string;
  title: string;
  /** At the right of the page bar. */
  rightCon?: ReactNode;
  cardsStyle: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A choice on the way to the home, one card each. It leads back only to a page that has opened it at work. */
export function ChoicePage({ routeName, title, rightCon, cardsStyle, children }: Props) {
  const s = useStyles();
  const [isAlone] = useState(() => Actions.getCurrentRoutes().length < 2);
  useBackKey(() => isAlone && getCurrentRouteInfo()?.routeName === routeName);
  return (
    <PageContainer
      hideLeftIcon={isAlone}
      needScroll
      navigationBarStyle={s.bar}
      style={s.bgColorWhite}
      rightCon={rightCon}
    >
      <View style={s.column}>
        <Text role="heading" aria-level={1} style={s.title}>
          {title}
        </Text>
        <Text style={s.subtitle}>{t('enjoyOneStopExp')}</Text>
        <View role="radiogroup" style={[s.cards, cardsStyle]}>
          {children}
        </View>
        <KivButton
          kind="words"
          title={t('signInAgain')}
          contentContainerStyle={s.leave}
          onPress={() => void dispatch({ type: 'login/logout' })}
        />
      </View>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  bar: { borderBottomWidth: 0 },
  column: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingTop: 8, paddingBottom: 24 },
  title: { fontSize: 20, lineHeight: 28, fontWeight: '500', textAlign: 'center', color: c.text },
  subtitle: { marginTop: 16, fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text2 },
  cards: { marginTop: 48 },
  leave: { height: 44, marginTop: 24, alignSelf: 'center' },
}));
