import { useCallback, useState } from 'react';
import type { ReactNode } from 'react';

import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKText } from '@/components/atoms/MKText';
import { AddressBookModal } from '@/components/organisms/modals/AddressBookModal';
import type { BookedAddress } from '@/components/organisms/modals/AddressBookModal';
import { AutofillModal } from '@/components/organisms/modals/AutofillModal';
import { CNPrivacyTACModal } from '@/components/organisms/modals/CNPrivacyTACModal';

export default { title: 'Kit/AddressModals' };

const Stage = ({
  children,
}: {
  children: (isOpen: boolean, close: (said?: string) => void) => ReactNode;
}) => {
  const [isOpen, setIsOpen] = useState(false);
  const [said, setSaid] = useState('');
  const close = (answer?: string) => {
    setIsOpen(false);
    if (answer) setSaid(answer);
  };
  return (
    <MKContainer justifyContent="center" pAllpx={20}>
      <MKButton onPress={() => setIsOpen(true)} text="Open" />
      <MKText text={said} />
      {children(isOpen, close)}
    </MKContainer>
  );
};

const makeAddress = (id: string, firstName: string, rest: Partial<BookedAddress> = {}): BookedAddress => ({
  id,
  firstName,
  lastName: 'Lee',
  addressLine1: '1 Main Street',
  city: { name: 'Boston' },
  state: { name: 'Massachusetts' },
  zipCode: '02108',
  phone: '617 555 0100',
  country: { name: 'United States' },
  ...rest,
});

const ADDRESSES = [
  makeAddress('1', 'Ann'),
  makeAddress('2', 'Ben', {
    addressLine2: 'Flat 12, the door behind the yard, where the ivy grows over the bell',
  }),
  makeAddress('3', 'Cara', { city: { name: 'London' }, state: null, zipCode: 'N1 9GU' }),
  makeAddress('4', '小明', { addressLine1: '南京东路100号', city: { name: '上海' } }),
];

const Book = ({ initial }: { initial: BookedAddress[] }) => {
  const [addresses, setAddresses] = useState(initial);
  const [isDeleting, setIsDeleting] = useState(false);
  const answer = () => new Promise(resolve => setTimeout(resolve, 1000));
  const book = {
    addresses,
    status: 'success' as const,
    isDeleting,
    refresh: async () => void (await answer()),
    deleteAddresses: async (ids: string[]) => {
      setIsDeleting(true);
      await answer();
      setIsDeleting(false);
      setAddresses(current => current.filter(({ id }) => !ids.includes(id)));
    },
  };
  return (
    <Stage>
      {(isOpen, close) => (
        <AddressBookModal
          book={book}
          isVisible={isOpen}
          onAddressPress={position => close(`Address ${position}`)}
          onRequestClose={close}
        />
      )}
    </Stage>
  );
};

export const AddressBook = () => <Book initial={ADDRESSES} />;
export const EmptyAddressBook = () => <Book initial={[]} />;

const STREETS = ['1 Main Street, Boston', '10 Main Street, Boston', '100 Main Street, Springfield'];

export const Autofill = () => {
  const [found, setFound] = useState<{ label: string }[]>();
  const lookUp = useCallback((text: string) => {
    const data = STREETS.filter(street => street.includes(text)).map(label => ({ label }));
    setTimeout(() => setFound(text.length < 3 ? undefined : data), 800);
  }, []);
  const getSections = (text: string) =>
    found
      ? [
          { title: 'SUGGESTIONS', data: found },
          { title: 'ENTERED ADDRESS', data: [{ label: text }] },
        ]
      : [];
  return (
    <Stage>
      {(isOpen, close) => (
        <AutofillModal
          getSections={getSections}
          navTitle="Address"
          onChangeTextCallback={lookUp}
          onItemPress={({ label }) => close(label)}
          onRequestClose={close}
          placeholder="Start typing your address"
          stateKey="addressLine1"
          visible={isOpen}
        />
      )}
    </Stage>
  );
};

export const Consent = () => (
  <Stage>
    {(isOpen, close) => (
      <CNPrivacyTACModal
        onAgreePress={() => close('Agreed')}
        onDisagreePress={() => close('Disagreed')}
        onRequestClose={close}
        visible={isOpen}
      />
    )}
  </Stage>
);
