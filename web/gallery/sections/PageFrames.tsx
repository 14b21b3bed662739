/*
 * Shows several set-ups of the portrait and landscape page containers, each in a box of fixed
 * height so that whole page frames can be stacked in one section. The search word is the only
 * state; the other handlers passed here do nothing.
 */
import Share2 from 'lucide-react-native/icons/share-2';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { PageContainerLandscape } from '#/components/page/PageContainerLandscape';
import { useColors, useCommonStyles } from '#/components/styles';

export default function PageFrames() {
  const s = useCommonStyles();
  // Needed for the immersive frames, whose title colour is passed in as a style. The portrait one
  // also gets a background, ink behind an onAction title.
  const colors = useColors();
  // Drives the third frame: it goes in as searchValue and is replaced by the context that
  // searchFunc receives. The fourth frame takes a placeholder and a click handler instead, and so
  // needs no word.
  const [word, setWord] = useState('洗衣机');
  // Shared by the five portrait frames; the two landscape ones have 200 instead.
  const frame = { height: 120 };
  return (
    <View style={[s.bgColorGray, { gap: 12 }]}>
      <View style={frame}>
        <PageContainer title="购物车" rightCon={<BarButton label="编辑" onPress={() => {}} />}>
          <Text style={[s.fontTitle16, s.mt12, s.mh12]}>合计</Text>
        </PageContainer>
      </View>
      <View style={frame}>
        <PageContainer
          title="商品编码：100238417"
          rightCon={<BarButton icon={Share2} label="分享" onPress={() => {}} />}
        />
      </View>
      <View style={frame}>
        <PageContainer searchValue={word} searchFunc={({ context }) => setWord(context)} />
      </View>
      <View style={frame}>
        <PageContainer hideLeftIcon searchPlaceholder="订单号、手机号、商品名称" searchClickFunc={() => {}} />
      </View>
      <View style={frame}>
        <PageContainer
          title="顾客授权"
          titleStyle={{ color: colors.onAction }}
          immerse
          style={{ backgroundColor: colors.ink }}
        />
      </View>
      <View style={{ height: 200 }}>
        <PageContainerLandscape immerse leftTxt="返回" title="个人中心" titleStyle={{ color: colors.onAction }} />
      </View>
      <View style={{ height: 200 }}>
        <PageContainerLandscape title="备案信息" titlePosition="middle" />
      </View>
    </View>
  );
}
