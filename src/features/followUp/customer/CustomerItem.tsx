import Bot from 'lucide-react-native/icons/bot';
import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { moreGrayIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import {
  type CustomerItemType,
  CustomerItemTypeEnum,
  type FollowUpRecord,
  type LeadStatus,
  TrackingPackageStatusEnum,
  TrackingSheetStatusEnum,
} from '../followUpRecords';
import { CallSummary, hasNoSummary } from './CallSummary';
import { CustomerItemBaseInfo } from './CustomerItemBaseInfo';
import { intentionOf, isKeen, TO_FOLLOW_UP } from './intentions';

interface Props {
  type: CustomerItemType;
  info: FollowUpRecord;
  /** How the lead stands to which the customer belongs. */
  trackStatus?: LeadStatus;
  onPress?: () => void;
  onPressCall?: () => void;
  onPressRevisit?: () => void;
  style?: StyleProp<ViewStyle>;
}

const nothing = () => {};

/** One customer of a lead: who they are, what was said last, and what comes next. */
export function CustomerItem({ type, info, trackStatus, onPress, onPressCall = nothing, ...rest }: Props) {
  const s = useStyles();
  const colors = useColors();
  const { onPressRevisit = nothing, style } = rest;
  const isDetail = type === CustomerItemTypeEnum.detail;
  const isWaiting = isDetail && trackStatus === TrackingPackageStatusEnum.waiting;
  const intention = intentionOf(type, info);
  const isOpen = intention === TO_FOLLOW_UP || info.status !== TrackingSheetStatusEnum.complete;
  const hasVisit = intention === TO_FOLLOW_UP || info.status === TrackingSheetStatusEnum.complete;
  return (
    <Frame style={[s.card, !isDetail && s.framed, isKeen(intention) && s.keen, style]} onPress={onPress}>
      {isKeen(intention) && (
        <View style={s.glow}>
          <GradientGround to="bottom" colors={[colors.tint, colors.card]} />
        </View>
      )}
      <CustomerItemBaseInfo
        type={type}
        info={info}
        onPressAvatar={isDetail ? onPress : undefined}
        onPressCall={isWaiting ? onPressCall : undefined}
      />
      <VoiceSummary calls={info.audioInfo ?? []} />
      {hasVisit && <LastVisit record={info} />}
      {isOpen && isWaiting && (
        <KivButton
          kind="second"
          title={t('trackingReturnVisit')}
          hitSlop={4}
          style={s.revisit}
          contentContainerStyle={s.revisitBox}
          textStyle={s.revisitWord}
          onPress={onPressRevisit}
        />
      )}
    </Frame>
  );
}

/** A press anywhere counts. To the keys and to screen readers the picture is the button, so that those within stay in reach. */
function Frame({
  style,
  onPress,
  children,
}: {
  style: StyleProp<ViewStyle>;
  onPress?: () => void;
  children: ReactNode;
}) {
  if (!onPress) return <View style={style}>{children}</View>;
  return (
    <KivTouchableOpacity role="group" accessible={false} tabIndex={-1} style={style} onPress={onPress}>
      {children}
    </KivTouchableOpacity>
  );
}

/** The first recorded call that is summed up; a press opens them all. */
function VoiceSummary({ calls }: { calls: NonNullable<FollowUpRecord['audioInfo']> }) {
  const s = useStyles();
  const call = calls.find(({ analyzeFlag }) => analyzeFlag === 1);
  if (!call) return null;
  const openAll = () => Actions.push({ routeName: 'TrackingSummary', props: { audioInfo: calls } });
  return (
    <View style={s.part}>
      <View style={s.line}>
        <Picture source={Bot} size={16} />
        <Text style={s.label}>{t('trackingVoiceSummary')}</Text>
        <Text style={s.fontSubtitle12}>{call.callTime}</Text>
      </View>
      {!hasNoSummary(call) && (
        <KivTouchableOpacity onPress={openAll}>
          <CallSummary call={call} />
        </KivTouchableOpacity>
      )}
    </View>
  );
}

function LastVisit({ record: { trackReturnTime, trackContent, businessNo } }: { record: FollowUpRecord }) {
  const s = useStyles();
  return (
    <View style={s.part}>
      <View style={s.line}>
        <Text style={s.label}>{t('trackingReturnVisit')}</Text>
        <Text style={s.fontSubtitle12}>{trackReturnTime}</Text>
      </View>
      {trackContent ? <Text style={s.fontSubtitle14}>{trackContent}</Text> : null}
      {businessNo ? (
        <View style={s.document}>
          <Text numberOfLines={1} style={s.number}>
            {t('relatedOrderNumberColon')}
            {businessNo}
          </Text>
          <Picture source={moreGrayIcon} size={16} />
        </View>
      ) : null}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  card: { gap: 12, padding: 12, borderRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
  framed: { borderWidth: 1, borderColor: c.line },
  keen: { borderWidth: 1, borderColor: c.action },
  glow: { position: 'absolute', top: 0, left: 0, right: 0, height: 72 },
  part: { gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  label: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: '500', color: c.text },
  document: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 4,
    padding: 8,
    borderRadius: 4,
    backgroundColor: c.field,
  },
  number: { flex: 1, fontSize: 12, lineHeight: 18, fontVariant: ['tabular-nums'], color: c.text2 },
  revisit: { alignSelf: 'flex-end' },
  revisitBox: { height: 36, borderColor: c.action },
  revisitWord: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: c.actionText },
}));
