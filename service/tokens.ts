import type {Demo} from './demo';

// Tokens carry their user and are not signed: a restart signs nobody out, and nothing here is worth stealing.

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
const createToken = (claims: object) => `${encode({alg: 'none', typ: 'JWT'})}.${encode(claims)}.`;

export interface Claims {
  user_id: string;
  orgId?: string;
  accessLevel?: string;
  exp: number;
}

export const readToken = (token: string): Claims | undefined => {
  try {
    return JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString()) as Claims;
  } catch {
    return undefined;
  }
};

export const createCustomToken = (uid: string) => createToken({uid});
export const uidOfCustomToken = (token: string) => (readToken(token) as {uid?: string} | undefined)?.uid;

export const LIFETIME = 3600;

export const createIdToken = (uid: string, {current, people}: Demo) => {
  const orgId = current.get(uid) || undefined;
  const time = Math.floor(Date.now() / 1000);
  return createToken({
    sub: uid,
    user_id: uid,
    iat: time,
    auth_time: time,
    exp: time + LIFETIME,
    firebase: {sign_in_provider: 'custom', identities: {}},
    phone_number: people.get(uid)?.phoneNumber,
    orgId,
    accessLevel: orgId && people.get(uid)?.memberships[orgId]?.accessLevel,
  });
};
