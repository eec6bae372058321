/*
 * Keeps two channels apart: the one whose lines are listed and the one that the next words go to.
 * A tab sets both, while msgTouch moves only the second. init hides closed tabs and wires buttons
 * and events, start fills the list and slides the window in, and disposeSelf slides it out before
 * the view really closes. A message that arrives passes through follow to the list. What the
 * player types passes through send, which picks the real channel, asks maySpeak, and empties the
 * boxes once the words are on their way.
 */
import type { ChatMessage } from "#cache/ChatMgr";
import { sayInChat } from "#cache/chat/sayInChat";
import { ChatMsgType as Channel } from "#core/enum/ChatEnum";
import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { onTaps } from "#core/view/lookup";
import { listen, receive } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { clock } from "#engine/clock";
import { EditBox } from "#engine/EditBox";
import { Label } from "#engine/Label";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { stage } from "#engine/Stage";
import { Toggle } from "#engine/Toggle";
import { ease, stopTweens, tween } from "#engine/Tween";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";
import { ChatRows } from "./ChatRows";
import { filtered } from "./chatFilter";
import { joinTroop } from "./chatLinks";
import { EmojiView } from "./EmojiView";
import { FilterLayer } from "./FilterLayer";
import { cleaned } from "./speech";

const isInOldWorld = () => !app.role.newWorld.isInSeason;
const isInSeasonWorld = () => app.role.newWorld.isInSeason;
const always = () => true;

/** The channels, and when the player has them. */
const CHANNELS: readonly (readonly [channel: number, isOpen: () => boolean])[] =
	[
		[Channel.CHAT_ALL, always],
		[Channel.CHAT_COUNTRY, always],
		[Channel.CHAT_CROPS, isInOldWorld],
		[Channel.CHAT_AREA, isInOldWorld],
		[Channel.CHAT_TEAM, () => app.role.crossBattle.hasTeam()],
		[Channel.CHAT_REDLAND_WORLD, isInSeasonWorld],
		[Channel.CHAT_REDLAND_COUNTRY, isInSeasonWorld],
		[Channel.CHAT_REDLAND_LEGION, isInSeasonWorld],
		[Channel.CHAT_PRIVATE, always],
	];

/** While the city is defended, two channels lead to those who fight there. */
const IN_DEFENCE: Readonly<Record<number, number>> = {
	[Channel.CHAT_AREA]: Channel.CHAT_FIGHT,
	[Channel.CHAT_PRIVATE]: Channel.CHAT_CAMP,
};

/** Where the player writes: to a channel, and to one other player. */
const INPUTS = ["input_bg", "input_bg_private"] as const;
/** Seconds between two messages. */
const REST = 5;
/**
 * Seconds for the way in or out. The fades in start and disposeSelf are split into steps that add
 * up to the same 0.5, so change them together.
 */
const SLIDE = 0.5;

/** The chat: one channel at a time, and a line to write to it. It comes in from the left edge. */
export class ChatView extends ViewBase {
	/** Where the player's words go. */
	chatType: number = Channel.CHAT_ALL;
	/**
	 * The channel whose lines are listed. It differs from chatType after msgTouch, so reading uses
	 * this one and writing the other.
	 */
	private shown: number = Channel.CHAT_ALL;
	private isDefence = false;
	/** Seconds of the local clock. */
	private lastSent = 0;

	override init(isDefence = false, _isCrossBattle = false): void {
		this.isDefence = isDefence;
		for (const [channel, isOpen] of CHANNELS) {
			// The node's name ends in the channel's number, so a new entry in CHANNELS needs a
			// toggle of that name in the scene.
			const toggle = this.toggleOf(channel);
			toggle.node.active = isOpen();
			toggle.onToggle(() => this.tabMenuClick(toggle, String(channel)));
		}
		this.bindButtons();
		this.showInput();
		listen(this, EventEnum.ON_CHAT_MESSAGE, (message) => this.follow(message));
		listen(this, EventEnum.CROPS_PERSON_INFO_UPDATE, () => this.drawSilence());
		listen(this, EventEnum.CHAT_PRIVATE, ({ playerName = "" }) => {
			this.msgTouch(playerName);
			this.toggleOf(Channel.CHAT_PRIVATE).check();
		});
		receive(this, P.S_2_C_MUTI_NPC_BATTLE_QUERY, (answer) => joinTroop(answer));
	}

