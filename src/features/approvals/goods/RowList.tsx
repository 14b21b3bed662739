import { KivList } from '#/components/common/KivList';
import type { KivListProps } from '#/components/common/listParts';
import { makeStyles } from '#/components/common/styles';

/** Rows across the page; on a wide one they stand in its middle, no longer than the eye follows. */
export function RowList<T>(props: KivListProps<T>) {
  const s = useStyles();
  return <KivList {...props} contentContainerStyle={s.rows} />;
}

const useStyles = makeStyles(() => ({ rows: { width: '100%', maxWidth: 720, alignSelf: 'center' } }));
