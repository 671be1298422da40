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

/** A value that whoever looks at the story can change: a switch, a number, or one of the options. */
export function useStoryInput<Value extends InputValue>(
  label: string,
  initial: Value,
  options?: readonly Value[],
): Value {
  const { inputs, addInput } = useContext(StoryPanelContext);
  useEffect(() => {
    addInput({ label, value: initial, options });
    // A story's inputs are fixed; the first drawing tells them.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, []);
  return (inputs.find(input => input.label === label)?.value ?? initial) as Value;
}

/** For stories that change their own inputs. */
export const useChangeStoryInput = () => useContext(StoryPanelContext).changeInput;

/** Gives a handler that lists the action below the story each time it is called. */
export function useStoryAction() {
  const { log } = useContext(StoryPanelContext);
  return (name: string) => () => log(name);
}
