import type {Demo} from './demo';
import {placeOf} from './demo/staff';

// Tokens carry their user, so that a restart signs nobody out. They are not signed: nothing here is worth stealing.

const encode = (value: object) => Buffer.from(JSON.stringify(value)).toString('base64url');
const createToken = (claims: object) => `${encode({alg: 'none', typ: 'JWT'})}.${encode(claims)}.`;

interface Claims {
  user_id?: string;
  orgId?: string;
  exp?: number;
  /** Only in a custom token. */
  uid?: string;
}

export const readToken = (token: string): Claims => {
  try {
    return JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString()) as Claims;
  } catch {
    return {};
  }
};

/** Reads a valid ID token from a header, whatever stands before it: the user, and the organisation that it names. */
export const readIdToken = ({people}: Demo, header = '') => {
  const {user_id: userId = '', orgId = '', exp = 0} = readToken(header.replace(/^\w+ /, ''));
  return people.has(userId) && exp * 1000 > Date.now() ? {userId, orgId} : undefined;
};

export const createCustomToken = (uid: string) => createToken({uid});

export const LIFETIME = 3600;

export const createIdToken = (uid: string, demo: Demo) => {
  const person = demo.people.get(uid);
  const place = placeOf(demo, person?.organisationId, uid);
  const time = Math.floor(Date.now() / 1000);
  return createToken({
    sub: uid,
    user_id: uid,
    iat: time,
    auth_time: time,
    exp: time + LIFETIME,
    firebase: {sign_in_provider: 'custom', identities: {}},
    phone_number: person?.profile.phoneNumber,
    orgId: place?.organisationId,
    accessLevel: place?.accessLevel,
  });
};
