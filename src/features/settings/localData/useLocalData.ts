/*
 * Keeps the choices staff make on two tabs over locally stored content, one for downloading and
 * one for deleting. Store effects fill the groups of a tab, the hook narrows them to the
 * categories on offer, and the picks live here as a list of group keys. The button starts a
 * download at once but asks before a deletion. Both hand the picked keys to KivDownloadUtil and
 * tell the outcome in a toast.
 */
import { useEffect, useRef, useState } from 'react';
import { KivDialog2 } from '#/components/dialog/KivDialog2';
import { toast } from '#/components/dialog/KivToast';
import { KivDownloadUtil } from '#/host/KivDownloadUtil';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { dispatch, useSelect } from '#/shell/store';
import { categoriesOn, LOCAL_DATA_TITLE_ENUM, type LocalDataTab } from './categories';
import { downloadTasksOf, getSceneFile } from './downloadTasks';

const { manualCache, cleanCache } = LOCAL_DATA_TITLE_ENUM;

/** A host that breaks off has failed; only one without this service gives no answer. */
const broken = (error: unknown) => ({ error: String(error) });

/** What the staff have chosen of the store's content, and what happens to it. */
export function useLocalData(storeId?: string | number) {
  const state = useSelect(({ localData }) => localData);
  const [currentTab, setCurrentTab] = useState<LocalDataTab>(manualCache);
  const [currentSelected, setCurrentSelected] = useState<readonly string[]>([]);
  // A ref, since nothing on screen depends on the folder and its arrival needs no new render.
  const sceneFile = useRef<string>(undefined);
  const isManual = currentTab === manualCache;
  const groups = isManual ? state.manualCacheData : state.cleanCacheData;
  const offered = categoriesOn(currentTab).filter(({ id }) => groups[id]);

  useEffect(() => {
    dispatch({ type: 'localData/getManualCache', storeId });
    void getSceneFile().then((folder) => {
      sceneFile.current = folder;
    });
  }, [storeId]);

  const pressTab = (tab: LocalDataTab) => {
    // Pressing the open tab again keeps the selection and loads nothing.
    if (tab === currentTab) return;
    if (tab === manualCache) dispatch({ type: 'localData/getManualCache', storeId });
    else dispatch({ type: 'localData/getCleanCache' });
    setCurrentTab(tab);
    // Keys picked for download must not carry over to the other tab, where the button would delete
    // them.
    setCurrentSelected([]);
  };

  const handleDownloadCache = async () => {
    // It may be asked for before the first answer has come.
    const folder = sceneFile.current ?? (await getSceneFile());
    if (!folder) return toast(t('cacheFailed'));
    // A rejection becomes an object with error, so it ends in the failure branch below rather than
    // in an unhandled rejection.
    const work = KivDownloadUtil.queueDownloadFiles(downloadTasksOf(groups, currentSelected, folder)).catch(broken);
    toast(t('startCache'));
    const answer = await work;
    if (!answer) return;
    if ('success' in answer && answer.success) toast(t('cacheSuccess'));
    else {
      KivLog.w('缓存失败', JSON.stringify(answer));
      toast(t('code' in answer && answer.code === 1 ? 'networkError' : 'cacheFailed'));
    }
    // Reached after failure as well as success, whereas a failed cleaning keeps its selection.
    setCurrentSelected([]);
  };

  const handleCleanCache = async () => {
    const answer = await KivDownloadUtil.queueDeleteFilesByGroup(currentSelected).catch(broken);
    if (!answer) return;
    const results = ('groupDeleteResult' in answer && answer.groupDeleteResult) || [];
    // One deleted group is enough: results of true and false still count as success, and the list
    // is loaded again to show what remains.
    if (results.some(({ result }) => result)) {
      toast(t('cleanSuccess'));
      dispatch({ type: 'localData/getCleanCache' });
      setCurrentSelected([]);
    } else {
      KivLog.w('清理失败', JSON.stringify(answer));
      toast(t('cleanFailed'));
    }
  };

  return {
    currentTab,
    currentSelected,
    groups,
    offered,
    total: isManual ? state.totalManualCacheData : state.totalCleanCacheData,
    hasAll: offered.every(({ id }) => currentSelected.includes(id)),
    pressTab,
    // The key is taken out before it is added, so it can't stand twice: selecting "a" in [a, b]
    // gives [b, a].
    pressItemSelect: (select: boolean, key: string) =>
      setCurrentSelected((keys) => [...keys.filter((one) => one !== key), ...(select ? [key] : [])]),
    selectAll: (all: boolean) => setCurrentSelected(all ? Object.keys(groups).filter((key) => groups[key]) : []),
    pressButton() {
      if (!currentSelected.length) return;
      if (currentTab !== cleanCache) return void handleDownloadCache();
      KivDialog2.showCommon({
        title: t('personalCcenter-cleanCache'),
        content: t('confirmClearCache'),
        onConfirm() {
          KivDialog2.hide();
          void handleCleanCache();
        },
      });
    },
  };
}
