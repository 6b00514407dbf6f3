/** Games of the partner, each with the card that advertises it. */
export const games = [
  {
    id: 'GAME-1',
    type: 'quest',
    title: { en: 'Star hunt', ar: 'صيد النجوم' },
    description: {
      en: 'Find a star every day and win data.',
      ar: 'اعثر على نجمة كل يوم واربح بيانات.',
    },
    label: { en: 'Play', ar: 'العب' },
  },
  {
    id: 'GAME-2',
    type: 'single',
    title: { en: 'Block tower', ar: 'برج المكعبات' },
    description: { en: 'How high can you build?', ar: 'إلى أي ارتفاع يمكنك البناء؟' },
    label: { en: 'Play', ar: 'العب' },
  },
];
