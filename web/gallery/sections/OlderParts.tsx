/*
 * Shows a carousel, a scroll bar, tags and a tab bar. The carousel, the scroll bar and the first
 * tag write to one words state, displayed after the tags, so the latest press replaces the one
 * before. The tab bar is controlled separately: a press stores the button's title, and the next
 * render marks the button with that title as selected.
 */
import Headphones from 'lucide-react-native/icons/headphones';
import House from 'lucide-react-native/icons/house';
import Mail from 'lucide-react-native/icons/mail';
import ShoppingCart from 'lucide-react-native/icons/shopping-cart';
import UserRound from 'lucide-react-native/icons/user-round';
import { useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { KivCarousel } from '#/components/older/KivCarousel';
import { KivScrollBar } from '#/components/older/KivScrollBar';
import { KivShowTag } from '#/components/older/KivShowTag';
import { KivTabBar } from '#/components/older/KivTabBar';
import { makeStyles, useColors } from '#/components/styles';
import { VexaImage } from '#/kit/VexaImage';

/**
 * Yields paths such as /selvo/goods/washer.svg. Each path is the image's uri and its React key as
 * well, so the names must differ.
 */
const slides = ['washer', 'fridge', 'television'].map((name) => `/selvo/goods/${name}.svg`);
/**
 * Wraps each name in an object, the shape handed over as tabData. Seven tabs give the bar more
 * than a few to lay out.
 */
const tabs = ['全部', '待付款', '待发货', '待自提', '已完成', '已取消', '退款与售后'].map((name) => ({ name }));
/**
 * The title identifies a place: it is compared with the state and used as a key, so titles must be
 * unique. Buttons and pages are both made from this array, which keeps them in the same order.
 */
const places = [
  { title: '首页', icon: House },
  { title: '消息', icon: Mail, dotText: '8' },
  { title: '购物车', icon: ShoppingCart },
  { title: '客服', icon: Headphones },
  { title: '我的', icon: UserRound },
];

/** What older pages are made of: slides, tabs, tags. */
export default function OlderParts() {
  const s = useStyles();
  const colors = useColors();
  const { width } = useWindowDimensions();
  // Must equal one of the titles in places, or no button starts out selected. Renaming the first
  // place means changing this too.
  const [place, setPlace] = useState('首页');
  // Carousel slides are written counted from one, so index 0 reads 第 1 张, while the scroll bar's
  // value is written just as it arrives.
  const [words, setWords] = useState('');
  // Rebuilt on each render, since isSelected depends on the current place. At the start only 首页
  // has it true. The icon is repeated as iconSelected, so a selected button keeps its picture and
  // stands out by the chosen text style.
  const buttons = places.map((button) => ({
    ...button,
    iconSelected: button.icon,
    isSelected: button.title === place,
    onPress: () => setPlace(button.title),
  }));
  return (
    <View style={s.parts}>
      <KivCarousel autoplay onPress={(index) => setWords(`第 ${index + 1} 张`)}>
        {slides.map((uri) => (
          <VexaImage key={uri} source={{ uri }} resizeMode="contain" style={s.slide} />
        ))}
      </KivCarousel>
      <KivScrollBar tabData={tabs} checkedIndex={2} clickCallback={(tab) => setWords(`第 ${tab} 个标签`)} />
      <View style={s.tags}>
        <KivShowTag title="送货上门" onPress={() => setWords('送货上门')} />
        <KivShowTag title="以旧换新补贴可与满减叠加" />
        <KivShowTag title="可关闭" iconVisible />
        <KivShowTag title={12} noBackground />
        <Text style={s.fontSubtitle14}>{words}</Text>
      </View>
      <KivTabBar
        tabButtons={buttons}
        width={width}
        height={160}
        backgroundColor={colors.card}
        titleType="text"
        dotStyle={s.dot}
        selectButtonTextStyle={s.chosen}
      >
        {places.map(({ title }) => (
          <Text key={title} style={[s.fontTitle16, s.p12]}>
            {title}
          </Text>
        ))}
      </KivTabBar>
    </View>
  );
}

/**
 * The slide has no size of its own and fills what the carousel gives it. The dot starts at half
 * the width plus 8, just right of the middle.
 */
const useStyles = makeStyles((c) => ({
  parts: { gap: 12 },
  slide: { width: '100%', height: '100%' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12, paddingHorizontal: 12, paddingTop: 4 },
  dot: { left: '50%', marginLeft: 8 },
  chosen: { color: c.actionText },
}));
