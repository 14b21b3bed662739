/*
 * Shows an order number as a bar code with the number in print below it. The tenant wrapper
 * decides whether the floor exists at all; the floor trims the number and gives it to useBarcode,
 * which asks the native side for a picture. That answer comes later, so the floor renders nothing
 * until a picture for the current number has arrived.
 */
import { useEffect, useState } from 'react';
import { Image, Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { t } from '#/i18n/i18n';
import { configFunction, type TenantTable } from '#/i18n/tenant';

type OrderNo = string | number | null;

/** A picture of the number, and nothing while it is drawn or when that fails. */
export function useBarcode(content: string): string | undefined {
  // The number is kept beside its picture, so a picture can be matched with the number now on
  // show.
  const [drawn, setDrawn] = useState<{ content: string; image?: string }>();
  useEffect(() => {
    if (!content) return;
    // The cleanup clears this when the number changes or the component unmounts, and a late answer
    // is then dropped.
    let isCurrent = true;
    const keep = (image?: string) => {
      if (isCurrent) setDrawn({ content, image });
    };
    // A rejection is stored as a result without a picture, which keeps the floor hidden.
    KivNativeUtil.createBarCodeImage({ content, width: 334, height: 62 }).then(keep, () => keep());
    return () => {
      isCurrent = false;
    };
  }, [content]);
  // After a change of number the old picture is still in state for the next render; this
  // comparison hides it at once.
  return drawn?.content === content ? drawn.image : undefined;
}

interface FloorProps {
  orderNo?: OrderNo;
  /** What the number is. */
  label?: string;
}

/** The number of an order as a code for the scanner. */
export function OrderNoBarcodeFloor({ orderNo, label = t('orderNumberSimple') }: FloorProps) {
  const s = useStyles();
  // Null and blank numbers become '', for which no picture is requested; " 32 " is drawn as "32".
  const image = useBarcode(String(orderNo ?? '').trim());
  if (!image) return null;
  return (
    <View style={s.place}>
      <View style={s.card}>
        <Image accessibilityLabel={label} source={{ uri: `data:image/jpeg;base64,${image}` }} style={s.barcodeImage} />
        <Text style={s.orderNoText}>{orderNo}</Text>
      </View>
    </View>
  );
}

const shown: TenantTable<boolean> = { T4: true, default: false };

export function OrderNoBarcodeFloorByTenant({ orderNo, visible = true }: { orderNo?: OrderNo; visible?: boolean }) {
  return visible && configFunction(shown) ? <OrderNoBarcodeFloor orderNo={orderNo} /> : null;
}

const useStyles = makeStyles(() => ({
  place: { marginBottom: 8, paddingHorizontal: 12 },
  // White in both themes: scanners read dark bars on light ground.
  card: { alignItems: 'center', padding: 16, borderRadius: 8, backgroundColor: '#FFFFFF' },
  barcodeImage: { width: '100%', maxWidth: 334, height: 62, resizeMode: 'stretch' },
  orderNoText: { marginTop: 8, fontSize: 14, lineHeight: 20, textAlign: 'center', color: '#000000' },
}));
