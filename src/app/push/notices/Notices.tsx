import { useEffect, useEffectEvent, useState } from 'react';
import { NotificationType, useNotificationLogic, type InAppNotification } from 'tavro_library';
import { ErrorBoundary } from '../../../components/ErrorBoundary/ErrorBoundary';
import { isTyping } from '../../../components/UI/Controls/TextEntry/typing';
import { useFollowMessage } from '../../../navigation';
import { useTranslation } from '../../../texts';
import { AlertNotification } from './AlertNotification';
import { ModalNotification } from './ModalNotification';

interface NoticesProps {
  /** Those that pushes have named and nobody has asked for yet. */
  pendingIds: readonly string[];
  /** They have been asked for. */
  onFetch: () => void;
}

/** Shows what pushes bring, one after the other, each until the user is done with it. */
export function Notices({ pendingIds, onFetch }: NoticesProps) {
  const { language } = useTranslation().i18n;
  const follow = useFollowMessage();
  const [queue, setQueue] = useState<readonly InAppNotification[]>([]);
  const { fetchNotification, onCloseNotification } = useNotificationLogic({
    language,
    navigateTo: (target) => follow({ ...target, isBusy: isTyping() }),
    onNotification: (notice) => {
      if (notice)
        setQueue((waiting) =>
          waiting.some(({ id }) => id === notice.id) ? waiting : [...waiting, notice],
        );
    },
  });

  const fetchPending = useEffectEvent(() => {
    if (pendingIds.length === 0) return;
    // One that comes again while it is shown would be there once more after it was closed.
    const isWaiting = (id: string) => queue.some((notice) => notice.id === id);
    for (const id of pendingIds) if (!isWaiting(id)) void fetchNotification(id);
    onFetch();
  });
  useEffect(() => fetchPending(), [pendingIds]);

  const [notice] = queue;
  if (!notice) return null;
  const Notice = notice.type === NotificationType.MODAL ? ModalNotification : AlertNotification;
  const remove = () => setQueue((waiting) => waiting.filter(({ id }) => id !== notice.id));
  return (
    <ErrorBoundary key={notice.id} fallback={() => <Skipped onSkip={remove} />}>
      <Notice
        notification={notice}
        onInteractWithNotification={() => {
          onCloseNotification();
          remove();
        }}
      />
    </ErrorBoundary>
  );
}

/** Makes way for the next notice where one can't be drawn. */
function Skipped({ onSkip }: { onSkip: () => void }) {
  const skip = useEffectEvent(onSkip);
  useEffect(() => skip(), []);
  return null;
}
