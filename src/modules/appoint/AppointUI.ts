/*
 * Shows the player's latest rewards and the latest weapon drawn, and asks the server for the draw
 * information whenever the tab is enabled and on a new day. The answers arrive as events that
 * redraw the log. The rewards are kept in this view alone, so a new view starts with none, while
 * the weapon log is read from app.role.appoint.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { EventEnum } from "#core/enum/EventEnum";
import { listen, onNewDay } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { describeDrawn } from "#utils/rewardNotice";

const LOGGED_REWARDS = 7;

/** The tab of the draws: the three tiers, and below them what was drawn lately. */
export class AppointUI extends ViewBase {
	/** Newest first. */
	private log: readonly CostInfoData[] = [];

	override onLoad(): void {
		onNewDay(this, load);
		listen(this, EventEnum.ON_APPIONT_EXWEAPON, () => this.drawLog());
		listen(this, EventEnum.ON_APPIONT_ITEM, () => {
			const rewards = app.role.appoint.items.map(describeDrawn);
			// The last item drawn goes first: ten new ones fill all seven places with the tenth
			// down to the fourth. map has made a new array, so reversing it leaves the role's
			// items as they were.
			this.log = [...rewards.reverse(), ...this.log].slice(0, LOGGED_REWARDS);
			this.drawLog();
		});
		this.drawLog();
	}

	override onEnable(): void {
		load();
	}

	private drawLog(): void {
		// The last entry is the one shown; an empty log leaves the label blank.
		const last = app.role.appoint.weaponLogs.at(-1);
		this.node.part("log/rewards", GoodsLine).show(this.log);
		this.node.need("log/none").active = !this.log.length;
		this.node.part("log/weapon", Label).text = last
			? `${last.name} ${lang("dialog.appoint.text15")} ${describeDrawn(last).name}`
			: "";
	}
}

const load = () => send(P.C_2_S_LOAD_APPOINT_INFO, {});
