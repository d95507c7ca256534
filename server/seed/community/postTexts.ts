// {a}, {b} and {c} are the players in the picture. {rating}, {position} and {club} belong to {a}.
// {friend} is another member. Players may be women or men, so no text says "he" or "she".

/** A post's text and the headline or quotation in its picture. */
type Captioned = [text: string, inPicture: string];

/**
 * For posts with one card, so the only player a text can name is {a}. The second string goes into
 * the scene just as it stands, so a headline must not contain a placeholder. The last entry has an
 * empty text on purpose that the list allows: such a post consists of its picture alone.
 */
export const cardTexts: Captioned[] = [
  ['Spent the whole evening on this {a} concept. Worth it? #carddesign', 'Concept'],
  ['{a} deserves a special card after that weekend, so I made one. #concept', 'Player of the week'],
  ['First try with the new light effects. Be gentle. #carddesign #wip', 'First look'],
  ['Requested by @{friend}: {a}, the way the card should have looked all along.', 'By request'],
  ['Nobody talks about {a}. Let’s keep it that way until I’ve bought one. #hiddengem', 'Hidden gem'],
  ['My entry for this round. Three drafts, two coffees, one {a}. #cardclash', 'Card Clash'],
  ['Two hundred games with {a} today. Never selling. #clublegend', 'Club legend'],
  ['If {club} had a hall of fame, this would hang by the door.', 'Hall of fame'],
  ['{rating} overall is an insult and I’ll be taking no questions. #underrated', 'Underrated'],
  ['Kept it simple this time: one colour, one light, one {a}. #carddesign', 'Less is more'],
  ['Hat-trick in the final, so {a} gets the poster treatment. #matchday', 'Hat-trick hero'],
  ['Remade the first card I ever posted. A year of practice shows, I hope. #remake', 'Remastered'],
  ['The armband goes to {a}. The dressing room has been informed.', 'Captain'],
  ['New wallpaper. Take it if you like it, it’s yours. #wallpaper', 'Matchday'],
  ['Scouting note: {a}, {position}, {club}. Better than the price says. #scouting', 'Scout report'],
  [
    '@{friend} said I couldn’t make {a} look good in this design. Your move. #cardclash',
    'Challenge accepted',
  ],
  ['Came off the bench in the 88th minute and won it. Again. #supersub', 'Super sub'],
  ['Welcome to the club, {a}. Please be better than the last four. #newsigning', 'New signing'],
  ['Couldn’t sleep, made a card.', 'After hours'],
  ['', 'In form'],
];

export const revealTexts = [
  'I SCREAMED. The neighbours came round. {a}! #packluck',
  'Last pack of the night and out walks {a}. Going to bed a winner. #packluck',
  'Forty packs of nothing, and then this. #packluck #finally',
  'My little sister pressed the button. She opens all my packs from now on. #packluck',
  'Saw the flag, saw the position, stopped breathing. {a}, {rating}.',
  'Keep or sell? I’ve changed my mind six times since breakfast. #market',
  'From the free pack. The FREE one. Sorry, @{friend}. #packluck',
  'Opened on the bus. Had to celebrate in complete silence.',
  'Doesn’t fit my squad at all, so now I’m building a new squad. #packluck',
  'Third {a} this month. Is somebody trying to tell me something?',
  'Saved my rewards for five weeks. Patience pays, who knew. #rewards',
  'I was about to give up on packs for good. Well played.',
  'Exactly the {position} I needed. This never happens to me. #packluck',
  'Birthday pack! Better than what my brother got me.',
];

/**
 * The first string is the post's text, the second the sentence drawn in the picture next to the
 * player. Only the first may use placeholders, because the quotation is put into the scene
 * unchanged. Each pair is drawn together, so a caption can refer to its own quotation, as the one
 * about defenders does with “Nil is a beautiful number”.
 */
export const quoteTexts: Captioned[] = [
  ['Putting this up above my desk. #motivation', 'Talent gets you the ball. Work gets it back.'],
  ['What I imagine {a} says at half-time.', 'Two down is just a better story.'],
  ['For everyone who lost in extra time today. #matchday', 'There is always another kick-off.'],
  ['My whole philosophy in one line. #tactics', 'The ball never gets tired. Let it run.'],
  ['Trying out some lettering. Too much? #carddesign', 'Play the pass nobody else has seen.'],
  ['@{friend}, this one is about you.', 'You miss every shot. Keep taking them.'],
  ['Monday mood.', 'First to training, last to complain.'],
  ['My old coach said this every single week. #grassroots', 'Look up before the ball arrives.'],
  ['A reminder before the weekend. #motivation', 'Win quietly. Lose briefly.'],
  ['Made this for our changing room. #grassroots', 'Eleven of us. One idea.'],
  ['Defenders, this is our anthem.', 'Nil is a beautiful number.'],
  ['Rain, wind, nine players, won 3-2. #sundayleague', 'Nobody remembers the weather.'],
];

/**
 * Both {a} and {b} are available, in the order in which the cards are drawn. “Same position, very
 * different ideas” fits because `rivals` puts players in the favourite's position ahead of the
 * others. Lines that name nobody leave it to the picture to show who is meant.
 */
