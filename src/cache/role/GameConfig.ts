import { report } from "#engine/fault";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";

type Settings = Record<string, unknown>;

/** Settings that the server keeps for the role, as one text. */
export class GameConfig {
	private settings: Settings | null = null;

	/** The value of a key, or all of them; null while none have arrived. */
	get(key?: string): unknown {
		if (!this.settings) return null;
		return key === undefined ? this.settings : (this.settings[key] ?? null);
	}

	/** Takes the server's text; an unreadable one leaves everything as it was. */
	read(text: string): Settings | null {
		const json = text.replaceAll("\\n", "");
		if (!json) {
			this.settings = {};
			return null;
		}
		try {
			this.settings = JSON.parse(json) as Settings;
			return this.settings;
		} catch (error) {
			report("read the role's settings", error);
			return null;
		}
	}

	/** Lets features write their settings and sends all of them. */
	send(write: (settings: Settings) => void): void {
		this.settings ??= {};
		write(this.settings);
		send(P.C_2_S_GAME_CONFIG, {
			config_info: JSON.stringify(this.settings),
		});
	}
}
