/*
 * Shows the current month of a guide in a card that unfolds. The dashboard comes from the shared
 * store by way of a hook that also asks for the position code, and that code then decides which
 * figures the performance section shows and how high it stands. Performance and commission each
 * open a mini-app of their own, while the arrow in the head only switches local state.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { useState } from 'react';
import { Platform, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles } from '#/components/styles';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { isCoBuildRole, isProposalRole } from '#/features/permissions/permissions';
import { t } from '#/i18n/i18n';
import { kiv_salesTarget_qz_uuid, ma_from_page_enum, personnel_commision_ma_uuid } from '#/shell/miniApps';
import { useSelect } from '#/shell/store';
import { CommissionSection } from '../../figures/CommissionSection';
import type { Commission } from '../../figures/commission';
import type { Figures } from '../../figures/figures';
import { PerformancePlaceholder, PerformanceSection } from '../../figures/PerformanceSection';
import type { SectionProps } from '../sectionProps';
import { Card } from './Card';
import { useDashboard } from './useDashboard';

/**
 * Both collapsed heights include the head, which the styles take off again: the performance part
 * gets at least 135 - 44 = 91 on iOS and 140 - 44 = 96 elsewhere, or 150 - 44 = 106 for the
 * special positions.
 */
const COLLAPSED_HEIGHT = Platform.OS === 'ios' ? 135 : 140;
/** For the positions that reckon in their own way. */
const COLLAPSED_HEIGHT_SPECIAL = 150;
const CARD_GRADIENT = ['#E6EDFF', '#E5FFFB'] as const;
const HEAD_HEIGHT = 44;

/** The guide's own month: sales, and behind the fold the details and the commission. */
export function GuideDataBoard({ topSpacing }: SectionProps) {
  const s = useStyles();
  // The flag goes along as the payload of the fetch, whose query then carries the position code.
  const { dashboard, isLoading, isLate } = useDashboard('guideDataBoard', { needPositionCode: true });
  const positionCode = useSelect((state) => state.NewHome.positionCode);
  const totalModuleApps = useSelect((state) => state.PowerInfo.totalModuleApps);
  // Folding hides the commission with display 'none' instead of unmounting it, so state held
  // inside that section outlives a fold.
  const [isExpanded, setExpanded] = useState(false);

  // Both are undefined while there is no dashboard, also after a failed load; the casts further
  // down don't change that, so the sections have to cope with undefined.
  const { monthlyPerformance, commission } = dashboard?.homepageDataRes ?? {};
  // A board first seen without figures keeps the usual minimum height even for a special position.
  // Going from 96 to 106 after the fact would push down whatever stands below it.
  const isSpecial = !isLate && (isProposalRole(positionCode) || isCoBuildRole(positionCode));
  // Takes the uuid at render and returns the handler, so the jump happens at the press and not
  // while rendering.
  const open = (uuid: string) => () =>
    jumpToMiniAppFunc({ fromPage: ma_from_page_enum.HomeView, uuid }, totalModuleApps, true);
  // Read anew at each render. Months count from 0, hence the + 1 in the title: January is 0 and
  // shows as 1.
  const today = new Date();
  return (
    <Card topSpacing={topSpacing} style={s.card}>
      <GradientGround colors={CARD_GRADIENT} to="corner" isPale />
      <View style={s.head}>
        <Text role="heading" aria-level={2} style={s.title}>
          {`${today.getFullYear()}${t('year')}${today.getMonth() + 1}${t('guideDataBoardTitle')}`}
        </Text>
        <KivTouchableOpacity
          aria-label={t(isExpanded ? 'showLess' : 'showDetails')}
          aria-expanded={isExpanded}
          isNeedTimeOut={false}
          hitSlop={10}
          onPress={() => setExpanded(!isExpanded)}
        >
          <Picture source={isExpanded ? ChevronUp : ChevronDown} size={24} />
        </KivTouchableOpacity>
      </View>
      <View style={s.data}>
        <KivTouchableOpacity
          activeOpacity={0.9}
          style={[s.performance, isSpecial && s.special]}
          onPress={open(kiv_salesTarget_qz_uuid)}
        >
          {isLoading ? (
            <PerformancePlaceholder />
          ) : (
            <PerformanceSection
              data={monthlyPerformance as Figures}
              positionCode={positionCode}
              isExpanded={isExpanded}
              hasYoy
            />
          )}
        </KivTouchableOpacity>
        <View style={!isExpanded && s.folded}>
          <CommissionSection
            title={t('accumulatedCommission')}
            data={commission as Commission}
            style={s.commission}
            onPress={open(personnel_commision_ma_uuid)}
          />
        </View>
      </View>
    </Card>
  );
}

/**
 * The performance part has a minimum and no fixed height, so that unfolded details can make it
 * grow.
 */
const useStyles = makeStyles((c) => ({
  card: { backgroundColor: c.noticeTint },
  head: {
    height: HEAD_HEIGHT,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  data: { borderTopLeftRadius: 8, borderTopRightRadius: 8, backgroundColor: c.card },
  // As high before its figures are there as with them.
  performance: { minHeight: COLLAPSED_HEIGHT - HEAD_HEIGHT, padding: 12, justifyContent: 'center' },
  special: { minHeight: COLLAPSED_HEIGHT_SPECIAL - HEAD_HEIGHT },
  folded: { display: 'none' },
  commission: { padding: 12, borderTopWidth: 1, borderTopColor: c.line },
}));
