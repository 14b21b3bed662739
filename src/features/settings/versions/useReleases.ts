/*
 * Loads the releases page by page into one growing list and keeps the loading state beside it. The
 * first page is fetched on mount, later ones when the caller runs loadNextPage.
 */
import { useEffect, useRef, useState } from 'react';
import { KivMiniAppApi } from '#/features/miniapp/sdk/KivMiniAppApi';
import { ListLoadingStateEnum } from '#/shell/enums';

export interface Release {
  versionNo: string;
  /** Year, month and day, joined by "-". */
  releaseDate: string;
  summary?: string;
  /** Address of the manual. */
  changeLog?: string;
}

export interface ReleasePage {
  list?: readonly Release[] | null;
  total?: number | string;
}

const PAGE_SIZE = 10;

/** The application's versions, newest first, page by page. */
export function useReleases() {
  const [releases, setReleases] = useState<readonly Release[]>([]);
  const [loadingState, setLoadingState] = useState<ListLoadingStateEnum>(ListLoadingStateEnum.loading);
  // Number of the last page that arrived. A ref, since changing it needs no render.
  const loaded = useRef(0);

  const loadPage = async () => {
    setLoadingState(ListLoadingStateEnum.loading);
    const pageNum = loaded.current + 1;
    const { success, data } = await KivMiniAppApi.getVersionLogList({ pageNum, pageSize: PAGE_SIZE });
    if (!success) return setLoadingState(ListLoadingStateEnum.error);
    // Moves on only after success, so a failed page is asked for again next time.
    loaded.current = pageNum;
    const page = data as ReleasePage | undefined;
    const list = page?.list ?? [];
    // One that came out meanwhile has moved the others on.
    setReleases((known) => [...known, ...list.filter((one) => !known.some((old) => old.versionNo === one.versionNo))]);
    // With a total of 25, page 2 leaves more (20 < 25) and page 3 doesn't (30 > 25). An empty page
    // ends the list whatever the total says.
    const hasMore = list.length > 0 && pageNum * PAGE_SIZE < Number(page?.total ?? 0);
    setLoadingState(hasMore ? ListLoadingStateEnum.end : ListLoadingStateEnum.complete);
  };
  // Keeps the function of the first render, so the effect can do without dependencies and runs on
  // mount.
  const loadFirst = useRef(loadPage);
  useEffect(() => void loadFirst.current(), []);

  return { releases, loadingState, loadNextPage: () => void loadPage() };
}
