import Moon from 'lucide-react-native/icons/moon';
import Phone from 'lucide-react-native/icons/phone';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles, useColors } from '#/components/styles';
import { copyToClipboard } from '#/components/text/copyToClipboard';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { type CustomerItemType, CustomerItemTypeEnum, type FollowUpRecord } from '../followUpRecords';
import { Avatar } from './Avatar';
import { getAge } from './customerCodes';
import { IntentTag } from './IntentTag';
import { intentionOf, isKeen } from './intentions';

interface Props {
  type: CustomerItemType;
  info: FollowUpRecord;
  onPressAvatar?: () => void;
  /** Without it nobody can be called from here. */
  onPressCall?: () => void;
}

/** The head of a customer's card: who they are, and the way to call them. */
export function CustomerItemBaseInfo({ type, info, onPressAvatar, onPressCall }: Props) {
  const s = useStyles();
  const customerPin = info.customerPin ?? '';
  return (
    <View style={s.head}>
      {onPressAvatar ? (
        <KivTouchableOpacity aria-label={t('customerPortraitOf', [customerPin])} onPress={onPressAvatar}>
          <Avatar sex={info.sex} />
        </KivTouchableOpacity>
      ) : (
        <Avatar sex={info.sex} />
      )}
      <View style={s.middle}>
        <View style={s.account}>
          <Text numberOfLines={1} style={s.pin}>
            {customerPin}
          </Text>
          <VexaTouchable role="button" hitSlop={10} style={s.copy} onPress={() => copyToClipboard(customerPin)}>
            <Text style={s.fontSubtitle12}>{t('copy')}</Text>
          </VexaTouchable>
        </View>
        <OtherInfo type={type} info={info} />
      </View>
      {onPressCall && <CallArea isQuiet={!info.dialable} onPress={onPressCall} />}
    </View>
  );
}

function OtherInfo({ type, info }: Pick<Props, 'type' | 'info'>) {
  const s = useStyles();
  const { age, customerPhoneMask, convertOpportunityFlag, userTypeNameList } = info;
  const name = type === CustomerItemTypeEnum.list ? info.customerName : info.nickName;
  const intention = intentionOf(type, info);
  return (
    <>
      <View style={s.info}>
        <Text numberOfLines={1} style={s.fontSubtitle12}>
          {[age && getAge(age), name, customerPhoneMask].filter(Boolean).join(' | ')}
        </Text>
        {isKeen(intention) && <IntentTag intentionTag={intention} />}
        {convertOpportunityFlag === false && <Text style={s.chance}>{t('trackingHasOpportunityTag')}</Text>}
      </View>
      {userTypeNameList?.length ? (
        <View style={s.chips}>
          {userTypeNameList.map((userType) => (
            <Text key={userType} numberOfLines={1} style={s.chip}>
              {userType}
            </Text>
          ))}
        </View>
      ) : null}
    </>
  );
}

/** In the hours of rest it says so; a press still asks, since these hours may have ended. */
function CallArea({ isQuiet, onPress }: { isQuiet: boolean; onPress: () => void }) {
  const s = useStyles();
  const { deep, noticeText } = useColors();
  if (!isQuiet)
    return (
      <KivTouchableOpacity aria-label={t('callCustomer')} style={s.call} onPress={onPress}>
        <Picture source={Phone} size={20} color={deep} />
      </KivTouchableOpacity>
    );
  return (
    <KivTouchableOpacity hitSlop={12} style={s.quiet} onPress={onPress}>
      <GradientGround isPale colors={['#E3E9F7', '#F0F5FF']} />
      <View>
        <Picture source={Moon} size={14} color={noticeText} />
      </View>
      <Text style={s.quietWord}>{t('noDisturbancePeriod')}</Text>
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  middle: { flex: 1, minWidth: 0, gap: 4 },
  account: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  pin: { flexShrink: 1, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  copy: { flexShrink: 0, paddingHorizontal: 6, borderRadius: 2, backgroundColor: c.field },
  info: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6, rowGap: 4 },
  chance: {
    paddingHorizontal: 4,
    borderRadius: 2,
    fontSize: 12,
    lineHeight: 18,
    color: c.onAction,
    backgroundColor: c.action,
  },
  // Those that find no room in the one line are left out.
  chips: { height: 18, flexDirection: 'row', flexWrap: 'wrap', gap: 4, overflow: 'hidden' },
  chip: {
    paddingHorizontal: 4,
    borderRadius: 2,
    fontSize: 12,
    lineHeight: 18,
    color: c.attentionText,
    backgroundColor: c.tint,
  },
  call: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: c.tint,
  },
  quiet: {
    height: 24,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 6,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: c.noticeTint,
  },
  quietWord: { fontSize: 12, lineHeight: 18, color: c.noticeText },
}));
