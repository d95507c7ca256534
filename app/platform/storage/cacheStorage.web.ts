export { asyncStorage as cacheStorage } from './asyncStorage';
