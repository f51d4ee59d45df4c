import { SignInBackground } from '../../common/img/SignInBackground';

/** The background of the sign-in screens. */
export const Bg = SignInBackground;
