/*
 * Invents names that suit a nation. Each group of nations shares a stock of first names, surname
 * stems and surname endings, and a name is put together from one random word of each. The same
 * table decides which nations footballers can come from, so that none is picked without names.
 */
import type { Random } from '../../base/Random.ts';

/**
 * The names shared by a group of nations. The words are kept in one string each, separated by
 * single spaces; a double space would add an empty word.
 */
interface Tongue {
  /**
   * Ids as strings, as footballers store them. Each belongs in one group, because the search stops
   * at the first that has it.
   */
  nations: string[];
  firstNames: string;
  /**
   * Capitalised, as a surname starts with its stem.
   */
  stems: string;
  /**
   * Written in lower case and joined without a space or hyphen. The number of stems times the
   * number of endings limits the surnames: five stems and four endings give 20, and footballers
   * must not share one.
   */
  endings: string;
}

// Surnames consist of a stem and an ending. They sound realistic but belong to nobody in particular. Avoid
// pairs that form a common real surname: with a common first name, that would be the name of a real person.
// prettier-ignore
const tongues: Tongue[] = [
  { nations: ['14', '42', '95'], firstNames: 'Alfie Callum Corey Dexter Elliot Finley Jonah Lewis Miles Owen Rory Theo Toby Wesley', stems: 'Alder Brack Cald Ember Fern Garn Hol Kest Lark Marl Pem Stan Thistle Wex Arken Bram Cran Dun Elms Farn Harb Nether Oller Rush Sel Whit', endings: 'combe croft dale shaw wick worth bury ford mere stead' },
  { nations: ['18'], firstNames: 'Adrien Bastien Clément Enzo Florian Gaël Léandre Loïc Maël Noé Rémi Sacha Yanis', stems: 'Bel Cham Dor Fal Gran Lor Mor Ros Ser Tal Ver Aumer Bour Cor Dal Gour Jour Mar Pel Sour Vil', endings: 'daine lieu nac quet sier vaux cieux nois teau zac' },
  { nations: ['45', '52', '56', '60', '83'], firstNames: 'Adrián Bruno Darío Gael Iker Ismael Joaquín Lisandro Mateo Nahuel Rubén Tomás Unai', stems: 'Alva Bena Carra Esca Galo Mira Olme Quinta Sola Torre Urda Zama Arri Bara Cala Ferna Lara Monta Peña Riva Sando Villa', endings: 'cedo dero lán nedo rejo rós zón bral gués jano' },
  { nations: ['38', '54'], firstNames: 'Afonso Caio Davi Duarte Heitor Ítalo Leandro Murilo Otávio Renan Tiago Vasco', stems: 'Alme Barra Cava Figa Mora Noga Quira Sara Teva Vala Ara Bela Corda Gama Lapa Pira Rama Sena', endings: 'deira lhães lim ndes nho ral çal tão' },
  { nations: ['21', '4', '47'], firstNames: 'Anton Emil Fabian Finn Henrik Jannik Lasse Lennart Malte Moritz Nils Til', stems: 'Alten Birken Eschen Falken Grün Hagen Kessel Linden Mohn Tann Ahorn Dorn Erlen Hasel Quell Raben Ulmen Weiden', endings: 'auer brink feld hoff rath rieder eck loh' },
  { nations: ['27'], firstNames: 'Alessio Dario Elia Ettore Fabrizio Gioele Mattia Nicolò Samuele Tommaso Valerio', stems: 'Bar Cal Fer Gal Mar Pal Ros San Tor Ver Bol Fol Mor Sor Tar Zan', endings: 'dazzo denti lucchi macci tesi vetti bieri gnoli' },
  { nations: ['34', '7'], firstNames: 'Bram Daan Jelle Joris Koen Lars Milan Ruben Sem Stijn Thijs', stems: 'Aalder Brede Hoog Kool Maas Wester Wilde Zand', endings: 'beek donk horst kamp straten' },
  { nations: ['36', '13', '46'], firstNames: 'Aksel Eskil Isak Jesper Magnus Mikkel Sindre Søren Viggo', stems: 'Bjørk Fjell Lyng Myrk Ravn Rønne Tjern', endings: 'gaard heim skar sund tind' },
  { nations: ['37'], firstNames: 'Bartek Igor Kacper Maksym Oskar Szymon Tymon Wiktor', stems: 'Brzoz Dębor Jawor Modrz Sosn Wierzb', endings: 'ecki ewicz iński owiak' },
  { nations: ['10', '51'], firstNames: 'Andrej Bojan Dino Fran Jakov Lovro Roko Vid', stems: 'Bran Drag Jas Lub Tom Zor', endings: 'arević ešić oljić ušić' },
  { nations: ['48'], firstNames: 'Alp Baran Doruk Efe Kaan Mert Ozan Yiğit', stems: 'Ayaz Bora Çam Kor Tan Yel', endings: 'doruk kanat sırma yamaç' },
  { nations: ['129', '97', '111'], firstNames: 'Adil Anas Ilyas Marwan Nabil Rayan Sami Zakaria', stems: 'Bel Ben Bou Ta Zer', endings: 'dahni fessi mizar touhal' },
  { nations: ['136', '108'], firstNames: 'Abdou Bakary Cheikh Issa Lamine Malick Oumar Seydou', stems: 'Ba Dia Kou Ndo Sa Tou', endings: 'kassa lité moro ndé' },
  { nations: ['133'], firstNames: 'Ayo Chidi Dayo Emeka Kene Obinna Segun Tunde', stems: 'Ade Eze Ibe Oko Olu', endings: 'dike kanmi rinde wolu' },
  { nations: ['163'], firstNames: 'Haruto Itsuki Kaito Minato Ren Riku Sota Yuma', stems: 'Aki Hoshi Kaze Sora Tsuki Yuki', endings: 'gawa mori shiro zaki' },
];

/**
 * Every nation appears once, so a group with five nations comes up more often than a group with
 * one. The list has 31 entries.
 */
export const namedNations = tongues.flatMap((tongue) => tongue.nations);

/**
 * Names may repeat between calls. The caller has to reject surnames that are already taken.
 */
export function inventName(random: Random, nation: string): { first: string; last: string } {
  // Throws if no group has the nation, so a nation used for a league or as an exporter must be in
  // the table.
  const { firstNames, stems, endings } = tongues.find((tongue) => tongue.nations.includes(nation))!;
  const oneOf = (words: string) => random.pick(words.split(' '));
  // Takes three draws from the generator: first name, stem, ending. The stem Alder and the ending
  // combe make Aldercombe.
  return { first: oneOf(firstNames), last: oneOf(stems) + oneOf(endings) };
}
