/*
 * Joins the poster with three buttons that send or save it. `useSharePoster` supplies the code,
 * the handlers and the `shot` ref; the ref sits on the view around `ProductPoster`, so what is
 * captured is the poster without heading and buttons. Alerts do not show here but go out through
 * the props.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { VexaViewShot } from '#/kit/VexaViewShot';
import { ProductPoster } from './ProductPoster';
import { ShareButton } from './ShareButton';
import { saveImageIcon, wechatIcon, workWechatIcon } from './shareIcons';
import { type PosterProps, useSharePoster } from './useSharePoster';

/** A poster of one product, and the ways by which it reaches a customer. */
export function ShareImageModule(props: PosterProps) {
  const s = useStyles();
  const poster = useSharePoster(props);
  // With more than one column the buttons stand in a column beside the poster, otherwise in a row
  // below it.
  const isWide = useColumns() > 1;
  // Has to stay below the hooks, since React needs the same hooks in each render. Until then there
  // is no view behind `poster.shot` to capture.
  if (!poster.initFinished) return null;
  return (
    <View style={s.module}>
      <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
        {t('shareImageTitle')}
      </Text>
      <View style={isWide ? s.side : s.module}>
        <View style={s.edge}>
          <VexaViewShot ref={poster.shot} options={{ format: 'png', quality: 0.8, result: 'base64' }}>
            <ProductPoster share={props.shareInfo} code={poster.qrCodeBase64} />
          </VexaViewShot>
        </View>
        <View style={isWide ? s.column : s.ways}>
          <ShareButton icon={workWechatIcon} label={t('enterpriseWeChat')} onPress={poster.onShareToWxWork} />
          <ShareButton icon={wechatIcon} label={t('wechatFriend')} onPress={poster.onShareToWechat} />
          <ShareButton icon={saveImageIcon} label={t('saveToAlbum')} onPress={poster.onSaveToAlbum} />
        </View>
      </View>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  module: { alignItems: 'center', gap: 12 },
  edge: { borderRadius: 8, overflow: 'hidden' },
  ways: { flexDirection: 'row', gap: 16 },
  side: { flexDirection: 'row', alignItems: 'center', gap: 32 },
  column: { gap: 24 },
}));
