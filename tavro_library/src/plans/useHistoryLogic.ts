/*
 * Derives the list of sections from the role in the session and remembers which one is open.
 * Titles are translated on each render, so they follow the translator that is passed in.
 */
import { useState } from 'react';
import type { Translate } from '../foundation/configuration/libraryConfig';
import { useSession } from '../foundation/session/sessionContext';
import { SessionProviderRoleEnum } from '../foundation/session/userSession';
import { HistoryCategoryEnum } from '../foundation/values/history';

const { USAGE, TRANSACTIONS, PLANS } = HistoryCategoryEnum;

export type HistorySection = typeof USAGE | typeof TRANSACTIONS | typeof PLANS;

/**
 * Being a Record over the sections, it fails to compile when a section is added without a title.
 */
const TITLES: Record<HistorySection, string> = {
  [USAGE]: 'historyPage.section.usage.title',
  [TRANSACTIONS]: 'historyPage.section.transactions.title',
  [PLANS]: 'historyPage.section.plansAddons.title',
};

/** The sections of the history. Who has yet to buy a line has payments alone. */
export function useHistoryLogic({ translator }: { translator: Translate }) {
  const { role } = useSession().session;
  const sections: readonly HistorySection[] =
    role === SessionProviderRoleEnum.INITIAL ? [TRANSACTIONS] : [USAGE, TRANSACTIONS, PLANS];
  // The first section is only the starting value; later renders keep what was selected.
  const [selected, setSelected] = useState(sections[0]);
  return {
    categories: sections.map((id) => ({
      id,
      isSelected: id === selected,
      title: translator(TITLES[id]),
    })),
    // Accepts any category, but one that this customer has no section for leaves the selection as
    // it was.
    handleChangeCategory: (id: HistoryCategoryEnum) =>
      setSelected((previous) => sections.find((section) => section === id) ?? previous),
  };
}
