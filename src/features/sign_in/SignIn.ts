import type { AppSpace } from '../../app/AppSpace';
import type { RequestError } from '../../ground/requests';
import { Session } from '../../ground/session';
import { UserProfileModel } from '../mine/UserProfileModel';

/** Turns a code into an account that shows. Until it does, nothing of the account stays on the phone. */
export class SignIn {
  private session: Session | null = null;
  private isAbandoned = false;

  constructor(private readonly appSpace: AppSpace) {}

  /** Completes with what to tell the person when it fails. */
  run(mobile: string, code: string) {
    const end = this.tryCode(mobile, code);
    this.appSpace.userSpaces.forEach(({ session }) => session.deferRefusals(end));
    return end;
  }

  /** The person has gone back, and does not want the account to show after all. */
  abandon() {
    this.isAbandoned = true;
    this.forget();
  }

  private async tryCode(mobile: string, code: string) {
    try {
      return await this.enter(mobile, code);
    } catch (error) {
      this.forget();
      return (error as RequestError).code === 'AuthenticationFailed' ? '验证码错误' : '登录失败，请稍后重试';
    }
  }

  private async enter(mobile: string, code: string) {
    const { appContext, userSpaces } = this.appSpace;
    const tokens = userSpaces.map(({ session }) => session.token);
    const session = await Session.login({ mobile, code }, { appContext, isWanted: () => !this.isAbandoned });
    // An account can have several numbers.
    const shown = this.appSpace.userSpaces.find(({ uid }) => uid === session.uid);
    if (shown) {
      // Who has signed in since has the newer token.
      if (tokens.includes(shown.session.token)) await shown.session.renewToken(session.token);
      return '此账号已登陆';
    }

    this.session = session;
    if (this.isAbandoned) {
      this.forget();
      return null;
    }
    // Whether the first questions are asked depends on the profile, so it must be there before the account shows.
    const profile = new UserProfileModel({ session });
    await profile.load();
    if (!this.isAbandoned) await this.appSpace.joinUserSpace(session, { profile });
    return null;
  }

  private forget() {
    const { session, appSpace } = this;
    this.session = null;
    if (!appSpace.userSpaces.some((shown) => shown.session === session)) void session?.destroy();
  }
}
