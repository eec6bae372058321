/*
 * Shows the role's attribute stones and combines them. Counts arrive through init or from the
 * server, and take stores them and redraws the lines; a line can be switched to another stone of
 * the same effect through the menu. Combining runs from the line's button through StonePickBox and
 * spend to a request. Its success is read from the next counts, by comparing the stone in making
 * before and after.
 */
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ownedOfNeeded } from "#core/look/amounts";
import { PushButton } from "#core/look/PushButton";
import { fillPlaces, onTapAny } from "#core/view/lookup";
import { receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { Connection, type ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { FIRST_STONES } from "#rules/stoneRules";
import { lang } from "#static_data/lang";
import type { AttStoneRow } from "#static_data/Tables";
import { tellOfSilence } from "#utils/refusal";
import { showReward } from "#utils/rewardNotice";
import { spend } from "#utils/spend";
import { warn } from "#utils/ui";
import { drawStone, StonePickBox } from "./StonePickBox";

export type StoneList = Pick<
	ReceivedRecord<typeof P.S_2_C_ATT_STONE_INFO>,
	"attStone"
>;

const load = () => send(P.C_2_S_ATT_STONE_INFO, {});

/** The role's attribute stones, a line for each kind; several of one level make one of the next. */
export class StoneSynthesisBox extends Component {
	private stones: StoneList | null = null;
	/** The stone that is being made. */
	private making?: AttStoneRow;
	/**
	 * Does nothing at first, so it can be called whether or not a request is waiting.
	 */
	private stopWaiting = () => {};

	/** Without the role's stones, it asks the server for them. */
	init(stones?: StoneList): void {
		this.take(stones ?? null);
		// Until the answer comes, the lines are drawn without amounts.
		if (!stones) load();
	}

	override onLoad(): void {
		receive(this, P.S_2_C_ATT_STONE_INFO, (stones) => this.onStones(stones));
		this.node.part("selectMenu", Button).onClick(() => this.closeMenu());
		// A box that has ended must not tell of silence later.
		this.atEnd(() => this.stopWaiting());
	}

	/** The new counts are the only answer to combining, and also come with each stone that is won. */
	private onStones(stones: StoneList): void {
		const { making } = this;
		// Has to be read before take replaces the stones, or the difference would be 0.
		const before = making ? this.owned(making) : 0;
		this.take(stones);
		const made = making ? this.owned(making) - before : 0;
		// Counts that don't raise the awaited stone belong to something else, so making and the
		// wait go on.
		if (!making || made <= 0) return;
		this.making = undefined;
		this.stopWaiting();
		showReward(Kind.ATTSTONE, making.ident, made);
	}

	/** Other stones that arrive look like an answer, so silence is told here. */
	private awaitStone(): void {
		this.stopWaiting();
		// After silence the counts are asked for again. The stone in making is kept, so a late
		// success is still told.
		this.stopWaiting = Connection.get().requests.wait(() => {
			tellOfSilence();
			load();
		});
	}

	private take(stones: StoneList | null): void {
		this.stones = stones;
		// Each line starts from the first stone of its kind, so new counts also undo a choice made
		// in the menu.
		for (const [i, id] of FIRST_STONES.entries()) {
			const stone = app.staticData.attrStone.findItem(id);
			if (stone) this.drawLine(this.node.need(`line${i + 1}`), stone);
		}
	}

	private owned({ ident }: AttStoneRow): number {
		// A stone without an entry in the list counts as 0.
		const entry = this.stones?.attStone.find((one) => one.ident === ident);
		return entry?.count ?? 0;
	}

	private drawLine(line: SceneNode, stone: AttStoneRow): void {
		const owned = this.owned(stone);
		drawStone(line.need("stone"), stone);
		drawStone(line.need("next"), nextOf(stone));
		line.part("haveValue", RichText).text = this.stones
			? ownedOfNeeded(owned, stone.compNum)
			: "";
		onTapAny([line.need("stone"), line.need("btn_select")], () =>
			this.openMenu(line, stone),
		);
		const button = line.part("btnHc", PushButton);
		button.isReady = owned >= stone.compNum;
		button.onClick(() => this.combine(stone));
	}

	private openMenu(line: SceneNode, { effectType }: AttStoneRow): void {
		const stones = app.staticData.attrStone.rows.filter(
			(row) => row.effectType === effectType,
		);
		const entries = this.node.need("selectMenu/entries");
		fillPlaces(entries.nodes, stones, (entry, stone) => {
			drawStone(entry, stone, this.owned(stone));
			entry.ensure(Button).onClick(() => {
				this.drawLine(line, stone);
				this.closeMenu();
			});
		});
		// Puts the entries level with the line they were opened from.
		entries.y = line.y;
		this.node.need("selectMenu").active = true;
	}

	private closeMenu(): void {
		this.node.need("selectMenu").active = false;
	}

	private combine(stone: AttStoneRow): void {
		const owned = this.owned(stone);
		const next = nextOf(stone);
		// Nothing can be combined before the counts are known, or when no next stone exists.
		if (!this.stones || !next) return;
		if (owned < stone.compNum)
			warn(lang("dialog.attStone.text9", stone.compNum));
		else
			this.node.part("hcBox", StonePickBox).open(stone, next, owned, (num) =>
				spend(() => ({
					target: `joining stones ${stone.ident}`,
					run: () => {
						// Set before sending, so that the counts that follow are measured against
						// this stone.
						this.making = next;
						send(P.C_2_S_ATT_STONE_MIX, { id: stone.ident, num });
						this.awaitStone();
					},
				})),
			);
	}
}

/**
 * The next stone has the following ident: 2 leads to 3.
 */
const nextOf = ({ ident }: AttStoneRow) =>
	app.staticData.attrStone.findItem(ident + 1);
