/**
 * Defines the members of the seeded community: 60 regulars written out by hand, followed by 60
 * quiet members put together from lists of first names. Both are turned into the same shape at
 * load time, and their position in the lists gives them their ids, from user-1 to user-120.
 * Regulars have to come first, because the quiet members continue their numbering and borrow their
 * nations. Since everything follows from position, inserting or moving a name shifts the ids of
 * those after it.
 */
export interface Person {
  /**
   * Unique across both groups, because the quiet members start counting where the regulars stop.
   */
  id: string;
  /**
   * For regulars this is also the key by which the tests match a sign-in account to a person, so a
   * renamed regular has to be renamed there as well. Capitals are allowed, as in KofiBuilds.
   */
  username: string;
  name: string;
  /**
   * Comes from the 'w' or 'm' of the row for a regular, and from the list the name stands in for a
   * quiet member.
   */
  woman: boolean;
  /** The spelling of the nation table. */
  nation: string;
  /**
   * Empty for quiet members, so code that shows it has to cope with having no text.
   */
  bio: string;
}

/**
 * A row is a tuple to keep one person on one line. The labels are only for reading, and the order
 * of the values is what counts: username and name are both strings, so swapping them would pass
 * the type check.
 */
type Regular = [username: string, name: string, sex: 'w' | 'm', nation: string, bio: string];

// Sorted by activity: the first people have the most posts and followers.
// prettier-ignore
const regularRows: Regular[] = [
  ['mara_cards', 'Mara Lindqvist', 'w', 'Sweden', 'Card designer by night, left back on Sundays. Requests are open.'],
  ['tiki_tomas', 'Tomás Ferreiro', 'm', 'Spain', 'Forty passes, no shot. I regret nothing.'],
  ['KofiBuilds', 'Kofi Amankwah', 'm', 'Ghana', 'A new squad every Friday. Full chemistry or it does not count.'],
  ['noor_scouts', 'Noor El Hamdi', 'w', 'Morocco', 'I find them before they cost anything.'],
  ['packluck_pete', 'Pete Harrowell', 'm', 'England', 'The name is ironic.'],
  ['yuna_draws', 'Yuna Morisaki', 'w', 'Japan', 'Illustrator. Far too many opinions about gradients.'],
  ['dario_dieci', 'Dario Vellutini', 'm', 'Italy', 'The number ten is not dead, he is just resting.'],
  ['bia_golaco', 'Bia Nogueiral', 'w', 'Brazil', 'Five-star skills, two-star finishing.'],
  ['der_libero', 'Jonas Wehrkamp', 'm', 'Germany', 'Clean sheets and spreadsheets.'],
  ['elodie_onze', 'Élodie Marchenay', 'w', 'France', 'Eleven cards, one idea. Usually the wrong one.'],
  ['marketmo', 'Mo Daramola', 'm', 'Nigeria', 'Buy on Sunday, sell on Thursday, sleep never.'],
  ['sanne_keeps', 'Sanne Verhoek', 'w', 'Netherlands', 'Member of the goalkeepers’ union.'],
  ['kuba_kontra', 'Kuba Zielarski', 'm', 'Poland', 'Low block, long ball, three points.'],
  ['lu_gambeta', 'Lucía Arrechea', 'w', 'Argentina', 'Mate, tactics and late-night packs.'],
  ['silverstar_sam', 'Sam Okoro-Hale', 'm', 'England', 'Silver cards only. Yes, on purpose.'],
  ['ines_edits', 'Inês Carvalhal', 'w', 'Portugal', 'Making the cards I wish they would release.'],
  ['emre_press', 'Emre Yaldız', 'm', 'Turkey', 'We press from the car park.'],
  ['retro_rory', 'Rory MacAuliffe', 'm', 'Scotland', 'Nothing has been the same since season 12.'],
  ['freja_fc', 'Freja Holmgaard', 'w', 'Denmark', 'Coach of an under-11 side, and of this lot.'],
  ['nico_volante', 'Nico Baigorri', 'm', 'Uruguay', 'Here for the holding midfielders.'],
  ['awa_wings', 'Awa Ndiongue', 'w', 'Senegal', 'Pace is a personality.'],
  ['statsbyluka', 'Luka Brežan', 'm', 'Croatia', 'I read the small numbers so you don’t have to.'],
  ['jiwoo_pitch', 'Jiwoo Han', 'w', 'Korea Republic', 'Up at four for the late kick-off.'],
  ['chuy_chilena', 'Chuy Landeros', 'm', 'Mexico', 'Every cross is an overhead kick if you believe.'],
  ['halfspace_hal', 'Hal Brennick', 'm', 'United States', 'Will explain the half-space at parties.'],
  ['aoife_away', 'Aoife Tierney', 'w', 'Republic of Ireland', 'Away days and bargain defenders.'],
  ['matteo_muro', 'Matteo Scarlini', 'm', 'Italy', 'A 1-0 is the perfect score.'],
  ['lotte_links', 'Lotte Vandaele', 'w', 'Belgium', 'Still misses the green links.'],
  ['rafa_rabona', 'Rafa Quintanal', 'm', 'Colombia', 'No weak foot, no problem.'],
  ['sindre_sub', 'Sindre Vollan', 'm', 'Norway', 'Best in the last twenty minutes.'],
  ['olena_offside', 'Olena Hrytsai', 'w', 'Ukraine', 'Referee at the weekend. Be nice.'],
  ['boxtobox_ben', 'Ben Attewell', 'm', 'Wales', 'Runs all day, achieves little.'],
  ['camille_cf', 'Camille Aubrac', 'w', 'France', 'False nine, true fan.'],
  ['thiago_trivela', 'Thiago Maranhense', 'm', 'Brazil', 'Outside of the boot only.'],
  ['leni_legt_auf', 'Leni Aschauer', 'w', 'Austria', 'Assists over goals.'],
  ['yassine_yards', 'Yassine Belkadi', 'm', 'Algeria', 'Shoots from thirty yards. Every time.'],
  ['tess_tactics', 'Tess Warrick', 'w', 'Australia', 'Three at the back and no fear.'],
  ['pavel_panenka', 'Pavel Doubrava', 'm', 'Czech Republic', 'Straight down the middle.'],
  ['nadia_nutmeg', 'Nadia Sherif', 'w', 'Egypt', 'Mind your legs.'],
  ['gus_groundhop', 'Gus Pellinger', 'm', 'England', '71 grounds and counting.'],
  ['vale_volea', 'Valentina Urrutia', 'w', 'Chile', 'First touch optional.'],
  ['hugo_hybrid', 'Hugo Sarmento', 'm', 'Portugal', 'Five leagues, one squad.'],
  ['milica_mid', 'Milica Radan', 'w', 'Serbia', 'Win the middle, win the match.'],
  ['bram_bench', 'Bram Oosterling', 'm', 'Netherlands', 'My bench would beat your eleven.'],
  ['zoe_zonal', 'Zoé Bellerive', 'w', 'Canada', 'Zonal marking apologist.'],
  ['andile_assist', 'Andile Mokwena', 'm', 'South Africa', 'The pass before the pass.'],
  ['eleni_extra', 'Eleni Stavrinou', 'w', 'Greece', 'Extra time is my time.'],
  ['reto_rotates', 'Reto Camenisch', 'm', 'Switzerland', 'Has never named the same side twice.'],
  ['kaisa_corner', 'Kaisa Lehmus', 'w', 'Finland', 'Set pieces win leagues.'],
  ['serge_sweeps', 'Serge Ekambi', 'm', 'Cameroon', 'Sweeper keeper, nervous wreck.'],
  ['paula_pivote', 'Paula Encinar', 'w', 'Spain', 'Two touches, always.'],
  ['finn_fodder', 'Finn Rademaker', 'm', 'Germany', 'Proud owner of eleven 83-rated keepers.'],
  ['ioana_invert', 'Ioana Brădet', 'w', 'Romania', 'Full backs belong in midfield.'],
  ['ren_rondo', 'Ren Takamine', 'm', 'Japan', 'Always the one in the middle.'],
  ['ola_overlap', 'Ola Wierzba', 'w', 'Poland', 'On your outside!'],
  ['dev_derby', 'Dev Raghunath', 'm', 'India', 'Collects derby-day cards.'],
  ['shanice_sprint', 'Shanice Bellamy', 'w', 'Jamaica', '90 pace or bench.'],
  ['marek_manager', 'Marek Hrubý', 'm', 'Slovakia', 'Wears a suit for cup finals.'],
  ['iris_icons', 'Iris Halloran', 'w', 'New Zealand', 'Saving up for one icon since spring.'],
  ['tobi_topbins', 'Tobi Adeyanju', 'm', 'Nigeria', 'New here. Show me your best card.'],
];

