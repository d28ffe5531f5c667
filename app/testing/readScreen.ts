import { screen } from '@testing-library/react-native';
import type { ReactTestRendererNode } from 'react-test-renderer';

/** What somebody reads: whole texts, what fields hold, and what is chosen. */
function textsOf(node: ReactTestRendererNode): string[] {
  if (typeof node === 'string') return [node];
  const { value, 'aria-hidden': isHidden, accessibilityState: state } = node.props;
  if (isHidden) return [];
  const texts = (node.children ?? []).flatMap(textsOf);
  if (node.type === 'Text') return [texts.join('')];
  const field = typeof value === 'string' && value ? [value] : [];
  const isChosen = state?.checked === true || state?.selected === true;
  return isChosen ? [`✓ ${texts.join(' ')}`] : [...field, ...texts];
}

/**
 * The texts on show, in their order: those of the page, and those of what lies above it. Another page than the one that was
 * opened last is handed in.
 */
export function readScreen(rendered: Pick<typeof screen, 'toJSON'> = screen): {
  page: string[];
  above: string[];
} {
  const [page = [], ...above] = [rendered.toJSON() ?? []]
    .flat()
    .map((node) => textsOf(node).filter((text) => text.trim()));
  return { page, above: above.flat() };
}
