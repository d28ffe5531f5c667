import { createContext, type RefObject, useContext, useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

/** The inputs of a scroll area that tell what is wrong with them. */
export const FaultyInputs = createContext<Set<TextInput> | null>(null);

/** For the `ref` of an input: while it is faulty, `showFault` of its scroll area finds it. */
export function useFaultMark(isFaulty: boolean): RefObject<TextInput | null> {
  const faulty = useContext(FaultyInputs);
  const input = useRef<TextInput>(null);
  useEffect(() => {
    const { current } = input;
    if (!isFaulty || !current || !faulty) return;
    faulty.add(current);
    return () => {
      faulty.delete(current);
    };
  }, [isFaulty, faulty]);
  return input;
}
