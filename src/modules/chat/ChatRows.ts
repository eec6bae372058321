import type { ChatMessage } from "#cache/ChatMgr";
import type { ChatItemType } from "#core/enum/ChatEnum";
import type { Element } from "#engine/jsx-runtime";
import { NodePool } from "#engine/NodePool";
import { ScrollView } from "#engine/ScrollView";
import type { Touch } from "#engine/Touch";
import { app } from "#framework/app";
import { sum } from "#utils/sum";
import { ChatMsgBase } from "./ChatMsgBase";

const GAP = 18;
/** Older lines that come at once when the player reaches the top. */
const OLDER = 4;
const TOP = 10;
/** New lines draw the view with them while it ends as near to the last one as this. */
const NEAR_END = 42;
/** More rows than these are given back while the end is shown. */
const MOST_ROWS = 40;
/** Seconds from text to text when a channel opens. */
const STEP = 0.06;
const FOLLOW = 0.2;

/** The lines of a channel, the newest at the end. Older ones come as the player scrolls to the top. */
export class ChatRows extends ScrollView {
	/** Row prefabs by `ChatItemType`. */
	_rows: readonly Element[] = [];

	private readonly pools = new Map<ChatItemType, NodePool>();
	private lines: readonly ChatMessage[] = [];
	private rows: ChatMsgBase[] = [];
	private isGrowing = false;
	/** On its way to the newest line, or there, and not touched since. */
	private isFollowing = false;
	private lastTouch?: Touch;
	/** Came while a finger was on the list: what it is about to tap stays below it. */
	private waiting?: readonly ChatMessage[];

	override onLoad(): void {
		this.handle(ScrollView.SCROLLING, () => this.showOlder());
		this.node.onTouch("start", (touch) => {
			this.lastTouch = touch;
		});
	}

	override update(seconds: number): void {
		super.update(seconds);
		if (this.waiting && !this.isTouched) this.follow(this.waiting);
	}

	override stop(): void {
		this.isFollowing = false;
		super.stop();
	}

	/** Shows another channel, with as many lines as fill the screen. */
	load(lines: readonly ChatMessage[]): void {
		this.stop();
		this.waiting = undefined;
		for (const row of this.rows.splice(0)) this.giveBack(row);
		this.lines = lines;
		let height = 0;
		for (const line of lines.toReversed()) {
			if (height >= app.ui.realHeight) break;
			const row = this.takeRow(line);
			row.showMsgTxt(false);
			this.scheduleOnce(() => row.showMsgTxt(true), this.rows.length * STEP);
			this.rows.unshift(row);
			height += heightOf(row);
		}
		this.place();
		this.scrollToBottom();
	}

	/** The channel has these lines now; new ones are added below. */
	follow(lines: readonly ChatMessage[]): void {
		this.waiting = this.isTouched ? lines : undefined;
		if (this.waiting) return;
		const last = this.lines.at(-1);
		const added = lines.slice(last ? lines.lastIndexOf(last) + 1 : 0);
		this.lines = lines;
		const end = this.offset.y + this.node.height;
		const isAtEnd = this.isFollowing || end > this.content.height - NEAR_END;
		if (isAtEnd) this.stop();
		this.rows.push(...added.map((line) => this.takeRow(line)));
		const left = isAtEnd ? this.rows.length - MOST_ROWS : 0;
		const gone = this.rows.splice(0, Math.max(0, left));
		this.place(-sumOf(gone));
		for (const row of gone) this.giveBack(row);
		if (!isAtEnd) return;
		this.scrollToBottom(FOLLOW);
		this.isFollowing = true;
	}

	private get isTouched(): boolean {
		const { lastTouch: touch } = this;
		return !!touch && touch.all.get(touch.id) === touch;
	}

	private showOlder(): void {
		const first = this.rows[0]?.msg;
		if (this.isGrowing || !first || this.offset.y > TOP) return;
		const end = this.lines.indexOf(first);
		const older = this.lines.slice(Math.max(0, end - OLDER), Math.max(0, end));
		if (!older.length) return;
		this.isGrowing = true;
		const rows = older.map((line) => this.takeRow(line));
		this.rows.unshift(...rows);
		this.place(sumOf(rows));
		this.isGrowing = false;
	}

	/** Puts the rows below each other. What is shown stays, however much has come or gone above it. */
	private place(above = 0): void {
		const { y } = this.offset;
		this.change(() => {
			let at = 0;
			for (const row of this.rows) {
				row.node.y = -at;
				at += heightOf(row);
			}
			this.content.height = at;
		});
		if (above) this.scrollY = y + above;
	}

	private takeRow(line: ChatMessage): ChatMsgBase {
		const kind = app.role.chatMgr.getItemType(line);
		const node = this.poolOf(kind).get();
		const row = node.get(ChatMsgBase);
		if (!row) throw new Error(`rows of kind ${kind} are no chat lines`);
		this.content.addChild(node);
		row.msgType = kind;
		row.setData(line);
		row.showMsgTxt(true);
		return row;
	}

	private giveBack(row: ChatMsgBase): void {
		this.poolOf(row.msgType).put(row.node);
	}

	private poolOf(kind: ChatItemType): NodePool {
		const known = this.pools.get(kind);
		if (known) return known;
		const prefab = this._rows[kind];
		if (!prefab) throw new Error(`no row for chat lines of kind ${kind}`);
		const pool = new NodePool(prefab, this);
		this.pools.set(kind, pool);
		return pool;
	}
}

const heightOf = ({ node }: ChatMsgBase) => node.height + GAP;
const sumOf = (rows: readonly ChatMsgBase[]) => sum(rows, heightOf);
