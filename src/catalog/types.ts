/** Shows a message at the top of the screen that hosts a component. */
export type SetFlashBannerProps = (props: { visible: boolean; text: string }) => void;
