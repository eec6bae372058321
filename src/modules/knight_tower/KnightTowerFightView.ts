/*
 * Shows a team's fight against a boss, led by the server's messages. A move enters its fighter
 * among the members, gives him a figure and walks it to the boss; an attack updates the counts,
 * the figure and the reports; the result opens the panel of rewards. The role's own turn runs
 * through tapLane(), offer(), sendMove(), showMove(), strike() and showAttack(), with isAttacking
 * barring a second one. A silence lifts that bar but leaves isInDoubt behind, which offer() takes
 * into account for the price.
 */
import { MavoPath } from "#config/MavoPath";
import { GoodsRow } from "#core/common/GoodsRow";
import { ActionEnum } from "#core/enum/ActionEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { Countdown } from "#core/look/Countdown";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import { checkKnown } from "#core/view/checkKnown";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { clock } from "#engine/clock";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import { escapeMarkup } from "#engine/richMarkup";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { Soldier } from "#modules/battle/army/Soldier";
import { Connection, type ReceivedRecord } from "#network/Connection";
import type { KnightTowerMoveInfo } from "#network/protocol/knight_tower";
import { Protocol as P, type RecordOf } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	FREE_KNIGHT_ATTACKS,
	knightAttackPrice,
} from "#rules/knightTowerRules";
import { lang } from "#static_data/lang";
import { describeRewards } from "#utils/describeRewards";
import { tellOfDelay, tellOfSilence } from "#utils/refusal";
import { type PaidAction, spend } from "#utils/spend";
import { toWorld } from "#utils/taskJumps";
import { toast, warn } from "#utils/ui";
import { bossPicture } from "./bossLook";
import { KnightReportLine, replayReport } from "./KnightReportLine";
import { type Fighter, KnightTowerPlayer } from "./KnightTowerPlayer";

type Move = RecordOf<typeof KnightTowerMoveInfo>;
type Attack = ReceivedRecord<typeof P.S_2_C_KNIGHT_TOWER_PLAYER_ATTACK>;
type Result = ReceivedRecord<typeof P.S_2_C_KNIGHT_TOWER_RESULT>;

/** Milliseconds in which a second tap on a lane is ignored. */
const TAP_REST = 1000;
/** A move that is older than so many milliseconds is over. */
const STALE_MOVE = 10_000;
/**
 * Between the arrival of the role's figure and the sending of its blow.
 */
const STRIKE_SECONDS = 0.2;

/** A team's fight: its members walk down three lanes to the boss. */
export class KnightTowerFightView extends ViewBase {
	private isReconnect = false;
	/**
	 * The order matters: a newcomer gets the figure whose index is the length of this list, so
	 * entries may only be added at the end.
	 */
	private readonly members: Fighter[] = [];
	/** The server has told who fights. */
	private isKnown = false;
	/**
	 * Holds accepted taps only, so ignored ones don't prolong the rest. Of taps at 0, 600 and 1100
	 * milliseconds, the first and the last count.
	 */
	private readonly tappedAt = new Map<number, number>();
	/**
	 * Counted from 0, while the server's channels count from 1: lane 0 is sent as channel 1, and
	 * its move starts from field/start_0.
	 */
	private lastLane = 0;

	/** Ends the wait for the role's own move or blow, which is on its way to the server. */
	private stopWaiting?: () => void;
	/** The last attack has no answer, but may still count. */
	private isInDoubt = false;
	/** From the role's move until its fight has been reported. */
	private isAttacking = false;

	override init(isReconnect = false): void {
		// onLoad() chooses by this flag between resuming and starting, so it has to be set before.
		this.isReconnect = isReconnect;
	}

