interface Belongings {
  packs?: readonly unknown[] | null;
  rewards?: readonly unknown[] | null;
  quizEntersLeft?: number | null;
}

/** The numbers on the squads and profile tabs. Undefined hides a badge, 0 would not. */
export function tabBadges(user: Belongings | null | undefined, entryRestorable: boolean) {
  const squads = (user?.quizEntersLeft ?? 0) + (entryRestorable ? 1 : 0);
  const profile = (user?.packs?.length ?? 0) + (user?.rewards?.length ?? 0);
  return { squads: squads > 0 ? squads : undefined, profile: profile > 0 ? profile : undefined };
}
