interface Destination {
  route: string;
  /** The route's parameters as JSON. */
  params?: string;
  /** The account that is to open it. */
  uid?: string;
}

/** The link with which a push opens a screen of the app. */
export function navigationLink({ route, params, uid }: Destination) {
  const query = Object.entries({ route, route_params: params, spec_uid: uid });
  const parts = query.filter(([, value]) => value).map(([key, value]) => `${key}=${encodeURIComponent(value!)}`);
  return `kyvapp://app/navigation?${parts.join('&')}`;
}
