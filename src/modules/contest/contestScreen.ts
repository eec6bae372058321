import { CommonHeadView } from "#core/common/CommonHeadView";
import { CommonConfig } from "#core/config/CommonConfig";
import { isClosed } from "#core/config/closedScreens";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { listen } from "#core/view/subscriptions";
import type { ViewBase } from "#core/view/ViewBase";
import type { Button } from "#engine/Button";
import type { Component } from "#engine/Component";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { openTab } from "#utils/ui";

/** The formation editor; it tells the arena before it moves a general. */
export function openFormation(host: ViewBase): void {
	openTab(MOUDLE_TYPE.MOUDLE_GENERAL_FORMATION, host);
}

/** Lets a button lead to a screen, or hides it while that screen is closed. */
export function leadTo(
	button: Button,
	screen: number | string,
	open: () => void,
): void {
	button.node.active = !isClosed(screen);
	button.onClick(open);
}

/** Makes a button lead to the protect panel, and lights its child "glow" while a reward waits there. */
export function bindNobility(owner: Component, button: Button): void {
	button.onClick(() => openTab(MOUDLE_TYPE.MOUDLE_PROTECT));
	listen(owner, EventEnum.PROTECT_REWARD_UPDATE, () => {
		button.node.need("glow").active = app.role.protect.hasReward;
	});
}

/** Gives a contest's head bar its resources, and a way back that brings the city's music. */
export function setUpHeadBar(
	view: ViewBase,
	beforeClosing = (close: () => void) => close(),
): void {
	const close = () => {
		view.disposeSelf();
		app.ui.playBgmByType(V.MAIN_CITY_VIEW);
	};
	view.node
		.part("screen/common_head_ui", CommonHeadView)
		.initData(() => beforeClosing(close));
}

const AGES = [
	[CommonConfig.DAY, "athletics.history.text5"],
	[CommonConfig.HOUR, "athletics.history.text4"],
	[CommonConfig.MINUTE, "athletics.history.text3"],
] as const;

/** An age in its largest whole unit. */
export function relativeTime(seconds: number): string {
	const [unit, key] = AGES.find(([length]) => seconds > length) ?? [
		1,
		"athletics.history.text2",
	];
	return lang(key, Math.floor(Math.max(0, seconds) / unit));
}