	override get coversScreen(): boolean {
		return false;
	}

	/**
	 * The window rests against the left edge, moved in by the screen's left inset. start takes
	 * this place as the goal of its slide.
	 */
	override centerView(): void {
		this.node.height = app.ui.realHeight;
		this.node.position.set(this.edge + stage.insets.left, 0);
	}

	override start(): void {
		this.load();
		const { node } = this;
		// The goal must be read before the node is moved out of sight on the next line, or the
		// slide would end where it begins.
		const { x } = node;
		node.x = this.edge - node.width;
		node.opacity = 0;
		tween(node).to(SLIDE, { x }, ease.sineOut).start();
		tween(node).to(0.3, { opacity: 200 }).to(0.2, { opacity: 255 }).start();
	}

	/** Another channel was chosen. */
	tabMenuClick(toggle: Toggle, channel: string): void {
		// Both fields move together here, which also ends a private talk begun by msgTouch when
		// another tab is chosen.
		this.shown = this.chatType = Number(channel);
		this.load();
		this.showInput();
		this.node.part("cur_chat_channel/Background", Sprite).path =
			toggle.node.part("icon", Sprite).path;
	}

	/** The next words go to this player alone; the lines that are shown stay. */
	msgTouch(name: string): void {
		this.chatType = Channel.CHAT_PRIVATE;
		this.showInput();
		this.receiver.text = name;
	}

	/** Slides away and closes. */
	override disposeSelf(): void {
		const { node } = this;
		// The opening slide may still be running and would pull the node the other way. The real
		// closing waits for the end of the new slide, so the node lives until both tweens are
		// done.
		stopTweens(node);
		tween(node)
			.to(SLIDE, { x: this.edge - node.width }, ease.sineIn)
			.call(() => super.disposeSelf())
			.start();
		tween(node).to(0.2, { opacity: 200 }).to(0.3, { opacity: 0 }).start();
	}

	/** Where the window stands when it touches the left edge of the screen. */
	private get edge(): number {
		// Positions count from the middle: a window 600 wide on a screen 1280 wide gets -340,
		// which puts its left side at -640. One more width to the left, at -940, it is just out of
		// sight.
		return (this.node.width - app.ui.realWidth) / 2;
	}

	private get rows(): ChatRows {
		return this.node.part("list", ChatRows);
	}

	private get receiver(): EditBox {
		return this.node.part("input_bg_private/private_receive", EditBox);
	}

	/** The line that the player writes now. */
	private get line(): EditBox {
		const box = INPUTS[this.chatType === Channel.CHAT_PRIVATE ? 1 : 0];
		return this.node.part(`${box}/input_content`, EditBox);
	}

	/**
	 * Filtered anew at each reading, so a changed filter or a new message shows without any copy
	 * to keep up to date.
	 */
	private get lines(): readonly ChatMessage[] {
		return filtered(app.role.chatMgr.getMsgByChannel(this.shown), this.shown);
	}

	private toggleOf(channel: number): Toggle {
		return this.node.part(`channels/toggle_${channel}`, Toggle);
	}

	private bindButtons(): void {
		// Ties a layer to its button: a tap on the button shows it, and a tap on the layer's own
		// node hides it again.
		const layer = (name: string, button: string): SceneNode => {
			const node = this.node.need(name);
			const show = (isShown: boolean) => () => {
				node.active = isShown;
			};
			onTaps(this.node, { [name]: show(false), [button]: show(true) });
			return node;
		};
		onTaps(this.node, {
			btn_exit: () => this.disposeSelf(),
			btn_send: () => this.send(),
		});
		for (const box of INPUTS)
			this.node.part(`${box}/input_content`, EditBox).onSubmit(() => {
				// The box is opened again after sending, so that several messages can be typed in
				// a row. It is opened even if send has refused.
				this.send();
				this.line.edit();
			});
		const faces = layer("emojiNode", "btn_emoji");
		faces.part("box", EmojiView).onPick((name) => {
			// The line is looked up at the moment of the pick, so the face goes to the box that is
			// in use then.
			this.line.text += name;
			faces.active = false;
		});
		const filter = layer("filterNode", "btn_filter").part("box", FilterLayer);
		filter.onChange(() => this.load());
		for (const [channel, isOpen] of CHANNELS) {
			// A channel without a box in the filter is passed over, hence find and a check instead
			// of need.
			const toggle = filter.node.find(`got_nodes/tog_${channel}`);
			if (toggle) toggle.active = isOpen();
		}
	}

