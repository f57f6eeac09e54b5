import {useCallback, useEffect, useState} from 'react';
import {useOnAppForeground} from '@/common/hooks/useOnAppForeground';
import {showToast} from '@/core/toast';
import {getContacts, type Contact} from '@/platform/contacts';
import {hasPermission, requestPermission} from '@/platform/permissions';

type Permission = 'undetermined' | 'authorised' | 'denied';

const reason = {
  title: 'Contact access permission',
  message: 'Rostiva needs access to your contact book',
};

/** Asks for access to the phone's contact book, and returns the people in it. */
export const useContactBook = () => {
  const [permission, setPermission] = useState<Permission>('undetermined');
  const [isLoading, setIsLoading] = useState(true);
  const [contacts, setContacts] = useState<readonly Contact[]>([]);

  const open = useCallback(async (isAllowed: Promise<boolean>, failure: string) => {
    setIsLoading(true);
    try {
      const isGranted = await isAllowed;
      setPermission(isGranted ? 'authorised' : 'denied');
      if (isGranted) setContacts(await getContacts());
    } catch {
      showToast(failure);
    }
    setIsLoading(false);
  }, []);
  useEffect(() => void open(requestPermission('contacts', reason), 'Cannot access contact book'), [open]);

  // the user may come back from the phone's settings, where they have given access
  useOnAppForeground(() => {
    if (permission === 'denied') void open(hasPermission('contacts'), 'Cannot access contact book');
  });
  return {
    permission,
    isLoading,
    contacts,
    askAgain: () => void open(requestPermission('contacts'), 'Undefined contact book permissions'),
  };
};