	override onLoad(): void {
		const { node } = this;
		const { boss, isBattle } = app.role.knightTower;
		fixSafeArea(node.need("body"));
		node.part("body/btn_exit", Button).onClick(() => this.leave());
		node.part("result_ui/bg/body/ok_btn", Button).onClick(() => this.leave());
		for (const [lane, area] of node.need("field/lanes").all(Button).entries())
			area.onClick(() => this.tapLane(lane));
		node.part("body/blood_ui/master_name_txt", Label).text = boss?.name ?? "";
		if (boss) {
			this.boss.setFilePath(`${MavoPath.EFFECT_KNIGHT_TOWER}${boss.mcName}_2`);
			node.part("result_ui/bg/body/fail/boss", Sprite).path = bossPicture(boss);
		}

		receive(this, P.S_2_C_KNIGHT_TOWER_TEAM_START, () => this.updateView());
		receive(this, P.S_2_C_KNIGHT_TOWER_TEAM_RECONNECT, () => this.resume());
		receive(
			this,
			P.S_2_C_KNIGHT_TOWER_PLAYER_MOVE,
			({ knight_move_info_ary }) => {
				// An empty list sets it too: the role is then known not to take part, and a tap is
				// answered with that warning.
				this.isKnown = true;
				for (const move of knight_move_info_ary) this.showMove(move);
			},
		);
		receive(this, P.S_2_C_KNIGHT_TOWER_PLAYER_ATTACK, (attack) =>
			this.showAttack(attack),
		);
		receive(this, P.S_2_C_KNIGHT_TOWER_RESULT, (result) =>
			this.showResult(result),
		);

		this.followMembers();
		// A wait that outlived the view would still report a silence and change its state.
		this.atEnd(() => this.endWait());

		// The handlers are in place by now, so no answer can be missed. A fight already under way
		// is caught up with; otherwise it is started here, and the view closes if that request
		// stays unanswered.
		if (this.isReconnect || isBattle) this.resume();
		else {
			new SingleRequest(this, () => this.disposeSelf()).run(() =>
				send(P.C_2_S_KNIGHT_TOWER_TEAM_START, {}),
			);
			this.followPage();
		}
	}

	override updateView(): void {
		const { knightTower } = app.role;
		this.node
			.part("body/blood_ui/count_down_ui", Countdown)
			.run(() => knightTower.downTime, { onEnd: () => this.recall() });
		this.drawCounts();
	}

	/** Figures of members who are offline grow pale. */
	private followMembers(): void {
		const show = (member: Fighter, isAway: boolean) => {
			// The role's own coming and going is neither shown on its figure nor announced.
			if (isOwn(member)) return;
			this.figureOf(member)?.setAway(isAway);
			toast(
				`${escapeMarkup(member.name)}${isAway ? "已离开战斗" : "已回到战斗"}`,
			);
		};
		receive(this, P.S_2_C_KNIGHT_TOWER_PLAYER_LEAVE_BATTLE, (member) =>
			show(member, true),
		);
		receive(this, P.S_2_C_KNIGHT_TOWER_TEAM_RECONNECT_NOTICE, (member) =>
			show(member, false),
		);
	}

