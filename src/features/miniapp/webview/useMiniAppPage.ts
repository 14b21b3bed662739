import { useEffect, useRef, useState } from 'react';
import type { WebPageError } from '#/components/webView/HostWebView';
import { KivMaNativeApi } from '#/host/KivMaNativeApi';
import { t } from '#/i18n/i18n';
import { useSteady } from '#/shell/useSteady';
import { getLocalUri, getReadAccessURL, isExistFile } from '../packages/addresses';
import { saveOstraVersionInfo, type VersionRecord } from '../packages/database';
import { getOstraPath } from '../packages/paths';
import { checkUpdateOnAppStart, downloadSingleMiniApp } from '../packages/versionCheck';
import { KivMiniAppConsole } from '../sdk/console';
import { AppTypeEnum, type UpdateType, updateTypeEnum } from '../sdk/enums';
import { miniAppsReady } from '../sdk/miniAppsReady';
import { getOstraUrl, getWebAppUrl, type OstraUrlOptions } from './getOstraUrl';
import { VersionPoller } from './VersionPoller';
import type { KivMiniAppWebViewProps } from './webViewProps';

export interface PageProblem {
  text: string;
  /** What the system says of it. */
  detail?: string;
  /** Trying again doesn't help. */
  isFinal?: boolean;
  /** The page is only slow: when it comes after all, it shows. */
  isLate?: boolean;
}

interface PageState {
  uri: string | null;
  /** The folder that a page from files may read. */
  allowingReadAccessToURL: string | null;
  showLoading: boolean;
  problem?: PageProblem;
  /** False: the web view shows an empty page first, to forget the one that failed. */
  pageReady: boolean;
  /** Counts the web views: trying again takes a new one. */
  attempt: number;
}

/** A page that hasn't come by then can't be reached, in ms. */
const LOAD_LIMIT = 30_000;

/** As Android and iOS say it. */
const isMissingFile = ({ code, description }: WebPageError) =>
  (code === -1 && description === 'net::ERR_FILE_NOT_FOUND') || code === -1100;

