export { lastingStorage as cacheStorage } from './lastingStorage';
