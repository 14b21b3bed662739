import type { ComponentType } from 'react';
import { Global } from '#/shell/Global';
import { CommonMenu } from '../classic/CommonMenu';
import { HomeBanner } from '../classic/HomeBanner';
import { NewMessages } from '../MessageCard';
import { Columns, EditionFrame } from './EditionFrame';
import { type FigureModel, useEditionHome } from './useEditionHome';

interface Props {
  /** Knows whether there are new messages. */
  model: FigureModel;
  /** The strip at the top while the edition shows nothing there. */
  banner: ComponentType;
}

/** A home whose heart are the favourites, as large squares. */
export function ToolsHome({ model, banner }: Props) {
  const parts = Global.isPosDevice ? (['tools'] as const) : (['tools', 'figures', 'weather'] as const);
  const home = useEditionHome(model, parts);
  return (
    <EditionFrame refreshing={home.refreshing} onRefresh={home.refresh}>
      <Columns
        left={
          <>
            <HomeBanner bannerImg={banner} style={{ marginTop: 12 }} />
            <NewMessages unreadMessageNotice={home.unreadMessageNotice} isWaiting={home.isWaiting} />
          </>
        }
        right={<CommonMenu onReload={home.loadTools} />}
      />
    </EditionFrame>
  );
}
