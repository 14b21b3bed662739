import type { ServiceResult } from './result';

interface Page<R> {
  content?: readonly R[] | null;
  totalPages?: number | null;
}

/** Goes through the pages of a list, which count from 0, to the record that is wanted; without `data` there is none. */
export async function findRecord<R>(
  load: (page: number) => Promise<ServiceResult<Page<R>>>,
  isWanted: (record: R) => boolean,
): Promise<ServiceResult<R>> {
  for (let page = 0; ; page++) {
    const { data, ...answer } = await load(page);
    const found = data?.content?.find(isWanted);
    if (found || !answer.success || page + 1 >= (data?.totalPages ?? 0)) return { ...answer, data: found };
  }
}
