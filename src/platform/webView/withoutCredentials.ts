/** Gives an iframe ephemeral storage in browsers that support it. */
export const withoutCredentials: object = { credentialless: '' };
