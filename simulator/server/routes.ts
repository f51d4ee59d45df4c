import type { Account } from '../world/Accounts';
import { Refusal, type Answer } from './answers';
import type { ApiRequest } from './ApiRequest';

export type ParameterNames<Path> = Path extends `${string}:${infer Name}/${infer Rest}`
  ? Name | ParameterNames<Rest>
  : Path extends `${string}:${infer Name}`
    ? Name
    : never;

export interface Call<Names extends string = string> extends ApiRequest {
  params: Record<Names, string>;
  /** The body as it came, for what is no JSON. */
  bytes: Buffer;
  /** Whose bearer token the request carries. */
  account?: Account;
}

export interface Route {
  method: string;
  path: RegExp;
  answer: (call: Call) => Answer | Promise<Answer>;
}

/** Matches a path such as '/articles/:id', and names its parts. */
export const pathPattern = (path: string) => new RegExp(`^${path.replace(/:(\w+)/g, '(?<$1>[^/]+)')}$`);

/** A route such as 'GET /api/articles/:id' that asks for no sign-in. */
export function anyone<Address extends string>(
  address: Address,
  answer: (call: Call<ParameterNames<Address>>) => Answer | Promise<Answer>,
): Route {
  const [method = '', path = ''] = address.split(' ');
  return { method, path: pathPattern(path), answer };
}

/** A route for people who are signed in; below ':uid' lie the resources of that account alone, unless told otherwise. */
export function signedIn<Address extends string>(
  address: Address,
  answer: (call: Call<ParameterNames<Address>> & { account: Account }) => Answer,
  isOpenTo = (account: Account, uid: string) => account.uid === uid,
) {
  return anyone(address, (call) => {
    const { account, params }: Call = call;
    if (!account) throw new Refusal(401, 'Unauthorized', 'The bearer token is missing or unknown');
    if (params.uid !== undefined && !isOpenTo(account, params.uid))
      throw new Refusal(403, 'Forbidden', "This is another account's");
    return answer({ ...call, account });
  });
}
