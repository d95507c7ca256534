/*
 * Holds the name and description of the weekly reward in each language, from which weeklyReward
 * takes one set, English by default. The description is a function because the rank stands inside
 * the sentence.
 */
import type { LanguageTag } from '../../app/i18n/languageTags.ts';

const english = {
  name: 'Weekly reward',
  description: (rank: number) => `Your squad finished the week ranked #${rank}.`,
};

/**
 * A language tag without an entry, or an entry without both fields, is a type error.
 */
export const weeklyRewardTexts: Record<LanguageTag, typeof english> = {
  en: english,
  ru: {
    name: 'Награда недели',
    // The ending suits any number: 1-м, 2-м, 23-м.
    description: (rank) => `Ваша команда закончила неделю на ${rank}-м месте.`,
  },
  it: {
    name: 'Premio settimanale',
    description: (rank) => `La tua squadra ha chiuso la settimana al ${rank}º posto.`,
  },
  pl: {
    name: 'Nagroda tygodnia',
    description: (rank) => `Twój zespół zakończył tydzień na ${rank}. miejscu.`,
  },
  pt: {
    name: 'Recompensa semanal',
    description: (rank) => `Sua equipe terminou a semana em ${rank}º lugar.`,
  },
  de: {
    name: 'Wochenbelohnung',
    description: (rank) => `Dein Team hat die Woche auf Platz ${rank} beendet.`,
  },
  fr: {
    name: 'Récompense de la semaine',
    description: (rank) => `Votre équipe a terminé la semaine à la place n° ${rank}.`,
  },
  es: {
    name: 'Recompensa semanal',
    description: (rank) => `Tu equipo terminó la semana en el puesto ${rank}.`,
  },
  nl: {
    name: 'Weekbeloning',
    description: (rank) => `Je team is deze week op plaats ${rank} geëindigd.`,
  },
};
