import { KivList } from '#/components/common/KivList';
import type { KivListProps } from '#/components/common/listParts';
import { makeStyles } from '#/components/common/styles';
import { useColumns } from '#/components/common/useColumns';

/** Rows across the page; on a wide one they stand in its middle, no longer than the eye follows. */
export function RowList<T>(props: KivListProps<T>) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  return <KivList {...props} contentContainerStyle={[s.rows, isWide && s.pv16]} />;
}

const useStyles = makeStyles(() => ({ rows: { width: '100%', maxWidth: 720, alignSelf: 'center' } }));
