import type { LoadGoogleSignIn } from './types';

export const loadGoogleSignIn: LoadGoogleSignIn = async () => {
  const { GoogleSignin, statusCodes } = await import('@react-native-google-signin/google-signin');
  return {
    statusCodes,
    GoogleSignin: {
      configure: options => GoogleSignin.configure(options),
      hasPlayServices: () => GoogleSignin.hasPlayServices(),
      async signIn() {
        const response = await GoogleSignin.signIn();
        if (response.type === 'success') return response.data;
        const code = statusCodes.SIGN_IN_CANCELLED;
        throw Object.assign(new Error('The user cancelled the sign-in.'), { code });
      },
      signOut: () => GoogleSignin.signOut(),
      revokeAccess: () => GoogleSignin.revokeAccess(),
    },
  };
};
