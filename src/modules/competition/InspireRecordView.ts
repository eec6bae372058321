/*
 * Lists the role's cheers by stage. The view subscribes before it sends its request, and each
 * answer replaces the whole list and shows or hides the note for an empty one. Each item turns the
 * two bit sets of its record, cheered and won, into set numbers.
 */
import type { CheerRecord } from "#cache/Competition";
import { EventEnum } from "#core/enum/EventEnum";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { withServer } from "#modules/contest/DuelLine";
import { hasSet } from "#rules/competitionRules";
import { roundName } from "./texts";

/** Whom the role has cheered, stage by stage. */
export class InspireRecordView extends PopView {
	override start(): void {
		listen(this, EventEnum.COMPETITION_ON_CHEER_HISTROY, ({ records }) => {
			this.node
				.part("bg/body/list", ShortList)
				.of(InspireRecordItem)
				.setData(records);
			this.node.need("empty").active = !records.length;
		});
		app.role.competition.msg.cheerHistoryReq();
	}
}

const SETS = [1, 2, 3, 4, 5];

/**
 * Bits for the sets 1 and 3 give "1、3". Without a set the joined text is empty, and the dash takes
 * its place.
 */
const setsIn = (bits: number) =>
	SETS.filter((set) => hasSet(bits, set)).join("、") || "—";

export class InspireRecordItem extends ListItem<CheerRecord> {
	override setData({
		roundNumber,
		serverID,
		name,
		status,
		winStatus,
	}: CheerRecord): void {
		const { node } = this;
		node.part("round", Label).text = roundName(roundNumber);
		node.part("player", Label).text = withServer(serverID, name);
		node.part("cheered", Label).text = setsIn(status);
		node.part("won", Label).text = setsIn(winStatus);
	}
}
