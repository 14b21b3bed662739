/*
 * Shows a marquee, a toast, a password dialog and the views for network errors and missing data.
 * The dialog plays out a payment that fails: submitting calls check, which turns on the loading
 * state and a second later hands back an error text. The toast's flag has two sources, the button
 * above it and the one in the no-data view, so both bring up the same toast.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import {
  VexaButton,
  VexaMarquee,
  VexaNetworkErrorView,
  VexaNoDataView,
  VexaPasswordDialog,
  VexaToast,
} from '#/kit/index';

/**
 * Taken out once at module level, so the component keeps its identity from render to render.
 */
const { ShortPasswordDialog } = VexaPasswordDialog;

const texts = {
  saved: '已加入购物车',
  pay: '输入支付密码',
  wrong: '支付密码不正确',
  choose: '去选商品',
  news: '本店今日 18:00 起盘点，请提前完成收银。',
};

export default function KitFeedback() {
  const s = useCommonStyles();
  const [shows, setShows] = useState(false);
  const [pays, setPays] = useState(false);
  const [checks, setChecks] = useState(false);
  const [error, setError] = useState('');
  // Takes no argument and so ignores the password: every submission ends with the same error. The
  // loading flag is lowered and the error set in one timer callback after 1000 ms, so the message
  // comes as the loading ends.
  function check(): void {
    setChecks(true);
    setTimeout(() => {
      setChecks(false);
      setError(texts.wrong);
    }, 1000);
  }
  return (
    <View style={[s.bgColorWhite, s.ph12, s.pv12, { gap: 12 }]}>
      <VexaMarquee style={{ height: 24, fontSize: 14, lineHeight: 24 }}>{texts.news}</VexaMarquee>
      <VexaButton onPress={() => setShows(true)}>{texts.saved}</VexaButton>
      <VexaToast show={shows} mode={VexaToast.MODE.MODAL} onHide={() => setShows(false)}>
        {texts.saved}
      </VexaToast>
      <VexaButton onPress={() => setPays(true)}>{texts.pay}</VexaButton>
      <ShortPasswordDialog
        show={pays}
        autoFocus
        inLoading={checks}
        errorMessage={error}
        onSubmitPassword={check}
        onForgetPassword={() => setPays(false)}
        onClose={() => {
          // The error lives in this section and not in the dialog, so it is reset here along with
          // the flag.
          setPays(false);
          setError('');
        }}
      />
      <View style={{ height: 240, flexDirection: 'row' }}>
        <VexaNetworkErrorView />
        <VexaNetworkErrorView uiStyle={VexaNetworkErrorView.UIStyleEmpty} />
      </View>
      <View style={{ height: 200 }}>
        <VexaNoDataView buttonText={texts.choose} buttonOnClick={() => setShows(true)} />
      </View>
    </View>
  );
}
