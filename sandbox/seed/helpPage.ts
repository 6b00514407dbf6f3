/*
 * Builds the help page in one language from lists that hold titles in both, names of pictures and
 * names of pages. Each entry becomes an item with its title, picture and address, and those of the
 * first two tabs also get the flag that their tab has. Nothing is kept between calls.
 */
import { picture } from '../pictures';
import type { Translated } from '../records/shop';

type Link = {
  title: Translated;
  /**
   * The name of a drawing in the help folder, without its ending.
   */
  picture: string;
  /** A page that the sandbox keeps for the outside world, in both languages. */
  page?: string;
  isOutside?: boolean;
};

const community: (Link & { isTroubleshooting?: boolean })[] = [
  {
    title: { en: 'Report a problem', ar: 'الإبلاغ عن مشكلة' },
    picture: 'problem',
    isTroubleshooting: true,
  },
  {
    title: { en: '5G near you', ar: 'شبكة 5G بالقرب منك' },
    picture: 'coverage',
    page: 'coverage',
  },
  {
    title: { en: 'Community', ar: 'المجتمع' },
    picture: 'community',
    page: 'community',
    isOutside: true,
  },
];

const support: (Link & { isChat?: boolean })[] = [
  { title: { en: 'Chat', ar: 'محادثة' }, picture: 'chat', isChat: true },
  { title: { en: 'Call us', ar: 'اتصل بنا' }, picture: 'call', page: 'call', isOutside: true },
  {
    title: { en: 'Complaint', ar: 'شكوى' },
    picture: 'complaint',
    page: 'complaint',
  },
];

const videos: Link[] = [
  {
    title: { en: 'Install an eSIM', ar: 'تثبيت الشريحة' },
    picture: 'video-esim',
    page: 'video-esim',
  },
  {
    title: { en: 'Share your data', ar: 'مشاركة البيانات' },
    picture: 'video-share',
    page: 'video-share',
  },
  {
    title: { en: 'Your line abroad', ar: 'خطك في السفر' },
    picture: 'video-roaming',
    page: 'video-roaming',
  },
];

/** The help page, whose pictures have full addresses. */
export const helpPage = (language: keyof Translated, contentServer: string) => {
  // The server is put in front of each path just as it stands, so no slash is added between them.
  const draw = (name: string) => ({
    renditions: picture(`help/${name}.svg`).renditions.map((rendition) => ({
      ...rendition,
      path: contentServer + rendition.path,
    })),
  });
  // The pages lie at the root of the server, so any path in contentServer is dropped here. An
  // address that isn't complete makes URL throw.
  const { origin } = new URL(contentServer);
  // An entry without a page, such as the chat, gets no address: its url is undefined, and so
  // absent from JSON.
  const addressOf = ({ page }: Link) => page && `${origin}/outside/pages/${page}-${language}.html`;
  // Videos don't go through this, as their items name the fields differently and always open
  // outside.
  const describe = (link: Link) => ({
    title: link.title[language],
    icon: draw(link.picture),
    url: addressOf(link),
    external: link.isOutside ?? false,
  });
  return {
    id: 'help',
    backgroundColor: '#FFFFFF',
    banner: draw('banner'),
    tabCommunity: {
      communityItemResource: community.map(({ isTroubleshooting = false, ...link }) => ({
        ...describe(link),
        isTroubleshooting,
      })),
    },
    tabSocial: {
      socialItemResource: support.map(({ isChat = false, ...link }) => ({
        ...describe(link),
        isChat,
      })),
    },
    tabHowTo: {
      howToItemResource: videos.map((video) => ({
        title: video.title[language],
        videoUrl: addressOf(video),
        thumbnail: draw(video.picture),
        openExternally: true,
      })),
    },
  };
};
