/*
 * Leads a newcomer from the opening verses over the map to the name dialog. When the verses end,
 * `openMap` swaps `first_view` for `next_view` and unrolls the map; then the adviser asks his
 * question, and a tap on it brings the button for a random country. A choice goes through
 * `selectCountry`, which shows the country's panel or, for 0, a short animation, and both ways end
 * in `askName`. Closing the panel or the dialog leads back through `hideCountry`. Whether `round`
 * is active tells `speak` that a choice is under way.
 */
import { MavoPath } from "#config/MavoPath";
import { ViewModule as V } from "#core/enum/ViewModule";
import { receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { resources } from "#engine/Resources";
import { tween } from "#engine/Tween";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { CountryPanel } from "./CountryPanel";
import { CountryShowView, Creation } from "./CountryShowView";
import { type Country, countryOf } from "./countries";
import { RealmMap } from "./RealmMap";
import { RoleAdviser } from "./RoleAdviser";
import { RoleOpening } from "./RoleOpening";
import { SpeechBubble } from "./SpeechBubble";

const WORDS = "words";
const CLOUDS = { from: 966, to: -500, seconds: 8 };
/**
 * Seconds for which the animation of chance is shown before the dialog opens.
 */
const CHANCE = 0.5;

/** A newcomer's first screen: he chooses a country on the map, and a name. */
export class NewRoleView extends ViewBase {
	/** Prefab of the dialog that asks for the name. */
	_nameDialog: Element | null = null;

	override start(): void {
		this.next.active = false;
		this.round.active = false;
		this.panel.prepare();
		void this.learnWords();
		for (const area of ["map_node/shu", "map_node/wu", "map_node/wei"])
			this.bindChoice(area);
		this.bindChoice("rand_cuntory");
		this.round
			.part("country_select/close_btn", Button)
			.onClick(() => this.hideCountry());
		// `once` keeps a second signal from opening the map again.
		this.node.need("first_view").once(RoleOpening.ENDED, () => this.openMap());
		// The player may have closed the dialog meanwhile.
		receive(this, P.S_2_C_ACCOUNT_CREATE, ({ ret }) => {
			if (ret === Creation.DONE) enterGame();
		});
	}

	/** What the buttons of the countries do; "0" leaves the country to chance. */
	selectCountry(id: string): void {
		// Whatever is not 1, 2 or 3 becomes 0: "3" gives 3, while "0" or an unreadable text means
		// chance.
		const country = countryOf(id);
		// `hideCountry` may have scheduled the question a moment ago; it must not come up over the
		// new choice.
		this.unschedule(this.speak);
		this.adviser.leave();
		// If the bubble is just fading after a tap, this stops the fade before its callback can
		// show the random button again.
		this.speech.hush();
		this.randomButton.active = false;
		this.round.active = true;
		this.round.need("rand_cuntory_mc").active = !country;
		this.panel.node.active = country !== 0;
		if (!country) {
			this.scheduleOnce(this.leaveToChance, CHANCE);
			return;
		}
		this.panel.show(country);
		this.map.look(country);
		// Bound anew at each choice, because the handler holds the country that was chosen.
		this.round.part("country_select/select", Button).onClick(() => {
			this.panel.stepAside();
			this.askName(country);
		});
	}

	/** Back to all countries and to the adviser. */
	hideCountry(): void {
		this.round.active = false;
		this.map.look(0);
		this.adviser.enter();
		// 0.8 seconds is also the adviser's walking time, so he speaks when he has arrived.
		this.scheduleOnce(this.speak, 0.8);
	}

	private get next() {
		return this.node.need("next_view");
	}

	private get round() {
		return this.node.need("round_country");
	}

	private get map() {
		return this.next.part("map_node", RealmMap);
	}

	private get adviser() {
		return this.next.part("npc_node", RoleAdviser);
	}

	private get speech() {
		return this.next.part("npc_say_node", SpeechBubble);
	}

	private get randomButton() {
		return this.next.need("rand_cuntory");
	}

	private get panel() {
		return this.round.part("country_select", CountryPanel);
	}

	private bindChoice(path: string): void {
		this.next
			.part(path, Button)
			.onClick((id: string) => this.selectCountry(id));
	}

	/** Names are checked against these words until the tables bring their own. */
	private async learnWords(): Promise<void> {
		const { staticData } = app;
		if (staticData.isLoaded) return;
		const path = MavoPath.STATIC_DATA + WORDS;
		// A failed load becomes an empty text: the map of words is still made, and the release
		// below is skipped because nothing was taken.
		const words = await resources.take(path, "text").catch(() => "");
		staticData.makeSensitiveMap(words.split("\n"));
		if (words) resources.release(path, "text");
	}

	private openMap(): void {
		// The map is rolled up before `next_view` appears, so that it is never seen spread out
		// first.
		this.map.roll();
		this.scheduleOnce(() => {
			this.node.need("first_view").active = false;
			this.next.active = true;
			// Called early in the unrolling, so the adviser walks in while the silk still spreads;
			// `speak` waits for the last country.
			const opened = () => {
				this.adviser.enter();
				this.driftClouds();
			};
			this.map.unroll(opened, this.speak);
		}, 0.6);
	}

	private driftClouds(): void {
		const clouds = this.next.need("yun_node");
		const { from, to, seconds } = CLOUDS;
		clouds.x = from;
		clouds.active = true;
		tween(clouds).to(seconds, { x: to, opacity: 0 }).start();
	}

	/**
	 * It reaches the map as a tween callback, which `unschedule` does not cancel, so it has to
	 * check for itself whether a choice was made.
	 */
	private readonly speak = () => {
		// The player was faster than the adviser.
		if (this.round.active) return;
		const question = app.staticData.preLoaded.getLangByKey(
			"createAccount.name9",
		);
		this.speech.say(question, () => {
			this.randomButton.active = true;
		});
	};

	private readonly leaveToChance = () => {
		// With `round` hidden again, the dialog stands over the whole map instead of a panel.
		this.round.active = false;
		this.askName(0);
	};

	private askName(country: Country): void {
		if (!this._nameDialog) return;
		const node = instantiate(this._nameDialog);
		const dialog = node.get(CountryShowView);
		// The fields go in before the node is added, because the dialog's `start` reads
		// `countryId`.
		dialog?.setFields({
			countryId: country,
			onClose: () => this.hideCountry(),
		});
		this.node.addChild(node);
	}
}

/** The loading screen below goes on; while tables are missing, it asks for the role itself. */
function enterGame(): void {
	app.role.isCreateRole = true;
	app.login.loginSuc = true;
	// With the tables present nobody else would ask for the role, so it is done here, after both
	// flags are set.
	if (app.staticData.isLoaded) app.login.askForRole();
	app.ui.hide(V.NEW_ROLE_VIEW);
}

/**
 * Ties the view's key to its class, so that lookups by this key can be typed.
 */
declare module "#core/view/Views" {
	interface Views {
		[V.NEW_ROLE_VIEW]: NewRoleView;
	}
}
