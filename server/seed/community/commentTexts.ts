/** A comment and an optional reply by the post's author. {a} and {b} are players in the picture. */
type Exchange = [comment: string, answer?: string];

/**
 * Paired with card posts and carousels, whose drafts carry the mood 'design'. A card post shows a
 * single player, so a line here may name {a} but not {b}. An entry without a second string is a
 * comment that gets no answer from the author.
 */
const design: Exchange[] = [
  ['The colours on this are unreal', 'Thank you! They took longer than the rest put together.'],
  ['How did you get that glow?', 'Two copies of the layer, blur the lower one. That’s the whole trick.'],
  ['Better than the official one, honestly', 'Don’t let them hear you 😄'],
  ['Could you do one for my club next?', 'It’s on the list!'],
  ['Straight onto my lock screen'],
  ['Clean. Not one thing too many.', 'You should have seen the first draft.'],
  ['I would open packs all night for this'],
  ['Is there a template for it?', 'Soon. I want to tidy the layers first.'],
  ['{a} has never looked better'],
  ['You get better with every post', 'That made my day.'],
  ['The lettering suits it so well'],
  ['Saving this for inspiration', 'Show me what you make of it!'],
  ['This should win the week 🏆'],
  ['Needs more pace, otherwise perfect', 'Everything needs more pace with you.'],
];

/**
 * Goes with reveal posts, where somebody shows what came out of a pack. The picture holds one
 * card, so {a} is the one placeholder these lines may use.
 */
const luck: Exchange[] = [
  ['Leave some luck for the rest of us', 'I waited two years for this, let me have it.'],
  ['Congratulations! I’m not jealous. Not at all.'],
  ['Keep. You’ll regret selling.', 'You’re right. I think. Ask me again tomorrow.'],
  ['Sell now, buy back in two weeks', 'The sensible answer, which I’ll ignore.'],
  ['I got a bronze keeper from the same pack', 'Every club needs one ❤️'],
  ['Which pack was it?', 'The small gold one, believe it or not.'],
  ['No way 😱'],
  ['Open mine for me, please', 'My rates are very reasonable.'],
  ['{a} carried me all last month. Enjoy!'],
  ['Buy a lottery ticket today'],
  ['And here I am, celebrating an 81'],
];

/**
 * Goes with duels and podiums, the two kinds of draft with more than one rival in the picture.
 * This is the one mood whose lines may use {b}. On a podium {a} and {b} are the first two of the
 * three players, and the third is left out of the talk, so a line such as “Heart says {a}, head
 * says {b}” works for both kinds.
 */
const choice: Exchange[] = [
  ['{a}, and I didn’t have to think', 'That was quick. Noted!'],
  ['{b} all day. Look at the passing.', 'That’s what keeps pulling me back.'],
  ['Depends on who plays next to them', 'Nobody good, sadly.'],
  ['Used both. {a} feels quicker than the card says.'],
  ['{b} is cheaper and does the same job', 'My coin balance thanks you.'],
  ['Why choose at all?', 'Have you seen my budget?'],
  ['Heart says {a}, head says {b}'],
  ['Whichever you pick will be injured by Tuesday', 'Painfully true.'],
  ['{b} scored four against me yesterday, so I’m not over it'],
  ['People sleep on {a}. Always have.'],
  ['Brave call. I respect it.', 'Someone had to say it.'],
];

/**
 * Goes with quote posts. The lines react to the sentence or its lettering and not to the player
 * beside it, so they need no placeholder.
 */
const saying: Exchange[] = [
  ['Needed this today', 'Rough weekend? Same here.'],
  ['Sending it to my whole team'],
  ['Printing this for the clubhouse', 'Send a photo when it’s up!'],
  ['My coach says the same, only louder'],
  ['Simple and true'],
  ['Lovely type on this one', 'Tried nine fonts and went back to the first.'],
  ['I’ll remember this for exactly one match'],
];

/**
 * Remarks about a whole team. They name no player and no formation, so they hold for whatever
 * line-up is shown. None of the drafters sets this mood, because a draft is about players and not
 * about a stored squad.
 */
const squad: Exchange[] = [
  ['Solid 8. A better keeper makes it a 9.', 'The keeper stays. We’ve been through a lot.'],
  ['That midfield is beautiful'],
  ['Copied, thank you very much', 'Tell me how it goes!'],
  ['How does it hold up against two strikers?', 'Ask me something else.'],
  ['I would swap the full backs first', 'Next on the list, once I have coins.'],
  ['Played against something like this yesterday. Horrible. Well done.'],
  ['So much pace down the sides 🔥'],
  ['What did it cost in the end?', 'More than I told myself it would.'],
  ['Finally a squad that doesn’t look like all the others', 'That was the idea!'],
  ['Who takes the free kicks?', 'Whoever shouts first.'],
];

