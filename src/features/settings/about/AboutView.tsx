/*
 * Draws the product logo, a row for each entry of editionTypes, two agreement rows and a link to
 * the filing page. When the screen mounts, a code is requested from the host for each edition, and
 * finished images gather in one map keyed by edition. Pressing a row's link stores that edition,
 * which mounts EditionCode over the page with whatever the map holds for it. The overlay can
 * therefore open before its image exists, and gets it through a later render. Closing the overlay
 * clears the stored edition and leaves the map alone, so a finished code is reused.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Monitor from 'lucide-react-native/icons/monitor';
import Smartphone from 'lucide-react-native/icons/smartphone';
import Tablet from 'lucide-react-native/icons/tablet';
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { toast } from '#/components/dialog/KivToast';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { i18n, t } from '#/i18n/i18n';
import { handleCatchError } from '#/net/errors';
import { Actions } from '#/shell/Actions';
import { icpCode } from '#/shell/config';
import { useSteady } from '#/shell/useSteady';
import { type AgreementType, getAgreementTypeEnum, jumpToCommonAgreementPage } from '../agreement';
import { downloadAddress, type EditionType, editionTypes, editionVersions } from './downloads';
import { EditionCode } from './EditionCode';
import { ProductLogo } from './ProductLogo';

/**
 * A function rather than a constant, so that t() runs on each render and the names follow the
 * language in use then. The satisfies clause makes the compiler demand an entry for every
 * EditionType, so a new edition can't be left out here.
 */
const deviceInfo = () =>
  ({
    app: { icon: Smartphone, name: t('mobileVersion'), introduction: t('appIntroduce') },
    pad: { icon: Tablet, name: t('padVersion'), introduction: t('customizedForHomeShopping') },
    largeScreen: { icon: Monitor, name: t('largeScreenVersion'), introduction: t('introduceProductsAndServices') },
  }) satisfies Record<EditionType, object>;

/** The codes of all editions, made in the language of that moment. One that the host failed to draw is asked for again. */
function useDownloadCodes() {
  // An edition has no key until its image is made, and a failed attempt leaves the key missing.
  // The press handler relies on this to decide whether to ask again.
  const [codes, setCodes] = useState<Partial<Record<EditionType, string>>>({});
  // Catches its own errors, so callers may drop the promise. isAskedFor separates the two uses: a
  // failure of the attempts made at mount shows no toast, while one after a press does, since
  // somebody is then waiting for the image.
  const make = useSteady(async (type: EditionType, isAskedFor: boolean) => {
    try {
      const content = downloadAddress(type, i18n.language);
      // The image is requested 200 wider than the scaled 270 of the box that shows it: if
      // px2dp(270) gives 270, the host is asked for 470.
      const image = await KivNativeUtil.createQRCodeImage({ content, width: px2dp(270) + 200 });
      // The calls for the editions overlap and may finish in any order. Merging into the latest
      // map, rather than the one captured at the start, keeps one result from wiping out another.
      setCodes((made) => ({ ...made, [type]: image }));
    } catch (error) {
      handleCatchError('About_generateQRCode', error);
      if (isAskedFor) toast(t('callFailed'));
    }
  });
  // The loop doesn't await, so the requests go out together and a slow or failed one doesn't hold
  // up the rest. The effect runs again if make changes identity, so it counts on useSteady to keep
  // that the same.
  useEffect(() => {
    for (const type of editionTypes) void make(type, false);
  }, [make]);
  return { codes, make };
}

