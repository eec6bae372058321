import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";

export interface KnightReport {
	readonly text: string;
	readonly reportId: string;
	/** The server that keeps the report. */
	readonly serverId: string;
}

export function replayReport({ reportId, serverId }: KnightReport): void {
	const { battle, peers } = app.role;
	battle.showBattle(reportId, peers.getPeerServerUrl(serverId));
}

/** An attack on the boss; a tap replays it. */
export class KnightReportLine extends ListItem<KnightReport> {
	override setData(report: KnightReport): void {
		this.node.part("report", Label).text = report.text;
		this.node.ensure(Button).onClick(() => replayReport(report));
	}
}
