/*
 * Shows one category of letters as a list, next to the content and rewards of the selected one.
 * init stores what the caller wants, onLoad binds controls and events, and start draws the first
 * category. From then on loadCategory draws the letters at hand and asks for the rest, whose
 * arrival leads back to showList; that settles the selection and passes it to select. The letters
 * belong to app.role.mail, while the view remembers the id of the one being read, so that the
 * selection can follow it when the list shifts.
 */
import type { MailRecord } from "#cache/Mail";
import { GoodsItem } from "#core/common/GoodsItem";
import { EventEnum } from "#core/enum/EventEnum";
import { MAIL_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ItemCell } from "#core/look/ItemCell";
import { PushButton } from "#core/look/PushButton";
import { fixSafeArea } from "#core/manager/ui/ScreenFit";
import { onTaps, showNodes } from "#core/view/lookup";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { BoundList } from "#engine/BoundList";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import type { SceneNode } from "#engine/SceneNode";
import { ScrollView } from "#engine/ScrollView";
import type { Toggle } from "#engine/Toggle";
import { ToggleGroup } from "#engine/ToggleGroup";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { type Amount, addUp } from "#utils/addUp";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";
import { showGain } from "#utils/rewardNotice";
import { ask } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { MailItem } from "./MailItem";
import { shownContent } from "./mailLinks";
import { rewardsIn } from "./mailReward";

/** Categories of the tabs, from left to right. */
const TABS: readonly MAIL_TYPE[] = [
	MAIL_TYPE.MAIL_TYPE_ALL,
	MAIL_TYPE.MAIL_TYPE_SYS,
	MAIL_TYPE.MAIL_TYPE_PLAYER,
	MAIL_TYPE.MAIL_TYPE_BATTLE,
];
/** Most mails that the box holds. */
const ROOM = 60;

/** Whom a mail goes to, and about what. */
interface Address {
	readonly name: string;
	readonly title: string;
}

/** The mail box: mails by category, the chosen one with its rewards, and the way to write one. */
export class AllMailView extends ViewBase {
	private category: MAIL_TYPE = MAIL_TYPE.MAIL_TYPE_ALL;
	private receiver: Address | null = null;
	/** The letter that the player reads; another category keeps the place instead. */
	private reading: MailRecord["id"] | undefined;

	override init(
		category: MAIL_TYPE = MAIL_TYPE.MAIL_TYPE_ALL,
		receiver: Address | null = null,
	): void {
		this.category = category;
		this.receiver = receiver;
	}

	override onLoad(): void {
		fixSafeArea(this.body);
		this.tabs.onChange((toggle) => this.menuClick(toggle));
		this.list.onRow((row: SceneNode, mail: MailRecord, index) =>
			this.drawRow(row, mail, index),
		);
		this.list.onSelect((index) => this.select(index));
		this.bindButtons();
		this.listen();
	}

	override start(): void {
		// The flag is cleared before the events go out, so that listeners that read it find the
		// new state.
		app.role.mail.isHasNewMail = false;
		events.emit(EventEnum.NEW_MAIL_TIPS);
		events.emit(EventEnum.MENU_GET_TIPS);
		this.list.selectedIndex = 0;
		this.tabs.index = TABS.indexOf(this.category);
		this.loadCategory();
		// Opening the box on the players' category also opens the reply panel, filled in if a
		// receiver was given and blank if not.
		if (this.category !== MAIL_TYPE.MAIL_TYPE_PLAYER) return;
		const { name, title } = this.receiver ?? {};
		openView(V.MAIL_REPLY_PANEL, name, title);
	}

	override disposeSelf(): void {
		// The reply panel is a view of its own and would otherwise stay open after the box.
		app.ui.hide(V.MAIL_REPLY_PANEL);
		super.disposeSelf();
	}

