/*
 * Shows what a run of chores has brought, one row to a record, or a note while there are none. The
 * records come with init, then from the role's assistant data when the event fires; AssistantUI
 * also calls loadExecutableInfo directly as answers arrive. How a row reads depends on which
 * fields its record carries, since there is no common status.
 */
import type { FinishRecord } from "#cache/assistant/finishReport";
import { GoodsItem } from "#core/common/GoodsItem";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import {
	choreName,
	chorePicture,
	isScheduled,
} from "#modules/assistant/AssistantItem";
import { Connection } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { Goods } from "#utils/Goods";

/** What each chore of the last run has brought. */
export class AssistantAutoFinishUI extends PopView {
	override init(records: readonly FinishRecord[] = []): void {
		this.loadExecutableInfo(records);
		listen(this, EventEnum.ASSISTANT_EXECUTABLE_INFO, () =>
			this.loadExecutableInfo(app.role.assistant.finishDataArr),
		);
	}

	loadExecutableInfo(records: readonly FinishRecord[]): void {
		const list = this.node.part("bg/body/list", ShortList).of(FinishRow);
		list.node.active = records.length > 0;
		// A copy, so the list doesn't hold the very array it was given.
		list.setData([...records]);
		const empty = this.node.need("empty");
		empty.active = !records.length;
		const { requests } = Connection.get();
		// An empty record can mean that nothing was run or that answers are still due; the request
		// under way tells the two apart.
		const isIdle = !requests.underWay(P.C_2_S_ASSISTANT_FINISH);
		empty.part("bg/body/state/text", Label).text = isIdle
			? "新的执行结果会记在这里"
			: "请稍候…";
		empty.need("bg/body/lead").active = isIdle;
	}
}

/** One chore of the record, with its goods or its refusal. */
export class FinishRow extends ListItem<FinishRecord> {
	override setData(record: FinishRecord): void {
		const { node } = this;
		// Goods with neither a positive value nor a num are left out: value 0 with num 3 stays,
		// value 0 with num 0 goes. A record without rewards gives an empty list.
		const goods = ("rewards" in record ? record.rewards : [])
			.filter(({ value, num }) => value > 0 || num)
			.map(({ type, value, num = 0 }) =>
				Goods.getCostInfoNew(type, value, num),
			);
		node.part("icon", Sprite).replaceBy(chorePicture(record.type));
		node.part("name", Label).text = choreName(record.type);
		node.part("goods", DataScrollList).of(GoodsItem).setData(goods);
		node.part("result", Label).setFields(outcomeOf(record));
	}
}

/**
 * The order matters. A scheduled chore without rewards is said to go on later even if it has an
 * error code: INVEST with errorCode 1 doesn't read as failed.
 */
function outcomeOf(record: FinishRecord): { text: string; color: string } {
	if ("rewards" in record) return { text: "已完成", color: colors.gain };
	if (isScheduled(record.type))
		return { text: "稍后自动进行", color: colors.quiet };
	const text = "errorCode" in record ? "未能执行" : "尚无回应";
	return { text, color: colors.shortage };
}

declare module "#core/view/Views" {
	interface Views {
		[V.ASSISTANT_FINISH_VIEW]: AssistantAutoFinishUI;
	}
}
