/*
 * Shows the ranking of the chosen tab, ten rows at a time, and a card for a tapped player. openTab
 * resets the state and sends a request; the receivers that start has set up store the answer in
 * entries and draw it. Tabs before LEGION get server pages of twenty, so a turn asks again when
 * entries lacks the wanted row. The other tabs gather their list in coming until its end message,
 * then turn without asking. offset must always fit entries, since entryAt finds a row by both.
 */
import { CommonTips } from "#core/common/CommonTips";
import { OwnRankLine, RankLine } from "#core/common/RankLine";
import { RankTypeEnum } from "#core/enum/RankEnum";
import { TIPS_PATH } from "#core/enum/TipsPathEnum";
import { fillPlaces, showNodes } from "#core/view/lookup";
import { SingleRequest } from "#core/view/SingleRequest";
import { onNewDay, receive, receiveOwn } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { answeredRequest } from "#network/Asked";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { type PlayerCard, RankPopInfo } from "./RankPopInfo";

const PAGE_NUM = 10;
/** The server's pages are twice as long. */
const PAGES_A_REPLY = 2;
/**
 * Goes out as rank_type in the request for the season map's players; it is not a RankTypeEnum
 * value used for the tab.
 */
const CONTRIBUTION_LIST = 1;
/** Between the tapped point and the card, and below a card that had to be raised. */
const GAP = 20;
const LEAST_GAP = 30;

interface RankTab {
	/** Keys: the own value, the own rank, the value column, the name column. */
	readonly texts: readonly [string, string, string, string];
	/**
	 * Without it the box beside the tabs, which also carries the tip, is hidden.
	 */
	readonly description?: string;
	/**
	 * A function, so that the texts are looked up when the tip is asked for and not when the
	 * module loads.
	 */
	readonly tip?: () => string;
}

/** By `RankTypeEnum`. */
const TABS: readonly RankTab[] = [
	{
		texts: [
			"dialog.rank.text1",
			"dialog.rank.text2",
			"dialog.rank.beat",
			"dialog.rank.name",
		],
		description: "bug.other52",
		tip: () =>
			`${lang("dialog.rank.tip1")}\n<color=#FF0000>${lang("dialog.rank.tip2")}</color>`,
	},
	{
		texts: [
			"dialog.rank.text5",
			"dialog.rank.text6",
			"dialog.rank.lvl",
			"dialog.rank.name",
		],
	},
	{
		texts: [
			"dialog.rank.text3",
			"dialog.rank.text4",
			"dialog.rank.zhanli",
			"dialog.rank.name",
		],
		description: "bug.other51",
		tip: () => lang("dialog.rank.tip3"),
	},
	{
		texts: [
			"newworld.rank.info1",
			"new.world.score.label1",
			"newworld.rank.info2",
			"dialog.cg.info0",
		],
	},
	{
		texts: [
			"newworld.rank.info4",
			"newworld.rank.info5",
			"newworld.rank.info3",
			"dialog.rank.name",
		],
	},
];

/**
 * The one shape that all rankings are brought to, so that turning and drawing need not know which
 * message a row came from.
 */
interface Entry {
	readonly name: string;
	readonly country: number;
	readonly value: number;
	readonly isOwn?: boolean;
	/** Sends the request for the player's card. */
	readonly ask?: () => void;
}

/** The server's rankings, ten rows a page. */
export class RankView extends ViewBase {
	private tab: number = RankTypeEnum.LEVEL;
	private page = 1;
	private pages = 1;
	/** The last page of the server, or a whole list of the season map. */
	private entries: readonly Entry[] = [];
	/** A list that comes in pieces, until its end. */
	private coming: Entry[] = [];
	/** Place of the first entry in the ranking, from 0. */
	private offset = 0;
	/**
	 * Where a row was last tapped, in world coordinates. While it is undefined, an answer with a
	 * player's card is ignored.
	 */
	private tapped?: { x: number; y: number };

	private get comesWhole(): boolean {
		return this.tab >= RankTypeEnum.LEGION;
	}

	private get rows(): SceneNode[] {
		return this.node.need("body/board/item_layout").nodes;
	}

	override start(): void {
		const { node } = this;
		const tabs = node.part("body/side/tabs", ToggleGroup);
		tabs.onChange(() => this.openTab(tabs.index));
		node
			.part("body/board/pre_btn", Button)
			.onClick(() => this.turnTo(this.page - 1));
		node
			.part("body/board/next_btn", Button)
			.onClick(() => this.turnTo(this.page + 1));
		for (const [i, row] of this.rows.entries())
			row.onTouch("end", ({ point }) => {
				// Set before the request goes out, because showCard places the card by it when the
				// answer comes.
				this.tapped = { x: point.x, y: point.y };
				new SingleRequest(this).follow(() => this.entryAt(i)?.ask?.());
			});
		const layer = node.need("tips");
		layer.onTouch("start", () => {
			layer.active = false;
		});
		const tips = node.need("body/side/desc_bg").add(CommonTips);
		tips.pfbFun = () => TIPS_PATH.SIMPLE;
		// Reads the tab at the time of the call, so one tip node serves all tabs.
		tips.paramFun = () => [TABS[this.tab]?.tip?.()];
		// The receivers must be in place before openTab sends the first request below.
		this.receiveAnswers();
		// A whole list starts over at page 1; a paged ranking asks again for the page it is on.
		onNewDay(this, () =>
			this.comesWhole ? this.openTab(this.tab) : this.askPage(),
		);
		this.openTab(this.tab);
	}

