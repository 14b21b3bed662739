/*
 * Shows a staff member's sales of the month on one card and, while unfolded, their commission on a
 * second one. Both read the same part of the store, and an unset `outcome` puts a placeholder
 * where the sales will be. Pressing a card opens its mini app, whereas the arrow in the corner
 * only folds and unfolds. For the usual positions, zeros in certain figures are blanked before
 * they are drawn.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { isCoBuildRole, isProposalRole } from '#/features/permissions/permissions';
import { t } from '#/i18n/i18n';
import { kiv_salesTarget_qz_uuid, ma_from_page_enum, personnel_commision_ma_uuid } from '#/shell/miniApps';
import { useSelect } from '#/shell/store';
import { CommissionSection } from '../figures/CommissionSection';
import type { Commission } from '../figures/commission';
import type { Figures } from '../figures/figures';
import { PerformancePlaceholder, PerformanceSection } from '../figures/PerformanceSection';
import { Card } from '../newHome/boards/Card';

/** Of these nothing is as good as no figure: a target of 0 was never set. */
const details = ['Target', 'Performance', 'CompletionRate'].flatMap((name) => [`pos${name}`, `gmv${name}`]);

/**
 * Returns a copy, so the figures in the store stay as they are. { posTarget: 0, posPerformance: 50
 * } becomes { posTarget: null, posPerformance: 50 }. The text '0' is left alone, and missing
 * figures give an empty object.
 */
const withoutZeros = (figures: Figures | null | undefined): Figures => ({
  ...figures,
  ...Object.fromEntries(details.filter((name) => figures?.[name] === 0).map((name) => [name, null])),
});

/** The staff member's month: their sales, and behind the fold what they have earned by them. */
export function PerformanceArea({ positionCode }: { positionCode: string | null | undefined }) {
  const s = useStyles();
  const colors = useColors();
  const { monthlyPerformance, commission, outcome } = useSelect((state) => state.HomeView);
  const totalModuleApps = useSelect((state) => state.PowerInfo.totalModuleApps);
  const isWide = useColumns() > 1;
  // The width only decides how the area starts; a later change of width leaves the fold as the
  // user has it.
  const [isExpanded, setExpanded] = useState(isWide);
  /** Opened before the figures told how much room they need. */
  const [isAhead] = useState(!outcome && isExpanded);
  // The two special roles keep their zeros, and their card gets no extra height when unfolded
  // later on.
  const isUsual = !(isProposalRole(positionCode) || isCoBuildRole(positionCode));
  // A card that was opened ahead keeps the greater height even if the position turns out to be a
  // special one; otherwise it would shrink once the figures are in.
  const hasDetails = isAhead || isUsual;
  // Takes the uuid now and returns the handler for the press, so calling it while rendering opens
  // nothing.
  const open = (uuid: string) => () =>
    jumpToMiniAppFunc({ fromPage: ma_from_page_enum.HomeView, uuid }, totalModuleApps, true);
  // The arrow lies over the top right corner of the figures and is drawn after them, so a press
  // there reaches the arrow and not the mini app behind the figures.
  return (
    <>
      <Card style={[s.performance, isExpanded && hasDetails && s.details]}>
        <KivTouchableOpacity activeOpacity={0.9} style={s.figures} onPress={open(kiv_salesTarget_qz_uuid)}>
          {outcome ? (
            <PerformanceSection
              data={isUsual ? withoutZeros(monthlyPerformance) : monthlyPerformance}
              positionCode={positionCode}
              isExpanded={isExpanded}
              posFirst
            />
          ) : (
            <PerformancePlaceholder />
          )}
        </KivTouchableOpacity>
        <KivTouchableOpacity
          aria-label={t(isExpanded ? 'showLess' : 'showDetails')}
          aria-expanded={isExpanded}
          isNeedTimeOut={false}
          style={s.toggle}
          onPress={() => setExpanded(!isExpanded)}
        >
          <Picture source={isExpanded ? ChevronUp : ChevronDown} size={16} color={colors.text2} />
        </KivTouchableOpacity>
      </Card>
      {isExpanded && <CommissionPanel commissionData={commission} onPress={open(personnel_commision_ma_uuid)} />}
    </>
  );
}

interface CommissionPanelProps {
  commissionData?: Commission | null;
  onPress?: () => void;
}

/** What the staff member has earned this month. */
function CommissionPanel({ commissionData = {}, onPress = () => {} }: CommissionPanelProps) {
  // The default above replaces undefined only: a commission of null is passed on as null.
  const s = useStyles();
  const colors = useColors();
  // getMonth counts from 0, so December is 11 + 1 = 12. The month comes from the device's clock at
  // the time of drawing.
  return (
    <Card topSpacing={12}>
      <CommissionSection
        title={`${new Date().getMonth() + 1}${t('monthlyAccumulatedCommission')}`}
        data={commissionData}
        right={
          <View style={s.more}>
            <Text style={s.fontSubtitle12}>{t('viewMore')}</Text>
            <Picture source={ChevronRight} size={14} color={colors.text3} />
          </View>
        }
        style={s.commission}
        totalStyle={s.total}
        onPress={onPress}
      />
    </Card>
  );
}

/**
 * The folded card is at least 90 high and the unfolded one with details at least 174, whether the
 * placeholder or the figures are inside.
 */
const useStyles = makeStyles((c) => ({
  // As high before its figures are there as with them.
  performance: { minHeight: 90 },
  details: { minHeight: 174 },
  figures: { paddingHorizontal: 12, paddingVertical: 11, flexGrow: 1, justifyContent: 'center' },
  toggle: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 60,
    height: 44,
    paddingRight: 12,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  commission: { padding: 12 },
  total: { fontSize: 32, lineHeight: 40, color: c.actionText },
  more: { flexDirection: 'row', alignItems: 'center' },
}));
