import { StyleSheet } from 'react-native';
import { Colors } from './colors';
import { convertHeight, convertWidth } from './dimensions';

/** The padding of a page. The vertical one follows the screen's width too, so that both grow together. */
export const DEFAULT_PAD_HORIZONTAL = convertWidth(20);
export const DEFAULT_PAD_VERTICAL = convertWidth(16);

export const BORDER_COLOR = Colors.white238s;

export const SharedStyles = StyleSheet.create({
  backgroundWhite: { backgroundColor: Colors.white },
  bottomListBorderLine: { borderBottomColor: BORDER_COLOR, borderBottomWidth: 1 },
  centerAll: { alignItems: 'center', justifyContent: 'center' },
  defaultPadX: { paddingHorizontal: DEFAULT_PAD_HORIZONTAL },
  defaultPadding: { padding: DEFAULT_PAD_HORIZONTAL },
  flexRow: { flexDirection: 'row' },
  flexRowWrap: { flexDirection: 'row', flexWrap: 'wrap' },
  fullContainer: { flex: 1, width: '100%' },
  fullWidthP: { width: '100%' },
  hairlineBorderBottom: { borderBottomColor: BORDER_COLOR, borderBottomWidth: StyleSheet.hairlineWidth },
  hairlineBorderTop: { borderTopColor: BORDER_COLOR, borderTopWidth: StyleSheet.hairlineWidth },
  justifyCenter: { justifyContent: 'center' },
  rowSpaceBetween: { flexDirection: 'row', justifyContent: 'space-between' },
  selfCenter: { alignSelf: 'center' },
  strikeThroughText: { textDecorationLine: 'line-through' },
  swipeDot: {
    width: convertWidth(8),
    height: convertWidth(8),
    borderRadius: convertWidth(8),
    marginRight: convertWidth(10),
  },
  /** Takes no presses. */
  untouchable: { pointerEvents: 'none' },
  swipeDotContainer: { flexDirection: 'row', marginTop: convertHeight(8), marginBottom: convertHeight(20) },
});
