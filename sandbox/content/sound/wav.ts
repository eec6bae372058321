import { RATE } from "./instruments";

/** The samples as a WAV file, 16 bits, one channel: every browser plays it, and a loop has no gap. */
export function wav(sound: Float32Array): Uint8Array {
	const file = new DataView(new ArrayBuffer(44 + sound.length * 2));
	const word = (at: number, letters: string) => {
		for (let i = 0; i < 4; i++) file.setUint8(at + i, letters.charCodeAt(i));
	};
	word(0, "RIFF");
	file.setUint32(4, file.byteLength - 8, true);
	word(8, "WAVE");
	word(12, "fmt ");
	file.setUint32(16, 16, true);
	file.setUint16(20, 1, true);
	file.setUint16(22, 1, true);
	file.setUint32(24, RATE, true);
	file.setUint32(28, RATE * 2, true);
	file.setUint16(32, 2, true);
	file.setUint16(34, 16, true);
	word(36, "data");
	file.setUint32(40, sound.length * 2, true);
	for (const [i, x] of sound.entries())
		file.setInt16(44 + i * 2, Math.round(x * 32767), true);
	return new Uint8Array(file.buffer);
}
