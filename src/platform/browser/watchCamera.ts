const READ_EVERY_MS = 150;

/** Shows the computer's camera and reports what codes it sees, until the signal. Rejects where there is none to use. */
export async function watchCamera(video: HTMLVideoElement, onCode: (text: string) => void, leaving: AbortSignal) {
  const stream = await navigator.mediaDevices.getUserMedia({ video: { facingMode: 'environment' } });
  try {
    video.srcObject = stream;
    // People expect a camera that looks at them to show them as a mirror does.
    const isTurnedAway = stream.getVideoTracks()[0]?.getSettings().facingMode === 'environment';
    video.style.scale = isTurnedAway ? '1' : '-1 1';
    const { readCode } = await import('./readCode');
    while (!leaving.aborted) {
      const code = await readCode(video);
      if (code && !leaving.aborted) onCode(code);
      await new Promise((resolve) => setTimeout(resolve, READ_EVERY_MS));
    }
  } finally {
    stream.getTracks().forEach((track) => track.stop());
  }
}
