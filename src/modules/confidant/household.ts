import { MavoPath } from "#config/MavoPath";
import { CommonHeadView } from "#core/common/CommonHeadView";
import { CommonConfig } from "#core/config/CommonConfig";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import type { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { lang } from "#static_data/lang";
import { spend } from "#utils/spend";

const { CONFIDANT_TOTAL_TALKS } = CommonConfig;

export const TERRACE_SCENE = `${MavoPath.CONFIDANT_UI}scene_9`;

/** Sets up a full screen of the household; the mansion hides for as long as it is open. */
export function enterHousehold(
	view: ViewBase,
	leave = () => view.disposeSelf(),
): void {
	view.node
		.part("screen/common_head_ui", CommonHeadView)
		.initData(leave, [Kind.GOLD, Kind.COIN]);
	fixSafeArea(view.node.need("screen/body"));
	events.emit(EventEnum.SHOW_MANSION, false);
	view.atEnd(() => events.emit(EventEnum.SHOW_MANSION, true));
}

export const levelText = (level: number | string): string =>
	lang("dialog.ancientCity.text15", level);

/** Rich text: the free talks that are left today. */
export function talksLeftText(): string {
	const left = Math.max(
		0,
		CONFIDANT_TOTAL_TALKS - app.role.confidant.searches.talkNum,
	);
	return `${lang("wifeandson.talkleft")}<color=#ffffdd>${left}/${CONFIDANT_TOTAL_TALKS}</c>`;
}

/** Runs a free talk at once, and asks before one that costs gold. */
export function payForTalk(run: () => void): void {
	const { confidant } = app.role;
	const price = confidant.searches.getTalkPrice();
	if (confidant.searches.talkNum < CONFIDANT_TOTAL_TALKS) run();
	else
		spend({
			price,
			question: lang("wifeandson.nonoitce3", price),
			consumeTip: ConsumeTipEnum.BOSOM_FRIEND_TALK,
			askFirst: true,
			refusal: lang("cities.battle.text120"),
			run,
		});
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.SHOW_MANSION]: boolean;
	}
}
