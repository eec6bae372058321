/*
 * Holds who greets the player and opens the greeting view at most once per instance. The server's
 * records set the chosen id and the ids that may be chosen, and the getter yields a person only if
 * the one is among the other.
 */
import type { Listen } from "#cache/Cache";
import type { Confidant } from "#cache/Confidant";
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { ViewModule as V } from "#core/enum/ViewModule";
import { app } from "#framework/app";
import { calendar } from "#framework/calendar";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { toast } from "#utils/ui";

/** Who greets the lord in the city, and who may. */
export class Welcome {
	welcomeId = 0;
	readonly welcomeGirlMap = new Map<number, number>();
	private hasWelcomed = false;

	constructor(private readonly cache: Confidant) {}

	get welcomeBeauty(): ConfidantData | undefined {
		// An id of 0, or one missing from the latest list, gives undefined.
		const id = this.welcomeGirlMap.get(this.welcomeId);
		return id ? this.cache.personOf(id) : undefined;
	}

	watch(on: Listen): void {
		on(P.S_2_C_CONFIDANT_SET_WELCOME, ({ id }) => {
			this.welcomeId = id;
			toast(lang("confidant.set.welcome"));
		});
		on(P.S_2_C_CONFIDANT_SEND_WELCOME, ({ setId, ids }) => {
			this.welcomeId = setId;
			this.welcomeGirlMap.clear();
			for (const id of ids) this.welcomeGirlMap.set(id, id);
		});
	}

	/** Has her greet the player, once on every server and after his first steps. */
	checkShowWelcome(): void {
		app.guide.addGuideStartEvt(() => {
			// While the year is 0 the flag stays unset, so a later call can still bring the
			// greeting.
			if (this.hasWelcomed || !calendar.year) return;
			this.hasWelcomed = true;
			app.ui.showInTurn(V.CONFIDANT_WELCOME_VIEW);
		});
	}
}
