/*
 * Keeps the player's state against the boss and offers attacks, purchases, a sweep, rewards and
 * the ranking. Messages from the server fill the fields, and draw() brings the labels, the sweep
 * button and the red point in line with them. The buttons for deeds only send requests; counts
 * change when the answers come, and some are reckoned up here. Buttons and receivers are set up
 * before the boss's data is asked for, so that the answers find them.
 */
import { RankLine } from "#core/common/RankLine";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import { askDaily, onRise, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { sound } from "#engine/Sound";
import { app } from "#framework/app";
import { answeredRequest } from "#network/Asked";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	BOSS_ATTACK_PRICES,
	BOSS_ATTACKS_BOUGHT,
	BOSS_IS_OPEN,
	BOSS_SWEEP_VIP,
	damageGoal,
} from "#rules/worldBossRules";
import { lang } from "#static_data/lang";
import { WAIT } from "#utils/refusal";
import { type PaidAction, spend, whileOpen } from "#utils/spend";
import { openView, toast, warn } from "#utils/ui";
import {
	type BossRanking,
	damageText,
	rankedOf,
} from "./WorldBossRankInfoView";

const LEADERS_SHOWN = 3;
const ATTACK = {
	target: "an attack",
	run: () => send(P.C_2_S_CROSS_SERVER_WORLD_BOSS_ATTACK, {}),
};
const SWEEP = {
	target: "a sweep",
	run: () => send(P.C_2_S_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK, {}),
};

/** The boss of all servers, whom every lord attacks alone. */
export class WorldBossView extends ViewBase {
	private attacksLeft = 0;
	private isOpen = false;
	/** Nothing until the server has told; each costs more than the one before. */
	private purchases?: number;
	private hurt = 0;
	private maxHurt = 0;
	private sweeps = 0;
	private bossLevel = 0;
	private drawn: readonly number[] = [];
	/**
	 * Rank 0 stands for no rank and is shown as 无.
	 */
	private ranking: BossRanking = { self_rank: 0, rank_ary: [] };

	/** What the player has done here has come. */
	private get isKnown(): boolean {
		return this.purchases !== undefined;
	}

	override init(attacksLeft: number, state: number): void {
		this.attacksLeft = attacksLeft;
		this.isOpen = state === BOSS_IS_OPEN;
	}

	override onLoad(): void {
		fixSafeArea(this.node.need("body"));
		sound.playBgm("bgm_maincity_2");
		this.wireButtons();
		this.followState();
		this.followAnswers();
		this.draw();
		onRise(this, () => this.draw());
		askDaily(this, loadBoss);
	}

	private wireButtons(): void {
		const { node } = this;
		node.part("body/btn_exit", Button).onClick(() => {
			// The ranking window is opened from here and is closed along with this view.
			app.ui.hide(V.WORLD_BOSS_RANK_INFO_VIEW);
			this.disposeSelf();
			sound.playBgm("zhucheng.mp3");
		});
		node
			.part("body/menu/btn_desc", Button)
			.onClick(() => openView(V.WORLD_BOSS_EXPLAIN_VIEW));
		node.part("body/menu/btn_save", Button).onClick(() => {
			send(P.C_2_S_CROSS_SERVER_WORLD_BOSS_SAVE, {});
			// Said at once without waiting, because a server may leave this request unanswered.
			toast(lang("dialog.competition.text69"));
		});
		node
			.part("body/menu/btn_reward", Button)
			.onClick(() =>
				openView(
					V.WORLD_BOSS_OFFER_REWARD_VIEW,
					this.maxHurt,
					this.bossLevel,
					this.drawn,
				),
			);
		node
			.part("body/rank/btn_rank", Button)
			.onClick(() => openView(V.WORLD_BOSS_RANK_INFO_VIEW, this.ranking));
		node
			.part("body/bottom_right/btn_fight", Button)
			.onClick(() => this.attack());
		node
			.part("body/bottom_right/btn_mop_up", Button)
			.onClick(() => this.sweep());
		node.part("body/bottom_right/btn_add", Button).onClick(() => this.buy());
	}

	private followState(): void {
		receive(this, P.S_2_C_SHOW_DAILY_INFO, (record) => {
			// Where it comes by itself, beside the answer to an attack or a purchase, both would be counted.
			if (!answeredRequest(P.C_2_S_SHOW_DAILY_INFO)) return;
			// Taken only from a record that was asked for, which then overrides what was counted
			// here.
			this.attacksLeft = record.world_boss_hit_left_time;
			this.draw();
		});
		receive(this, P.S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO, (info) => {
			this.purchases = info.buy_times;
			this.hurt = info.hurt;
			this.maxHurt = info.max_hurt;
			this.drawn = info.reward_ident;
			this.sweeps = info.auto_attack;
			this.draw();
		});
		receive(this, P.S_2_C_CROSS_SERVER_WORLD_BOSS_INFO, ({ id, level }) => {
			const row = app.staticData.worldBoss.getItemById(id);
			this.bossLevel = level;
			this.node.part("mvNode/name", Label).text =
				`${row?.name ?? ""}  Lv.${level}`;
			this.node.part("body/skill/skill_text", RichText).text = row?.desc ?? "";
			this.draw();
		});
		receive(this, P.S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO, (ranking) => {
			this.ranking = ranking;
			// The note of a line, which is the server's name in the full ranking, gives way to the
			// damage here.
			const leaders = rankedOf(ranking)
				.slice(0, LEADERS_SHOWN)
				.map((row) => ({ ...row, note: `伤害 ${row.values?.[0]}` }));
			this.node
				.part("body/rank/list", DataScrollList)
				.of(RankLine)
				.setData(leaders);
			this.node.need("body/rank/empty").active = !leaders.length;
			this.draw();
		});
	}

