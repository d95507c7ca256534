export { arePicturesLoading } from './awaitedPictures';
