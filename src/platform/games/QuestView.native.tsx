import { useImperativeHandle } from 'react';
import type { QuestViewProps } from './questViewProps';

/** The operator's quest. No kit that draws it is to be had, so nothing is shown. */
export function QuestView({ ref }: QuestViewProps) {
  useImperativeHandle(ref, () => ({ reload: () => {} }));
  return null;
}
