/*
 * Shows a product card that can be captured as a picture, with the result below it. The button
 * calls the shot view through its ref, the base64 text goes into state, and the next render shows
 * it as an image.
 */
import { useRef, useState } from 'react';
import { Image, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { no_product_img } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { useCommonStyles } from '#/components/styles';
import { VexaImage, VexaViewShot, type VexaViewShotHandle } from '#/kit/index';

/**
 * The preview puts `data:image/png;base64,` before the result, so `format` and `result` must go on
 * matching that prefix.
 */
const options = { format: 'png', quality: 0.8, result: 'base64' } as const;
const texts = { name: '沁岚 10公斤滚筒洗衣机 赊销', price: '¥2,999.00', capture: '保存图片' };
/**
 * Encoded because the bare # of the fill colour would otherwise begin the address's fragment and
 * cut the drawing off.
 */
const photo = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="72" height="72"><circle cx="36" cy="36" r="30" fill="#0a7a52"/></svg>',
)}`;

export default function ViewShot() {
  const s = useCommonStyles();
  const shot = useRef<VexaViewShotHandle>(null);
  const [picture, setPicture] = useState('');
  // A missing handle or answer becomes an empty string, which hides the preview.
  const capture = async () => setPicture((await shot.current?.capture()) ?? '');
  return (
    <View style={[s.bgColorWhite, s.p12, { gap: 12 }]}>
      <VexaViewShot ref={shot} options={options} style={[s.bgColorF5, s.p12, s.rowJustifyLeftCenter, { gap: 12 }]}>
        <Picture source={no_product_img} size={72} />
        <VexaImage source={{ uri: photo }} style={s.img72} />
        <View style={s.flex1}>
          <Text style={s.fontTitle16}>{texts.name}</Text>
          <Text style={[s.fontRed16, s.fontBold]}>{texts.price}</Text>
        </View>
      </VexaViewShot>
      <KivButton kind="second" title={texts.capture} onPress={capture} />
      {picture !== '' && (
        <Image
          accessibilityLabel={texts.capture}
          source={{ uri: `data:image/png;base64,${picture}` }}
          resizeMode="contain"
          style={{ height: 120 }}
        />
      )}
    </View>
  );
}
