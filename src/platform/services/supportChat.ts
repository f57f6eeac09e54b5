import {buildConfig} from '../buildConfig';
import {openAddress} from '../links';

/** What the support team sees about the person who writes to them. */
export interface ChatAttributes {
  name: string;
  phone: string;
  companies: {company_id: string; name: string}[];
  language_override?: string;
  custom_attributes: {accessLevel?: string};
}
type Visitor = Partial<ChatAttributes> & {userId?: string; pushToken?: string};

let visitor: Visitor = {};

/** The support team's messenger is a web page. Its address names the user behind a "#": that part reaches no server. */
export const supportChat = {
  registerUser: async (userId: string) => {
    visitor = {userId};
  },
  update: async (attributes: ChatAttributes) => {
    visitor = {...visitor, ...attributes};
  },
  /** Lets replies reach the phone as notifications. */
  sendPushToken: async (pushToken: string) => {
    visitor = {...visitor, pushToken};
  },
  /** Forgets the user. Called before a sign-in and after a sign-out. */
  registerVisitor: () => {
    visitor = {};
  },
  /** Opens the messenger. With a message, that is already written for the user to send. */
  open: (message?: string) =>
    openAddress(`${buildConfig.SUPPORT_CHAT_URL}#${encodeURIComponent(JSON.stringify({...visitor, message}))}`),
};
