import type { Books } from '../../../../backend/books';
import { type Document, readDocuments } from './testDocuments';

/** What the users have been told, to be held against the books. */
export class Notebook {
  private readonly told: Map<string, string>;
  /** Where answers are missing: so many documents the books may be ahead. */
  private readonly unheard = new Map<string, number>();

  /** Starts with what was booked before. */
  constructor(private readonly books: Books) {
    this.told = this.readTexts();
  }

  write(number: unknown, text: string): void {
    this.told.set(String(number), text);
    const source = readDocuments(this.books).get(String(number))?.source;
    if (source) this.unheard.delete(source);
  }

  read = (number: string): string | undefined => this.told.get(number);

  has = (number: string): boolean => this.told.has(number);

  strike = (number: string): void => {
    this.told.delete(number);
  };

  /** However often it is missed, there is one document of a source. */
  miss(source: string): void {
    this.unheard.set(source, 1);
  }

  /** Each form that is missed may have written one. */
  missForm(source: string): void {
    this.unheard.set(source, (this.unheard.get(source) ?? 0) + 1);
  }

  /** The cashier looks for what has become of a cart or an order. */
  lookUp(...sources: string[]): void {
    for (const source of sources) this.unheard.delete(source);
    const documents = readDocuments(this.books);
    for (const number of this.differences(documents)) {
      const source = documents.get(number)?.source ?? '';
      if (sources.includes(number) || sources.includes(source)) this.copy(number, documents);
    }
  }

  /** Something went out once or several times, and no answer came: at most one of these has been written. */
  lookFor(entered: readonly string[]): void {
    const documents = readDocuments(this.books);
    const found = this.differences(documents).find((number) =>
      entered.includes(documents.get(number)?.text ?? ''),
    );
    if (found) this.copy(found, documents);
  }

  /** Others tell what they book. */
  async follow(others: () => Promise<unknown>): Promise<void> {
    const before = this.readTexts();
    await others();
    const documents = readDocuments(this.books);
    for (const number of new Set([...before.keys(), ...documents.keys()])) {
      if (before.get(number) !== documents.get(number)?.text) this.copy(number, documents);
    }
  }

  /** What stands in the books but was never told, or was told and doesn't stand there. */
  findFaults(): string[] {
    const documents = readDocuments(this.books);
    const ahead = new Map(this.unheard);
    return this.differences(documents)
      .filter((number) => {
        const source = documents.get(number)?.source ?? number;
        const left = ahead.get(source) ?? 0;
        ahead.set(source, left - 1);
        return left <= 0;
      })
      .map((number) => `${number}: told "${this.told.get(number)}", is "${documents.get(number)?.text}"`);
  }

  private readTexts = (): Map<string, string> =>
    new Map([...readDocuments(this.books)].map(([number, { text }]) => [number, text]));

  private copy(number: string, documents: ReadonlyMap<string, Document>): void {
    const document = documents.get(number);
    if (document) this.told.set(number, document.text);
    else this.told.delete(number);
  }

  private differences(documents: ReadonlyMap<string, Document>): string[] {
    const numbers = new Set([...documents.keys(), ...this.told.keys()]);
    return [...numbers].filter((number) => documents.get(number)?.text !== this.told.get(number));
  }
}
