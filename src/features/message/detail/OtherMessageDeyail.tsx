/*
 * Shows one message with its number, time and content. Opened with source "push", the page loads
 * the message by id; the answer arrives through the model's selectedMessage and is copied into
 * local state once the ids match. Opened any other way, it takes the selected message at its first
 * render and asks for nothing. Without a message it falls back to an empty notice, an error with a
 * reload, or placeholders.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { emptyMessage } from '#/components/images/icons';
import { ErrorState, ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { useReturn } from '#/shell/useReturn';
import { useSteady } from '#/shell/useSteady';
import { timeOf } from '../list/MessageCard';
import type { Message } from '../messageRecords';
import { useWayToMessages } from './useWayToMessages';

interface Props {
  /** "push": the message has to be loaded. Otherwise it is the selected one. */
  source?: string;
  messageId?: number | string;
}

/** A message that is about nothing but itself. */
export default function OtherMessageDeyail({ source, messageId = '' }: Props) {
  const s = useStyles();
  const back = useWayToMessages();
  // Shared by all detail pages on the stack, so a pushed page copies it only when its id fits.
  // Both ids are compared as strings: a messageId of '2' from a notice matches an id of 2.
  const selected = useSelect((state) => state.messageCenter.selectedMessage);
  const [hasFailed, setFailed] = useState(false);
  const isPushed = source === 'push';
  /** Another message may be opened above this one, and takes its place in the model. */
  const [message, setMessage] = useState(isPushed ? undefined : selected);
  // Never the one that was read before.
  if (isPushed && selected !== message && String(selected.id) === String(messageId)) setMessage(selected);
  // Clears the failure first, so that a retry shows the placeholders again instead of the error. A
  // falsy result of the dispatch counts as a failure.
  const load = useSteady(async () => {
    setFailed(false);
    setFailed(!(await dispatch({ type: 'messageCenter/queryMessageDetailById', payload: { id: messageId } })));
  });
  // Without an id there is nothing to ask for, and the page shows the empty notice.
  useEffect(() => {
    if (isPushed && messageId) void load();
  }, [isPushed, messageId, load]);

  // A copy that is already here stays. Without one, the answer may have been missed while another
  // message held the slot, so it is asked for again.
  useReturn(() => {
    if (!message && messageId) void load();
  });

  return (
    <PageContainer title={message ? message.title : t('message')} leftFunc={back} needScroll style={s.page}>
      {message ? (
        <Content message={message} />
      ) : !messageId ? (
        <ListEmptyImage type={emptyMessage} text={t('noMessage')} />
      ) : hasFailed ? (
        <ErrorState onReload={load} />
      ) : (
        <View aria-busy style={s.card}>
          <PlaceholderBlock style={s.waiting} />
          <PlaceholderBlock style={s.waiting} />
        </View>
      )}
    </PageContainer>
  );
}

function Content({ message }: { message: Partial<Message> }) {
  const s = useStyles();
  return (
    <>
      <View style={s.card}>
        <Entry label={t('orderNumber')} value={message.id} />
        <View style={s.divider} />
        <Entry label={t('time')} value={timeOf(message)} />
      </View>
      <View style={s.card}>
        <Entry label={t('content')} value={message.content} />
      </View>
    </>
  );
}

/**
 * The value can be selected for copying; an undefined one leaves the line under the label empty.
 */
function Entry({ label, value }: { label: string; value?: string | number }) {
  const s = useStyles();
  return (
    <View style={s.entry}>
      <Text style={s.fontSubtitle14}>{label}</Text>
      <Text selectable style={s.fontTitle16}>
        {value}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { gap: 12, paddingTop: 12, backgroundColor: c.page },
  card: { marginHorizontal: 12, padding: 12, gap: 12, borderRadius: 8, backgroundColor: c.card },
  entry: { gap: 4 },
  divider: { height: 1, backgroundColor: c.line },
  waiting: { width: '60%', height: 20 },
}));