	/** A leader who comes back from another page finds himself in the city. */
	private followPage(): void {
		listen(this, EventEnum.APP_HIDE, () => {
			this.node.active = false;
		});
		listen(this, EventEnum.APP_SHOW, () =>
			app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL),
		);
	}

	private get boss(): Soldier {
		return this.node.part("field/boss", Soldier);
	}

	private get figures(): KnightTowerPlayer[] {
		return this.node.all(KnightTowerPlayer);
	}

	private figureOf(fighter: Fighter): KnightTowerPlayer | undefined {
		return this.figures.find((figure) => figure.shows(fighter));
	}

	/** The moves of others look like the answer to the role's, so silence is told here. */
	private awaitOwn(): void {
		// There is one wait at a time; a former one would otherwise run out later and cast doubt
		// on an attack that is going well.
		this.endWait();
		this.stopWaiting = Connection.get().requests.wait(() => {
			tellOfSilence();
			this.endWait();
			// The player may tap again, but the lost attack may have counted. The doubt lasts
			// until an own move or attack is reported, a new move is sent or everything is
			// recalled.
			this.isAttacking = false;
			this.isInDoubt = true;
		});
	}

	private endWait(): void {
		this.stopWaiting?.();
		// tapLane() takes a set stopWaiting as the sign of an answer still due, so it must not
		// linger after the wait.
		this.stopWaiting = undefined;
	}

	private recall(): void {
		this.endWait();
		// Clears the role's turn together with the figures. If an own move is reported afterwards,
		// showMove() sets isAttacking again.
		this.isAttacking = this.isInDoubt = false;
		for (const figure of this.figures) figure.goHome();
	}

	/** Asks where everybody is. */
	private resume(): void {
		this.recall();
		this.updateView();
		send(P.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_INFO, {});
	}

	private drawCounts(): void {
		const { fightNum, bossSoldiers, fullSoldiers } = app.role.knightTower;
		this.node.part("body/atk_txt", Label).text = lang(
			"kingtower.atk.num",
			Math.max(0, FREE_KNIGHT_ATTACKS - fightNum),
		);
		this.node
			.part("body/blood_ui/blood", ProgressBar)
			.show(bossSoldiers, fullSoldiers);
	}

	private tapLane(lane: number): void {
		// A lane not yet tapped counts as tapped at -1000, so its first tap passes even when the
		// clock reads 0.
		if (clock.now - (this.tappedAt.get(lane) ?? -TAP_REST) < TAP_REST) return;
		this.tappedAt.set(lane, clock.now);
		this.lastLane = lane;
		// While an answer is due isAttacking is set too, so such a tap tells of the delay and then
		// ends at the next check.
		if (this.stopWaiting) tellOfDelay();
		if (this.isAttacking || !checkKnown(this.isKnown)) return;
		if (this.members.some(isOwn)) spend(() => this.offer());
		else warn(lang("milleniumprison.hasbeeninattack"));
	}

	private sendMove(): void {
		// Set before sending, so that another tap can't start a second move while this one is on
		// its way.
		this.isAttacking = true;
		this.isInDoubt = false;
		send(P.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE, { channel: this.lastLane + 1 });
		this.awaitOwn();
	}

	private offer(): PaidAction | null {
		const { isAttacking, isInDoubt } = this;
		// The offer made after a fall in showAttack() doesn't pass through tapLane(), so a turn
		// already begun is barred here as well.
		if (isAttacking) return null;
		const { fightNum } = app.role.knightTower;
		const run = () => this.sendMove();
		const attack = { isInDoubt, family: "knights", run };
		// The last free attack may be fought without an answer.
		if (fightNum + Number(isInDoubt) < FREE_KNIGHT_ATTACKS) return attack;
		// Doubt can lead here while fightNum is still below the free number. Were there three free
		// attacks, a fightNum of 2 in doubt would make 3 and no longer be free; the price is then
		// that of the first paid attack, not one reckoned from 2.
		const price = knightAttackPrice(Math.max(fightNum, FREE_KNIGHT_ATTACKS));
		const question = `${lang("milleniumprison.costmoney1")}${price}${lang("milleniumprison.costmoney2")}`;
		return { ...attack, price, askFirst: true, question };
	}

	private showMove(move: Move): void {
		// Name and server together identify a fighter, as the same name may occur on two servers.
		// If there are more members than figures, the newcomer is listed but nothing is drawn for
		// him.
		if (
			!this.members.some(
				({ name, server_id }) =>
					name === move.name && server_id === move.server_id,
			)
		) {
			this.figures[this.members.length]?.assign(move, isOwn(move));
			this.members.push(move);
		}
		const figure = this.figureOf(move);
		const start = this.node.find(`field/start_${move.channel - 1}`);
		const end = this.node.find(`field/end_${move.channel - 1}`);
		// The member has been entered by now, even if his move isn't played. A move of exactly
		// 10,000 milliseconds still walks; an older one doesn't, nor does a figure that is out.
		if (!figure || figure.isOut || !start || !end || move.time > STALE_MOVE)
			return;
		// Also reached after a silence or a reconnect: the report proves that the move has
		// counted, so the doubt ends and the turn is taken up again.
		if (isOwn(move)) {
			this.endWait();
			this.isAttacking = true;
			this.isInDoubt = false;
			toast(lang("milleniumprison.joinattackbosssuccess"));
		}
		figure.walk(start, end, () => {
			if (this.boss.node.active)
				this.boss.play(ActionEnum.ATTACK, () => this.boss.play(ActionEnum.HIT));
			// Only the role's own arrival sends a blow; the others' blows come in as messages from
			// the server.
			if (isOwn(move)) this.scheduleOnce(() => this.strike(), STRIKE_SECONDS);
		});
	}

	private strike(): void {
		send(P.C_2_S_KNIGHT_TOWER_TEAM_ATTACK, {});
		// The wait for the move ended in showMove(); the blow needs its own, which showAttack()
		// ends.
		this.awaitOwn();
	}

	private showAttack(attack: Attack): void {
		const { knightTower } = app.role;
		if (isOwn(attack)) {
			this.endWait();
			this.isAttacking = this.isInDoubt = false;
		}
		// The counts, like lastLoss below, are read from the role's data and not from the message,
		// so that data must be up to date when this handler runs.
		this.drawCounts();

		const figure = this.figureOf(attack);
		// A boss without soldiers falls, and the figure stays where it is. Otherwise the role's
		// figure falls once the free attacks are used up, and a paid one is offered if the team
		// has others and the battle goes on. In the remaining cases the figure walks home for
		// another turn.
		if (attack.boss_soldier_num <= 0) this.boss.fall(false);
		else if (isOwn(attack) && knightTower.fightNum >= FREE_KNIGHT_ATTACKS)
			figure?.fall(() => {
				if (this.members.length > 1 && knightTower.isBattle)
					spend(() => this.offer());
			});
		else figure?.goHome();

		const report = {
			text: lang(
				"kingtower.new.report",
				attack.name,
				knightTower.boss?.name ?? "",
				knightTower.lastLoss,
			),
			reportId: attack.report_id,
			serverId: attack.main_server_id,
		};
		const reports = this.node.need("body/reports");
		reports.need("empty").active = false;
		reports
			.part("report_list", DataScrollList)
			.of(KnightReportLine)
			.insertItem(0, report);
		// With the toggle on, each new report is replayed at once, other members' included.
		if (reports.part("filter_report", Toggle).isOn) replayReport(report);
	}

	private showResult({ result, reward_ary }: Result): void {
		const { node } = this;
		// Ends a pending wait, so that no silence is reported over the result.
		this.recall();
		// A question still open could otherwise offer an attack in a fight that is over.
		app.ui.hide(V.MESSAGE_BOX_VIEW);
		node.need("result_ui").active = true;
		node.part("result_ui/bg/title", Label).text =
			result === 1 ? "讨伐成功" : "讨伐失败";
		// Every result but 1 counts as a defeat.
		node.need("result_ui/bg/body/fail").active = result !== 1;
		const rewards = node.part("result_ui/bg/body/reward_list", GoodsRow);
		rewards.node.active = reward_ary.length > 0;
		rewards.show(
			describeRewards(
				reward_ary.map((row) => ({ ...row, costType: row.cost_type })),
			),
		);
	}

	private leave(): void {
		this.disposeSelf();
		app.ui.hide(V.KNIGHT_TOWER_VIEW);
		const { newWorld } = app.role;
		// The city is chosen only if isInSeason is set and inSeason() says no; in every other case
		// the way leads to the world.
		if (!newWorld.isInSeason || newWorld.inSeason()) toWorld();
		else app.ui.show(V.MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
	}
}

/**
 * Members, moves and attacks all carry these two fields, so one check serves for the three.
 */
const isOwn = ({ server_id, name }: Fighter) =>
	app.role.knightTower.isSelf(server_id, name);

declare module "#core/view/Views" {
	interface Views {
		[V.KNIGHT_FIGHT_VIEW]: KnightTowerFightView;
	}
}
