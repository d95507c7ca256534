const ProfileQueryType = { CurrentUser: 0, UserById: 1, UserByUserName: 2 } as const;

export interface ProfileParams {
  id: string;
  username: string;
  queryType: (typeof ProfileQueryType)[keyof typeof ProfileQueryType];
}

export function makeProfileParams({ id, username }: { id: string; username: string }): ProfileParams {
  return { id, username, queryType: ProfileQueryType.UserById };
}

export function makeProfileParamsFromUsername(name: string): ProfileParams {
  return { id: '', username: name.replace(/^@/, ''), queryType: ProfileQueryType.UserByUserName };
}
