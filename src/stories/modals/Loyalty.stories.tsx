import { useState } from 'react';

import { MKButton } from '@/components/atoms/MKButton';
import { MKContainer } from '@/components/atoms/MKContainer';
import { MKInput } from '@/components/atoms/MKInput';
import { MKText } from '@/components/atoms/MKText';
import { useToggle } from '@/hooks/useToggle';
import { LoyaltyBirthdayModal } from '@/loyalty/modals/LoyaltyBirthdayModal';
import { LoyaltyRewardConfirmationModal as ConfirmationModal } from '@/loyalty/modals/LoyaltyRewardConfirmationModal';
import type { LoyaltyRedemptionOption } from '@/loyalty/requests';
import { useLoyaltyAPI } from '@/loyalty/useLoyaltyAPI';
import { useIsUserLoggedIn } from '@/session/hooks';

import { BRONZE_MEMBER, MOCK_REDEMPTIONS } from '../fixtures/loyalty';
import { makeStoryWithNavigation } from '../navigation/makeStoryWithNavigation';

export default { title: 'Modals' };

/** Redeeming works for members only: log in on another story first. */
function RewardTestBench() {
  const [reward, setReward] = useState<LoyaltyRedemptionOption>();
  const [code, setCode] = useState('');
  const { userDetails = BRONZE_MEMBER } = useLoyaltyAPI(useIsUserLoggedIn());
  return (
    <MKContainer pAllpx={20}>
      <MKButton mBpx={25} onPress={() => setReward(MOCK_REDEMPTIONS[0])} text="OPEN MODAL" />
      <MKInput label="Paste your copied code here" onChangeText={setCode} stateKey="copy_code" value={code} />
      <MKText color="gray101s" size={4} text="*Clipboard doesn't work on simulator" />
      <ConfirmationModal
        closeModal={() => setReward(undefined)}
        refetchUserDetails={() => {}}
        rewardData={reward}
        userDetails={userDetails}
      />
    </MKContainer>
  );
}

export const LoyaltyRewardConfirmationModal = makeStoryWithNavigation(
  [{ name: 'RewardHistoryScreen', component: RewardTestBench, options: { title: 'Reward History' } }],
  true,
);

function BirthdayTestBench() {
  const [isVisible, toggleVisibility] = useToggle();
  return (
    <MKContainer pAllpx={20}>
      <MKButton mBpx={25} onPress={() => toggleVisibility(true)} text="Open Modal" />
      <LoyaltyBirthdayModal
        closeModal={() => toggleVisibility(false)}
        message="If your birthday is within the next 30 days, your reward will be granted in delay, up to 30 days."
        refetchUserDetails={() => {}}
        visible={isVisible}
      />
    </MKContainer>
  );
}

export const BirthdayReward = makeStoryWithNavigation([
  { name: 'BirthdayReward', component: BirthdayTestBench, options: { title: 'Birthday Reward Story' } },
]);
