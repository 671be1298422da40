import { PureComponent } from 'react';

import type { AlertProps } from '@/components/organisms/alert/slice';
import { codePushTexts } from '@/localization/texts/codePushTexts';
import { untilCheckoutIsLeft, untilPaid } from '@/navigation/payingShopper';
import { IOS } from '@/platform/device';
import { updates } from '@/platform/updates';
import type { UpdateStatus } from '@/platform/updates/types';

import { UpdateBanner } from './UpdateBanner';

type Props = { userIsPastOnboarding: boolean; setAlertProps: (props: AlertProps) => void };
type State = {
  /** An update has begun to arrive during this run. */
  updateInProgress: boolean;
  /** An installed update that has not been offered yet, or is being offered. */
  pendingUpdate: { isReady: boolean; isMandatory: boolean };
};

const NOTHING_PENDING = { isReady: false, isMandatory: false };
/** Android restarts into a clean screen when the banner has gone first. */
const ANDROID_RESTART_DELAY = 600;

/** The listener without the store. Updates that arrive during onboarding are offered afterwards. */
export class XCodePushListener extends PureComponent<Props, State> {
  state: State = { updateInProgress: false, pendingUpdate: NOTHING_PENDING };

  /** Every way out of this alert restarts the app. */
  alertForMandatoryUpdate = () => {
    this.setState({ pendingUpdate: NOTHING_PENDING }, () =>
      this.props.setAlertProps({
        disableCloseX: true,
        title: codePushTexts.title,
        subtitle: codePushTexts.mandatoryUpdateMessage,
        buttonProps: { text: codePushTexts.installUpdate },
        onRequestClose: this.restartApp,
      }),
    );
  };

  handleCompletedUpdate = async () => {
    const update = await updates.getPendingUpdate().catch(() => undefined);
    if (!update?.description) return;
    await untilCheckoutIsLeft();
    const isMandatory = update.description.toLowerCase().includes('mandatory');
    this.setState({ pendingUpdate: { isReady: true, isMandatory } });
  };

  codePushStatusDidChange = (status: UpdateStatus) => {
    if (status === 'downloading') this.setState({ updateInProgress: true });
    if (status === 'installed') void this.handleCompletedUpdate();
  };

  restartApp = () => {
    if (IOS) {
      void updates.restart();
      return;
    }
    this.setState({ updateInProgress: false });
    setTimeout(() => void updates.restart(), ANDROID_RESTART_DELAY);
  };

  dismissOptionalUpdate = () => this.setState({ pendingUpdate: NOTHING_PENDING });

  componentDidUpdate() {
    const { isReady, isMandatory } = this.state.pendingUpdate;
    if (isReady && isMandatory && this.props.userIsPastOnboarding) this.alertForMandatoryUpdate();
  }

  render() {
    const { updateInProgress, pendingUpdate } = this.state;
    if (!updateInProgress) return null;
    return (
      <UpdateBanner
        onDismiss={this.dismissOptionalUpdate}
        onRestart={() => void untilPaid().then(this.restartApp)}
        visible={pendingUpdate.isReady && !pendingUpdate.isMandatory && this.props.userIsPastOnboarding}
      />
    );
  }
}
