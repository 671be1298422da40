import { useState } from 'react';
import type { ReactNode } from 'react';

import { MKContainer } from '@/components/atoms/MKContainer';
import { useIsUserLoggedIn } from '@/session/hooks';

import { LoginInvitation } from '../accountTab/ShopperBlocks';
import { LoginModal } from '../login/LoginModal';

/** Links also lead guests to the screens of orders. */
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
