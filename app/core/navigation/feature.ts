import type { RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

import type { RouteParams, ScreenName } from './navigate';

/** Only the type matters: it holds the parameters of the route. */
export interface Route<Params> {
  params?: [Params];
}

/** Declares a route in a feature's table. With `| undefined` the parameters may be left out. */
export const route = <Params extends object | undefined = undefined>(): Route<Params> => ({});

export interface ScreenProps<Name extends ScreenName> {
  navigation: NativeStackNavigationProp<RouteParams>;
  route: Omit<RouteProp<RouteParams, Name>, 'params'> & { params: RouteParams[Name] };
}

/** A feature's screens: one for each of its routes, taking that route's parameters. */
export type ScreensOf<Routes> = {
  [Name in keyof Routes]: Name extends ScreenName ? ComponentType<ScreenProps<Name>> : never;
};
