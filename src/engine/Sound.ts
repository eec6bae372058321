import { clock } from "./clock";
import { PageSound } from "./PageSound";
import { resources } from "./Resources";
import { type Clip, type Music, type SoundHost, silence } from "./SoundHost";

const EXTENSION = /\.[a-z0-9]{2,4}$/i;
/** Effects that stay ready to be played. */
const MOST_CLIPS = 32;

/** One piece of music at a time and any number of effects, by name, with or without extension. */
export class Sound {
	host: SoundHost = typeof window === "undefined" ? silence : new PageSound();
	/** Where sounds lie below the resources. */
	folder = "sound/";

	private readonly clips = new Map<string, Promise<Clip>>();
	private music: Music | null = null;
	private musicFile = "";
	private musicVolume = 1;
	/** 0 to 1, for the effects that begin from now on. */
	effectVolume = 1;

	/** 0 to 1. */
	get bgVolume(): number {
		return this.musicVolume;
	}

	set bgVolume(volume: number) {
		this.musicVolume = volume;
		if (this.music) this.music.volume = volume;
	}

	/** Plays this music from now on; if it is playing already, it goes on. */
	playBgm(name: string): void {
		const file = this.fileOf(name);
		if (this.music && file === this.musicFile) {
			this.music.resume();
			return;
		}
		this.stopBgm();
		this.musicFile = file;
		this.music = this.host.stream(resources.root + file, this.musicVolume);
	}

	stopBgm(): void {
		this.music?.stop();
		this.music = null;
	}

	pauseBgm(): void {
		this.music?.pause();
	}

	resumeBgm(): void {
		this.music?.resume();
	}

	/**
	 * Plays an effect. Its end comes exactly once, also when it is muted or
	 * missing, unless the returned function stops it before.
	 */
	playEffect(name: string, onEnd: () => void = () => {}): () => void {
		return this.begin(name, false, onEnd);
	}

	/** Repeats an effect until the returned function stops it. */
	loopEffect(name: string): () => void {
		return this.begin(name, true, () => {});
	}

	private begin(name: string, loop: boolean, onEnd: () => void): () => void {
		let stopped = false;
		let hush = () => {};
		const end = () => {
			if (!stopped) onEnd();
		};
		this.clip(this.fileOf(name)).then(
			(clip) => {
				if (stopped) return;
				hush = clip.play(this.effectVolume, loop);
				// The clock decides the end: it runs on where the host plays nothing.
				if (!loop) clock.after(clip.seconds * 1000, end);
			},
			() => clock.soon(end),
		);
		return () => {
			stopped = true;
			hush();
		};
	}

	private clip(file: string): Promise<Clip> {
		const ready = this.clips.get(file) ?? this.load(file);
		// Used last, dropped last.
		this.clips.delete(file);
		this.clips.set(file, ready);
		const [oldest] = this.clips.keys();
		if (this.clips.size > MOST_CLIPS && oldest) this.clips.delete(oldest);
		return ready;
	}

	private async load(file: string): Promise<Clip> {
		try {
			const bytes = await resources.take(file, "binary");
			resources.release(file, "binary");
			return await this.host.decode(bytes);
		} catch (error) {
			this.clips.delete(file);
			throw error;
		}
	}

	private fileOf(name: string): string {
		return `${this.folder}${name.replace(EXTENSION, "")}.mp3`;
	}
}

export const sound = new Sound();
