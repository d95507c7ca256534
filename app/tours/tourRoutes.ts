/*
 * `feedback` takes no parameters; `tutorial` can be opened with or without a `type`.
 */
import { route } from '../core/navigation/feature';

export const tourRoutes = {
  feedback: route(),
  tutorial: route<{ type?: string } | undefined>(),
};
