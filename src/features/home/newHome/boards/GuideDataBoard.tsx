import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles } from '#/components/common/styles';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { t } from '#/i18n/i18n';
import { kiv_salesTarget_qz_uuid, ma_from_page_enum, personnel_commision_ma_uuid } from '#/shell/miniApps';
import { dispatch, useSelect } from '#/shell/store';
import { CommissionAmounts } from '../../figures/CommissionAmounts';
import type { Commission } from '../../figures/commission';
import type { Figures } from '../../figures/figures';
import { Performance } from '../../figures/Performance';
import { useRegisterRefresh } from '../refresh';
import type { SectionProps } from '../sections';
import { Card } from './Card';

const load = () => dispatch({ type: 'NewHome/fetchDataDashboard', payload: { needPositionCode: true } });

/** The guide's own month: sales, and behind the fold the commission. */
export function GuideDataBoard({ topSpacing }: SectionProps) {
  const s = useStyles();
  const { dataDashboardRes, positionCode } = useSelect((state) => state.NewHome);
  const totalModuleApps = useSelect((state) => state.PowerInfo.totalModuleApps);
  const [isExpanded, setExpanded] = useState(false);
  useRegisterRefresh('guideDataBoard', { onInit: load, onRefresh: load });

  const { monthlyPerformance, commission } = dataDashboardRes?.homepageDataRes ?? {};
  const open = (uuid: string) => () =>
    jumpToMiniAppFunc({ fromPage: ma_from_page_enum.HomeView, uuid }, totalModuleApps, true);
  const today = new Date();
  return (
    <Card topSpacing={topSpacing ? topSpacing : 12}>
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
      <KivTouchableOpacity style={s.figures} onPress={open(kiv_salesTarget_qz_uuid)}>
        <Performance data={monthlyPerformance as Figures} positionCode={positionCode} isExpanded={isExpanded} hasYoy />
      </KivTouchableOpacity>
      {isExpanded && (
        <KivTouchableOpacity style={[s.figures, s.commission]} onPress={open(personnel_commision_ma_uuid)}>
          <CommissionAmounts title={t('accumulatedCommission')} data={commission as Commission} />
        </KivTouchableOpacity>
      )}
    </Card>
  );
}

const useStyles = makeStyles((c) => ({
  head: {
    height: 44,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: c.noticeTint,
  },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  // As high before its figures are there as with them.
  figures: { minHeight: 92, padding: 12 },
  commission: { borderTopWidth: 1, borderTopColor: c.line },
}));
