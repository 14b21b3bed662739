/*
 * Maps the appeal codes to what the screens show: a message, a theme colour and, for filed
 * appeals, a stamp. List card and detail sheet both read it through getAppealStyle, so they can't
 * disagree about a state.
 */
import type { Colors } from '#/components/colors';
import { appealFailedIcon, appealingIcon, appealSucceedIcon } from '#/components/images/employeePoint';
import type { PictureSource } from '#/components/images/Picture';
import type { MessageKey } from '#/i18n/i18n';
import { APPEALED_APPEALING, APPEALED_FAIL, APPEALED_PENDING, APPEALED_SUCCESS } from '../constants';

interface AppealStyle {
  text: MessageKey;
  /**
   * A key into the theme's colours, unlike the stamp's colour, which is a fixed value and stays
   * the same in each theme.
   */
  color: keyof Colors;
  /** Only what was filed has one. */
  stamp?: { picture: PictureSource; color: string };
}

/**
 * Partial, so that the type admits a code without an entry: the lookup then gives undefined, and
 * callers must check for it.
 */
const styles: Readonly<Partial<Record<number, AppealStyle>>> = {
  [APPEALED_PENDING]: { text: 'pointsAppealSubmitTip', color: 'text2' },
  [APPEALED_APPEALING]: {
    text: 'pointsStatus_appealing',
    color: 'noticeText',
    stamp: { picture: appealingIcon, color: '#9EB5FF' },
  },
  [APPEALED_SUCCESS]: {
    text: 'pointsStatus_appealSuccess',
    color: 'doneText',
    stamp: { picture: appealSucceedIcon, color: '#7FE577' },
  },
  [APPEALED_FAIL]: {
    text: 'pointsStatus_appealFail',
    color: 'actionText',
    stamp: { picture: appealFailedIcon, color: '#FF816B' },
  },
};

/** How the appeal against a deduction shows; nothing where there is none to speak of. */
export const getAppealStyle = (isAppealed: number | undefined): AppealStyle | undefined => styles[isAppealed ?? 0];