	private load(): void {
		this.rows.load(this.lines);
		this.drawSilence();
	}

	private follow(message: ChatMessage | undefined): void {
		// On the first tab any message redraws the list. Elsewhere the kinds must match, so an
		// event without a message is passed over there.
		if (this.shown !== Channel.CHAT_ALL && message?.msg_type !== this.shown)
			return;
		this.rows.follow(this.lines);
		this.drawSilence();
	}

	/** An empty channel tells why the player can't begin. */
	private drawSilence(): void {
		// Asks about the channel that is shown, not the one written to. The text is set even when
		// lines exist, but its node is hidden then.
		const refusal = app.role.chatMgr.refusalOf(this.shown);
		const silence = this.node.need("silence");
		silence.active = !this.lines.length;
		silence.part("text", Label).text = refusal ? lang(refusal) : "还没有人说话";
	}

	private showInput(): void {
		const isPrivate = this.chatType === Channel.CHAT_PRIVATE;
		this.node.need("input_bg").active = !isPrivate;
		this.node.need("input_bg_private").active = isPrivate;
	}

	private send(): void {
		// In defence the private tab becomes CHAT_CAMP, so no receiver is needed below, though the
		// words still come from the private box, which follows chatType.
		const channel =
			(this.isDefence && IN_DEFENCE[this.chatType]) || this.chatType;
		const isPrivate = channel === Channel.CHAT_PRIVATE;
		const contactPlayerName = isPrivate ? this.receiver.text : "";
		if (isPrivate && !contactPlayerName) return;
		if (isPrivate && contactPlayerName === app.role.accName) {
			this.refuseSelf();
			return;
		}
		const { line } = this;
		const { text } = line;
		// The empty text is tested first because maySpeak starts the rest between messages, which
		// should not happen for nothing.
		if (!text || !this.maySpeak(channel)) return;
		const to = contactPlayerName;
		// The box is held in a constant since the player may change channels before the outcome is
		// known. Unanswered words return only to a box that is still empty, so newer typing is
		// kept.
		sayInChat(channel, cleaned(text), { to })?.afterwards((outcome) => {
			if (outcome !== "answered" && this.isValid) line.text ||= text;
		});
		for (const box of INPUTS)
			this.node.part(`${box}/input_content`, EditBox).text = "";
	}

	/**
	 * Not a mere question: a yes also starts the next rest. With lastSent at 100, a try at 103
	 * leaves 2 seconds and is refused; at 105 nothing is left, so it passes and lastSent becomes
	 * 105. A refusal by the channel comes first and leaves lastSent alone.
	 */
	private maySpeak(channel: number): boolean {
		const refusal = app.role.chatMgr.refusalOf(channel);
		const now = clock.serverUTCTime;
		const left = this.lastSent + REST - now;
		if (refusal) warn(lang(refusal));
		else if (left > 0) warn(lang("chat.time.limit", left));
		else this.lastSent = now;
		return !refusal && left <= 0;
	}

	private refuseSelf(): void {
		const { chatMgr } = app.role;
		// The notice is added to the private lines on this side only, and the event then makes the
		// view draw it like a message that has arrived.
		chatMgr.appendMsg({
			msg_type: Channel.CHAT_PRIVATE,
			playerNameLen: 0,
			s_content: lang("chat.msg.isSelf"),
		});
		events.emit(
			EventEnum.ON_CHAT_MESSAGE,
			chatMgr.getMsgByChannel(Channel.CHAT_PRIVATE).at(-1),
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHAT_VIEW]: ChatView;
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		/** The player wants to answer whoever has said this. */
		[EventEnum.CHAT_PRIVATE]: ChatMessage;
	}
}
