import { useEffect, useRef, useState } from 'react';
import { uploadClientLog } from '#/features/settings/uploadClientLog';
import { selvoAppStoreUrl } from '#/shell/config';
import { KivLog } from '#/shell/log';
import { isIOS } from '#/shell/platform';
import type { NewVersionInfo } from '../appUpgradeModel';
import { UpdateFlowCoordinator } from '../check/UpdateFlowCoordinator';
import { openColdStoreUrl } from '../engine/endings';
import { noteRefusal } from '../engine/refusals';
import { whenStaffLeaves } from '../engine/staffQuestions';
import { exitApp, installPackage } from './installPackage';
import { loadPackage } from './loadPackage';

/** What is shown of an upgrade: the offer, the download, its failure, or the question whether to install. */
type Step = 'none' | 'offer' | 'download' | 'failed' | 'install';

/** Nothing comes back that the user has closed meanwhile. */
const moving = (from: readonly Step[], to: Step) => (now: Step) => (from.includes(now) ? to : now);

/** From so many failed downloads in a row on, somebody should look into it. */
const MANY_FAILURES = 4;

/** Leads from the offer of a new package to its installation. */
export function useUpgrade(newVersionInfo: NewVersionInfo | null) {
  const [step, setStep] = useState<Step>('none');
  /** What the dialogs are about; the next search may find nothing while they are up. */
  const [info, setInfo] = useState(newVersionInfo);
  const [progress, setProgress] = useState(0);
  const attempts = useRef(0);
  const file = useRef<unknown>(undefined);

  useEffect(() => {
    if (newVersionInfo) {
      setInfo(newVersionInfo);
      setStep(moving(['none'], 'offer'));
    } else setStep(moving(['offer'], 'none'));
  }, [newVersionInfo]);

  useEffect(() => {
    if (step === 'none' || step === 'download') return;
    return whenStaffLeaves(() => {
      setStep('none');
      UpdateFlowCoordinator.release();
    });
  }, [step]);

  function download(wanted: NewVersionInfo): void {
    attempts.current += 1;
    const attempt = attempts.current;
    let hasFailed = false;
    KivLog.i('appUpgrade/downloadApk', `开始第${attempt}次下载`);
    setProgress(0);
    setStep('download');
    loadPackage(wanted, {
      onProgress: setProgress,
      onDone(data) {
        KivLog.i('appUpgrade/downloadApk', '下载完成');
        attempts.current = 0;
        file.current = data;
        setProgress(100);
        setStep(moving(['download', 'failed'], 'install'));
      },
      onFail() {
        if (hasFailed) return;
        hasFailed = true;
        KivLog.i('appUpgrade/downloadApk', `下载失败，重试次数：${attempt}`);
        if (attempt >= MANY_FAILURES) void uploadClientLog();
        setStep(moving(['download'], 'failed'));
      },
    });
  }

  return {
    step,
    progress,
    /** Whether the application can't be used without the new package. */
    isForced: Boolean(info?.forceUpdate),
    confirm(): void {
      if (isIOS) void openColdStoreUrl(selvoAppStoreUrl);
      else if (info) download(info);
    },
    install: () => void installPackage(file.current),
    cancel(): void {
      setStep('none');
      noteRefusal();
      UpdateFlowCoordinator.release();
      if (info?.forceUpdate) void exitApp();
    },
  };
}
