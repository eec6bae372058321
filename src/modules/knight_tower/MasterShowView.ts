/*
 * Lets the player page through the bosses and pick a difficulty. The choice lives in
 * app.role.knightTower.teamNumInfo: arrows and toggles replace it through choose(), and
 * updateBossInfo() redraws from it. The attack button asks for the teams, and KnightTowerView
 * reads isAnswered to tell that answer from a repeated list before it changes the panel.
 */
import { GoodsRow } from "#core/common/GoodsRow";
import { PushButton } from "#core/look/PushButton";
import { keepAsking } from "#core/view/keepAsking";
import { SingleRequest } from "#core/view/SingleRequest";
import { onRise, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";
import { bossDrops, bossPicture } from "./bossLook";

const askForCounts = () => send(P.C_2_S_KNIGHT_TOWER_TEAM_NUM, {});

/** So many places behind the chosen boss in the table. */
function bossBeside(step: number) {
	// Steps by place in the table, not by number. With idents 10, 20 and 30 and 20 chosen, a step
	// of 1 gives 30 and a step of -1 gives 10; before the first or after the last the result is
	// undefined.
	const { bosses } = app.staticData.knightTower;
	const { ident } = app.role.knightTower.teamNumInfo;
	return bosses[bosses.findIndex((boss) => boss.ident === ident) + step];
}

/** The choice of a boss and a difficulty. */
export class MasterShowView extends Component {
	private readonly request = new SingleRequest(this);

	override onLoad(): void {
		const { node } = this;
		node.part("pre_btn", Button).onClick(() => this.turn(-1));
		node.part("next_btn", Button).onClick(() => this.turn(1));
		node.part("attack_btn", Button).onClick(() => {
			const { knightTower, level } = app.role;
			if (level < (knightTower.boss?.lvLimit ?? 0))
				warn(lang("lk.campass.text7"));
			else this.request.run(() => knightTower.loadTeams());
		});
		// Toggles count from 0 and difficulties from 1, so the third toggle chooses difficulty 3.
		this.levels.onChange(() =>
			this.choose(
				app.role.knightTower.teamNumInfo.ident,
				this.levels.index + 1,
			),
		);
		receive(this, P.S_2_C_KNIGHT_TOWER_TEAM_NUM, () => this.updateBossInfo());
		onRise(this, () => this.updateBossInfo());
		keepAsking(this, askForCounts);
	}

	/**
	 * Runs at each return to this panel. What is known is shown at once, and the answer about the
	 * number of teams redraws it.
	 */
	override onEnable(): void {
		this.updateBossInfo();
		askForCounts();
	}

	private get levels(): ToggleGroup {
		return this.node.part("levels", ToggleGroup);
	}

	/** The player has chosen, and the message in hand brings the boss's teams. */
	get isAnswered(): boolean {
		return this.request.isAnswered;
	}

	updateBossInfo(): void {
		const { node } = this;
		const { boss, teamNumInfo, teamCount } = app.role.knightTower;
		if (!boss) return;
		const table = app.staticData.knightTower;
		node.part("boss", Sprite).path = bossPicture(boss);
		node.part("boss_name", Label).text = boss.name;
		node.part("needs", Label).text =
			`${boss.lvLimit}级开放，${boss.minCount}至${boss.maxCount}人组队`;
		// Until the number of teams is known, the place after the colon stays empty.
		node.part("cur_team_txt", Label).text =
			`正在招募的队伍：${teamCount ?? ""}`;
		node.part("drops", GoodsRow).show(bossDrops());
		node.part("attack_btn", PushButton).isReady =
			app.role.level >= boss.lvLimit;
		// An arrow disappears where the table has no neighbour, so the choice does not wrap
		// around.
		node.need("pre_btn").active = Boolean(bossBeside(-1));
		node.need("next_btn").active = Boolean(bossBeside(1));
		// Hides the difficulties that the table lacks for this boss; index 0 stands for difficulty
		// 1.
		for (const [i, option] of this.levels.toggles.entries())
			option.node.active = Boolean(table.getTroopByIdLevel(boss.ident, i + 1));
		this.levels.index = teamNumInfo.chaos_level - 1;
	}

	/**
	 * Starts the new boss at difficulty 1, because he may lack the one chosen before. At the end
	 * of the table nothing happens.
	 */
	private turn(step: number): void {
		const boss = bossBeside(step);
		if (boss) this.choose(boss.ident, 1);
	}

	private choose(ident: number, chaos_level: number): void {
		// Must come before the redraw, since the neighbours and the drops are looked up from this
		// choice.
		app.role.knightTower.teamNumInfo = { ident, chaos_level };
		this.updateBossInfo();
	}
}
