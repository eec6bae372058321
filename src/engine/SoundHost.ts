/** Music that is heard until it stops. */
export interface Music {
	/** 0 to 1. */
	volume: number;
	pause(): void;
	resume(): void;
	stop(): void;
}

/** An effect that is ready to be played. */
export interface Clip {
	readonly seconds: number;
	/** The returned function ends it early. */
	play(volume: number, loop: boolean): () => void;
}

/** How sounds leave the host. */
export interface SoundHost {
	/** Begins a long piece that is read while it plays, and repeats without end. The one before has stopped. */
	stream(address: string, volume: number): Music;
	decode(file: Uint8Array<ArrayBuffer>): Promise<Clip>;
}

/** A host without ears. */
export const silence: SoundHost = {
	stream: () => ({ volume: 0, pause() {}, resume() {}, stop() {} }),
	decode: async () => ({ seconds: 0, play: () => () => {} }),
};
