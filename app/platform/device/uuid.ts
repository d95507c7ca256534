import { randomUUID } from 'expo-crypto';

/** A random (version 4) UUID in lower case. */
export type NewUuid = () => string;

export const newUuid: NewUuid = () => randomUUID().toLowerCase();