/** What this application is, where its editions can be had, and what its users agree to. */
export default function AboutView() {
  const s = useStyles();
  const colors = useColors();
  const { codes, make } = useDownloadCodes();
  // Holds both whether the overlay is open and which edition it shows; undefined means closed.
  const [showDeviceInfo, setShowDeviceInfo] = useState<EditionType>();
  const editions = deviceInfo();
  const { userUse, privacy } = getAgreementTypeEnum();
  // EditionCode comes after PageContainer as its sibling, not inside it. Its absolute fill then
  // covers the title bar too and doesn't scroll with the content.
  return (
    <View style={s.flex1}>
      <PageContainer title={t('personalCcenter-about')} needScroll style={s.bgColorGray}>
        <View style={s.column560}>
          <View style={s.head}>
            <ProductLogo size={80} />
            <Text role="heading" style={s.title}>
              {t('sELVOVersion')}
            </Text>
          </View>
          <View style={[s.card, s.mt32]}>
            {editionTypes.map((type, index) => {
              // The lookup can't miss, because deviceInfo has an entry for each EditionType.
              const { icon, name, introduction } = editions[type];
              return (
                <View key={type} style={s.edition}>
                  <Picture source={icon} size={20} />
                  <View style={[s.words, index < editionTypes.length - 1 && s.borderLine]}>
                    <View style={s.line}>
                      <Text style={s.fontTitle16}>{name}</Text>
                      <KivTouchableOpacity
                        aria-label={`${name} ${t('viewDownloadQRCode')}`}
                        timeOut={500}
                        hitSlop={10}
                        style={s.link}
                        onPress={() => {
                          // Opens the overlay at once instead of waiting for the image.
                          setShowDeviceInfo(type);
                          // A missing code may have failed or may still be on its way. In the
                          // second case another request starts, which does no harm: both write the
                          // same key, and the later answer stays.
                          if (!codes[type]) void make(type, true);
                        }}
                      >
                        <Text style={s.fontRed14}>{t('viewDownloadQRCode')}</Text>
                        <Picture source={ChevronRight} size={14} color={colors.actionText} />
                      </KivTouchableOpacity>
                    </View>
                    <Text style={s.introduction}>{introduction}</Text>
                  </View>
                </View>
              );
            })}
          </View>
          <View style={[s.card, s.mt12]}>
            <Agreement title={t('userAgreement')} agreement={userUse} hasLine />
            <Agreement title={t('privacyPolicy')} agreement={privacy} />
          </View>
          <KivTouchableOpacity
            role="link"
            hitSlop={12}
            style={s.filing}
            onPress={() => Actions.push({ routeName: 'ICPH5' })}
          >
            <Text style={s.fontSubtitle12}>{`${t('recordNumber')}${icpCode}`}</Text>
            <Picture source={ChevronRight} size={12} color={colors.text3} />
          </KivTouchableOpacity>
        </View>
      </PageContainer>
      {showDeviceInfo && (
        <EditionCode
          image={codes[showDeviceInfo]}
          deviceType={editions[showDeviceInfo].name}
          version={editionVersions[showDeviceInfo]}
          onClose={() => setShowDeviceInfo(undefined)}
        />
      )}
    </View>
  );
}

/**
 * The visible title and the agreement are separate inputs. The privacy row, for example, shows
 * t('privacyPolicy'), while the object handed to the agreement page carries
 * t('vexaPrivacyAgreement') as its title.
 */
function Agreement({ title, agreement, hasLine }: { title: string; agreement: AgreementType; hasLine?: boolean }) {
  const s = useStyles();
  const colors = useColors();
  return (
    <KivTouchableOpacity
      timeOut={500}
      style={[s.agreement, hasLine && s.borderLine]}
      onPress={() => jumpToCommonAgreementPage(agreement)}
    >
      <Text style={s.fontTitle16}>{title}</Text>
      <Picture source={ChevronRight} size={16} color={colors.text3} />
    </KivTouchableOpacity>
  );
}

/**
 * The card pads its left side and leaves the right padding to the rows, so a row's dividing line
 * can run to the card's right edge. The column stops growing at 560: a parent 800 wide leaves 120
 * free on both sides.
 */
const useStyles = makeStyles((c) => ({
  column560: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: 12 },
  head: { marginTop: 32, alignItems: 'center' },
  title: { marginTop: 16, fontSize: 18, lineHeight: 26, fontWeight: '600', color: c.text },
  card: { paddingLeft: 16, borderRadius: 8, backgroundColor: c.card },
  edition: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  words: { flex: 1, paddingVertical: 14, paddingRight: 16 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  introduction: { marginTop: 4, fontSize: 12, lineHeight: 18, textAlign: 'right', color: c.text2 },
  agreement: {
    height: 66,
    paddingRight: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  filing: { marginVertical: 24, flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 2 },
}));