/** Members who read, like and rarely comment. Without them the ranks below 60 would be empty. */
const quietNames = {
  w: 'Alba Anouk Carys Chiara Dana Edda Esme Farah Greta Hana Ida Jade Kira Lina Maja Mina Nele Nia Orla Pia Rosa Sara Suvi Tara Thea Uma Vera Wren Yara Zara',
  m: 'Aldo Arne Basil Cem Ciro Dani Eli Enzo Femi Gil Hakim Ivo Joel Kai Lars Leon Milo Nils Omar Otis Piet Quin Remy Saul Teo Ugo Vito Wim Xabi Zeno',
};
/**
 * Endings that turn a first name into a username. They are handed out in turn and start over after
 * nine: the first name, Alba, becomes alba_fc, and the tenth, Hana, becomes hana_fc. The first
 * names must therefore stay distinct, because the same name nine places apart would give the same
 * username twice.
 */
const quietHandles = ['_fc', '_utd', '10', '_on_the_ball', '7', '_plays', '_xi', '99', '_in_goal'];

/**
 * Ids count from 1 while the index counts from 0, so the first row becomes user-1 and the sixtieth
 * user-60. New regulars are best added at the end: a row in the middle renumbers everybody below
 * it and also changes which nations the quiet members get.
 */
export const regulars: Person[] = regularRows.map(([username, name, sex, nation, bio], index) => ({
  id: `user-${index + 1}`,
  username,
  name,
  woman: sex === 'w',
  nation,
  bio,
}));

/**
 * The women come first, then the men, in the order of the keys above. With 60 regulars, Alba at
 * index 0 becomes user-61 and Zeno at index 59 becomes user-120. The nation is taken from a
 * regular, seven places further on each time: Anouk at index 1 gets that of the eighth regular,
 * Brazil, and Hana at index 9 lands on 63 % 60 = 3, Morocco. As 7 and 60 share no divisor, the 60
 * quiet members use each regular's nation once, so both groups have the same mix of nations.
 */
export const quietMembers: Person[] = Object.entries(quietNames)
  .flatMap(([sex, names]) => names.split(' ').map((name) => ({ name, woman: sex === 'w' })))
  .map(({ name, woman }, index) => ({
    id: `user-${regulars.length + index + 1}`,
    username: name.toLowerCase() + quietHandles[index % quietHandles.length],
    name,
    woman,
    nation: regulars[(index * 7) % regulars.length]!.nation,
    bio: '',
  }));

/**
 * Regulars lead, so the place in this list matches the number in the id: the person at index 60 is
 * user-61.
 */
export const people: Person[] = [...regulars, ...quietMembers];
