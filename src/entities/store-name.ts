/**
 * Gives a store's name as a constant that imports nothing.
 */
export const STORE_NAME = 'core';
