export {browserLocalPersistence as authPersistence} from 'firebase/auth';
