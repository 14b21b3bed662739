import { NavigationContext } from '@react-navigation/native';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { useContext } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/common/KivButton';
import { PageContainer } from '#/components/common/PageContainer';
import { Picture } from '#/components/common/Picture';
import { makeStyles, useColors } from '#/components/common/styles';
import { backHomePage } from '#/features/home/homeNavigation';
import { openPage } from '#/features/product/detail/openPage';
import { t } from '#/i18n/i18n';
import { useBackKey } from '#/shell/useBackKey';

/** An order is there that can't be paid for yet; `tip` says why. Nobody goes back to what has made it. */
export function SubmittedPage({ tip }: { tip: string }) {
  const s = useStyles();
  const colors = useColors();
  const page = useContext(NavigationContext);
  useBackKey(() => {
    // The list of orders may stand above.
    if (page?.isFocused() === false) return false;
    backHomePage();
    return true;
  });
  return (
    <PageContainer hideNavigationBar hasBottomTabBar style={s.page}>
      <Picture source={CircleCheck} size={144} color={colors.done} />
      <Text role="heading" style={s.title}>
        {t('orderSubmittedSuccessfully')}
      </Text>
      <Text style={s.tip}>{tip}</Text>
      <View style={s.buttons}>
        <KivButton
          title={t('backToHome')}
          contentContainerStyle={[s.button, s.second]}
          textStyle={s.fontRed14}
          onPress={() => backHomePage()}
        />
        <KivButton
          title={t('viewOrder')}
          contentContainerStyle={[s.button, s.bgColorRed]}
          textStyle={s.fontWhite14}
          onPress={() => openPage('OrderList')}
        />
      </View>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  page: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 12, backgroundColor: c.card },
  title: { marginTop: 12, fontSize: 18, lineHeight: 26, fontWeight: '600', color: c.text },
  tip: { marginTop: 12, fontSize: 14, lineHeight: 20, textAlign: 'center', color: c.text2 },
  buttons: { flexDirection: 'row', gap: 24, marginTop: 80 },
  button: { width: 144, height: 40, borderRadius: 4 },
  second: { borderWidth: 1, borderColor: c.action, backgroundColor: c.card },
}));
