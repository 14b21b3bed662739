import { useState } from 'react';
import { View } from 'react-native';
import { useCommonStyles } from '#/components/common/styles';
import {
  VexaButton,
  VexaConfirmDialog,
  VexaDialog,
  VexaImage,
  VexaLoadingView,
  VexaRadio,
  VexaSearchInput,
  VexaThemeText,
} from '#/kit/index';

const texts = {
  pay: '去付款',
  cancel: '取消订单',
  question: '取消这笔订单？',
  search: '搜索订单',
  remove: '删除常用菜单',
  removes: '确定删除这个常用菜单吗？',
};

export default function KitBasics() {
  const s = useCommonStyles();
  const [asks, setAsks] = useState(false);
  const [confirms, setConfirms] = useState(false);
  return (
    <View style={[s.bgColorWhite, s.ph12, s.pv12, { gap: 12 }]}>
      <VexaButton onPress={() => setAsks(true)}>{texts.cancel}</VexaButton>
      <VexaButton onPress={() => setConfirms(true)}>{texts.remove}</VexaButton>
      <VexaButton disabled>{texts.pay}</VexaButton>
      <VexaButton busy>{texts.pay}</VexaButton>
      <View style={[s.rowJustifyLeftCenter, { gap: 12 }]}>
        <VexaRadio selected />
        <VexaRadio />
        <VexaLoadingView />
        <VexaImage style={s.img72} />
      </View>
      <VexaSearchInput placeholder={texts.search} maxLength={99} />
      <VexaDialog show={asks} overlayClickable onClose={() => setAsks(false)} accessibilityLabel={texts.question}>
        <View style={[s.ph24, s.pv24, { gap: 24 }]}>
          <VexaThemeText style={[s.fontTitle22, s.textCenter]}>{texts.question}</VexaThemeText>
          <VexaButton onPress={() => setAsks(false)}>{texts.cancel}</VexaButton>
        </View>
      </VexaDialog>
      <VexaConfirmDialog show={confirms} onClose={() => setConfirms(false)} onConfirm={() => setConfirms(false)}>
        {texts.removes}
      </VexaConfirmDialog>
    </View>
  );
}
