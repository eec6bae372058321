/*
 * Shows one beauty's figure with her name, and closes at a tap on the screen. The shared base does
 * the drawing; one view is handed its person on opening, the other takes the welcome beauty from
 * the player's data. The latter also writes a greeting for the season and year, and writes it
 * again whenever the game time is updated.
 */
import type { ConfidantData } from "#cache/confidant/ConfidantData";
import { BEAUTY_ANI_VIEW_TYPE } from "#core/enum/ConfidantEnum";
import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { calendar } from "#framework/calendar";
import { lang } from "#static_data/lang";
import { ConfidantAniCtl } from "./ConfidantAniCtl";
import { drawName } from "./ConfidantHeadItem";

/** A beauty's figure over the whole screen. A tap closes it. */
abstract class FigureView extends PopView {
	protected draw(person: ConfidantData, view: BEAUTY_ANI_VIEW_TYPE): void {
		const { node } = this;
		partOf(node, "beautySke", ConfidantAniCtl).showAni(person, view);
		drawName(partOf(node, "name", Label), person);
		partOf(node, "screen", Button).onClick(() => this.disposeSelf());
	}
}

export class ConfidantBeautyUI extends FigureView {
	override init(person: ConfidantData): void {
		this.draw(person, BEAUTY_ANI_VIEW_TYPE.BEAUTY_SHOW);
	}
}

/** The welcome beauty greets the player. Without one, it is never seen. */
export class ConfidantWelcomeUI extends FigureView {
	override init(): void {
		const person = app.role.confidant.welcome.welcomeBeauty;
		if (!person) {
			// Hidden at once, but closed only by the scheduled call, after init has returned. The
			// early return also keeps the greeting and its listener from being set up.
			this.node.visible = false;
			this.scheduleOnce(() => this.disposeSelf());
			return;
		}
		this.draw(person, BEAUTY_ANI_VIEW_TYPE.WELCOME);
		this.greet();
		listen(this, EventEnum.UPDATE_GAMETIME, () => this.greet());
	}

	/**
	 * Seasons count from 0 and the texts from 1, so season 2 takes word3. The year is filled into
	 * the text.
	 */
	private greet(): void {
		partOf(this.node, "greeting", Label).text = lang(
			`wifeandson.redfamous.welcome.word${calendar.season + 1}`,
			calendar.year,
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CONFIDANT_BEAUTY_VIEW]: ConfidantBeautyUI;
	}
}
