import { useEffect, useEffectEvent, useState } from 'react';
import { t } from '#/i18n/i18n';
import { StreamRequestService } from '../answers/StreamRequestService';

export const StyleTypeEnum = { XIAOHONGSHU: 'xiaohongshu', WECHAT: 'wechat' } as const;
type StyleType = (typeof StyleTypeEnum)[keyof typeof StyleTypeEnum];

export const CrowdTypeEnum = { NORMAL: 'normal', EVALUATION: 'evaluation' } as const;
type CrowdType = (typeof CrowdTypeEnum)[keyof typeof CrowdTypeEnum];

/** In ms: a text that doesn't go on for so long has ended. */
const PATIENCE = 20_000;

/** The question for a text, as the agent understands it. */
export function buildKeyword(styleType: StyleType, crowdType: CrowdType, skuId: string | number = ''): string {
  const style = styleType === StyleTypeEnum.XIAOHONGSHU ? '小红书' : '微信';
  const crowd = crowdType === CrowdTypeEnum.NORMAL ? '常规' : '评测';
  const context = JSON.stringify({ data: { skuId }, dataKeyDesc: { skuId: '商品编码' } });
  return `请生成${style}风格的${crowd}推广文案;context:[${context}]`;
}

interface Copywriting {
  styleType: StyleType;
  crowdType: CrowdType;
  displayText: string;
  isGenerating: boolean;
  /** The text says why there is none. */
  isFailure: boolean;
}

/** A promotional text for a product, written anew for each choice. */
export function useCopywriting(skuId?: string | number) {
  const [stream] = useState(() => new StreamRequestService());
  const [state, setState] = useState<Copywriting>({
    styleType: StyleTypeEnum.XIAOHONGSHU,
    crowdType: CrowdTypeEnum.NORMAL,
    displayText: '',
    isGenerating: true,
    isFailure: false,
  });
  const change = (fields: Partial<Copywriting>) => setState((last) => ({ ...last, ...fields }));

  function fetchCopywriting(choice: Partial<Pick<Copywriting, 'styleType' | 'crowdType'>> = {}): void {
    // What the last one still says comes before the new one begins.
    stream.closeConnection();
    const { styleType, crowdType } = { ...state, ...choice };
    change({ ...choice, displayText: '', isGenerating: true, isFailure: false });
    let isEmpty = true;
    let guard: ReturnType<typeof setTimeout> | undefined;
    const watch = () => {
      clearTimeout(guard);
      guard = setTimeout(() => stream.closeConnection(), PATIENCE);
    };
    watch();
    stream.questionMirek({
      keyword: buildKeyword(styleType, crowdType, skuId),
      callback(record) {
        if (record.isFinished) {
          clearTimeout(guard);
          change({ isGenerating: false, ...(isEmpty && { displayText: t('aiNetWorkErrorTip'), isFailure: true }) });
        } else if (record.content) {
          isEmpty = false;
          watch();
          change({ displayText: record.content, isFailure: record.reqId === undefined });
        }
      },
    });
  }
  const begin = useEffectEvent(fetchCopywriting);
  useEffect(() => {
    begin();
    return () => stream.closeConnection();
  }, [stream]);

  return {
    ...state,
    fetchCopywriting,
    onTextChange(displayText: string) {
      if (!state.isGenerating) change({ displayText, isFailure: false });
    },
    /** For customers: nothing while the text only says what went wrong. */
    getCopywriting: () => (state.isFailure ? '' : state.displayText),
  };
}
