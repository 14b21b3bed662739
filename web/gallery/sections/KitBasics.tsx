/*
 * Shows the kit's buttons, radios, search input and four kinds of dialog. Each dialog is
 * controlled from here: a button raises its flag, the dialog receives it as show, and the close
 * callback lowers it again. The four flags are independent of one another, and closing a dialog
 * has no effect beyond its flag.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import {
  VexaAlertDialog,
  VexaButton,
  VexaConfirmDialog,
  VexaDialog,
  VexaDialog2,
  VexaImage,
  VexaLoadingView,
  VexaRadio,
  VexaSearchInput,
  VexaThemeText,
} from '#/kit/index';

/**
 * Some texts serve twice, so a change of wording shows in more than one place: cancel labels the
 * button that opens the question and the one inside it, and refunds is the body of both the alert
 * and the rules dialog.
 */
const texts = {
  pay: '去付款',
  cancel: '取消订单',
  question: '取消这笔订单？',
  search: '搜索订单',
  remove: '删除常用菜单',
  removes: '确定删除这个常用菜单吗？',
  rules: '退款规则',
  refund: '退款',
  refunds: '款项将在 1 至 3 个工作日内原路退回。',
};

export default function KitBasics() {
  const s = useCommonStyles();
  // Lowered by onClose and also by the button in the dialog's own content, which calls the setter
  // itself because the dialog can't know what its children do.
  const [asks, setAsks] = useState(false);
  // Confirming and closing each lower this flag, so the dialog goes away on confirm whether or not
  // it also calls onClose.
  const [confirms, setConfirms] = useState(false);
  const [tells, setTells] = useState(false);
  // The content of this dialog holds text alone, so onClose is the one way back to false.
  const [shows, setShows] = useState(false);
  return (
    <View style={[s.bgColorWhite, s.ph12, s.pv12, { gap: 12 }]}>
      <VexaButton onPress={() => setAsks(true)}>{texts.cancel}</VexaButton>
      <VexaButton onPress={() => setConfirms(true)}>{texts.remove}</VexaButton>
      <VexaButton onPress={() => setTells(true)}>{texts.refund}</VexaButton>
      <VexaButton onPress={() => setShows(true)}>{texts.rules}</VexaButton>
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
      <VexaAlertDialog show={tells} title={texts.refund} onClose={() => setTells(false)}>
        {texts.refunds}
      </VexaAlertDialog>
      <VexaDialog2 show={shows} onClose={() => setShows(false)} accessibilityLabel={texts.rules}>
        <VexaThemeText style={[s.ph24, s.pv24, s.textCenter]}>{texts.refunds}</VexaThemeText>
      </VexaDialog2>
    </View>
  );
}