export const duelTexts = [
  '{a} or {b}? I only have the coins for one. #whowins',
  'Settle an argument between me and @{friend}: {a} or {b}?',
  'The numbers say {a}. My heart says {b}. #whowins',
  'Ten games with each. One of them is staying, and it’s not who I expected. #review',
  'Cup final, one place left in the side. Who starts? #whowins',
  '{a} against {b}. No fence-sitting in the comments, please.',
  'Same position, very different ideas about football. #tactics',
  'Unpopular opinion: {b} is the better card and it’s not close. #hottake',
  'Swapped {a} for {b} last night. Tell me I did the right thing.',
  'Head to head, round two. Last week’s vote was a scandal. #whowins',
  'You get one of them for the rest of the season. Choose.',
  'Side by side they’re closer than I thought. #scouting',
];

/**
 * The only list that may use {c}, since a podium is the one draft made with three rivals. {a} is
 * the first card passed to the scene, which is why “{a} takes it by four votes” names that player
 * as the winner. The headlines stay free of placeholders.
 */
export const podiumTexts: Captioned[] = [
  ['My three of the month: {a}, {b}, {c}. Who did I forget? #top3', 'Best of the month'],
  ['Three cards that play far above their rating. #hiddengem #top3', 'Better than they look'],
  ['The three I least want to see in the other team. #top3', 'Nightmare opponents'],
  ['You voted, I counted. {a} takes it by four votes. #cardclash', 'Your vote'],
  ['Start one, bench one, sell one. Go. #whowins', 'Start, bench, sell'],
  ['Most fun I’ve had this season, in order. #review', 'Pure fun'],
  ['My shopping list, if the market ever calms down. #market', 'Wish list'],
  ['{c} on the podium will upset @{friend}, which is half the reason. #hottake', 'No arguments'],
  ['End of season awards at my club. There was cake.', 'Club awards'],
  ['Watch these three. You heard it here first. #scouting', 'Ones to watch'],
];

/**
 * Written for a set of several pictures, where {a} is the player on the first one. “Three
 * signings” counts on the carousel drafter choosing exactly three players, so a change to that
 * number has to be made here too.
 */
export const carouselTexts = [
  'A whole set this time. Swipe, and tell me which one to print. #carddesign',
  'Everything I made this week. {a} took the longest. #weekinreview',
  'Three signings, one very empty wallet. #newsigning',
  'Couldn’t pick one, so you get them all. #cardclash',
  'The spine of my team, card by card. #squadgoals',
  'Your requests, part two. More on Sunday! #carddesign',
];

/**
 * For posts that share a player's card. They have no headline, so the drafter wraps the drawn
 * string in a list before passing it on. The lines speak of prices, stats and experience with the
 * card and not of artwork, and can use everything known about {a}, but no second player.
 */
export const playerTexts = [
  'Thirty games in: {a} is the real thing. Calm on the ball, never out of position. #review',
  'Has anyone tried {a}? The stats look too good for the price. #scouting',
  'Best {position} I’ve used this season, and I’ve used far too many.',
  'Price is dropping. I would wait until Thursday, then pounce. #market',
  '@{friend}, here’s the {position} you were looking for.',
  'Which chemistry style for {a}? I keep going back and forth.',
  'Slow for ten yards, unstoppable after that. #review',
  'I owe {a} an apology. I was not familiar with your game.',
  'Links with half my squad and costs less than my bench. #hiddengem',
  'Rated {rating}, plays like 99 whenever it’s against me.',
  'Sold {a} last week. Biggest mistake of my managerial career. #market',
  'The pride of {club}. That’s all, that’s the post.',
];

/**
 * For throwbacks, whose player comes from the veterans and never from this season's stars.
 * {season} is the season of the card shown, and no other list uses it. “Season {season}” supplies
 * the word itself, so the value has to be the bare season.
 */
export const retroTexts: Captioned[] = [
  ['Season {season}. If you faced this card, you still have the nightmares. #throwback', 'Throwback'],
  ['Found my old club from season {season}. {a}, I’ve missed you. #throwback', 'Old friend'],
  ['They don’t make cards like this any more. #throwback #carddesign', 'Classic'],
  ['{a} was my first big signing. I saved for a month. #throwback', 'Where it began'],
];

/**
 * For posts that show a line-up. {squad} appears in this list only, and `wordsAbout` does not
 * provide it, nor {friend}, so whoever fills these texts has to add both. {a} is the first of the
 * players passed along, and the quotation marks around the squad's name are already part of the
 * text.
 */
export const squadTexts = [
  'Meet “{squad}”. Rate it out of ten, and be honest. #squadgoals',
  'Finally happy with this one. Give it two days. #squadgoals',
  'Built the whole thing around {a}. No regrets so far.',
  'One upgrade left in the budget. Where would you spend it? #squadhelp',
  'Eight wins in a row with “{squad}”. Not touching anything.',
  'New formation, same old defending. #tactics',
  'Took three evenings to get the chemistry right. Copy away! #squadgoals',
  '@{friend}, this is what you’re up against on Saturday.',
  'On paper it shouldn’t work. On the pitch it mostly doesn’t. I love it.',
  'Something’s missing in midfield and I can’t see what. #squadhelp',
];

/**
 * A fixed line without placeholders, so it can be used as it stands, whoever is in the film. The
 * tests expect at least one post with a video.
 */
export const VIDEO_TEXT = 'Filmed it this time, because nobody believed me about the last one. #packluck';
/**
 * Speaks only of the picture and names no player, so nothing has to be filled in.
 */
export const LOST_PICTURE_TEXT = 'From my old phone. I hope the picture survived the move.';
/**
 * Needs two players, and the debate comments must be filled with the same two in the same order.
 * Otherwise the arguments for {a} and {b} would name people the question never mentioned, or
 * credit the wrong one.
 */
export const debateText =
  'The big one: {a} or {b}, for the rest of your life? Make your case below, best answer gets a card made. #whowins #cardclash';
