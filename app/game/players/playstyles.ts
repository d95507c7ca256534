/** Without a `plusEffect`, the Plus form has the same description as the plain one. */
type Playstyle = readonly [name: string, effect: string, plusEffect?: string];

/**
 * A row is read by place: name, plain effect, Plus effect. The name is also the key in
 * `playstyles`, so renaming "Rapid" changes "Rapid Plus" with it, and a lookup by the old name
 * finds undefined. Names must be unique across all the lists, not just within one, because
 * Object.fromEntries keeps the last value of a repeated key and reports nothing.
 */
const passing: Playstyle[] = [
  [
    'Incisive Pass',
    'Through balls find the gap more often and arrive in the runner’s stride.',
    'Through balls split the tightest back line and curl right into the runner’s stride.',
  ],
  [
    'Pinged Pass',
    'Ground passes travel faster and stay easy to control.',
    'Ground passes fizz across the pitch at top speed and still stick to the receiver’s boot.',
  ],
  [
    'Long Ball Pass',
    'Lofted passes fly truer and are harder to cut out.',
    'Lofted passes drop on a teammate from any distance, too fast and too high to cut out.',
  ],
  [
    'Tiki Taka',
    'Short first-time passes stay accurate, even from an awkward angle.',
    'Short first-time passes hardly ever go astray, with a backheel when there is no time to turn.',
  ],
  [
    'Whipped Pass',
    'Crosses come in with more pace, bend and accuracy.',
    'Crosses are whipped in with fierce pace and bend, and land just where the striker wants them.',
  ],
];

/**
 * Both descriptions are plain strings to the compiler. If they are swapped in a row, the code
 * still compiles and the plain form shows the Plus text.
 */
const shooting: Playstyle[] = [
  [
    'Chip Shot',
    'Lifts the ball over an advancing keeper sooner and more accurately.',
    'Lifts the ball over the keeper in an instant and drops it just under the bar.',
  ],
  [
    'Finesse Shot',
    'Placed shots bend more and find the corner more often.',
    'Placed shots leave the boot quickly and bend into the far corner, even from outside the box.',
  ],
  [
    'Power Header',
    'Headers at goal carry more force and are better aimed.',
    'Headers at goal fly as hard as a shot and rarely miss the target.',
  ],
  [
    'Power Shot',
    'Needs less of a wind-up for a full-blooded shot and hits it harder.',
    'Unleashes a full-blooded shot with hardly any wind-up, at a speed few keepers can follow.',
  ],
  [
    'Dead Ball',
    'Free kicks and corners have more pace, bend and accuracy.',
    'Free kicks and corners dip and swerve viciously and go almost exactly where they are aimed.',
  ],
];

/**
 * The row order shows in both exports. In `playstyles` the plain names of a family come first and
 * its Plus names after them: "First Touch" to "Trickster", then "First Touch Plus" to "Trickster
 * Plus". The family itself is not exported, so moving a row to another list changes its place but
 * not its text.
 */
const ballControl: Playstyle[] = [
  [
    'First Touch',
    'Brings difficult passes under control and moves off sooner.',
    'Kills any pass dead and is away with the ball in the same movement.',
  ],
  [
    'Flair',
    'Flicks and showy passes and shots come off more often.',
    'Flicks and showy passes and shots are as reliable as the simple ones.',
  ],
  [
    'Press Proven',
    'Keeps the ball close at a jog and shields it well under pressure.',
    'Keeps the ball glued to the boot at a jog and holds off even the strongest markers.',
  ],
  [
    'Rapid',
    'Runs faster with the ball and overhits it less when sprinting.',
    'Runs at full speed with the ball and almost never overhits it when sprinting.',
  ],
  [
    'Technical',
    'Dribbles faster under close control and turns more precisely.',
    'Dribbles at great speed under close control and takes wide turns without slowing down.',
  ],
  [
    'Trickster',
    'Knows flicks and feints that other players cannot pull off.',
    'Has the whole bag of flicks and feints, and sidesteps a defender with ease.',
  ],
];

/**
 * The type annotation lets the compiler count the strings of a row: one without an effect, or with
 * a fourth text, is an error. Inferred as string[], both would pass.
 */
