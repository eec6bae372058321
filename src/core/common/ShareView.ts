/*
 * Lets the player pick a chat channel and sends the server a message that shows one of his things
 * there. `ininData` names the thing and `showTalk` opens the panel; a tap on a channel goes to
 * `share`, which hides the panel and then either warns or sends through `MESSAGES`. The buttons
 * get their handlers once, while the touch listener comes and goes with the panel.
 */
import { ChatMsgType as Channel, SHOW_TYPE } from "#core/enum/ChatEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import type { SceneNode } from "#engine/SceneNode";
import type { Touch } from "#engine/Touch";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";
import { standBeside } from "./standBeside";

/** What is shown, and in which channel. */
interface Showing {
	readonly type1: number;
	readonly itemId: number;
}

/**
 * Being a full `Record`, it does not compile until a new type has its sender. Equipment and solo
 * share a protocol and differ by `show_type`.
 */
const MESSAGES: Readonly<Record<SHOW_TYPE, (showing: Showing) => void>> = {
	[SHOW_TYPE.EQUIPMENT]: (showing) =>
		send(P.C_2_S_SHOW_EQUIPMENT, {
			...showing,
			show_type: SHOW_TYPE.EQUIPMENT,
		}),
	[SHOW_TYPE.SOLO]: (showing) =>
		send(P.C_2_S_SHOW_EQUIPMENT, { ...showing, show_type: SHOW_TYPE.SOLO }),
	[SHOW_TYPE.GENERAL]: (showing) => send(P.C_2_S_SHOW_GENERAL, showing),
	[SHOW_TYPE.MEDAL]: (showing) => send(P.C_2_S_SHOW_MEDAL, showing),
	[SHOW_TYPE.CONFIDANT]: (showing) => send(P.C_2_S_SHOW_BOSOM_FRIEND, showing),
	[SHOW_TYPE.HORSE]: (showing) => send(P.C_2_S_SHOW_HORSE, showing),
};

const OLD_WORLD = [
	Channel.CHAT_ALL,
	Channel.CHAT_COUNTRY,
	Channel.CHAT_CROPS,
	Channel.CHAT_AREA,
];
/**
 * `showTalk` shows either these buttons or those of `OLD_WORLD`, by season, but `onLoad` needs a
 * node for every channel of both.
 */
const SEASON_WORLD = [
	Channel.CHAT_REDLAND_WORLD,
	Channel.CHAT_REDLAND_COUNTRY,
	Channel.CHAT_REDLAND_LEGION,
];

/** Asks in which channel of the chat the player wants to show what he owns. */
export class ShareView extends Component {
	private thing = 0;
	private type: SHOW_TYPE = SHOW_TYPE.EQUIPMENT;

	override onLoad(): void {
		for (const channel of [...OLD_WORLD, ...SEASON_WORLD])
			this.buttonOf(channel).onClick(() => this.share(channel));
	}

	/** The panel is kept for the next time, and listens only while it shows. */
	override onEnable(): void {
		events.on(EventEnum.ROOT_TOUCH_START, this.leave, this);
	}

	override onDisable(): void {
		events.offTarget(this);
	}

	/** What is to be shown. */
	ininData(id: number, type: SHOW_TYPE): void {
		// Read only when a channel is tapped, so the last call before the tap decides.
		this.thing = id;
		this.type = type;
	}

	/** Opens beside the button that was tapped. */
	showTalk(anchor: SceneNode): void {
		const { isInSeason } = app.role.newWorld;
		for (const channel of OLD_WORLD)
			this.buttonOf(channel).node.active = !isInSeason;
		for (const channel of SEASON_WORLD)
			this.buttonOf(channel).node.active = isInSeason;
		this.node.active = true;
		standBeside(this.node, anchor);
	}

	private leave({ point }: Touch): void {
		// A touch on the panel itself must not close it, or it would be gone before the tap on a
		// channel is complete.
		if (!this.node.coversWorld(point)) this.node.active = false;
	}

	private buttonOf(channel: number): Button {
		return this.node.part(`channel_${channel}`, Button);
	}

	private share(channel: number): void {
		this.node.active = false;
		// A refusal is the key of a text; without one the message goes out.
		const refusal = app.role.chatMgr.refusalOf(channel);
		if (refusal) warn(lang(refusal));
		else MESSAGES[this.type]({ type1: channel, itemId: this.thing });
	}
}
