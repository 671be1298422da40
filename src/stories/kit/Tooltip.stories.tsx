/*
 * Shows a tooltip hung on a button. Pressing the button makes it visible, and the tooltip's own
 * close callback hides it again.
 */
import { useState } from 'react';
import { MKButton } from '@/components/atoms/MKButton';
import { MKText } from '@/components/atoms/MKText';
import { MKView } from '@/components/atoms/MKView';
import { Colors } from '@/styles/colors';
import { WIDTH } from '@/styles/dimensions';
import { Tooltip } from '@/styleguide/Tooltip';

export default { title: 'Kit/Tooltip' };

/**
 * The popover is 0.45 of WIDTH, so 180 for a width of 400, which makes its long text wrap.
 * Aligning to the start keeps the tooltip's wrapper from stretching across the view.
 */
function Example() {
  const [isVisible, setIsVisible] = useState(false);
  return (
    <MKView alignItems="flex-start" pAllpx={20}>
      <Tooltip
        backgroundColor={Colors.gray101s}
        isVisible={isVisible}
        onClose={() => setIsVisible(false)}
        popover={
          <MKText
            color="white"
            size={3}
            text="Save this search to follow when new matching products become available"
          />
        }
        width={0.45 * WIDTH}>
        <MKButton onPress={() => setIsVisible(true)} text="Save this search" useDefaults />
      </Tooltip>
    </MKView>
  );
}

export const Closed = () => <Example />;
