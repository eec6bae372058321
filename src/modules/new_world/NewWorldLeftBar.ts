/*
 * Draws a side bar with two ways to other views and a list of what is left today, which a handle
 * folds away. `start` wires the buttons and draws once; after that, events about lands and spying
 * redraw the counts and events about the war redraw its clock. The two Countdown labels take their
 * times from the season cache.
 */
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { onTapAny } from "#core/view/lookup";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { OCCUPATIONS_A_DAY, PLUNDERS_A_DAY } from "#rules/seasonRules";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { isOpen, switchTo, warn } from "#utils/ui";
import { dayCount } from "./dayCount";
import { secondsUntil } from "./places";

/** Seconds before the fighting from which its countdown is red. */
const SOON = 600;

/**
 * The handle's x beside the open list, and below it the x at the screen's edge when the list is
 * folded.
 */
const HANDLE_AT_LIST = 228;
const HANDLE_AT_EDGE = 26;

/** The ways to the area and the lands, and what the role has left today. */
export class NewWorldLeftBar extends Component {
	override start(): void {
		const { node } = this;
		// Decided once at the start: each way shows when the map or the other way's view is open.
		node.need("ways/areaBtn").active =
			isOpen(V.NEW_WORLD_VIEW) || isOpen(V.NEW_WORLD_RESOURCE_VIEW);
		node.need("ways/resourceBtn").active =
			isOpen(V.NEW_WORLD_VIEW) || isOpen(V.NEW_WORLD_AREA_VIEW);
		node.part("ways/areaBtn", Button).onClick(() => {
			// The area is closed while the war is open, so the tap only warns; the state is read
			// at the tap as it may change while the bar stands.
			if (app.role.newWorld.isWarOpening) warn(lang("newworld.tip.23"));
			else switchTo(V.NEW_WORLD_AREA_VIEW, app.role.newWorld.myCityId);
		});
		onTapAny([node.need("ways/resourceBtn"), node.need("layout/item0")], () =>
			switchTo(V.NEW_WORLD_RESOURCE_VIEW),
		);
		const [list, handle] = [node.need("layout"), node.need("btn")];
		node.part("btn", Button).onClick(() => {
			list.active = !list.active;
			handle.x = list.active ? HANDLE_AT_LIST : HANDLE_AT_EDGE;
			handle.need("sign").scaleX = list.active ? -1 : 1;
		});
		// Gets a function and not a number, so that `resAttackTime` can be read afresh without a
		// listener here.
		node
			.part("layout/item1/lb1", Countdown)
			.run(() => secondsUntil(app.role.newWorld.resAttackTime));
		for (const event of [
			EventEnum.NEW_WORLD_RES_LAND_OCCUPY_UPDATE,
			EventEnum.NEW_WORLD_RES_LAND_PLUNDER_UPDATE,
			EventEnum.NEW_WORLD_SPY_SEEK_TIME,
		] as const)
			listen(this, event, () => this.drawCounts());
		listen(this, EventEnum.NEW_WORLD_COUNTRY_WAR_TIME, () => this.drawWar());
		listen(this, EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS, () => this.drawWar());
		this.drawCounts();
		this.drawWar();
	}

	private drawCounts(): void {
		const { node } = this;
		// The land record may be absent, in which case `dayCount` gets undefined for the number.
		const { personalRes: land, spy } = app.role.newWorld;
		const counts = {
			item0: dayCount(land?.occupy_num, OCCUPATIONS_A_DAY),
			item2: dayCount(land?.plunder_num, PLUNDERS_A_DAY),
			item3: dayCount(spy.leftSpyNum, CommonConfig.BASE_SPY_NUM),
			item4: dayCount(spy.leftSeekNum, CommonConfig.BASE_SEEK_NUM),
		};
		// The keys are node names. item1 and item5 are left out because they hold clocks, which
		// are set elsewhere.
		for (const [item, text] of Object.entries(counts))
			node.part(`layout/${item}/lb1`, Label).text = text;
	}

	private drawWar(): void {
		const { newWorld } = app.role;
		const { isWarFighting } = newWorld;
		// Before the fighting the clock runs to its start; during it, to the start plus
		// BATTLE_ACTION_TIME.
		const end =
			newWorld.battleRealStartTime() +
			(isWarFighting ? CommonConfig.BATTLE_ACTION_TIME : 0);
		const label = this.node.part("layout/item5/lb1", Countdown);
		// The colour is set here because only the format learns the seconds left: at 601 it is
		// still `gain`, at 600 it becomes `shortage`. During the fighting the colour isn't
		// touched.
		const format = (seconds: number) => {
			if (!isWarFighting)
				label.color = seconds <= SOON ? colors.shortage : colors.gain;
			return seconds ? DateTimeUtil.downTime(seconds) : lang("newworld.tip.19");
		};
		this.node.part("layout/item5/lb0", Label).text = isWarFighting
			? lang("newworld.tip.18")
			: lang("newworld.tip.17");
		label.until(end, { format });
	}
}
