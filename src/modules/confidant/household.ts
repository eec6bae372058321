import { MavoPath } from "#config/MavoPath";
import { CommonHeadView } from "#core/common/CommonHeadView";
import { CommonConfig } from "#core/config/CommonConfig";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import type { ViewBase } from "#core/view/ViewBase";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { lang } from "#static_data/lang";
import type { PaidAction, Question } from "#utils/spend";

const { CONFIDANT_TOTAL_TALKS } = CommonConfig;

export const TERRACE_SCENE = `${MavoPath.CONFIDANT_UI}scene_9`;

/** Sets up a full screen of the household; the mansion hides for as long as it is open. */
export function enterHousehold(
	view: ViewBase,
	leave = () => view.disposeSelf(),
): void {
	view.node.part("screen/common_head_ui", CommonHeadView).initData(leave);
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

/** A talk with this person: the first ones of a day are free, the others are asked for. */
export function talkWith(
	npcId: number,
	run: () => void,
	before: readonly Question[] = [],
): PaidAction {
	const { searches } = app.role.confidant;
	const isFree = searches.talkNum < CONFIDANT_TOTAL_TALKS;
	const price = isFree ? 0 : searches.getTalkPrice();
	return {
		price,
		questions: isFree
			? before
			: [
					...before,
					{
						question: lang("wifeandson.nonoitce3", price),
						consumeTip: ConsumeTipEnum.BOSOM_FRIEND_TALK,
					},
				],
		askFirst: true,
		refusal: lang("cities.battle.text120"),
		target: npcId,
		// Each one raises the price for everybody.
		family: "talks",
		run,
	};
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.SHOW_MANSION]: boolean;
	}
}
