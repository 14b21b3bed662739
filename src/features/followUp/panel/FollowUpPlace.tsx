import { createContext, type ReactNode, use, useState } from 'react';
import { View } from 'react-native';
import { useCommonStyles } from '#/components/styles';
import { CustomOpenBorder, type FollowUpProps } from './CustomOpenBorder';

const Place = createContext<(followUp: FollowUpProps) => void>(() => {});

/** Opens the panel of the page for one customer. The page stands in a `FollowUpPlace`. */
export const useFollowUp = () => use(Place);

/** Around a page from which customers are followed up: their panel comes up over the whole of it. */
export function FollowUpPlace({ children }: { children: ReactNode }) {
  const s = useCommonStyles();
  const [followUp, setFollowUp] = useState<FollowUpProps>();
  return (
    <View style={s.flex1}>
      <Place value={setFollowUp}>{children}</Place>
      {/* The panel needs a drawing before it opens. */}
      <CustomOpenBorder show={followUp !== undefined} {...(followUp ?? nobody)} onHide={() => setFollowUp(undefined)} />
    </View>
  );
}

const nobody: FollowUpProps = {
  params: { businessNo: '', documentTypeList: [], sourceTypeList: [] },
  customOpenBorderInfo: {},
};
