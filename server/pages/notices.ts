/*
 * Writes the terms, the privacy policy and the credits in the same form as the guides, so that
 * articleRoutes serves both alike. Nothing here depends on the settings. The support address and
 * most font names come from other modules, while the rest is fixed text, which has to be changed
 * by hand when the server stores something new or uses other material.
 */
import { allFonts, LAST_RESORT_FACE } from '../../app/editor/model/fonts/fontTable.ts';
import { SUPPORT_ADDRESS } from '../mail/StoredEmails.ts';
import type { Articles } from './articles.ts';

/**
 * Makes readable font names for the credits, once at load. LAST_RESORT_FACE contributes the part
 * before its first hyphen, and the Set drops families that occur twice. The pattern matches the
 * empty spot between a small letter and a capital or digit, so a space is added and no letter is
 * lost: BarlowCondensed becomes Barlow Condensed. The first lookbehind skips the spot right after
 * Jet at the start of a name, so JetBrainsMono would become JetBrains Mono, not Jet Brains Mono.
 * Sorting comes last, so it orders the names as they are shown.
 */
const fontNames = [
  ...new Set(['BarlowCondensed', LAST_RESORT_FACE.split('-')[0]!, ...allFonts.map(({ family }) => family)]),
]
  .map((family) => family.replace(/(?<!^Jet)(?<=[a-z])(?=[A-Z\d])/g, ' '))
  .sort();

/**
 * The footer in layout.ts links to all three paths, so renaming one here breaks that link on the
 * pages with the shared layout. articleRoutes spreads these after the guides, so if a path were in
 * both, the notice would win. Links to other sites are full addresses, which articles.test.ts
 * doesn't follow: it requests those that start with a slash.
 */
export const notices: Articles = {
  '/terms': () => ({
    title: 'Terms of Service',
    lead: 'The few rules that keep Kovira a good place.',
    sections: [
      {
        title: 'What you make is yours',
        text: "By posting it you let this server keep it and show it to others. Images, designs and templates that you share with the community may be used in other people's posts.",
      },
      {
        title: 'Play fair',
        text: 'Upload only what you have the right to share. No harassment, hate, spam or pretending to be somebody else. You can report and block anyone who breaks these rules, and the person running this server may remove their content or account.',
      },
      {
        title: 'It is a game',
        text: 'Coins, cards, packs and prices have no value outside Kovira and cannot be exchanged for money.',
      },
      {
        title: 'No guarantee',
        text: `Kovira is provided as is. The person running this server can shut it down or erase its data at any time. Send questions to ${SUPPORT_ADDRESS}.`,
      },
    ],
  }),

  '/privacypolicy': () => ({
    title: 'Privacy Policy',
    lead: 'Everything this server knows about you is stored in one folder on the computer it runs on. None of it is passed on.',
    sections: [
      {
        title: 'What we store',
        text: 'Your email address, a hash of your password, your profile, and what you make and do: posts, pictures, squads, chats, likes, follows, reports, feedback, and how long you looked at a post. Also your language, the app version and an ID for each device you use. In a browser, a cookie remembers your guest account.',
      },
      {
        title: 'Who sees it',
        text: 'Other users see your profile and what you publish, but never your email address. A chat is shown only to its members. Accounts made through Apple, Google or Facebook are test accounts here, and anyone can open them. An uploaded file can be opened by anyone who has its address. The person running this server can read all of it, except your password.',
      },
      {
        title: 'Usage and crash reports',
        text: 'The app sends them only if it was built with an address to send them to. By default it has none.',
      },
      {
        title: 'Leaving',
        text: "Delete Account immediately removes your login, profile, content and files. Images you added to the library or to a card design stay, because other people's work may use them.",
      },
    ],
  }),

  '/credits': () => ({
    title: 'Credits',
    lead: 'Faces, cards and stadiums are drawn by Kovira itself, and show no real person. The rest we owe to these people.',
    sections: [
      {
        title: 'Emblems',
        text: 'Icons by game-icons.net authors, recolored and set into crests, badges and stickers.',
        links: [
          ['game-icons.net', 'https://game-icons.net'],
          ['License: CC BY 3.0', 'https://creativecommons.org/licenses/by/3.0/'],
        ],
      },
      {
        title: 'Flags and icons',
        text: 'From two open collections.',
        facts: [
          ['country-flag-icons', 'MIT'],
          ['Eva Icons', 'MIT'],
        ],
      },
      {
        title: 'Fonts',
        text: `By their project authors: ${fontNames.join(', ')}. Most include only the letters that Kovira's languages need.`,
        links: [
          ['SIL Open Font License 1.1', 'https://openfontlicense.org'],
          ['Luckiest Guy and Roboto Condensed: Apache 2.0', 'https://www.apache.org/licenses/LICENSE-2.0'],
        ],
      },
      {
        title: 'Emoji',
        text: 'The emoji in the editor are Twemoji, by its authors, converted to a font.',
        links: [['License: CC BY 4.0', 'https://creativecommons.org/licenses/by/4.0/']],
      },
      {
        title: 'Image tools',
        text: 'Small models cut people and things out of photos and enlarge pictures.',
        facts: [
          ['Selfie segmentation, from human-models', 'Apache 2.0'],
          ['The body of NanoDet, from human-models', 'Apache 2.0'],
          ['ESRGAN Slim, from UpscalerJS', 'MIT'],
        ],
      },
    ],
  }),
};
