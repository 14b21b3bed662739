/*
 * Asks for an employee account, looks it up on the server and hands the result on as a
 * `ServicePerson`. The confirm button and the keyboard's submit key both lead to
 * `commitServerCode`, which turns down a blank field and reports a failed search. Closing is left
 * to the parent, through `onFound` and `onClose`.
 */
import { useEffect, useState } from 'react';
import { TextInput } from 'react-native';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { newestOnly } from '#/shell/newest';
import { replaceEmoji } from '#/shell/utils';
import { queryUserDetail } from './qualificationService';
import type { ServicePerson } from './upgradeRecords';

interface Props {
  onFound: (person: ServicePerson) => void;
  onClose: () => void;
}

/** Finds a staff member by their account. Stays open until somebody is found. */
export function ServicePersonDialog({ onFound, onClose }: Props) {
  const s = useStyles();
  const { text2 } = useColors();
  const [serverCode, setServerCode] = useState('');
  // Passed as an initializer, so it runs for the first render only and the same object lasts as
  // long as the dialog.
  const [requests] = useState(newestOnly);
  // Hands `drop` to React as the cleanup: a search still under way when the dialog unmounts must
  // not choose somebody afterwards.
  useEffect(() => requests.drop, [requests]);

  // The confirm button uses the state. The submit key passes the native text instead, since the
  // state may not hold the last keystroke yet.
  async function commitServerCode(typed = serverCode): Promise<void> {
    const account = typed.trim();
    if (!account) return toast(t('inputServicePersonEmployeeId'), 1500);
    const isNewest = requests.begin();
    const answer = await KivLoading.during(() => queryUserDetail(account));
    // After two quick submits the older answer ends here without a message, whichever of them
    // arrives first.
    if (!isNewest()) return;
    const { data } = answer;
    // An answer that succeeds but names no account counts as not found, because the account is
    // what marks somebody as assigned.
    if (!answer.success || !data?.vexaErp) return sayFailure(answer, 'servicePersonInfoRetrieveFailed', 2000);
    // The account is taken from the answer and not from the field, so its spelling is the
    // server's.
    onFound({
      servicerErp: data.vexaErp,
      servicerName: data.userName,
      servicerPhone: data.mobile,
      servicerShopId: data.shopId,
      servicerShopName: data.shopName,
      servicerBranchCd: data.branchCode,
      servicerBranchName: data.branchName,
    });
  }
  return (
    <KivDialog
      show
      onFocusUp
      titleText={t('servicePerson')}
      contentElement={
        <TextInput
          autoFocus
          aria-label={t('servicePerson')}
          placeholder={t('fillInServicePersonEmployeeId')}
          placeholderTextColor={text2}
          maxLength={50}
          autoCapitalize="none"
          autoCorrect={false}
          value={serverCode}
          style={s.field}
          onChangeText={(text) => setServerCode(replaceEmoji(text))}
          onSubmitEditing={({ nativeEvent }) => void commitServerCode(replaceEmoji(nativeEvent.text))}
        />
      }
      onClose={onClose}
      onConfirm={() => void commitServerCode()}
    />
  );
}

const useStyles = makeStyles((c) => ({
  field: {
    flex: 1,
    height: 50,
    paddingHorizontal: 12,
    borderRadius: 4,
    fontSize: 16,
    color: c.text,
    backgroundColor: c.field,
    outlineWidth: 0,
  },
}));
