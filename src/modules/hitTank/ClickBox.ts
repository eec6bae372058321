/*
 * Runs the game of jars: a player picks a board, hits jars one by one or bombs all that are left,
 * and gets prizes that fly to their cells. load asks for a board and build fills hits, intact and
 * unwon from the answer; taps then change these sets at once, ahead of the server. An emptied
 * board goes through refresh and layAnew, which order a new one and load it. isBusy bars orders
 * while the bomb or the refresh plays, and finished effects call the next step.
 */
import { MavoPath } from "#config/MavoPath";
import { GoodsItem } from "#core/common/GoodsItem";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { ASSISTANT_TYPE, DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ItemCell } from "#core/look/ItemCell";
import { PushButton } from "#core/look/PushButton";
import { SingleRequest } from "#core/view/SingleRequest";
import { onGoodsChange, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { EffectNode } from "#engine/EffectNode";
import { Label } from "#engine/Label";
import { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { Toggle } from "#engine/Toggle";
import { ToggleGroup } from "#engine/ToggleGroup";
import { ease, tween } from "#engine/Tween";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import type { JarWin } from "#modules/hitTank/HitTankHistoryView";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	BOARD_LEVELS,
	BOMB_VIP,
	bombPrice,
	countHits,
	type Hits,
	hitPrice,
	openPlaces,
} from "#rules/jarRules";
import { lang } from "#static_data/lang";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { goodsText } from "#utils/goodsText";
import { MessageBox } from "#utils/MessageBox";
import { WAIT } from "#utils/refusal";
import { StringUtil } from "#utils/StringUtil";
import {
	ask,
	type FreeAction,
	type PaidAction,
	spend,
	whileOpen,
} from "#utils/spend";
import { openView, toastGain, warn } from "#utils/ui";

/**
 * Holds the masks of all four boards at once; build picks the pair for the board on show.
 */
type BoardRecord = ReceivedRecord<typeof P.S_2_C_PLAY_JAR_INFO>;

/** The four boards: their toggle, their masks in the record, and what a role is told that is too low. */
const BOARDS = [
	["normal", "jarInfo", "rewardInfo", ""],
	["advanced", "jarInfoAd", "rewardInfoAd", "playjar.text11"],
	["super", "jarInfoSp", "rewardInfoSp", "playjar.text13"],
	["inherit", "jarInfoOrg", "rewardInfoOrg", "playjar.text.lvl.limit"],
] as const;

/** The board that the player has chosen, or else the highest that the role has outgrown the level of. */
function firstLevel(): number {
	const { assistant, level } = app.role;
	const chosen = Number(
		assistant.getSettingInfoById(ASSISTANT_TYPE.HIDE_VIP_LVL)?.get("s6"),
	);
	// A setting that is missing becomes NaN, which fails both comparisons and leads to the rule
	// below.
	if (chosen > 0 && chosen < BOARDS.length) return chosen;
	// Strictly above is needed: with levels 0, 30 and 60, a role of level 60 passes two of them
	// and gets index 1.
	return BOARD_LEVELS.filter((needed) => level > needed).length - 1;
}

/** A role must keep at least one gold. */
const canAfford = (price: number) => app.role.gold > price;

/** The game of jars: the board, its prizes and its buttons. */
export class ClickBox extends Component {
	private level = 0;
	/**
	 * Raised here with each hit, so that prices are right before the server answers, and
	 * overwritten by build with the server's numbers.
	 */
	private readonly hits: Hits = { hitCount: 0, times: 0 };
	/** Jars that can be hit; none until the board of the level has arrived. */
	private intact = new Set<number>();
	/**
	 * Indices of prizes still to be won on this board; a bomb pays out all of them.
	 */
	private unwon = new Set<number>();
	/** The bomb or the refresh plays, and the board takes no orders. */
	private isBusy = false;
	/** The harvest waits for both the blast and the server. */
	private bomb: { hasBurst: boolean; isConfirmed: boolean } | null = null;
	/**
	 * Grows with each record received, and the history view gets this same array.
	 */
	private readonly history: JarWin[] = [];
	private readonly request = new SingleRequest(this);

	override onLoad(): void {
		const { node } = this;
		receive(this, P.S_2_C_PLAY_JAR_INFO, (record) => this.build(record));
		receive(this, P.S_2_C_PLAY_JAR_HIT, (hit) => this.onHit(hit));
		receive(this, P.S_2_C_PLAY_JAR_BOMB, () => {
			// Without a bomb of its own waiting, the box cannot tell what was blown up and loads
			// the board anew.
			if (this.bomb) this.advanceBomb("isConfirmed");
			else this.load();
		});
		// Gold may have changed, and with it whether the bomb can be paid for.
		onGoodsChange(this, () => this.drawBomb());
		receive(this, P.S_2_C_PLAY_JAR_RECORD, ({ playJarRecord }) => {
			this.history.push(...playJarRecord);
		});
		for (const [pos, jar] of this.jars.entries())
			jar.onTouch("start", () => {
				// Remembers the board at the touch; if another one is on show when the offer is
				// worked out, the tap lapses.
				const { level } = this;
				// A tap that waits for the one before is for the board that was shown.
				const offer = () => (level === this.level ? this.hitting(pos) : null);
				spend(whileOpen(this, offer));
			});
		node
			.part("lvl_select", ToggleGroup)
			.onChange((toggle) => this.switchTankLvl(toggle));
		node
			.part("btn_bomb", Button)
			.onClick(() => spend(whileOpen(this, () => this.bombing())));
		node
			.part("btn_reset", Button)
			.onClick(() => ask(whileOpen(this, () => this.resetting())));
		node
			.part("btn_history", Button)
			.onClick(() => openView(V.HIT_TANK_HISTORY_VIEW, this.history));
		node.need("lvl_select/inherit").active =
			!app.role.supremacy.isSupremacySkill;
		// What follows each effect: flight starts the blast, the end of the blast is one half of
		// advanceBomb, and refresh ends in layAnew. The hammer leads to nothing.
		for (const [name, next] of [
			["hammer", () => {}],
			["flight", () => this.effect("blast").play()],
			["blast", () => this.advanceBomb("hasBurst")],
			["refresh", () => this.layAnew()],
		] as const) {
			const effect = this.effect(name);
			effect.onFinish(() => {
				// Stopped before the next step, which may start another effect.
				effect.stop();
				next();
			});
		}
		// Comes last, because it sends the first request and the receivers above must be in place
		// for its answer.
		this.choose(firstLevel());
	}

	private get jars(): SceneNode[] {
		return this.node.need("jars").nodes;
	}

	private get prizeCells(): SceneNode[] {
		return this.node.need("prizes").nodes;
	}

	private get discount(): number {
		return app.role.getDiscountById(DISCOUNT_TYPE.PLAY_JAR);
	}

	private get hitPrice(): number {
		return hitPrice(this.hits, this.discount);
	}

	/**
	 * Depends on the number of intact jars, so it falls due anew after each hit.
	 */
	private get bombPrice(): number {
		return bombPrice(this.hits, this.intact.size, this.discount);
	}

	private effect(name: string): EffectNode {
		return this.node.part(name, EffectNode);
	}

	private prize(index: number, level = this.level): CostInfoData | undefined {
		const row = app.staticData.hitTankJson.getRewardByState(level + 1)[index];
		// Boards count from 0 here and from 1 in the table, so board 0 reads state 1. An index
		// without a row gives undefined, which callers skip.
		if (!row) return undefined;
		const info = Goods.getCostInfo(row.costType, row.value);
		info.icon = `${MavoPath.ITEMS_UI}hittank/${row.costType}_${row.value}`;
		return info;
	}

	private switchTankLvl(toggle: Toggle): void {
		const level = BOARDS.findIndex(([name]) => name === toggle.node.label);
		// Choosing the board on show again neither loads nor stores anything.
		if (level === this.level) return;
		if (app.role.level < (BOARD_LEVELS[level] ?? 0))
			warn(lang(BOARDS[level]?.[3] ?? ""));
		else if (!this.isBusy) {
			this.choose(level);
			app.role.assistant.keep(ASSISTANT_TYPE.HIDE_VIP_LVL, "s6", level);
		}
		// Runs also after a refusal or while busy, to move the tick back from the tapped toggle to
		// the board on show.
		this.tickLevel();
	}

	private tickLevel(): void {
		for (const [level, toggle] of this.node.need("lvl_select").nodes.entries())
			toggle.ensure(Toggle).isOn = level === this.level;
	}

	private choose(level: number): void {
		this.level = level;
		this.tickLevel();
		this.node.part("ground", Sprite).path = `ui/jars/board_${level}`;
		// The level must be set before this, since build reads the masks of the current level when
		// the answer comes.
		this.load();
	}

	private load(): void {
		// With no intact jars, taps and the bomb are refused until the board arrives, so no order
		// can rest on the old one.
		this.intact.clear();
		this.request.send(P.C_2_S_PLAY_JAR_INFO, {});
	}

	private build(record: BoardRecord): void {
		const [, jars, prizes] = BOARDS[this.level] ?? BOARDS[0];
		// A board that arrives before the bomb is confirmed ends the wait for it. A confirmed bomb
		// is left alone, as its blast still has to finish and harvest.
		if (this.bomb && !this.bomb.isConfirmed) {
			this.bomb = null;
			this.isBusy = false;
		}
		this.hits.hitCount = record.hitCount;
		this.hits.times = record.times;
		// A fresh set from the server's mask, which also takes back hits that were only counted
		// here.
		this.intact = new Set(openPlaces(record[jars]));
		this.unwon = new Set(openPlaces(record[prizes]));
		// Removes prizes still in the air from the board before.
		this.node.need("flying").clear();
		// Resetting hides the jars, and they come back only with the new board.
		this.node.need("jars").active = true;
		for (const [index, cell] of this.prizeCells.entries()) {
			const prize = this.prize(index);
			if (prize) cell.ensure(GoodsItem).setData(prize);
			cell.ensure(ItemCell).state = this.unwon.has(index) ? "normal" : "taken";
		}
		this.draw();
	}

	private draw(): void {
		const { node, hitPrice: price } = this;
		for (const [pos, jar] of this.jars.entries())
			jar.ensure(Sprite).path =
				`ui/jars/${this.intact.has(pos) ? "jar" : "shards"}_${this.level}`;
		node.need("hit_price").active = true;
		node.need("hit_price/picture").active = price > 0;
		// A price of 0 is falsy, so the label with hitCount is shown in its place.
		node.part("hit_price/text", Label).text =
			price || lang("rich.label.left") + this.hits.hitCount;
		this.drawBomb();
	}

	private drawBomb(): void {
		const { node } = this;
		// Below the needed VIP level or on an empty board the price is hidden and the button is
		// not ready.
		const hasBomb = app.role.vipLevel >= BOMB_VIP && this.intact.size > 0;
		node.need("bomb_price").active = hasBomb;
		node.part("bomb_price/text", Label).text = this.bombPrice;
		node.part("btn_bomb", PushButton).isReady =
			hasBomb && canAfford(this.bombPrice);
	}

	/**
	 * Null means that the tap does nothing, a string is the reason for a refusal, and an action
	 * goes on to be asked about and paid.
	 */
	private hitting(pos: number): PaidAction | string | null {
		if (this.isBusy || !this.intact.has(pos)) return null;
		const price = this.hitPrice;
		if (price > 0 && !canAfford(price)) return lang("playjar.text3");
		const consumeTip = ConsumeTipEnum.BUY_JAR_TIMES;
		const question =
			lang("playjar.text2") +
			StringUtil.goldstr(price) +
			lang("notice.delcdtime2");
		return {
			price,
			question: price > 0 ? question : undefined,
			consumeTip,
			countsTaps: !price || MessageBox.isSilenced(consumeTip),
			target: pos,
			// Each one raises the price for all jars.
			family: "hits at jars",
			run: () => this.hit(pos),
		};
	}

	private hit(pos: number): void {
		const jar = this.jars[pos];
		// Checks again, since time may have passed since the offer. delete returns false for a jar
		// that is already gone, so one jar is not sent twice.
		if (!jar || this.isBusy || !this.intact.delete(pos)) return;
		// Counted before the answer, so that the next offer already has its new price.
		countHits(this.hits, 1);
		const hammer = this.effect("hammer");
		hammer.node.position.set(jar.x + 40, jar.y + 22);
		hammer.play();
		this.draw();
		this.request.send(P.C_2_S_PLAY_JAR_HIT, { pos, jarType: this.level });
	}

	private onHit({
		index,
		pos,
		jarType,
	}: ReceivedRecord<typeof P.S_2_C_PLAY_JAR_HIT>): void {
		// The prize is told on any board, with the level it was won on, since the same index means
		// another prize elsewhere.
		this.toast([index], jarType);
		// The player has changed boards since. The hit still counts towards the price, but no jar
		// or prize of the board on show may change.
		if (jarType !== this.level) {
			// The board that is shown came before this hit was done; one that is still to come counts it.
			if (!this.intact.size) return;
			countHits(this.hits, 1);
			this.draw();
			return;
		}
		if (!this.request.isAnswered) {
			// It was hit in a window that has closed.
			this.load();
			return;
		}
		// Noted before the flight, because the set may have been filled again when the prize
		// lands.
		const isLast = !this.intact.size;
		this.unwon.delete(index);
		this.fly(pos, index, 0.3, () => {
			// The new board waits until the last prize has landed, and is skipped if the player
			// has moved to another one.
			if (isLast && jarType === this.level) this.refresh();
		});
	}

	private toast(indices: readonly number[], level = this.level): void {
		const lines = indices
			.flatMap((index) => this.prize(index, level) ?? [])
			.map((prize, i) =>
				goodsText(prize, (i ? "" : lang("playjar.text1")) + prize.desc),
			);
		toastGain(lines);
	}

	/** Lets a prize rise from a jar and fly to its cell. */
	private fly(
		pos: number,
		index: number,
		seconds: number,
		onArrive?: () => void,
	): void {
		const [jar, cell] = [this.jars[pos], this.prizeCells[index]];
		if (!jar || !cell) return;
		// A copy flies and the cell stays where it is; the shared parent lets build clear all
		// copies at once.
		const copy = this.node.need("flying").addChild(new SceneNode("prize"));
		copy.resize(64, 64);
		copy.position.copyFrom(jar.position);
		copy.add(Sprite).path = cell.ensure(ItemCell).picture;
		tween(copy)
			.to(0.2, { scale: 1.5 })
			.to(seconds, { x: cell.x, y: cell.y, scale: 0.8 }, ease.sineIn)
			.call(() => {
				// The cell turns to taken only on arrival, in step with what the player sees.
				cell.ensure(ItemCell).state = "taken";
				copy.destroy();
				onArrive?.();
			})
			.start();
	}

	private bombing(): PaidAction | string | null {
		if (app.role.vipLevel < BOMB_VIP) return lang("vip.error.text1", BOMB_VIP);
		// An unconfirmed bomb or an empty board asks for patience. This stands before the test of
		// isBusy, which would otherwise turn the same tap away in silence.
		if (this.bomb?.isConfirmed === false || !this.intact.size) return WAIT;
		if (this.isBusy) return null;
		const price = this.bombPrice;
		const question =
			lang("playjar.text6") +
			StringUtil.goldstr(price) +
			lang("wifeandson.needcoins2");
		return {
			price,
			question: price > 0 ? question : undefined,
			consumeTip: ConsumeTipEnum.BUY_JAR_TIMES,
			askFirst: true,
			refusal: lang("playjar.text7"),
			target: this.level,
			run: () => this.fire(),
		};
	}

	private fire(): void {
		// Tested again at the moment of firing, since gold or the price may have changed while the
		// question was open.
		if (!canAfford(this.bombPrice)) {
			warn(lang("playjar.text7"));
			return;
		}
		// Set before the request goes out; from here on hits, resets and changes of board are held
		// back until the new board is laid.
		this.isBusy = true;
		this.bomb = { hasBurst: false, isConfirmed: false };
		this.effect("flight").play();
		this.request.send(P.C_2_S_PLAY_JAR_BOMB, { jarType: this.level });
	}

	/**
	 * Called once by the end of the blast and once by the answer, in either order; the first call
	 * only leaves its mark, and the second goes on to the harvest.
	 */
	private advanceBomb(step: "hasBurst" | "isConfirmed"): void {
		const { bomb } = this;
		if (!bomb) return;
		bomb[step] = true;
		if (!bomb.hasBurst || !bomb.isConfirmed) return;
		// Copied now, because intact is cleared before the prizes fly.
		const [jars, won] = [[...this.intact], [...this.unwon]];
		this.bomb = null;
		// All remaining jars count as hits: a bomb on 6 jars adds 6.
		countHits(this.hits, jars.length);
		this.intact.clear();
		this.draw();
		this.toast(won);
		// Pairs prizes with jars by order: jars 2 and 5 with prizes 0 and 7 let prize 0 rise from
		// jar 2 and prize 7 from jar 5. If the jars run out, the prize's own index picks the
		// place.
		for (const [i, index] of won.entries())
			this.fly(jars[i] ?? index, index, 0.5);
		// 0.7 seconds is the length of one flight, 0.2 to rise and 0.5 to travel, so the refresh
		// starts as the prizes land.
		this.scheduleOnce(() => this.refresh(), 0.7);
	}

	private resetting(): FreeAction | null {
		if (this.isBusy) return null;
		return {
			question: lang("hittank.reset"),
			consumeTip: ConsumeTipEnum.JAR_RESET,
			// The jars vanish at once and a swinging hammer is stopped, so that the refresh plays
			// over an empty board.
			run: () => {
				this.node.need("jars").active = false;
				this.effect("hammer").stop();
				this.refresh();
			},
		};
	}

	/**
	 * Reached from the last hit, from the bomb and from a reset; the order to the server waits
	 * until the effect has ended.
	 */
	private refresh(): void {
		this.isBusy = true;
		this.effect("refresh").play();
	}

	private layAnew(): void {
		// Orders stay barred all the same until the board arrives, since load empties intact.
		this.isBusy = false;
		// The one behind a bomb may still be under way.
		const options = { countsTaps: true };
		asWished(() =>
			send(P.C_2_S_PLAY_JAR_RESET, { jarType: this.level }, options),
		);
		// Sent after the reset, so that the board asked for is the new one.
		this.load();
	}
}