const defending: Playstyle[] = [
  [
    'Block',
    'Stretches further to get in the way of shots and passes.',
    'Throws everything in the way of shots and passes, and stops far more of them.',
  ],
  [
    'Bruiser',
    'Wins more shoulder-to-shoulder challenges by sheer strength.',
    'Overpowers almost any opponent in a shoulder-to-shoulder challenge.',
  ],
  [
    'Intercept',
    'Reaches further to cut out a pass and keeps the ball more often.',
    'Cuts out passes that seem out of reach and nearly always keeps the ball.',
  ],
  [
    'Jockey',
    'Shadows an attacker faster and breaks into a sprint sooner.',
    'Shadows the quickest attackers step for step and breaks into a sprint at once.',
  ],
  [
    'Slide Tackle',
    'Slides in more cleanly and can stop the ball close by.',
    'Slides in cleanly from much further away and comes up with the ball.',
  ],
  [
    'Anticipate',
    'Times standing tackles well and gives away fewer fouls.',
    'Times standing tackles perfectly and comes away with the ball at the feet.',
  ],
];

/**
 * A new row needs no other edit, since its Plus key is built from the name: "Trivela" also yields
 * "Trivela Plus". Write the name without the suffix, or the table gets a key that ends in "Plus
 * Plus" and the list of plain names gets a Plus form.
 */
const physical: Playstyle[] = [
  [
    'Acrobatic',
    'Volleys more accurately and will try a scissor kick.',
    'Volleys with great accuracy and turns the most awkward cross into an overhead kick.',
  ],
  [
    'Aerial',
    'Jumps higher and holds firm in a duel in the air.',
    'Towers over opponents and wins nearly every duel in the air.',
  ],
  [
    'Trivela',
    'Passes and shoots with the outside of the boot when the angle calls for it.',
    'Passes and shoots with the outside of the boot as accurately as with the inside.',
  ],
  [
    'Relentless',
    'Tires more slowly and recovers more at half-time.',
    'Hardly tires at all and is still sharp in the last minute of extra time.',
  ],
  [
    'Quick Step',
    'Gets up to speed faster from a standing start.',
    'Explodes from a standing start and leaves a marker behind within a few strides.',
  ],
  [
    'Long Throw',
    'Throw-ins travel further and with more pace.',
    'Throw-ins reach the heart of the penalty area, as dangerous as a corner.',
  ],
];

/**
 * The first four rows have no third string, so `plusEffect` is undefined and the plain effect is
 * used again: "Rush Out" and "Rush Out Plus" have the same text. The last two rows have a text for
 * each form.
 */
const goalkeeping: Playstyle[] = [
  ['Far Throw', 'Starts a counter-attack with a throw that reaches distant teammates.'],
  ['Footwork', 'Gets a foot to low shots from close range more often.'],
  ['Cross Claimer', 'Comes for more crosses and punches clear those that cannot be caught.'],
  ['Rush Out', 'Leaves the line faster to beat an attacker to a through ball.'],
  [
    'Far Reach',
    'Dives further to keep out shots from outside the box.',
    'Dives at full stretch to claw even the best long shots out of the top corner.',
  ],
  [
    'Quick Reflexes',
    'Reacts sooner to shots from inside the box.',
    'Reacts in a flash to shots from inside the box, even at point-blank range.',
  ],
];

/**
 * Both exports are built from this list and in this order, so a new family has no effect until it
 * is added here. The 34 rows become 68 keys in `playstyles`, two for each name.
 */
const families = [passing, shooting, ballControl, defending, physical, goalkeeping];

/** Descriptions by name. The key for the Plus form of "Rapid" is "Rapid Plus". */
export const playstyles: Readonly<Record<string, string>> = Object.fromEntries(
  families.flatMap((family) => [
    ...family.map(([name, effect]) => [name, effect]),
    ...family.map(([name, effect, plusEffect]) => [`${name} Plus`, plusEffect ?? effect]),
  ]),
);

/**
 * flat() removes one level only, so the tuples stay whole and the name can be taken from each. The
 * result runs from "Incisive Pass" to "Quick Reflexes", with the goalkeeper's playstyles at the
 * end.
 */
export const plainPlaystyles: readonly string[] = families.flat().map(([name]) => name);
