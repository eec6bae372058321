import { RedLandType } from "#core/enum/NewWorldEnum";
import { Countdown } from "#core/look/Countdown";
import { PopupFrame } from "#core/look/PopupFrame";
import { PopView } from "#core/view/PopView";
import { onNewDay } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { sound } from "#engine/Sound";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { secondsUntil } from "#modules/new_world/places";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { landYield } from "#rules/seasonRules";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { largePlace } from "#utils/largePlace";
import { picturePath } from "#utils/picturePath";
import { warn } from "#utils/ui";
import { FIRST_PAGE, landName } from "./lands";
import type { NewWorldLandItem } from "./NewWorldLandItem";

/** Asks which land the role holds, and how often it may still take one. */
export const askForHeld = () =>
	send(P.C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO, {});

/** What the windows of the big lands and of the small one have in common. */
export abstract class LandWindow extends PopView {
	protected marker!: NewWorldLandItem;

	override init(marker: NewWorldLandItem): void {
		const { type, icon } = marker.json;
		this.marker = marker;
		this.node.part("bg", PopupFrame).title = landName(type);
		this.node.part("bg/scene/land", Sprite).path = largePlace(
			picturePath(icon),
		);
		this.node.part("bg/occupy/btn", Button).onClick(() => this.tryToOccupy());
		onNewDay(this, () => {
			askForHeld();
			this.ask();
		});
	}

	/** The land as requests name it. */
	protected get land(): { index: number; ident: number } {
		return { index: this.marker.page, ident: this.marker.ident };
	}

	/** Draws the yield at this rate, the time until this end, and the occupations left. */
	protected drawYield(rate: number, end: number): void {
		const { node } = this;
		const { silver, food } = landYield(
			this.marker.json.type,
			app.role.level,
			rate,
		);
		const format = (left: number) =>
			left
				? lang("newWorld.redland.benifitLeftTime") + DateTimeUtil.downTime(left)
				: "";
		node.part("bg/yield/silver/text", Label).text = silver;
		node.part("bg/yield/food/text", Label).text = food;
		node.part("bg/time", Countdown).until(end, { format });
		node.part("bg/occupy/left_times", Label).text =
			lang("newWorld.redland.leftTimes") +
			(app.role.newWorld.personalRes?.occupy_num ?? 0);
	}

	protected tryToOccupy(): void {
		const { personalRes: held } = app.role.newWorld;
		sound.playEffect("33-Attack1");
		if (!held) return;
		const hasBigLand = held.ident > 0 && held.index > 0;
		const isBusy =
			secondsUntil(held.end_time) > 0 ||
			(held.index === FIRST_PAGE && held.ident === 0);
		const isSmall = this.marker.json.type === RedLandType.SMALL;
		// A big land names the lack of occupations first, the small one the running occupation.
		if (hasBigLand || (isBusy && (isSmall || held.occupy_num > 0)))
			warn(lang("newWorld.redland.alreadyOccupy"));
		else if (held.occupy_num <= 0) warn(lang("newWorld.redland.timesOut"));
		else this.occupy();
	}

	/** Asks how the land stands. */
	protected abstract ask(): void;

	/** The role is free to occupy a land. */
	protected abstract occupy(): void;
}
