import { callAIApiWithFileResult } from '../backend/aiService';

/** The plain cut-out of a person. It asks the server, so it takes a while and can fail like any request. */
export const SelfieExtractor = {
  extractSelfie: async (uri: string): Promise<{ path: string }> => ({
    path: await callAIApiWithFileResult('extractSelfie', uri),
  }),
};
