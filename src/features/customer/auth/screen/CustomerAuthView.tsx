/*
 * Lays out the page on which a customer agrees to be served: the code or the phone in the middle,
 * and below it the way to the list of customers and, on a POS device, the store's own account.
 * Most state and the actions come from `useCustomerAuth`, while the picture of the code and its
 * reload flag are read from the store. A customer found here passes through the hook's `handOn`;
 * the list and the registration page are opened with `callback` itself.
 */
import ArrowLeft from 'lucide-react-native/icons/arrow-left';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { customerAuth_iconTips, customerAuth_iconTipsClose } from '#/components/images/customerAuth';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { WarmGround } from '#/components/page/WarmGround';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { dispatch, useSelect } from '#/shell/store';
import { authorizedSceneEnum, shouldShowPhoneAuth } from '../../phoneAuth';
import type { AuthorizationScene } from '../../tenant/authCodeRequest';
import { getCustomerUnableToScanTipsByTenant } from '../../tenant/authTexts';
import { CustomerAuthFirstInitGuidByTenant } from '../../tenant/CustomerAuthFirstInitGuidByTenant';
import { CustomerAuthModeSwitchByTenant } from '../../tenant/CustomerAuthModeSwitchByTenant';
import { CodeCard } from './CodeCard';
import { useCustomerAuth } from './useCustomerAuth';

interface Props {
  /** What the customer agrees to. */
  scene: AuthorizationScene;
  /** Gets the customer who has agreed, or nobody for the store's own; closing the page is up to whoever opened it. */
  callback?: (customerPin?: string) => void;
  /** Runs in place of leaving the page. */
  leftFunc?: () => void;
  /** What is asked for belongs to one person: strangers who share the store's account can't have it. */
  isPersonal?: boolean;
}

/** A customer agrees to be served: with their phone's camera, by their number, or as one who agreed before. */
export default function CustomerAuthView({ scene, callback, leftFunc, isPersonal }: Props) {
  const s = useStyles();
  const { onAction } = useColors();
  // The store holds one code for all visits to this page, not one for each. The hook therefore
  // clears it before the first paint and again on closing.
  const qrcode = useSelect((state) => state.CustomerAuth.qrcode);
  const needReload = useSelect((state) => state.CustomerAuth.needReload);
  // `handOn` wraps this callback and also marks the code as used up. Children that finish an
  // authorization on this page therefore get `auth.handOn`; with the bare callback, a used code
  // would stay on show if the page remained open.
  const auth = useCustomerAuth(scene, callback);
  // One answer steers two places: where the phone is offered, the bar gets the button to register,
  // and the card goes without its title.
  const hasPhone = shouldShowPhoneAuth(scene);
  return (
    <View style={s.flex1}>
      <WarmGround />
      <PageContainer
        title={t('keyCustomerAuthorization')}
        titleStyle={{ color: onAction }}
        leftIcon={ArrowLeft}
        leftFunc={leftFunc}
        rightCon={
          hasPhone && <BarButton label={t('keyCustomerRegister')} color={onAction} onPress={auth.handleGoToRegister} />
        }
        navigationBarStyle={s.bar}
        needScroll
        hasBottomTabBar
      >
        <View style={s.column}>
          {auth.showTips && scene.authorizedScene === authorizedSceneEnum.PRODUCT_SALES_SCENE ? (
            <Tips onClose={() => auth.isShowTips(false)} />
          ) : (
            <View style={s.noTips} />
          )}
          <CustomerAuthModeSwitchByTenant
            scene={scene}
            callback={auth.handOn}
            dispatch={dispatch}
            qrcode={qrcode}
            needReload={needReload}
            onPhoneInfoChange={auth.handlePhoneInfoChange}
          >
            <CodeCard qrcode={qrcode} needReload={needReload} hasTitle={!hasPhone} onReload={auth.getQRCode} />
          </CustomerAuthModeSwitchByTenant>
          <Way text={t('keySelectAuthorizedCustomer')} icon={ChevronDown} onPress={auth.onShow} />
          {Global.isPosDevice && !isPersonal && (
            <Way text={t('publicPin')} icon={ChevronRight} onPress={auth.selectPublicPin} />
          )}
        </View>
      </PageContainer>
      <CustomerAuthFirstInitGuidByTenant
        visible={auth.isGuideShown}
        qrcode={qrcode}
        onClose={auth.handleIsFirstInitClick}
      />
    </View>
  );
}

/**
 * As high as the blank that takes its place, 36, so closing it doesn't move the code below. Two
 * text lines of 16 make 32 and fit; `numberOfLines` cuts off what is longer.
 */
function Tips({ onClose }: { onClose: () => void }) {
  const s = useStyles();
  const { deep } = useColors();
  return (
    <View style={s.tips}>
      <Picture source={customerAuth_iconTips} size={14} color={deep} />
      <Text numberOfLines={2} style={s.tipsText}>
        {getCustomerUnableToScanTipsByTenant()}
      </Text>
      <KivTouchableOpacity aria-label={t('close')} isNeedTimeOut={false} hitSlop={4} style={s.close} onPress={onClose}>
        <Picture source={customerAuth_iconTipsClose} size={14} color={deep} />
      </KivTouchableOpacity>
    </View>
  );
}

interface WayProps {
  text: string;
  icon: PictureSource;
  /**
   * `Way` calls this without arguments, so the press event can't be taken for a parameter of the
   * handler.
   */
  onPress: () => void;
}

/** Another way to a customer than the code. */
function Way({ text, icon, onPress }: WayProps) {
  const s = useStyles();
  const { actionText } = useColors();
  return (
    <KivTouchableOpacity style={s.way} onPress={() => onPress()}>
      <Text style={s.fontRed16}>{text}</Text>
      <Picture source={icon} size={16} color={actionText} />
    </KivTouchableOpacity>
  );
}

/**
 * The column fills the width up to 480 and is centred beyond that: a width of 800 leaves 160 on
 * each side. The bar is transparent because `WarmGround` is drawn behind the page.
 */
const useStyles = makeStyles((c) => ({
  bar: { backgroundColor: 'transparent', borderBottomWidth: 0 },
  column: { width: '100%', maxWidth: 480, alignSelf: 'center', paddingHorizontal: 12, paddingBottom: 24, gap: 12 },
  noTips: { height: 36 },
  tips: {
    height: 36,
    paddingLeft: 12,
    borderRadius: 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    backgroundColor: c.tint,
  },
  tipsText: { flex: 1, fontSize: 12, lineHeight: 16, color: c.deep },
  close: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  way: {
    height: 60,
    borderRadius: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    backgroundColor: c.card,
  },
}));
