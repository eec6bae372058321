import { SHOW_DOWN_TIME_TYPE } from "#core/enum/TypeEnum";
import { Countdown } from "#core/look/Countdown";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";

/** When an activity runs, in server seconds. */
export interface TimeSpan {
	readonly startTime?: number;
	readonly endTime?: number;
}

/** The head of a panel: a painting with the activity's name, rule and time on it. */
export class ActivityBanner extends Component {
	/** `text` is rich text. Without a span, that of the activity's day record is shown. */
	show(type: number, text: string, span?: TimeSpan | null): void {
		const { node } = this;
		const day = app.role.activity.getActivityDayInfo(type);
		const { startTime = 0, endTime = 0 } = span ?? day ?? {};
		node.part("title", Label).text = day?.activityName ?? "";
		node.part("text", RichText).text = text;
		node.need("time").active = endTime > 0;
		node.part("time/span", Label).text = spanText(startTime, endTime);
		node.part("time/left", Countdown).until(endTime, { format: timeLeftText });
	}

	set picture(path: string) {
		this.node.part("picture", Sprite).path = path;
	}
}

export const spanText = (start: number, end: number): string =>
	[start, end]
		.map((time) => DateTimeUtil.dateTime(time, SHOW_DOWN_TIME_TYPE.CHINESE))
		.join(" 至 ");

export const timeLeftText = (
	seconds: number,
	label = lang("common.activity.label0"),
): string =>
	seconds > 0
		? label + DateTimeUtil.downTime(seconds, SHOW_DOWN_TIME_TYPE.CHINESE)
		: lang("allactivity.activityover");