	private followAnswers(): void {
		receive(
			this,
			P.S_2_C_CROSS_SERVER_WORLD_BOSS_BATTLE,
			({ battle_report_id }) => {
				// Counted down here, so the label is right without another daily record; it never
				// falls below 0.
				this.attacksLeft = Math.max(0, this.attacksLeft - 1);
				this.draw();
				app.role.battle.showBattle(battle_report_id);
				// The answer is read only for the report's id, so the rest of the boss's data is
				// asked for anew.
				loadBoss();
			},
		);
		receive(
			this,
			P.S_2_C_CROSS_SERVER_WORLD_BOSS_BUY_TIMES,
			({ buy_times }) => {
				// Only the number of purchases is read from the answer; the attacks are added
				// here, so 5 left and 5 bought make 10.
				this.attacksLeft += BOSS_ATTACKS_BOUGHT;
				this.purchases = buy_times;
				this.draw();
				toast(lang("pay.text19"));
			},
		);
		receive(this, P.S_2_C_CROSS_SERVER_WORLD_BOSS_AUTO_ATTACK, ({ hurt }) => {
			this.hurt = hurt;
			this.maxHurt = Math.max(this.maxHurt, hurt);
			// From now on sweep() returns at once and the button isn't ready. attacksLeft stays as
			// it is, since a sweep uses up no attack.
			this.sweeps++;
			this.draw();
			toast(lang("world.boss.battle.text59"));
		});
		receive(
			this,
			P.S_2_C_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD,
			({ ident }) => {
				this.drawn = [...this.drawn, ident];
				this.draw();
			},
		);
	}

	private draw(): void {
		const { node } = this;
		node.part("body/bottom_right/time_lb", Label).text = this.attacksLeft;
		// Damage isn't asked for here: a player without any finds the button ready, and sweep()
		// answers the tap with a warning.
		node.part("body/bottom_right/btn_mop_up", PushButton).isReady =
			this.isKnown && !this.sweeps && app.role.vipLevel >= BOSS_SWEEP_VIP;
		// Empty until the player's record has come, since the damage would otherwise read as 0
		// before it is known.
		node.part("body/rank/own", Label).text = this.isKnown
			? `我的排名：${this.ranking.self_rank || "无"}　伤害：${damageText(this.hurt)}`
			: "";
		node.need("body/menu/btn_reward/red_point").active =
			app.staticData.worldBossAchieveReward.achieveRewards.some(
				(row) =>
					damageGoal(row, this.bossLevel) < this.hurt &&
					!this.drawn.includes(row.ident),
			);
	}

	/**
	 * Without an attack left the tap turns into an offer to buy more; the player must tap again to
	 * use them.
	 */
	private attack(): void {
		if (!this.isOpen) warn(lang("world.boss.battle.text10"));
		else if (this.attacksLeft <= 0) this.buy();
		else spend(() => ATTACK);
	}

	private buy(): void {
		spend(whileOpen(this, () => this.buying()));
	}

	/**
	 * Gives either the purchase to offer or the text that says why there is none. The number of
	 * past purchases is the index of the next price: with two prices, 0 and 1 find one, while 2
	 * finds undefined and no more are sold.
	 */
	private buying(): PaidAction | string {
		if (this.purchases === undefined) return WAIT;
		const price = BOSS_ATTACK_PRICES[this.purchases];
		if (price === undefined) return lang("world.boss.tip.4");
		return {
			price,
			askFirst: true,
			question: lang("world.boss.tip.3", price),
			run: () => send(P.C_2_S_CROSS_SERVER_WORLD_BOSS_BUY_TIMES, {}),
		};
	}

	/**
	 * Each refusal has its own text, from the closed boss to missing damage; only a second sweep
	 * is refused in silence. The attacks left aren't checked, as a sweep also works with 0.
	 */
	private sweep(): void {
		if (this.sweeps) return;
		if (!this.isOpen) warn(lang("world.boss.battle.text10"));
		else if (app.role.vipLevel < BOSS_SWEEP_VIP)
			warn(lang("train.vipneed", BOSS_SWEEP_VIP));
		else if (!this.isKnown) warn(WAIT);
		else if (!this.hurt) warn(lang("world.boss.battle.text61"));
		else spend(() => SWEEP);
	}
}

function loadBoss(): void {
	send(P.C_2_S_CROSS_SERVER_WORLD_BOSS_LOAD, {});
}

declare module "#core/view/Views" {
	interface Views {
		[V.WORLD_BOSS_VIEW]: WorldBossView;
	}
}
