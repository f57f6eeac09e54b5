import {buildConfig} from '../buildConfig';
import {openAddress} from '../links';

/** What the support team sees of the person who writes. */
export interface ChatAttributes {
  name: string;
  phone: string;
  companies: {company_id: string; name: string}[];
  language_override?: string;
  custom_attributes: {accessLevel?: string};
}
type Visitor = Partial<ChatAttributes> & {userId?: string; pushToken?: string};

let visitor: Visitor = {};

/** The support team's messenger: a page that reads who writes from behind the "#", which goes to no server's log. */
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
  /** From now on nobody is known: before a sign-in, and after signing out. */
  registerVisitor: () => {
    visitor = {};
  },
  /** Opens the messenger, or with a text its composer, in which the text already stands. */
  open: (message?: string) =>
    openAddress(`${buildConfig.SUPPORT_CHAT_URL}#${encodeURIComponent(JSON.stringify({...visitor, message}))}`),
};
