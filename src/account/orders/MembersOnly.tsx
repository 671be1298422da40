import { useState } from 'react';
import type { ReactNode } from 'react';

import { MKContainer } from '@/components/atoms/MKContainer';
import { useIsUserLoggedIn } from '@/session/hooks';

import { LoginInvitation } from '../accountTab/ShopperBlocks';
import { LoginModal } from '../login/LoginModal';

/** Asks guests to log in, since links can lead them to the order screens too. */
export function MembersOnly({ children }: { children: ReactNode }) {
  const isMember = useIsUserLoggedIn();
  const [isLoginVisible, setIsLoginVisible] = useState(false);
  return (
    <>
      {isMember ? (
        children
      ) : (
        <MKContainer useDefaultPadX>
          <LoginInvitation onPress={() => setIsLoginVisible(true)} />
        </MKContainer>
      )}
      <LoginModal onRequestClose={() => setIsLoginVisible(false)} visible={isLoginVisible} />
    </>
  );
}
