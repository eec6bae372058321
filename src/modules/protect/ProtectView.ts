/*
 * Draws two faces on the same nodes: an officer rank from the prestige record, or a nobility level
 * from the protect record. The events OFFICER_UPDATE and PROTECT_REWARD_UPDATE each redraw one of
 * them, and once the nobility has been drawn, the officer's record refreshes only the salary.
 * Rewards and salary follow one path: a tap checks locally and sends a request, and the handler of
 * the answer shows a toast and puts out the glow.
 */
import { MavoPath } from "#config/MavoPath";
import { CommonConfig } from "#core/config/CommonConfig";
import { EventEnum } from "#core/enum/EventEnum";
import { ServerRetEnum } from "#core/enum/ServerRetEnum";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { askDaily, listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { Formula } from "#rules/Formula";
import {
	fanaticalAddition,
	nobilityExpFactor,
	RANKS_A_STAGE,
	stageOfNobility,
	weeklyExpCap,
} from "#rules/nobilityRules";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { goodsIcon } from "#utils/goodsText";
import { sum } from "#utils/sum";
import { openView, toast, toastGain, warn } from "#utils/ui";
import { nobilityName, percentOf, protectPercent } from "./nobility";

/**
 * The `ident` of an officer rank minus this is its number counted from 0.
 */
const FIRST_OFFICER = 50;
/** Numbers of the position pictures: stages of nobility come first, and the lowest one last of them. */
const LAST_STAGE = 25;
/**
 * Stands in for stage 0, since the picture numbers from 1 up belong to the other stages.
 */
const LOWEST_STAGE = 26;
/**
 * The pictures of the officers' stages follow from here: their stage 0 has 27, stage 1 has 28.
 */
const FIRST_OFFICE = 27;
/** Higher stages share this one's hat. */
const LAST_HAT = 9;

const pictureOf = (name: string) => `${MavoPath.IMAGES_UI}protect/ui_d_${name}`;
/**
 * The cap keeps the stage to one digit, as the fixed "0" before it requires: stage 12 uses hat 09.
 */
const hatOf = (stage: number) =>
	pictureOf(`3019_0${Math.min(stage, LAST_HAT)}`);

/** The role's officer rank with its salary, or, beyond the last one, its nobility. */
export class ProtectView extends ViewBase {
	/**
	 * False until the server says otherwise, so a tap before its answer sends nothing.
	 */
	private isSalaryDue = false;
	/** Shows the nobility; it never goes back to the officers. */
	private isNoble = false;

	/**
	 * Undefined while the prestige record has not arrived.
	 */
	private get officer() {
		const { prestigeInfo } = app.role;
		return (
			prestigeInfo &&
			app.staticData.prestigeConfig.getOfficerByExp(prestigeInfo.exp)
		);
	}

	override onLoad(): void {
		const { node } = this;
		node
			.part("body/right/bottom/officer_explain", Button)
			.onClick(() => openView(V.PRESTIGE_OFFICER_EXPLAIN_VIEW));
		node
			.part("body/middle/rule_btn", Button)
			.onClick(() => openView(V.PROTECT_RULE_WINDOW_UI));
		// A `week_reward` of 0 means that the reward is still to be drawn.
		node.part("body/middle/icon", Button).onClick(() => {
			if (app.role.protect.protectInfo?.week_reward === 0)
				send(P.C_2_S_BATTLE_PROTECT_WEEK_REWARD, {});
		});
		// The glow doubles as the state: a dark pip sends nothing. The request names no level, so
		// it does not matter which of the glowing pips is tapped.
		for (const pip of this.pips)
			pip.ensure(Button).onClick(() => {
				if (pip.need("glow").active)
					send(P.C_2_S_BATTLE_PROTECT_LEVEL_REWARD, {});
			});
		node.part("body/right/hat", Button).onClick(() => this.drawSalary());
		node.part("body/right/btn_salary", Button).onClick(() => this.drawSalary());

		receive(this, P.S_2_C_BATTLE_PROTECT_WEEK_REWARD, (reward) =>
			this.takeWeekReward(reward),
		);
		receive(
			this,
			P.S_2_C_BATTLE_PROTECT_LEVEL_REWARD,
			({ draw_level, cur_level }) =>
				this.takeLevelRewards(draw_level, cur_level),
		);
		receive(this, P.S_2_C_LOAD_OFFICIALPOSITION, ({ IsDrawSalary }) =>
			this.showSalaryDue(IsDrawSalary !== 1),
		);
		receive(this, P.S_2_C_DRAW_SALARY, ({ ret }) => {
			if (ret === ServerRetEnum.SUCCESS) this.takeSalary();
		});
		listen(this, EventEnum.PROTECT_REWARD_UPDATE, () => this.showNobility());
		listen(this, EventEnum.OFFICER_UPDATE, () => this.showPrestige());
		askDaily(this, () => {
			send(P.C_2_S_BATTLE_PROTECT_INFO, {});
			send(P.C_2_S_LOAD_OFFICIALPOSITION, {});
		});
		// Draws at once from a record the role already has; without one it returns early and
		// OFFICER_UPDATE draws later.
		this.showPrestige();
	}

	private get pips(): SceneNode[] {
		return this.node.need("body/middle/pips").nodes;
	}

	private write(path: string, text: string): void {
		this.node.part(`body/right/${path}`, Label).text = text;
	}

	private paint(path: string, picture: string): void {
		this.node.part(`body/${path}`, Sprite).path = picture;
	}

	private showPrestige(): void {
		const { prestigeInfo, level } = app.role;
		const { prestigeConfig } = app.staticData;
		if (!prestigeInfo) return;
		const { exp, point } = prestigeInfo;
		const { officer } = this;
		// Comes before the early return below, because a noble still has his officer's salary.
		this.showSalary();
		const isTop =
			prestigeConfig.isMax(exp) && level >= CommonConfig.PROTECT_OPEN_LEVEL;
		// At the last rank, with the level high enough, the officer's face is not drawn either;
		// the nobility record fills these nodes.
		if (this.isNoble || isTop) return;

		this.drawMode();
		if (officer) {
			// Officers are split into stages and ranks by the same rule as nobles, and have no
			// level rewards, hence the 0 undrawn.
			const number = officer.ident - FIRST_OFFICER;
			this.showRank(
				stageOfNobility(number) + FIRST_OFFICE,
				number % RANKS_A_STAGE,
				0,
			);
		}
		this.write("title", officer?.name ?? "");
		this.write("per/value", "0%");
		// Each point adds 20 up to 1000: 30 points give 600, and from 50 points on nothing more is
		// added.
		this.showPoints(point, Math.min(20 * point, 1000));
		this.showProgress(
			prestigeConfig.getCurrentLevelExp(exp),
			officer?.needExp ?? 5,
		);
	}

	private showNobility(): void {
		const info = app.role.protect.protectInfo;
		if (!info) return;
		const { level } = info;
		const stage = stageOfNobility(level);
		const rank = level % RANKS_A_STAGE;
		const points = sum(info.times);
		// Must be set before `drawMode`, which reads it.
		this.isNoble = true;
		this.drawMode();
		// Levels above `level_reward` are those whose rewards have not been drawn yet.
		this.showRank(stage || LOWEST_STAGE, rank, level - info.level_reward);
		this.showNeighbours(stage);
		this.paint("middle/icon/picture", hatOf(stage));
		this.paint("right/hat/picture", hatOf(stage));
		this.showWeekReward(info.week_reward === 0);
		this.write("title", nobilityName(level));
		this.write(
			"week",
			lang("protect.info.text3", `${info.week_exp}/${weeklyExpCap(level)}`),
		);
		this.write("per/value", `${protectPercent(app.role.level, level)}%`);
		this.showPoints(points, fanaticalAddition(level, points));
		// Without a row for this rank the progress keeps its former text and bar.
		const row = app.staticData.nobilityData.getItemById(rank);
		if (row)
			this.showProgress(info.exp, row.needExp * nobilityExpFactor(level));
	}

	private drawMode(): void {
		const { isNoble } = this;
		for (const path of [
			"right/per",
			"right/week",
			"middle/rule_btn",
			"middle/top",
		])
			this.node.need(`body/${path}`).active = isNoble;
		this.node.need("body/right/bottom").active = !isNoble;
	}

	/** The last `undrawn` of the lit pips carry a reward. */
	private showRank(position: number, rank: number, undrawn: number): void {
		this.paint("middle/position", pictureOf(`3022_${position}`));
		this.paint("middle/class", pictureOf(`3024_${rank + 1}`));
		for (const [i, pip] of this.pips.entries()) {
			pip.part("picture", Sprite).path = pictureOf(
				i <= rank ? "3021_1" : "3021_2",
			);
			// With rank 4 and 3 undrawn, pips 0 to 4 are lit and 2, 3 and 4 glow. If more are
			// undrawn than pips are lit, all the lit ones glow.
			pip.need("glow").active = i <= rank && i > rank - undrawn;
		}
	}

	private showNeighbours(stage: number): void {
		// The last stage has nothing above it and shows itself. At stage 12 the next name is that
		// of 13, while its icon stops at 9.
		const next = stage === LOWEST_STAGE ? 1 : Math.min(stage + 1, LAST_STAGE);
		this.paint("middle/top/name", pictureOf(`3022_${next}`));
		this.paint(
			"middle/top/icon",
			pictureOf(`3020_0${Math.min(next, LAST_HAT)}`),
		);
		this.node.need("body/middle/previous").active = stage > 0;
		// Stage 0 has no predecessor; its node has just been hidden, so there is nothing to paint.
		if (!stage) return;
		const previous =
			stage === 1 || stage === LOWEST_STAGE ? 1 : Math.min(stage - 1, LAST_HAT);
		this.paint("middle/previous/name", pictureOf(`3023_${previous}`));
		this.paint("middle/previous/icon", pictureOf(`3020_0${previous}`));
	}

	private showPoints(points: number, addition: number): void {
		this.write("point", lang("protect.info.text1", points));
		this.write("rate", lang("protect.info.text2", addition));
	}

	private showProgress(exp: number, needed: number): void {
		// A need of 0 gives a full bar instead of a division by zero. The bar stops at full, but
		// the label shows the real numbers.
		this.node.part("body/right/progress", ProgressBar).progress = needed
			? Math.min(1, exp / needed)
			: 1;
		this.write("progress/label", `${exp}/${needed}`);
	}

	private showSalary(): void {
		const { officer } = this;
		const line = this.node.part("body/right/salary", RichText);
		line.node.active = officer !== undefined;
		if (!officer) return;
		// Jade joins the line only if the rank pays some.
		const pay = [Goods.getCostInfo(Kind.COIN, officer.salary)];
		if (officer.jade)
			pay.push(Goods.getCostInfo(Kind.ORANGE_JADE, officer.jade));
		line.text = lang(
			"protect.info.text4",
			pay.map((goods) => goodsIcon(goods, 26) + goods.desc).join("   "),
		);
		this.write(
			"damage",
			lang("protect.info.text5", percentOf(officer.defDamageRate)),
		);
	}

	private showWeekReward(isDue: boolean): void {
		this.node.need("body/middle/icon/glow").active = isDue;
		this.node.need("body/middle/icon/hint").active = isDue;
	}

	private showSalaryDue(isDue: boolean): void {
		// The flag changes together with the glow and the button, so what the player sees agrees
		// with what `drawSalary` allows.
		this.isSalaryDue = isDue;
		this.node.need("body/right/hat/glow").active = isDue;
		this.node
			.part("body/right/btn_salary", PushButton)
			.setFields({ isReady: isDue, text: isDue ? "领取俸禄" : "今日已领" });
	}

	private drawSalary(): void {
		const { officer } = this;
		// Silver that would pass the cap brings a warning and no request; a sum that lands exactly
		// on the cap is still sent.
		if (!this.isSalaryDue || !officer) return;
		if (app.role.money + officer.salary > Formula.getMaxCoin())
			warn(lang("dialog.official.error2"));
		else send(P.C_2_S_DRAW_SALARY, {});
	}

	private takeSalary(): void {
		// The amounts come from the current rank, since only the result code is taken from the
		// answer.
		const { salary = 0, jade = 0 } = this.officer ?? {};
		const silver = `${lang("dialog.official.text1")}${salary}${lang("dialog.official.text2")} `;
		toast([
			{
				text: silver + (jade > 0 ? lang("gz.text02") + jade : ""),
				color: colors.gain,
			},
		]);
		send(P.C_2_S_LOAD_OFFICIALPOSITION, {});
		// Darkens the button without waiting for the reply to the request above.
		this.showSalaryDue(false);
	}

	private takeWeekReward({
		money,
		cost_jade,
		item_id,
		item_num,
	}: ReceivedRecord<typeof P.S_2_C_BATTLE_PROTECT_WEEK_REWARD>): void {
		this.showWeekReward(false);
		const item = app.staticData.equipment.findItem(item_id);
		const lines = [
			lang("politics.money") + money,
			lang("gz.text02") + cost_jade,
		];
		// An item id that the equipment table does not know is left out of the toast.
		if (item) lines.push(`${item.name}*${item_num}`);
		toastGain(lines.join("\n"));
	}

	private takeLevelRewards(first: number, last: number): void {
		for (const pip of this.pips) pip.need("glow").active = false;
		const won = new Map<number, { name: string; num: number }>();
		// The reward rows are one ahead of the levels, and both ends count: levels 12 to 14 read
		// rows 13, 14 and 15.
		for (let row = first + 1; row <= last + 1; row++)
			for (const {
				type,
				name,
				num,
			} of app.staticData.nobilityReward.getLevelReward(row)) {
				// Rewards of one type are added up across the rows, so 100 and 150 of the same
				// type become one line with 250.
				const goods = won.get(type) ?? { name, num: 0 };
				goods.num += num;
				won.set(type, goods);
			}
		toastGain([...won.values()].map(({ name, num }) => `${name}*${num}`));
	}
}
