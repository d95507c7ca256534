/**
 * Runs in a page, and makes it as slow as one on a busy machine: React's work comes late while input goes first, the
 * thread is held now and then, and requests are answered late and out of order.
 */
export function slowDown(): void {
  const later = window.setTimeout.bind(window);
  const now = performance.now.bind(performance);
  const request = window.fetch.bind(window);
  const post = MessagePort.prototype.postMessage;
  const pause = (share: number, longest: number) =>
    Math.random() < share ? new Promise((go) => later(go, Math.random() * longest)) : undefined;

  // React's scheduler sends itself a message for each piece of work.
  MessagePort.prototype.postMessage = function (...message: unknown[]) {
    const send = () => post.apply(this, message as Parameters<typeof post>);
    if (Math.random() < 0.2) later(send, Math.random() * 250);
    else send();
  };
  window.fetch = async (...question) => {
    await pause(0.5, 400);
    const answer = await request(...question);
    await pause(0.3, 600);
    return answer;
  };
  function holdThread() {
    const end = now() + Math.random() * 150;
    while (now() < end);
    later(holdThread, 100 + Math.random() * 900);
  }
  later(holdThread, 300);
}
