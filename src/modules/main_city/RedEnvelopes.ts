/*
 * Lays envelopes on the map as the player's time online passes their `show_time`, and plays their
 * opening when the server confirms a reward. `begin` takes a fresh list and restarts the repeated
 * `look`, which lays whatever is due. A node is named after its `show_time` and carries its index
 * in `wallet` as `data`; taps and answers find their envelope through these two.
 */
import { MavoPath } from "#config/MavoPath";
import { WALLET_STATUS } from "#core/enum/BuildEnum";
import { receive } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { clock } from "#engine/clock";
import { EffectNode } from "#engine/EffectNode";
import { SceneNode } from "#engine/SceneNode";
import { asWished } from "#engine/wishes";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { Goods } from "#utils/Goods";
import { toast } from "#utils/ui";
import { ABOVE_BUILDINGS } from "./layers";

type Wallet = ReceivedRecord<typeof P.S_2_C_LOAD_WALLET_INFO>;

/** Where each one lies on the map. */
const PLACES = [
	[-585, -73],
	[-395, -247],
	[-207, -120],
	[-133, -324],
	[-105, 310],
	[285, 88],
	[-351, 265],
	[-357, 52],
] as const;
const SIZE = 70;
const LOOK_AGAIN = 29;

/**
 * A status without a look here means that the envelope is neither laid nor asked for.
 */
const LOOKS: Readonly<Record<number, string>> = {
	[WALLET_STATUS.WALLET_ONE]: "hb1",
	[WALLET_STATUS.WALLET_TOW]: "hb2",
};

/** Red envelopes that lie on the map, one after the other, the longer the player is online. */
export class RedEnvelopes extends Component {
	/**
	 * The list of the record itself, not a copy; `openTaken` changes statuses in it.
	 */
	private wallet: Wallet["wallet"] = [];

	override onLoad(): void {
		receive(this, P.S_2_C_GET_WALLET_REWARD, (record) =>
			this.openTaken(record),
		);
		receive(this, P.S_2_C_LOAD_WALLET_INFO, (info) => this.begin(info));
	}

	begin(info: Wallet): void {
		console.log("S_2_C_LOAD_WALLET_INFO", info);
		this.wallet = info.wallet;
		// At midnight the time online begins anew, and what lay there is gone.
		for (const { show_time } of info.wallet)
			if (show_time > this.online) this.node.find(String(show_time))?.destroy();
		// `begin` can run repeatedly, from the city's start and from each message; this leaves
		// only one timer.
		this.unschedule(this.look);
		this.schedule(this.look, LOOK_AGAIN);
		// Without this call, envelopes already due would wait for the first tick.
		this.look();
	}

	/** Seconds that the player has been here today. */
	private get online(): number {
		// With a server time of 1000 and a start at 400 this gives 600, and an envelope with
		// `show_time` 600 is due.
		return clock.serverUTCTime - app.role.onlineSince;
	}

	/**
	 * A field rather than a method, so `schedule` and `unschedule` get the same function and
	 * `this` stays bound.
	 */
	private readonly look = () => {
		if (!app.role.walletInfo) this.unschedule(this.look);
		for (const [index, { reward_status, show_time }] of this.wallet.entries())
			if (LOOKS[reward_status] && this.online >= show_time) this.lay(index);
	};

	/** Envelopes go by the time after which they show; a later one takes the place of an earlier one. */
	private lay(index: number): void {
		const [envelope, place] = [this.wallet[index], PLACES[index]];
		// Places go by index, so an envelope beyond the last place is not laid.
		if (!envelope || !place) return;
		const name = String(envelope.show_time);
		const lying = this.node.find(name);
		// Already lying from an earlier pass; building it again would restart its effect.
		if (lying?.data === index) return;
		lying?.destroy();
		const node = new SceneNode(name);
		node.data = index;
		node.resize(SIZE, SIZE);
		node.position.set(...place);
		node.zIndex = ABOVE_BUILDINGS;
		node.onTouch("start", () =>
			asWished(() => {
				// While it opens, it has been taken.
				if (LOOKS[envelope.reward_status])
					send(P.C_2_S_GET_WALLET_REWARD, { index: Number(name) });
			}),
		);
		this.play(node, LOOKS[envelope.reward_status]).loop = true;
		this.node.addChild(node);
	}

	private openTaken({
		WalletReward: rewards,
	}: ReceivedRecord<typeof P.S_2_C_GET_WALLET_REWARD>): void {
		for (const { index, cost_type, value } of rewards) {
			// The `index` of the protocol is the `show_time`, as sent on the tap, not a position
			// in the list.
			const node = this.node.find(String(index));
			// Without a node this reads `wallet[NaN]`, which is undefined, and the reward is
			// skipped.
			const envelope = this.wallet[Number(node?.data)];
			if (!node || !envelope) continue;
			node.clear();
			// Must come before the status is reset, since the look is read from it: "hb1" becomes
			// "hb1out".
			this.play(node, `${LOOKS[envelope.reward_status]}out`).onFinish(() =>
				node.destroy(),
			);
			envelope.reward_status = 0;
			const [, name = "", count = ""] = Goods.getRewardIconPathAndNameAndCount(
				cost_type,
				value,
			);
			toast(lang("maincity.wallet.tip", name, count));
		}
	}

	/**
	 * The caller decides how it ends: a lying envelope loops, an opening one removes its node on
	 * finishing.
	 */
	private play(node: SceneNode, look: string | undefined): EffectNode {
		const shown = new SceneNode("effect");
		node.addChild(shown);
		const effect = shown.add(EffectNode);
		effect.path = `${MavoPath.EFFECT_UI}${look}`;
		return effect;
	}
}
