import Constants from 'expo-constants';

/** Where the server is when no setting says so. */
export type DefaultServer = () => string;

export const defaultServer: DefaultServer = () => {
  const developmentMachine = Constants.expoConfig?.hostUri?.replace(/(:\d+)?(\/.*)?$/, '');
  return `http://${developmentMachine ?? 'localhost'}:${process.env.EXPO_PUBLIC_SERVER_PORT || 4000}`;
};
