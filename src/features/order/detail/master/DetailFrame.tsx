import { type ReactNode, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { useColorTheme } from '#/kit/theme';
import { useSelect } from '#/shell/store';

const HEAD = 80;
/** Where the bar has taken over its own ground. */
const FULL = 180;
const INACTIVE = '#66748C';

interface Props {
  /** Stands in the bar as long as the page's head is in view. */
  title?: string;
  onBack: () => void;
  /** Orders the same once more; without it there is no such button. */
  onRepeat?: () => void;
  /** Nothing happens with the order any more. */
  isCancelled?: boolean;
  head: ReactNode;
  foot?: ReactNode;
  children: ReactNode;
}

/** The page of one order: a dark head that goes over into the bar as the page scrolls. */
export function DetailFrame({ title, onBack, onRepeat, isCancelled, head, foot, children }: Props) {
  const s = useStyles();
  const colors = useColors();
  const isDark = useColorTheme() === 'dark';
  const { width } = useWindowDimensions();
  const { statusBarHeight } = useSelect((state) => state.commonModelStyles);
  const barHeight = px2dp(44) + statusBarHeight;
  const [scrollLength, setScrollLength] = useState(0);
  const isTransparent = scrollLength <= HEAD;
  const ground = isCancelled ? INACTIVE : colors.ink;
  const color = isTransparent ? colors.onAction : colors.text;
  return (
    <PageContainer
      immerse
      immerseBackgroundColor={`rgba(${isDark ? '29,27,27' : '255,255,255'},${Math.min(scrollLength / FULL, 1)})`}
      title={isTransparent ? (title ?? ' ') : t('orderDetails')}
      titleStyle={{ color }}
      leftFunc={onBack}
      rightCon={onRepeat && <BarButton label={t('repeatOrder')} color={color} onPress={onRepeat} />}
      hasBottomTabBar
      style={s.bgColorGray}
    >
      <View style={[s.under, { height: barHeight, backgroundColor: isTransparent ? ground : colors.card }]} />
      <ScrollView
        style={s.flex1}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setScrollLength(Math.min(FULL, Math.max(0, nativeEvent.contentOffset.y)))}
      >
        <View style={[s.head, { paddingTop: barHeight, width, backgroundColor: ground }]}>{head}</View>
        {children}
      </ScrollView>
      {foot}
    </PageContainer>
  );
}

const useStyles = makeStyles(() => ({
  // Keeps the words of the bar readable over whatever scrolls below it.
  under: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 4 },
  head: { maxWidth: '100%', paddingBottom: 12 },
}));
