/*
 * Shows the battles of one zone in a pop-up list with tabs. Opening it asks the server once for
 * the current zone; the reply arrives as an event, is kept in a local variable, and is drawn from
 * there whenever the tab changes, without a new request.
 */
import type { ZoneBattle } from "#cache/competition/CompetitionMsg";
import { EventEnum } from "#core/enum/EventEnum";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { type Duel, DuelLine, withServer } from "#modules/contest/DuelLine";
import { RecordList } from "#modules/contest/RecordList";
import { roundName, setName } from "./texts";

const BLANK_ROWS = 7;
const ALL = 0;

/** The battles of the zone that the screen shows. */
export class BattleRecordView extends PopView {
	override start(): void {
		const { competition } = app.role;
		const tabs = this.node.part("bg/toggleContainer", ToggleGroup);
		const list = this.node.part("bg/list", RecordList).of(DuelLine);
		let battles: readonly ZoneBattle[] = [];
		const draw = () => {
			// The first tab lists all battles in reverse order; toReversed() copies, so the kept
			// array stays as it came. Another tab keeps only those whose roundNumber equals the
			// contest's present status.
			const chosen =
				tabs.index === ALL
					? battles.toReversed()
					: battles.filter(
							({ roundNumber }) => roundNumber === competition.status,
						);
			list.setData(chosen.map(duelOf));
			list.scrollToTop();
		};
		tabs.onChange(draw);
		listen(this, EventEnum.COMPETITION_ON_BATTLE_RECORD_LOAD_END, (loaded) => {
			battles = loaded;
			draw();
		});
		// Null rows fill the list until the reply replaces them.
		list.setData(Array.from({ length: BLANK_ROWS }, () => null));
		competition.msg.battleRecordReq(competition.zone);
	}
}

const duelOf = (battle: ZoneBattle): Duel => ({
	heading: roundName(battle.roundNumber) + setName(battle.setNumber),
	names: [
		withServer(battle.firstServerID, battle.firstName),
		withServer(battle.secondServerID, battle.secondName),
	],
	isFirstWin: battle.isFirstWin !== 0,
	replay: () => app.role.competition.showBattle(battle.reportId),
});
