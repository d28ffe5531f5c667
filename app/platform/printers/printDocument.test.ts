/*
 * Runs `printDocument` through the system's printing, with both Expo modules mocked so that
 * nothing is downloaded or printed. One test follows the address into the download and the local
 * file into the print job; the other tells a closed print page from a real failure.
 */
import { File } from 'expo-file-system';
import * as Print from 'expo-print';
import { printDocument } from './printDocument';

jest.mock('expo-print', () => ({ printAsync: jest.fn() }));
// The mocked `File` only joins folder and name, enough to recognise what is printed.
jest.mock('expo-file-system', () => ({
  Paths: { cache: 'file:///cache' },
  File: Object.assign(
    jest.fn((folder: string, name: string) => ({ uri: `${folder}/${name}` })),
    { downloadFileAsync: jest.fn() },
  ),
}));

/**
 * With "4x6" the test also covers its renaming to A6.
 */
const printed = {
  filePath: 'https://stall.example/pdf/print/memo?accessToken=secret&boxSize={model}&orderNo=1',
  pageTypeKey: '4x6',
} as const;
const printAsync = jest.mocked(Print.printAsync);

test("the system's printing gets the page for the paper, and not the address with the login", async () => {
  await printDocument(printed);
  expect(File.downloadFileAsync).toHaveBeenCalledWith(
    'https://stall.example/pdf/print/memo?accessToken=secret&boxSize=A6&orderNo=1',
    expect.anything(),
  );
  expect(printAsync).toHaveBeenCalledWith({ uri: expect.stringMatching(/^file:.*\d\.pdf$/) });
});

test('closing the print page is no failure, anything else is', async () => {
  // Each rejection holds for one call, and the `code` decides, not the message.
  printAsync.mockRejectedValueOnce(Object.assign(new Error('closed'), { code: 'ERR_PRINT_INCOMPLETE' }));
  await expect(printDocument(printed)).resolves.toBeUndefined();
  printAsync.mockRejectedValueOnce(new Error('no printer'));
  await expect(printDocument(printed)).rejects.toThrow('no printer');
});
