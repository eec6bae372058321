/*
 * Draws one entry of the daily hub and opens its view on a tap. The entry's ident selects the tip,
 * while its prefab selects the parameters that the opened view gets. Nothing is drawn until init
 * has stored the config and the record. That record is the hub's own object, so a quest count
 * written here by the event also reaches the hub's next draw.
 */
import { MavoPath } from "#config/MavoPath";
import { ChallengeTopTypeEnum as Stage } from "#core/enum/ChallengeEnum";
import { DailyTypeEnum as Daily } from "#core/enum/DailyEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { listen } from "#core/view/subscriptions";
import type { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import type { DailyEntry, DailyRecord } from "#modules/daily/DailyConfig";
import { lang } from "#static_data/lang";
import { DateTimeUtil } from "#utils/DateTimeUtil";
import { warn } from "#utils/ui";

/** The tournament shuts its doors so many seconds before its next start. */
const TOURNAMENT_PAUSE = 8400;

/**
 * Without a start time the default of infinity makes the comparison false, so the tournament
 * counts as open until its answer has come. A start at 10000 shuts it from 1600 on.
 */
const isTournamentShut = ({
	tournament_start_time: start = Number.POSITIVE_INFINITY,
}: DailyRecord) => clock.serverUTCTime >= start - TOURNAMENT_PAUSE;

function challengeTip(record: DailyRecord): string {
	if (record.challenge_type !== Stage.NONE)
		return record.is_exists_challenger
			? lang("dailyMission.info2")
			: lang("dailyMission.info4");
	// The record gives the seconds left, not a time of day: 1800 left at server time 1000000 makes
	// 1001800, which is then formatted.
	const start = clock.serverUTCTime + record.challenge_remain_time;
	return `${lang("dailyMission.info1")}: ${DateTimeUtil.hourAndMinute(start)}`;
}

function chipStatus(record: DailyRecord): string {
	// Checked first, so a hang-up outweighs the challenger flag when both are set.
	if (record.is_chip_challenge_hang_up) return lang("dailyMission.info7");
	return record.is_chip_challenger
		? lang("dailyMission.info5")
		: lang("dailyMission.info6");
}

/** What each open entry says of itself. */
const TIPS: Readonly<Record<Daily, (record: DailyRecord) => string>> = {
	[Daily.CHALLENGE]: challengeTip,
	[Daily.TIGER_PRISON_PASS]: (record) =>
		`${lang("dailyMission.info12")}: ${record.world_boss_hit_left_time}`,
	[Daily.EXPLORE_SECRETS]: (record) =>
		`${lang("dailyMission.info13")}: ${record.left_quest_times}`,
	// Shows the attacks used, not those left: a total of 10 with 3 left reads 7/10.
	[Daily.ELITE_INSTANCE]: ({
		elite_attack_total_num: total,
		elite_attack_left_num: left,
	}) => `${lang("dailyMission.info15")}: ${total - left}/${total}`,
	[Daily.QUN_XIONG]: (record) =>
		isTournamentShut(record)
			? lang("dailyMission.info10")
			: `${lang("dailyMission.info11")}:${record.cur_integral ?? ""}`,
	[Daily.HOLY_BATTLE]: () => lang("politics.text03"),
	[Daily.SMASH_JAR]: () => lang("politics.text03"),
};

const lockText = ({ ident, openLevel }: DailyEntry) =>
	ident === Daily.HOLY_BATTLE
		? lang("holybattle.lbl.text20", openLevel)
		: openLevel + lang("dailyMission.text1");

/**
 * A role exactly at the open level may enter.
 */
const isLocked = ({ openLevel }: DailyEntry) => app.role.level < openLevel;

function enter({ prefab }: DailyEntry, record: DailyRecord): void {
	const show = (...params: number[]) =>
		app.ui.show(prefab, null, null, ...params);
	switch (prefab) {
		case V.ELITE_VIEW:
			show(record.elite_attack_left_num, record.elite_attack_total_num);
			break;
		case V.WORLD_BOSS_VIEW:
			if (record.world_boss_state !== 1) warn(lang("world.boss.battle.text10"));
			else show(record.world_boss_hit_left_time, record.world_boss_state);
			break;
		case V.TOURNAMENT_VIEW:
			if (isTournamentShut(record)) warn(lang("dailyMission.info10"));
			else show();
			break;
		default:
			show();
	}
}

/** One entry of the daily hub. */
export class DailyActivityItemView extends Component {
	/**
	 * Empty until init runs; draw and the event handler both do nothing before that.
	 */
	private shown?: { config: DailyEntry; record: DailyRecord };

	init(hub: ViewBase, config: DailyEntry, record: DailyRecord): void {
		// The hub calls init again at each of its redraws, so this follows whatever record the hub
		// holds by then.
		this.shown = { config, record };
		this.node.label = config.icon;
		this.node.ensure(Button).onClick(() => {
			if (isLocked(config)) return warn(lang("fight.force.text21"));
			// A locked entry has returned before this and leaves the hub open. Past this point the
			// hub closes, even where enter only shows a warning.
			hub.disposeSelf();
			enter(config, record);
		});
		this.draw();
	}

	override onLoad(): void {
		listen(this, EventEnum.ON_ANCIENT_TIMES_CHANGE, (left) => {
			// The event reaches every entry, but only the one for the secrets shows this count.
			if (this.shown?.config.ident !== Daily.EXPLORE_SECRETS) return;
			this.shown.record.left_quest_times = Number(left);
			this.draw();
		});
	}

	private draw(): void {
		if (!this.shown) return;
		const { node } = this;
		const { config, record } = this.shown;
		const isShut = isLocked(config);
		const isCup = config.ident === Daily.CHALLENGE;
		node.part("bg", Sprite).path = `${MavoPath.UI}daily/${config.icon}`;
		node.need("bg/red_point").active = app.role.dailyActivity.hasRedPoint(
			config.ident,
		);
		node.need("mask").active = isShut;
		node.part("name", Label).text = config.name;
		// A locked challenge keeps its usual tip, because its lock text goes into the chip status
		// below, a line that the other entries hide.
		node.part("tip", Label).text =
			isShut && !isCup ? lockText(config) : TIPS[config.ident](record);
		const status = node.part("chip_status", Label);
		status.node.active = isCup;
		status.text = isShut ? lockText(config) : chipStatus(record);
	}
}