	/** Another category was chosen. */
	menuClick(toggle: Toggle): void {
		app.ui.hide(V.MAIL_REPLY_PANEL);
		// A toggle that isn't in the group gives index -1, hence no category, and falls back to
		// all mails.
		this.category =
			TABS[this.tabs.toggles.indexOf(toggle)] ?? MAIL_TYPE.MAIL_TYPE_ALL;
		// This has to come before loadCategory, or showList would look for the old letter in the
		// new category and move the selection to it.
		this.reading = undefined;
		this.loadCategory();
	}

	private get body(): SceneNode {
		return this.node.need("screen/body");
	}

	private get detail(): SceneNode {
		return this.body.need("detail");
	}

	private get tabs(): ToggleGroup {
		return this.body.part("btn_group", ToggleGroup);
	}

	private get list(): BoundList<MailRecord> {
		return this.body.part("list", BoundList<MailRecord>);
	}

	private get selected(): MailRecord | undefined {
		return this.list.data[this.list.selectedIndex];
	}

	private bindButtons(): void {
		const write = (name?: string, title?: string) =>
			openView(V.MAIL_REPLY_PANEL, name, title);
		onTaps(this.body, {
			btn_new: () => write(),
			btn_reply: () => write(this.selected?.senderName, this.selected?.title),
			btn_get_reward: () => this.selected && app.role.mail.claim(this.selected),
			btn_one_key_get: () => send(P.C_2_S_MAIL_DRAW_ALL_REWARD, {}),
			// countOf also covers letters that are still coming, so deleting is possible before
			// the list is complete.
			btn_delall: () =>
				app.role.mail.countOf(this.category)
					? this.askToDelete(this.category)
					: warn("暂无信件"),
		});
	}

	private askToDelete(mail_type: MAIL_TYPE): void {
		ask(() => ({
			question: lang("dialog.mail.text6") + lossIn(mail_type),
			target: mail_type,
			run: () => {
				// The question can outlive the box. The view is emptied only if it still exists,
				// without waiting for the server, but the request is sent either way.
				if (this.isValid) {
					this.showMail(undefined);
					this.showCount(0);
				}
				send(P.C_2_S_DEL_ALLMAIL, { mail_type });
			},
		}));
	}

	private listen(): void {
		listen(this, EventEnum.NEW_MAIL, () => this.loadCategory());
		listen(this, EventEnum.MAIL_LOADED, () => this.showList());
		listen(this, EventEnum.MAIL_CLAIMED, (mail) => this.showClaimed(mail));
		listen(this, EventEnum.MAIL_ALL_CLAIMED, (rewards) => {
			const gains = rewards.map((reward) => ({
				type: reward.cost_type,
				ident: reward.item_id,
				num: reward.num,
			}));
			// Gains are added up first, so the notices and the reward window show sums instead of
			// one entry per letter.
			const sums = addUp(gains).map(describe);
			for (const goods of sums) announceGain(goods);
			if (sums.length) openView(V.COMMON_REWARD_UI, sums);
			else warn("暂无可领取的奖励");
		});
		receive(this, P.S_2_C_FOLLOWER_INFO, (card) =>
			openView(V.PPEVIEW_ROLE_INFO, card),
		);
	}

	private loadCategory(): void {
		// Letters that have come before are there at once; the one that is read then comes as read.
		this.showList();
		app.role.mail.load(this.category);
	}

	private showList(): void {
		// mails holds the letters that have arrived, count the number in the category. With 5
		// counted and none here yet, the list is empty but the hint for an empty box stays hidden.
		const mails = app.role.mail.lettersOf(this.category);
		const count = app.role.mail.countOf(this.category);
		this.showCount(count);
		this.body.need("tips").active = !count;
		this.body.part("btn_delall", PushButton).isReady = count > 0;
		// A new letter has moved the others down.
		const place = mails.findIndex(({ id }) => id === this.reading);
		// If the letter being read was at place 2 and a new one came in above it, it is found at 3
		// and the selection moves there.
		if (place >= 0) this.list.selectedIndex = place;
		// The place may be one that fewer letters don't have.
		else if (mails.length && !mails[this.list.selectedIndex])
			this.list.selectedIndex = 0;
		// The index is settled before the rows are filled, because drawRow compares against it to
		// mark the selected row.
		this.list.setData(mails);
		// select stores the shown letter as the one being read, even if the player didn't pick it;
		// that is why the next step may have to clear it. With 20 of 50 letters here and no
		// earlier choice, the place is kept and not the letter.
		this.select(this.list.selectedIndex);
		// Unless the player has chosen it, a newer one that is still coming takes its place.
		if (place < 0 && mails.length < count) this.reading = undefined;
	}