/**
 * Goes with shared player cards and also with throwbacks. A line therefore has to make sense under
 * this season's card as well as under one from years ago, and may name {a} only.
 */
const player: Exchange[] = [
  ['{a} is the first name on my team sheet'],
  ['Great for an hour, then needs a lie-down', 'So do I, to be fair.'],
  ['Worth every coin', 'Good to hear, thanks.'],
  ['Feels much smoother than the stats suggest'],
  ['Didn’t work for me, but I may be the problem', 'Give it ten more games. It clicks.'],
  ['The weak foot is better than it looks'],
  ['Waiting for the price to drop a little more'],
  ['Eighty games together and not one bad one'],
  ['Perfect for a counter-attacking side', 'Exactly how I play.'],
  ['Wins everything in the air. No idea how.'],
  ['Best value in the league right now'],
];

/**
 * The keys are the moods. A draft names one of them to say which conversations suit its picture,
 * so renaming a key means changing the drafters too.
 */
export const exchanges = { design, luck, choice, saying, squad, player };

/**
 * Derived from the keys above, so a new list becomes a valid mood by being added there, and a
 * misspelt mood in a draft fails the type check.
 */
export type Mood = keyof typeof exchanges;

/** Replies of a third person in a thread. */
export const asides = [
  'Came here to say this',
  'Agreed 👏',
  'Ha, same',
  'I was wondering that too',
  'You two should start a podcast',
  'Taking notes',
];

/**
 * These carry no placeholder and mention nothing in the picture, so any of them fits any post,
 * whatever its mood.
 */
export const shortPraise = [
  'Love this',
  'Brilliant 👏',
  'So good',
  'Class',
  'More of these please',
  '🔥🔥',
  'Top work',
];

/** Comments on the post "{a} or {b}?". The replies to the first one are `debateReplies`. */
export const debateComments = [
  '{a}, because football is played with the head and {b} has never once looked up',
  '{b}. Next question.',
  'I have 300 games with {a} and I’m still finding new things',
  '{b} won me a cup in the 119th minute. That’s a debt for life.',
  'On a wet Tuesday? {a}.',
  'Whoever tracks back. So neither.',
  '{a} for the league, {b} for the cup',
  'My dog is called {b}, so I’m biased',
  'The small numbers favour {a}: balance, reactions, composure',
  'The small numbers have never scored a goal. {b}.',
  'Asked my nan. She says {a} has kind eyes.',
  '{b}, purely for the celebration',
  'I changed my answer twice while typing. {a}.',
  'For life? Then whoever’s younger.',
  '{a} makes everyone else better. That’s the whole case.',
  'Team {b} reporting for duty',
  'This question has ended friendships',
  '{a}, and please make the card purple',
  'Only here for the comments 🍿',
  '{b} does one thing, but what a thing',
  'I sold both to buy a centre back. Ask me how it went.',
  '{a} never has a bad game. {b} has bad games and legendary ones.',
  'Give me the legendary ones, then. {b}.',
  'Flipped a coin, got {a}, felt disappointed. So {b}.',
  'As a goalkeeper I would like both to retire',
  '{a}. I won’t be explaining myself.',
  'Whichever one my opponent doesn’t have',
  'Has anyone tried them together? It’s chaos. I recommend it.',
  '{b} by a bootlace',
  'I make it about even so far. We need a replay.',
  'Late to this, but obviously {a}',
  'Read every answer and now I’m less sure than before',
];

/**
 * The order matters, because the lines answer one another: “At least six” makes sense only after
 * “How many of them on purpose?”, which in turn needs the eleven assists before it. The first one
 * picks up the claim in the first debate comment that {b} never looks up. There are 8 replies and
 * 32 debate comments, which together make the 40 comments that community.test.ts looks for on one
 * post, so adding or removing a line in either list affects that test.
 */
export const debateReplies = [
  'You don’t need to look up when you’re already past everyone',
  'And then what? Cross it to the car park?',
  'Eleven assists last month, I’ll have you know',
  'How many of them on purpose?',
  'At least six',
  'This is the best thread of the week',
  'I’m making popcorn, do carry on',
  'You’re both getting a card, just to keep the peace',
];