/** Finds the page that a view shows, installs it when it is missing, and keeps an eye on its version. */
export function useMiniAppPage(props: KivMiniAppWebViewProps, forgetPages: () => void) {
  const { source, miniAppUid: uid = '', uriParams, uriParamsEncodeDisable, path, enableVexaLoginJumpToken } = props;
  const options: OstraUrlOptions = { uriParams, uriParamsEncodeDisable, routerPath: path, enableVexaLoginJumpToken };
  const [page, setPage] = useState<PageState>({
    uri: null,
    allowingReadAccessToURL: null,
    showLoading: true,
    pageReady: true,
    attempt: 0,
  });
  const [versionPoller] = useState(() => new VersionPoller());
  const isOpen = useRef(true);
  const isInstalling = useRef(false);
  /** A package is replaced once; when its page is missing afterwards, the user is told. */
  const hasRecovered = useRef(false);

  const change = (next: Partial<PageState>) => isOpen.current && setPage((before) => ({ ...before, ...next }));
  const giveUp = (problem: PageProblem) => change({ problem, showLoading: false });

  const loadWebApp = async (url: string, versionInfo?: VersionRecord) => {
    const uri = await getWebAppUrl(url, options, versionInfo);
    if (uri) change({ uri, allowingReadAccessToURL: null, problem: undefined });
    else giveUp({ text: t('errorAccessing') });
  };
  const loadMiniApp = (version: VersionRecord) => {
    forgetPages();
    change({
      uri: getLocalUri(version, uriParams, uriParamsEncodeDisable, path),
      allowingReadAccessToURL: getReadAccessURL(version),
      problem: undefined,
      showLoading: true,
    });
  };

  const download = async (version: VersionRecord) => {
    const { success } = await downloadSingleMiniApp(version);
    // Another view may have installed it meanwhile.
    if (success || (await isExistFile(version))) {
      await saveOstraVersionInfo(version);
      loadMiniApp(version);
      return;
    }
    if (version.uid && version.version) {
      const removed = await KivMaNativeApi.removeItemAtPath(getOstraPath(version.uid, version.version));
      KivMiniAppConsole.log('下载失败，删除版本目录', removed);
    }
    giveUp({ text: t('miniAppDownloadFailed'), detail: t('miniAppCheckNetwork') });
  };
  const install = async (version: VersionRecord) => {
    isInstalling.current = true;
    try {
      if (Number(version.applicationType) === AppTypeEnum.webApp) {
        await saveOstraVersionInfo(version);
        await loadWebApp(version.resourceUrl, version);
      } else await download(version);
    } catch (error) {
      KivMiniAppConsole.warn('下载轻应用异常', error);
      giveUp({ text: t('miniAppDownloadFailed'), detail: t('miniAppCheckNetwork') });
    }
    isInstalling.current = false;
    startUpdatePolling(true);
  };

  /** Without an installed version, the one that the platform names is installed. */
  const checkAppUpdate = async (installed?: VersionRecord): Promise<UpdateType> => {
    let result: UpdateType = updateTypeEnum.REQUEST_FAIL;
    await checkUpdateOnAppStart({
      uid,
      maInfo: installed,
      appOfflineCallback() {
        result = updateTypeEnum.OFFLINE;
        giveUp({ text: t('miniAppOffline'), isFinal: true });
      },
      appNeedUpdateCallback(version) {
        result = updateTypeEnum.NEED_UPDATE;
        if (installed) KivMiniAppConsole.log('Ostra应用有新版本，下次启动后更新', version.version);
        else void install(version);
      },
      appNoUpdateCallback() {
        result = updateTypeEnum.NO_UPDATE;
        // Nothing is there and nothing will come.
        if (!installed) giveUp({ text: t('miniAppCheckFailed'), detail: t('miniAppCheckNetwork') });
      },
      failCallback(error) {
        KivMiniAppConsole.warn('检查应用更新失败', error);
        if (!installed) giveUp({ text: t('miniAppCheckFailed'), detail: t('miniAppCheckNetwork') });
      },
    });
    return result;
  };
  const pollCallBack = async (row: VersionRecord | null): Promise<UpdateType> => {
    if (isInstalling.current) return updateTypeEnum.NEED_UPDATE;
    const isThere = row && (row.applicationType !== AppTypeEnum.miniApp || (await isExistFile(row)));
    return checkAppUpdate(isThere ? row : undefined);
  };
  const startUpdatePolling = (isDelay: boolean) => {
    if (isOpen.current) versionPoller.startPolling(pollCallBack, uid, isDelay);
  };

  const initOstraApp = async () => {
    if (!uid) {
      KivMiniAppConsole.error('miniAppUid为空，无法加载Ostra应用');
      change({ showLoading: false });
      return;
    }
    // The installed page opens while its version is being checked.
    startUpdatePolling(false);
    const { uri, readAccessURL } = await getOstraUrl(uid, options);
    if (uri) change({ uri, allowingReadAccessToURL: readAccessURL });
    else KivMiniAppConsole.log('没有查询到url，需要等待检查更新');
  };

  const start = useSteady(() => {
    isOpen.current = true;
    hasRecovered.current = false;
    // Promoters meet a mini-app in the middle of the login, and some open one right behind it.
    miniAppsReady()
      .catch((error) => KivMiniAppConsole.warn('初始化Ostra异常', error))
      .then(() => (source?.uri ? loadWebApp(source.uri) : initOstraApp()))
      .catch((error) => {
        KivMiniAppConsole.warn('打开Ostra应用异常', error);
        giveUp({ text: t('errorAccessing') });
      });
  });
  useEffect(() => {
    start();
    return () => {
      isOpen.current = false;
      versionPoller.stop();
    };
  }, [start, versionPoller]);

  const isWaiting = page.showLoading && page.uri !== null;
  const giveUpLoading = useSteady(() => giveUp({ text: t('errorAccessing'), detail: t('networkError'), isLate: true }));
  useEffect(() => {
    if (!isWaiting) return;
    const limit = setTimeout(giveUpLoading, LOAD_LIMIT);
    return () => clearTimeout(limit);
  }, [isWaiting, giveUpLoading]);

  return {
    ...page,
    /** The empty page has come, and makes room for the real one. */
    leaveEmptyPage: () => change({ pageReady: true }),
    showPage() {
      if (page.problem?.isLate) change({ problem: undefined });
      else if (page.showLoading) change({ showLoading: false });
    },
    /** The page is whole: should its file go missing later, it is installed again. */
    noteLoaded() {
      hasRecovered.current = false;
    },
    /** Tells whether the view mends it by itself. */
    failToLoad(error: WebPageError): boolean {
      if (page.uri?.startsWith('file:') && isMissingFile(error) && !hasRecovered.current) {
        KivMiniAppConsole.log('轻应用文件缺失，重新下载');
        hasRecovered.current = true;
        change({ uri: null, allowingReadAccessToURL: null, pageReady: false, showLoading: true });
        void checkAppUpdate();
        return true;
      }
      giveUp({ text: t('errorAccessing'), detail: error.description || t('miniAppUnknownError') });
      return false;
    },
    tryAgain() {
      change({ uri: null, problem: undefined, showLoading: true, pageReady: true, attempt: page.attempt + 1 });
      start();
    },
  };
}
