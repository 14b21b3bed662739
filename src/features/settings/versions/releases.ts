import type { PageAnswer } from '#/components/list/recordPages';
import { KivMiniAppApi } from '#/features/miniapp/sdk/KivMiniAppApi';

export interface Release {
  versionNo: string;
  /** Year, month and day, joined by "-". */
  releaseDate: string;
  summary?: string;
  /** Address of the manual. */
  changeLog?: string;
}

const pageSize = 10;

/** A page of the application's versions, newest first. */
export async function getReleases(_: object, page: number): Promise<PageAnswer<Release>> {
  const { data, ...answer } = await KivMiniAppApi.getVersionLogList({ pageNum: page + 1, pageSize });
  const { list, total } = (data ?? {}) as { list?: readonly Release[] | null; total?: number | string };
  // What the mini-apps' own server answers comes as it is.
  const content = list?.filter(Boolean);
  return { ...answer, data: { content, totalPages: Math.ceil(Number(total ?? 0) / pageSize) } };
}
