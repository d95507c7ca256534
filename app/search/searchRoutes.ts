import { route } from '../core/navigation/feature';

export const searchRoutes = {
  searchRoot: route(),
};
