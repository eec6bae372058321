import { report } from "./fault";
import { resources } from "./Resources";
import type { Clip, Music, SoundHost } from "./SoundHost";

/** Plays sounds in a browser, which lets no page be heard before the player touches it. */
export class PageSound implements SoundHost {
	private context: AudioContext | null = null;
	private readonly player = new Player();

	constructor() {
		for (const event of ["pointerup", "keydown"])
			addEventListener(event, this.wake, true);
		document.addEventListener("visibilitychange", () => {
			if (document.hidden) this.context?.suspend();
			else if (this.context) this.wake();
		});
	}

	stream(address: string, volume: number): Music {
		this.player.begin(address, volume);
		return this.player;
	}

	async decode(file: Uint8Array<ArrayBuffer>): Promise<Clip> {
		const decoder = new OfflineAudioContext(1, 1, 44100);
		const buffer = await decoder.decodeAudioData(file.slice().buffer);
		return {
			seconds: buffer.duration,
			play: (volume, loop) => this.play(buffer, volume, loop),
		};
	}

	private play(buffer: AudioBuffer, volume: number, loop: boolean): () => void {
		const { context } = this;
		if (!context) return () => {};
		const source = new AudioBufferSourceNode(context, { buffer, loop });
		const gain = new GainNode(context, { gain: volume });
		source.connect(gain).connect(context.destination);
		source.start();
		return () => source.stop();
	}

	private readonly wake = () => {
		this.context ??= new AudioContext();
		// Besides "suspended" a call leaves some phones in a state of their own.
		if (this.context.state !== "running") this.context.resume();
		this.player.hear(this.context);
	};
}

/** Plays one piece after the other, as soon as the page may be heard. Browsers never free an element that was heard, and allow only so many. */
class Player implements Music {
	private readonly audio = new Audio();
	// Some phones ignore the volume of the element itself.
	private gain: GainNode | null = null;
	private loudness = 1;
	private wanted = false;

	constructor() {
		this.audio.crossOrigin = "anonymous";
		this.audio.loop = true;
	}

	get volume(): number {
		return this.loudness;
	}

	set volume(volume: number) {
		this.loudness = volume;
		if (this.gain) this.gain.gain.value = volume;
	}

	begin(address: string, volume: number): void {
		const { audio } = this;
		audio.onerror = () => {
			report(`play ${address}`, audio.error?.message);
			resources.onMissing(address);
		};
		audio.src = address;
		this.volume = volume;
		this.resume();
	}

	/** Begins, or goes on where the phone has stopped it. */
	hear(context: AudioContext): void {
		if (!this.gain) {
			this.gain = new GainNode(context, { gain: this.loudness });
			context
				.createMediaElementSource(this.audio)
				.connect(this.gain)
				.connect(context.destination);
		}
		if (this.wanted && this.audio.paused) this.resume();
	}

	pause(): void {
		this.wanted = false;
		this.audio.pause();
	}

	resume(): void {
		this.wanted = true;
		// A pause that comes before the first tone refuses the promise; that is no fault.
		if (this.gain) this.audio.play().catch(() => {});
	}

	stop(): void {
		this.pause();
		this.audio.onerror = null;
		this.audio.removeAttribute("src");
		this.audio.load();
	}
}
