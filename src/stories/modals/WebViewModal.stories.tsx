import { constants } from '@/api/constants';
import { MKView } from '@/components/atoms/MKView';
import { WebViewModal as Modal } from '@/components/organisms/modals/WebViewModal';

import { useChangeStoryInput, useStoryInput } from '../browser/storyInputs';

export default { title: 'Modals' };

/** The open window covers the story's inputs, so closing it has to reset the input. */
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
