/*
 * Lets the player switch between raids and shows today's wins, the foes and the remaining attacks
 * of the present one. A tap on a mode only asks the server to enter that raid. What is drawn comes
 * from the cached battleID, so the panel changes when an event reports new data, and a refused
 * choice is undone by drawing again. Entering is left out while the player has a team and made up
 * for when he leaves it.
 */
import type { RaidFoe } from "#cache/CrossBattle";
import { PayButton } from "#core/common/PayButton";
import { EventEnum } from "#core/enum/EventEnum";
import { PortraitCell } from "#core/look/PortraitCell";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, receive, tellOutcome } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import {
	FIRST_RAID,
	isBeaten,
	RAID_ATTACKS,
	RAID_ATTACKS_PRICE,
} from "#rules/raidRules";
import { lang } from "#static_data/lang";
import { picturePath } from "#utils/picturePath";
import { warn } from "#utils/ui";

/** The choice of the raid, its foes, and the attacks that are left on them. */
export class CreateTeamLeftItem extends Component {
	private readonly request = new SingleRequest(this, () => this.draw());

	override onLoad(): void {
		const { node } = this;
		// Toggles count from 0 and raids from 1, so the second toggle, index 1, stands for raid 2.
		// The draw goes the other way with raid - 1, and the two must stay in step.
		this.modes.onChange(() => this.onModeClick(this.modes.index + 1));
		for (const [i, toggle] of this.modes.toggles.entries())
			toggle.node.part("text", Label).text =
				app.staticData.raidCfgJson.getItemById(FIRST_RAID + i)?.name ?? "";
		node.part("buy_times", PayButton).offer(() => ({
			price: RAID_ATTACKS_PRICE,
			question: "是否恢复本战役的全部讨伐次数？每日限一次。",
			target: app.role.crossBattle.battleID,
			run: () => app.role.crossBattle.msg.buyTimesReq(),
		}));
		for (const event of [
			EventEnum.CROSSBATTLE_UPDATE_PROGRESS,
			EventEnum.CROSSBATTLE_UPDATE_TEAMLIST,
			EventEnum.CROSSBATTLE_HAS_NEW_TEAM,
		])
			listen(this, event, () => this.draw());
		// The tap has already moved the toggle. After a refusal the cached raid is still the old
		// one, and drawing moves the toggle back to it.
		receive(this, P.S_2_C_CROSSBATTLE_ENTERBATTLE_ACK, ({ err_code }) => {
			if (err_code) this.draw();
		});
		receive(this, P.S_2_C_BATTLE_FAILED, () => {
			if (this.request.isAnswered) this.draw();
		});
		tellOutcome(P.S_2_C_CROSSBATTLE_ENTERBATTLE_ACK, ({ err_code }) => {
			if (err_code) warn(lang("politics.failth"));
		});
		// The list was not asked for by those who came with their team.
		listen(this, EventEnum.CROSSBATTLE_LEAVE_TEAM, () => this.enter());
		// Drawn at once from what the cache holds, so that the panel isn't blank until the answer
		// comes.
		this.draw();
		if (!app.role.crossBattle.hasTeam()) this.enter();
	}

	private get modes(): ToggleGroup {
		return this.node.part("modes", ToggleGroup);
	}

	/**
	 * The default is read at each call, so a call without an argument enters the raid that is
	 * current at that time. A battleID below FIRST_RAID, as 0 would be, is raised to FIRST_RAID.
	 */
	private enter(raid = app.role.crossBattle.battleID): void {
		this.request.follow(() =>
			app.role.crossBattle.msg.enterBattleReq(Math.max(raid, FIRST_RAID)),
		);
	}

	/**
	 * Both refusals fall through to the draw at the end, which puts the toggle back. With a needed
	 * level of 40, a player of level 39 is warned and one of level 40 enters. A raid without a row
	 * needs level 0 and is open to everybody. The accepted path returns early and leaves the
	 * drawing to the answer.
	 */
	private onModeClick(raid: number): void {
		const { crossBattle, level } = app.role;
		const needed =
			app.staticData.raidCfgJson.getItemById(raid)?.need_level ?? 0;
		if (crossBattle.hasTeam()) warn(lang("crossBattle.text16"));
		else if (level < needed) warn(lang("crossBattle.text45", needed));
		else {
			this.enter(raid);
			return;
		}
		this.draw();
	}

	private draw(): void {
		const { crossBattle } = app.role;
		const raid = Math.max(crossBattle.battleID, FIRST_RAID);
		const { passCount, max } = crossBattle.calPassCount(
			crossBattle.getProgress(raid),
			raid,
		);
		this.modes.index = raid - 1;
		const passed = crossBattle.isPass(raid)
			? "今日已全胜"
			: `今日已胜 ${passCount}/${max}`;
		// Before the progress is known the label stays empty, as a count of wins would be made up.
		this.node.part("passed", Label).text = crossBattle.progress ? passed : "";
		// Recovery is offered once per raid and only when there is something to recover. After the
		// purchase the "bought" mark takes the place of the button.
		this.node.need("buy_times").active =
			!crossBattle.isReset(raid) && hasUsedAttacks(raid);
		this.node.need("bought").active = crossBattle.isReset(raid);
		this.node
			.part("progress", DataScrollList)
			.of(RaidProItem)
			.setData(
				crossBattle.foesOf(raid).map((foe, index) => ({ foe, index, raid })),
			);
	}
}

/**
 * The counts are attacks that are left, so a count below RAID_ATTACKS means that one was used. A
 * single such foe is enough; if all stand at the full number, or the progress isn't known yet, the
 * result is false.
 */
const hasUsedAttacks = (raid: number): boolean =>
	app.role.crossBattle.progress?.battleProgress.some(
		({ battleId, npcAttackNum }) =>
			battleId === raid && npcAttackNum.some(({ num }) => num < RAID_ATTACKS),
	) ?? false;

interface FoeOfRaid {
	readonly foe: RaidFoe;
	/** His place on the map. */
	readonly index: number;
	readonly raid: number;
}

/** A foe with the role's attacks that are left on him. */
export class RaidProItem extends ListItem<FoeOfRaid> {
	override setData({ foe, index, raid }: FoeOfRaid): void {
		const { node } = this;
		const { crossBattle } = app.role;
		node.part("head", PortraitCell).picture = picturePath(foe.headIcon);
		node.part("raid_name", Label).text = foe.name;
		// Without the progress, it would look as if no attack were left.
		node.part("attacks", Label).text = crossBattle.progress
			? `${crossBattle.getNpcAttackNum(foe.ident, raid)}/${RAID_ATTACKS}`
			: "";
		// Victories are looked up by the foe's place, while his attacks are looked up by his
		// ident. The index must therefore be the one from the full list of foesOf, without
		// filtering or sorting.
		node.need("won").active = isBeaten(crossBattle.getProgress(raid), index);
	}
}
