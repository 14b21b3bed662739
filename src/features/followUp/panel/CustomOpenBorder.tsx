import { useEffect, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { SheetPanel } from '#/components/sheet/Sheet';
import { t } from '#/i18n/i18n';
import type { ServiceResult } from '#/net/result';
import { useSteady } from '#/shell/useSteady';
import { cancelPrivacyCall } from '../call/privacyCall';
import { FollowUpForm } from './FollowUpForm';
import {
  type FollowedCustomer,
  type FollowedDocument,
  getCustomOpenBorderDetails,
  type Visit,
} from './followUpService';

export interface FollowUpProps {
  params: FollowedDocument;
  customOpenBorderInfo: FollowedCustomer;
}

interface Props extends FollowUpProps {
  show?: boolean;
  onHide: () => void;
  /** Decides what comes after a visit was noted; without it the panel closes. */
  onSubmitSuccess?: (answer: ServiceResult) => void;
}

/** Calls the customer of an order or a deposit, and notes what came of it. Place it beside the page's own content. */
export function CustomOpenBorder({ show = false, params, customOpenBorderInfo, onHide, onSubmitSuccess }: Props) {
  const [visits, setVisits] = useState<readonly Visit[]>();
  const isOpen = show && visits !== undefined;
  const load = useSteady(() => KivLoading.during(() => getCustomOpenBorderDetails(params)));
  const hide = useSteady(onHide);
  const { businessNo } = params;

  // biome-ignore lint/correctness/useExhaustiveDependencies: another document has other visits
  useEffect(() => {
    if (!show) return undefined;
    let isAskedFor = true;
    void load().then((answer) => {
      if (!isAskedFor) return;
      if (answer.success) {
        setVisits(answer.data?.trackList ?? []);
      } else {
        sayFailure(answer, 'requestFailed', 2000);
        hide();
      }
    });
    return () => {
      isAskedFor = false;
      setVisits(undefined);
      cancelPrivacyCall();
    };
  }, [show, businessNo, load, hide]);

  return (
    <SheetPanel visible={isOpen} title={t('contactCustomer')} onClose={onHide}>
      {isOpen && (
        <FollowUpForm
          document={params}
          customer={customOpenBorderInfo}
          visits={visits}
          onClose={onHide}
          onNoted={onSubmitSuccess ?? onHide}
        />
      )}
    </SheetPanel>
  );
}