	private showCount(count: number): void {
		this.body.part("count", Label).text = `${count}/${ROOM}`;
	}

	private drawRow(row: SceneNode, mail: MailRecord, index: number): void {
		const item = row.get(MailItem);
		item?.initItem(mail);
		item?.setSelect(index === this.list.selectedIndex);
	}

	private select(index: number): void {
		const mail = this.list.data[index];
		// Marking comes before drawing, so the row already appears as read. An index without a
		// letter marks nothing and empties the detail.
		if (mail) app.role.mail.markRead(mail);
		this.drawRows();
		this.showMail(mail);
	}

	private drawRows(): void {
		// Redraws the existing rows in place, without handing the list its data again; a row whose
		// index no longer has a letter is skipped.
		for (const [index, row] of this.list.rows) {
			const mail = this.list.data[index];
			if (mail) this.drawRow(row, mail, index);
		}
	}

	private showMail(mail: MailRecord | undefined): void {
		const { detail } = this;
		// Without a letter this also forgets the one being read, and the texts below become empty.
		this.reading = mail?.id;
		showNodes(detail, { medal: !!mail, line: !!mail });
		detail.part("sender", Label).text = mail?.senderName ?? "";
		detail.part("title", Label).text = mail?.title ?? "";
		detail.part("text/content/content", RichText).text = mail
			? shownContent(mail.type, mail.content)
			: "";
		// The scroll position of the previous letter would otherwise carry over to this one.
		detail.part("text", ScrollView).scrollToTop();
		detail.need("reply_box").active = mail?.type === MAIL_TYPE.MAIL_TYPE_PLAYER;
		this.showRewards(mail);
	}

	private showRewards(mail: MailRecord | undefined): void {
		const box = this.detail.need("reward_box");
		const rewards = rewardsIn(mail?.reward ?? "");
		box.active = Boolean(mail?.reward);
		const list = box.part("rewards", DataScrollList).of(GoodsItem);
		// The handler is set before the data, so that it is in place when the cells are built and
		// can mark them as taken.
		list.onBuilt(() => {
			if (mail?.get_state)
				for (const cell of box.all(ItemCell)) cell.state = "taken";
		});
		list.setData(rewards);
		// The button sits inside the reward box, so a letter without rewards hides it along with
		// the box.
		box.need("btn_get_reward").active = !mail?.get_state;
		box.need("geted").active = Boolean(mail?.get_state);
	}

	private showClaimed(mail: MailRecord): void {
		for (const goods of rewardsIn(mail.reward)) announceGain(goods);
		this.drawRows();
		// The claimed letter need not be the selected one, as the player may have moved on before
		// the answer came; the detail therefore follows the selection.
		this.showRewards(this.selected);
	}
}

const announceGain = (goods: CostInfoData) =>
	showGain(goods, lang("lucydial.getreward"));

const describe = ({ type, ident, num }: Amount) =>
	Goods.getCostInfoNew(type, ident, num);

/** Servers may delete letters with their rewards, also some that are still coming. */
function lossIn(category: MAIL_TYPE): string {
	const { mail } = app.role;
	const letters = mail.lettersOf(category);
	// The warning is left out only if every counted letter has arrived and none holds an unclaimed
	// reward. With 10 counted and 8 here, the other two can't be checked, so the player is warned.
	const isSafe =
		letters.length === mail.countOf(category) &&
		letters.every(({ reward, get_state }) => !reward || get_state);
	return isSafe ? "" : "\n尚未领取的奖励可能一并删除。";
}

declare module "#core/view/Views" {
	interface Views {
		[V.ALL_MAIL_VIEW]: AllMailView;
	}
}
