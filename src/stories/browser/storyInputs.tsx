import { createContext, useContext, useEffect } from 'react';

export type InputValue = boolean | number | string;
export type StoryInput = { label: string; value: InputValue; options?: readonly InputValue[] };

type Panel = {
  inputs: StoryInput[];
  addInput(input: StoryInput): void;
  changeInput(label: string, value: InputValue): void;
  log(action: string): void;
};

export const StoryPanelContext = createContext<Panel>({
  inputs: [],
  addInput: () => undefined,
  changeInput: () => undefined,
  log: () => undefined,
});

/** A value that can be changed below the story: a switch, a number, or one of the options. */
export function useStoryInput<Value extends InputValue>(
  label: string,
  initial: Value,
  options?: readonly Value[],
): Value {
  const { inputs, addInput } = useContext(StoryPanelContext);
  useEffect(() => {
    addInput({ label, value: initial, options });
    // A story's inputs don't change, so they are registered once.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  return (inputs.find(input => input.label === label)?.value ?? initial) as Value;
}

/** Lets a story change its own inputs. */
export const useChangeStoryInput = () => useContext(StoryPanelContext).changeInput;

/** Returns a function that creates press handlers, which list their action below the story. */
export function useStoryAction() {
  const { log } = useContext(StoryPanelContext);
  return (name: string) => () => log(name);
}
