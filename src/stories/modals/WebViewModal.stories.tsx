import { constants } from '@/api/constants';
import { MKView } from '@/components/atoms/MKView';
import { WebViewModal as Modal } from '@/components/organisms/modals/WebViewModal';

import { useChangeStoryInput, useStoryInput } from '../browser/storyInputs';

export default { title: 'Modals' };

/** The open window lies over the inputs, so that it has to turn its own off. */
export const WebViewModal = () => {
  const visible = useStoryInput('visible', false);
  const changeInput = useChangeStoryInput();
  return (
    <MKView>
      <Modal
        mkModalProps={{ visible, onRequestClose: () => changeInput('visible', false) }}
        url={constants.tenant_url}
      />
    </MKView>
  );
};
