/**
 * Runs in a page and simulates a busy machine: React renders late, so input overtakes it, the main thread is
 * blocked now and then, and responses come late and out of order.
 */
export function slowDown(): void {
  const later = window.setTimeout.bind(window);
  const now = performance.now.bind(performance);
  const request = window.fetch.bind(window);
  const post = MessagePort.prototype.postMessage;
  const pause = (probability: number, maxMs: number) =>
    Math.random() < probability ? new Promise((resolve) => later(resolve, Math.random() * maxMs)) : undefined;

  // React's scheduler posts a message to itself for each piece of work.
  MessagePort.prototype.postMessage = function (...message: unknown[]) {
    const send = () => post.apply(this, message as Parameters<typeof post>);
    if (Math.random() < 0.2) later(send, Math.random() * 250);
    else send();
  };
  window.fetch = async (...init) => {
    await pause(0.5, 400);
    const response = await request(...init);
    await pause(0.3, 600);
    return response;
  };
  function blockThread() {
    const end = now() + Math.random() * 150;
    while (now() < end);
    later(blockThread, 100 + Math.random() * 900);
  }
  later(blockThread, 300);
}
