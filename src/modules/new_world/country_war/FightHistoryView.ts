import {
	type FightRecord,
	getFightHistoryStr,
	reportNumber,
} from "#cache/new_world/warNews";
import { EventEnum } from "#core/enum/EventEnum";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { drawRefresh } from "./attackChecks";

/** The window is as high as its rows, up to so many. */
const MOST_ROWS = 6;
export const ROW_HEIGHT = 60;
export const ROW_GAP = 6;
const REFRESH_CD = "fightHistoryRefersh";

/** The role's fights in this war; a tap on one replays it. */
export class FightHistoryView extends PopView {
	static readonly REFRESH_TIME = 5;

	/** The records of an answer that is still coming. */
	private readonly coming: FightRecord[] = [];

	override onLoad(): void {
		this.list.onRow((row, record) => {
			row.part("line", RichText).text = getFightHistoryStr(record);
			row.ensure(Button).onClick(() => {
				if (reportNumber(record.report_id) > 0)
					app.role.battle.showBattle(record.report_id);
			});
		});
		this.refresh.onClick(() => this.ask());
		listen(this, EventEnum.CD_TIME_UPDATE, () =>
			drawRefresh(this.refresh, REFRESH_CD),
		);
		receive(
			this,
			P.S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_BEGIN,
			({ history_ary }) => this.coming.push(...history_ary),
		);
		receive(this, P.S_2_C_NEWWORLD_HISTORY_ATTACK_RECORD_END, () =>
			this.show(this.coming.splice(0)),
		);
		this.ask();
	}

	show(records: readonly FightRecord[]): void {
		const { list } = this;
		const rows = Math.min(records.length, MOST_ROWS);
		list.node.height = rows * (ROW_HEIGHT + ROW_GAP);
		list.setData(records);
		list.scrollToBottom(0.2);
		this.node.need("bg/body/empty").active = !records.length;
	}

	private get list() {
		return this.node.part("bg/body/scroll_view", RecyclingList<FightRecord>);
	}

	private get refresh(): PushButton {
		return this.node.part("bg/body/refresh_btn", PushButton);
	}

	private ask(): void {
		send(P.C_2_S_NEWWORLD_HISTORY_ATTACK_RECORD, {});
		countdowns.setCD(REFRESH_CD, FightHistoryView.REFRESH_TIME);
		drawRefresh(this.refresh, REFRESH_CD);
	}
}
