/*
 * Gives the heading over the services, with an icon that depends on the tenant. The table holds
 * finished elements, and configFunction picks one of them at each call.
 */
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import Umbrella from 'lucide-react-native/icons/umbrella';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { configFunction, type TenantTable } from '#/i18n/tenant';

/**
 * Text and lines are the same for each tenant; only the icon differs. The hooks run when the
 * element is drawn, not when the table below is made, so the table can stand outside a component.
 */
function TitlePicture({ icon }: { icon: PictureSource }) {
  const s = useStyles();
  const { actionText } = useColors();
  return (
    <View style={s.frame}>
      <View style={s.line} />
      <Picture source={icon} size={20} color={actionText} />
      <Text role="heading" numberOfLines={1} style={[s.fontTitle18, s.fontBold]}>
        {t('warrantyServicesTitle')}
      </Text>
      <View style={s.line} />
    </View>
  );
}

/**
 * T4 has the umbrella, the default entry the shield. A tenant that needs another icon gets an
 * entry of its own here.
 */
const pictures: TenantTable<ReactNode> = {
  T4: <TitlePicture icon={Umbrella} />,
  default: <TitlePicture icon={ShieldCheck} />,
};

/** Stands over the services on offer. */
export const getExtendWarrantyServiceImgByTenant = (): ReactNode => configFunction(pictures);

const useStyles = makeStyles((c) => ({
  frame: {
    width: 220,
    height: 26,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    marginVertical: 24,
    alignSelf: 'center',
  },
  line: { width: 24, height: 1, backgroundColor: c.outline },
}));
