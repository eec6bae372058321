/*
 * Lists the captures of lands and offers a replay for those that were fought. onLoad hooks up the
 * two answers and then sends the request. BEGIN records pile up in coming; END brings reportAdd,
 * moves the pile into the list and shows the empty sign when nothing came.
 */
import { reportNumber } from "#cache/new_world/warNews";
import { CountryFlag } from "#core/common/CountryFlag";
import { PopupFrame } from "#core/look/PopupFrame";
import { PopView } from "#core/view/PopView";
import { receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { landName, landsOfPage } from "./lands";

type Notice = ReceivedRecord<
	typeof P.S_2_C_NEWWORLD_MINE_INFO_BEGIN
>["occupy_info_ary"][number];

/** Who took which land when; a fight for one can be replayed. */
export class NewWorldNoticeView extends PopView {
	/** Who keeps the reports. */
	reportAdd = "";
	/** The notices of an answer that is still coming. */
	private readonly coming: Notice[] = [];

	override onLoad(): void {
		const list = this.node
			.part("bg/scroll", RecyclingList<Notice>)
			.onRow((row, notice) => this.drawNotice(row, notice));
		this.node.part("bg", PopupFrame).title = lang("gamesimple.run.title");
		// Appends, so notices spread over several records end up in one list, in order of arrival.
		receive(this, P.S_2_C_NEWWORLD_MINE_INFO_BEGIN, ({ occupy_info_ary }) =>
			this.coming.push(...occupy_info_ary),
		);
		receive(this, P.S_2_C_NEWWORLD_MINE_INFO_END, ({ add_ress }) => {
			this.reportAdd = add_ress;
			// Takes everything out and leaves the array empty, so the next answer does not repeat
			// these notices.
			const notices = this.coming.splice(0);
			list.setData(notices);
			this.node.need("empty").active = !notices.length;
		});
		send(P.C_2_S_NEWWORLD_REQUEST_MINE_INFO, {});
	}

	private drawNotice(
		row: SceneNode,
		{ index, ident, occupy_time, country_id, name, report_id }: Notice,
	): void {
		// Idents repeat between the pages, so the search needs the table of the notice's own page.
		// An unknown ident leaves the land's name out of the text.
		const land = landsOfPage(index).find((one) => one.ident === ident);
		// A report number above 0 picks the verb for a fight and shows the replay button.
		const wasFought = reportNumber(report_id) > 0;
		row.part("flag", CountryFlag).country = country_id;
		row.part("text", Label).text =
			`${name} ${wasFought ? "强占" : "占领"}了第${index}页的${land ? landName(land.type) : ""}`;
		row.part("time", Label).text = DateTimeUtil.dateTime(occupy_time);
		row.need("report").active = wasFought;
		row
			.part("report", Button)
			.onClick(() => app.role.battle.showBattle(report_id, this.reportAdd));
	}
}
