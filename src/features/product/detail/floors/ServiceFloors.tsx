/*
 * Draws the services of a product as a row of labels, as a card for large appliances, as a
 * recycling row and as a full list. The labels, the card and the list get their entries from
 * servicesOf, which has already matched each service with its help page, so nothing here looks
 * into the raw records for them; the recycling row reads its own record instead. The first two
 * leave the press to their caller, whereas the recycling link and the entries of the list open
 * pages themselves. A floor with nothing to tell renders null and so takes no room.
 */
import ShieldCheck from 'lucide-react-native/icons/shield-check';
import { Image, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { more_black } from '#/components/images/productDetail';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { isHttpUrl } from '#/shell/utils';
import { isRecycleServiceEnabledByTenant } from '../../tenant/detailTenant';
import { openPage } from '../openPage';
import type { ProductDetail } from '../productRecords';
import { DetailRow } from './DetailRow';
import { type ServiceEntry, type ServicePopupType, servicesOf } from './serviceHelp';

type Detail = Partial<ProductDetail>;

function ServiceIcon({ icon, size }: { icon?: string; size: number }) {
  const s = useStyles();
  const colors = useColors();
  // Anything but a web address, a missing icon included, ends in the shield, so RecycleFloor can
  // leave the icon out.
  if (!isHttpUrl(icon)) return <Picture source={ShieldCheck} size={size} color={colors.doneText} />;
  // A remote picture has two sizes here: 16 takes the small style, and whatever is larger, such as
  // the 20 of the list, takes the other.
  return <Image source={{ uri: icon }} resizeMode="contain" style={size > 16 ? s.img20 : s.img16} />;
}

/** What the store promises with the product. */
export function ServiceLabelRow({ detail, onPress }: { detail: Detail; onPress: () => void }) {
  const s = useStyles();
  // Labels are keyed by their name further down, so names should differ within one product.
  const labels = servicesOf(detail, 'others');
  // Without this the row would stand there with its label and nothing beside it. The hooks come
  // before it, since they have to run on every render.
  if (labels.length === 0) return null;
  return (
    <DetailRow label={t('server')} onPress={onPress}>
      <View style={s.labels}>
        {labels.map(({ icon, name }) => (
          <View key={name} style={s.label}>
            <ServiceIcon icon={icon} size={16} />
            <Text style={s.fontTitle14}>{name}</Text>
          </View>
        ))}
      </View>
    </DetailRow>
  );
}

/** Services that come with a large appliance, from delivery to repair. */
export function OneStopFloor({ detail, onPress }: { detail: Detail; onPress: () => void }) {
  const s = useStyles();
  const colors = useColors();
  // These come from another list of the detail than the labels above, so a product can have both
  // floors, one or neither.
  const services = servicesOf(detail, 'oneStop');
  if (services.length === 0) return null;
  return (
    <View style={s.band}>
      <View style={s.titleLine}>
        <Text style={[s.fontTitle16, s.fontBold]}>{t('one-stopHomeApplianceAervice')}</Text>
        <Text numberOfLines={1} style={[s.fontSubtitle12, s.shrink]}>
          {t('one-stopHomeApplianceAerviceTips')}
        </Text>
      </View>
      <KivTouchableOpacity timeOut={500} style={s.card} onPress={onPress}>
        <View style={s.rowJustifyLeftRightCenter}>
          <Text style={[s.fontTitle14, s.fontMedium]}>{t('basicServices')}</Text>
          <Picture source={more_black} size={16} color={colors.text3} />
        </View>
        <View style={s.labels}>
          {services.map(({ name }) => (
            <Text key={name} style={s.fontSubtitle14}>
              {name}
            </Text>
          ))}
        </View>
      </KivTouchableOpacity>
    </View>
  );
}

/** The old machine goes when the new one comes. */
export function RecycleFloor({ detail: { recycleSpecificationVo } }: { detail: Detail }) {
  const s = useStyles();
  // The empty object lets a product without a recycling record pass through the destructuring; its
  // name is then undefined and the next line ends the render. The agreement falls back to an empty
  // text if it is undefined.
  const { tradeInServiceName, tradeInServiceDesc, tradeinAgreement = '' } = recycleSpecificationVo ?? {};
  // Both must hold: the tenant offers recycling, and the product's record names the service.
  if (!isRecycleServiceEnabledByTenant() || !tradeInServiceName) return null;
  return (
    <DetailRow label={t('server')}>
      <View style={s.label}>
        <ServiceIcon size={16} />
        <Text style={s.fontTitle16}>{tradeInServiceName}</Text>
      </View>
      <Text style={s.fontSubtitle14}>{tradeInServiceDesc}</Text>
      <KivTouchableOpacity
        role="link"
        timeOut={500}
        hitSlop={12}
        style={s.link}
        onPress={() => openPage('RecycleAgreementPage', { htmlContent: tradeinAgreement })}
      >
        <Text style={s.fontRed14}>{t('recycleServiceRuleInfo')}</Text>
      </KivTouchableOpacity>
    </DetailRow>
  );
}

function Service({ service: { icon, name, description, help } }: { service: ServiceEntry }) {
  const s = useStyles();
  const colors = useColors();
  // Built once for both cases below, so a service looks the same with or without a help page,
  // apart from the arrow.
  const content = (
    <>
      <View style={s.label}>
        <ServiceIcon icon={icon} size={20} />
        <Text style={[s.fontTitle16, s.fontBold]}>{name}</Text>
        {help && <Picture source={more_black} size={16} color={colors.text3} />}
      </View>
      <Text style={s.fontSubtitle14}>{description}</Text>
    </>
  );
  // Without a help page there is nothing to open, so the entry is a plain view that doesn't react
  // to a press.
  if (!help) return <View style={s.service}>{content}</View>;
  // The help object is passed on whole as the props of the page, so its fields have to keep the
  // names that page reads.
  return (
    <KivTouchableOpacity timeOut={500} style={s.service} onPress={() => openPage('ProductInfoView', help)}>
      {content}
    </KivTouchableOpacity>
  );
}

/** All services of a kind in full. */
export const ServiceList = ({ detail, type }: { detail: Detail; type: ServicePopupType }) =>
  servicesOf(detail, type).map((service) => <Service key={service.name} service={service} />);

const useStyles = makeStyles((c) => ({
  band: { backgroundColor: c.card, padding: 12, gap: 10 },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  shrink: { flexShrink: 1 },
  card: { padding: 12, gap: 6, borderRadius: 8, backgroundColor: c.field },
  labels: { minHeight: 24, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 16, rowGap: 6 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  link: { alignSelf: 'flex-start' },
  service: { paddingVertical: 12, gap: 4 },
}));