	private receiveAnswers(): void {
		receiveOwn(this, P.S_2_C_LOAD_RANK_INFO, (reply) => {
			// The page comes from the request that this reply answers. If no request is found, the
			// reply counts as the wanted page. On page 3 server page 2 is wanted, so a reply to a
			// request for page 1 is dropped.
			const wanted = serverPage(this.page);
			const { page_id = wanted } =
				answeredRequest(P.C_2_S_LOAD_RANK_INFO) ?? {};
			// A late page must not show under the titles or with the places of another one.
			if (reply.rank_type !== this.tab || page_id !== wanted) return;
			// Rows of the ATTACK tab have no ask, so tapping them requests no card.
			const hasCards = this.tab !== RankTypeEnum.ATTACK;
			this.entries = reply.rank_info_ary.map(
				({ player_name, country_id, attack_value }) => ({
					name: player_name,
					country: country_id,
					value: attack_value,
					isOwn: player_name === app.role.accName,
					ask: hasCards
						? () => send(P.C_2_S_FOLLOWER_INFO, { player_name })
						: undefined,
				}),
			);
			// On page 4 the reply is server page 2, which starts at place (2 - 1) * 2 * 10 = 20.
			this.offset = (serverPage(this.page) - 1) * PAGES_A_REPLY * PAGE_NUM;
			this.pages = Math.ceil(reply.player_total_num / PAGE_NUM);
			this.drawPage();
		});
		// The own place comes as a message of its own for the same request, so it is checked
		// against the tab separately from the list.
		receiveOwn(this, P.S_2_C_RANK_SELF_INFO, (own) => {
			const { rank_type = this.tab } =
				answeredRequest(P.C_2_S_LOAD_RANK_INFO) ?? {};
			if (rank_type === this.tab) this.drawOwn(own);
		});
		// Each message adds a piece; nothing is drawn until the end message, which also brings the
		// own rank and value.
		receiveOwn(this, P.S_2_C_NEWWORLD_LEGION_RANK_INFO, ({ rank_ary }) => {
			if (this.tab !== RankTypeEnum.LEGION) return;
			for (const { legion_name, country_id, value } of rank_ary)
				this.coming.push({ name: legion_name, country: country_id, value });
		});
		receiveOwn(this, P.S_2_C_NEWWORLD_PLAYER_RANK_INFO, ({ rank_ary }) => {
			if (this.tab !== RankTypeEnum.CONTRIBUTION) return;
			for (const { name, country_id, value, acc_id, server_id } of rank_ary)
				this.coming.push({
					name,
					country: country_id,
					value,
					ask: () =>
						send(P.C_2_S_NEWWORLD_REQUEST_PLAYER_INFO, { acc_id, server_id }),
				});
		});
		receiveOwn(this, P.S_2_C_NEWWORLD_LEGION_RANK_INFO_END, (own) =>
			this.endList(RankTypeEnum.LEGION, own),
		);
		receiveOwn(this, P.S_2_C_NEWWORLD_PLAYER_RANK_INFO_END, (own) =>
			this.endList(RankTypeEnum.CONTRIBUTION, own),
		);
		receive(this, P.S_2_C_FOLLOWER_INFO, (info) => this.showCard(info));
		receive(this, P.S_2_C_NEWWORLD_PLAYER_INFO, (info) => this.showCard(info));
	}

	private openTab(tab: number): void {
		const { node } = this;
		const description = TABS[tab]?.description;
		// All of this belongs to the former tab. Left in place, old pieces in coming would join
		// the new list, and a late card would open over the new tab.
		this.tab = tab;
		this.page = 1;
		this.pages = 1;
		this.offset = 0;
		this.entries = [];
		this.coming = [];
		this.tapped = undefined;
		node.need("body/side/desc_bg").active = description !== undefined;
		if (description)
			node.part("body/side/desc_bg/desc_txt", Label).text = lang(description);
		node.need("tips").active = false;
		this.clearBoard();
		if (tab === RankTypeEnum.LEGION)
			send(P.C_2_S_NEWWORLD_LEGION_RANK_INFO, {});
		else if (tab === RankTypeEnum.CONTRIBUTION)
			send(P.C_2_S_NEWWORLD_PLAYER_RANK_INFO, { rank_type: CONTRIBUTION_LIST });
		else this.askPage();
	}

