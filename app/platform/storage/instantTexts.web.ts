import { pageTexts } from './pageTexts';

export const instantTexts = pageTexts('quick');
