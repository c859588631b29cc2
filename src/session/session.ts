import { loginAndLink, loginOrNavigateToLinking } from './accountLinking';
import { init } from './init';
import { logout } from './logout';
import { onLoginSuccess } from './onLoginSuccess';
import { onRegisterSuccess, register, resetPassword } from './registration';
import { directLogin, login, loginAsGuest, loginWithOTP, loginWithWebAuthProvider } from './signIn';
import { onLoginFailed } from './signInOutcome';
import { updateAuthorisationToken } from './updateAuthorisationToken';

/** The app's single entry point for starting, changing and ending a session. */
export const session = {
  init,
  login,
  directLogin,
  onLoginSuccess,
  onLoginFailed,
  loginOrNavigateToLinking,
  loginAndLink,
  loginAsGuest,
  loginWithOTP,
  loginWithWebAuthProvider,
  register,
  onRegisterSuccess,
  resetPassword,
  logout,
  updateAuthorisationToken,
};
