/** Groups of the editor's library that the app opens by id, so every server must have them. */
export const assetGroupIds = {
  nations: '01ba1926-eb72-4049-a678-56754f9df6ed',
  leagues: 'e7d47d83-5e59-433b-a2ee-1bd0061650c5',
  clubs: 'ca8cdd7e-8030-4ac8-8f9c-99a7ba0c9948',
  chemistry: '602dff2f-8ab4-44d1-bb36-598db788b8c1',
  backgrounds: '1bf825c5-370d-44fc-9ea7-fd0b4aa94600',
};