	/** Until the answers come, only the titles are known. */
	private clearBoard(): void {
		const board = this.node.need("body/board");
		// Skips the first two texts, which drawOwn uses.
		const [, , column = "", who = ""] =
			TABS[this.tab]?.texts.map((key) => lang(key)) ?? [];
		for (const heading of board.need("titles").nodes) {
			heading.part("title1", Label).text = who;
			heading.part("title2", Label).text = column;
		}
		for (const row of this.rows) row.active = false;
		showNodes(board, { self_group: false, pre_btn: false, next_btn: false });
		board.part("page_txt", Label).text = "";
	}

	private askPage(): void {
		const page_id = serverPage(this.page);
		// Until the reply has come, every turn must ask anew.
		this.entries = [];
		// The rows on screen stay as they are until the reply draws over them.
		const { tab: rank_type } = this;
		send(P.C_2_S_LOAD_RANK_INFO, { rank_type, page_id });
	}

	private turnTo(page: number): void {
		if (page < 1 || page > this.pages) return;
		// Set first, as entryAt and askPage both read it. From page 1 to 2 the first row is entry
		// 10 of the twenty at hand, so it is drawn at once; page 3 needs entry 20 and asks. Going
		// back from 3 to 2 gives 10 - 20 = -10, which asks too.
		this.page = page;
		if (this.entryAt(0)) this.drawPage();
		else this.askPage();
	}

	private endList(tab: number, own: { rank: number; value: number }): void {
		if (tab !== this.tab) return;
		// These pieces carry no mark for the player, so the own row is found by its place: rank 7
		// marks entry 6.
		this.entries = this.coming.map((entry, i) => ({
			...entry,
			isOwn: i + 1 === own.rank,
		}));
		this.coming = [];
		this.pages = Math.ceil(this.entries.length / PAGE_NUM);
		this.page = 1;
		this.drawOwn(own);
		this.drawPage();
	}

	private entryAt(row: number): Entry | undefined {
		// Outside the entries at hand, below 0 as well, this gives undefined.
		return this.entries[(this.page - 1) * PAGE_NUM + row - this.offset];
	}

	private drawPage(): void {
		const board = this.node.need("body/board");
		// An empty ranking has 0 pages but reads 1/1.
		board.part("page_txt", Label).text =
			`${this.page}/${Math.max(1, this.pages)}`;
		board.need("pre_btn").active = this.page > 1;
		board.need("next_btn").active = this.page < this.pages;
		board.need("empty").active = !this.entries.length;
		// On a short last page the rows left over get undefined.
		const shown = this.rows.map((_row, i) => this.entryAt(i));
		fillPlaces(this.rows, shown, (row, entry, i) =>
			row.get(RankLine)?.setData({
				...entry,
				rank: (this.page - 1) * PAGE_NUM + i + 1,
				values: [Math.max(0, entry.value)],
			}),
		);
	}

	private drawOwn({ rank, value }: { rank: number; value: number }): void {
		const { node } = this;
		const { accName, countryId } = app.role;
		// Negative values are shown as 0, as in the rows.
		const shown = Math.max(0, value);
		const [ownValue = "", ownRank = ""] =
			TABS[this.tab]?.texts.map((key) => lang(key)) ?? [];
		node.part("body/board/self_group", OwnRankLine).setData({
			rank,
			name: accName,
			country: countryId,
			values: [shown],
		});
		for (const [i, [key, text]] of (
			[
				[ownValue, shown],
				[ownRank, rank],
			] as const
		).entries()) {
			node.part(`body/side/detail_group/key_${i}`, Label).text = key;
			node.part(`body/side/detail_group/value_${i}`, Label).text = text;
		}
	}

	private showCard(info: PlayerCard): void {
		if (!this.tapped) return;
		const layer = this.node.need("tips");
		const card = layer.part("card", RankPopInfo);
		layer.active = true;
		// Must come before the measuring, since the setter changes the card's height.
		card.info = info;
		const { width, height } = card.node;
		const { x, y } = layer.fromWorld(this.tapped);
		// Room left under a card that hangs from the tapped point, with y counted from the layer's
		// middle. In a layer 750 high, y = -200 and a height of 212 leave -37, so the card moves
		// to -200 + 20 + 37 = -143, which leaves 20.
		const below = y - height + layer.height / 2;
		card.node.position.set(
			Math.min(x + width / 2 + GAP, layer.width / 2 - width),
			below < LEAST_GAP ? y + GAP - below : y,
		);
	}
}

/**
 * Pages 1 and 2 lie on server page 1, pages 3 and 4 on server page 2.
 */
const serverPage = (page: number) => Math.ceil(page / PAGES_A_REPLY);
