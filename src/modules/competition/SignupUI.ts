/*
 * Shows the three zones while sign-up is open. SignupUI keeps the counts from the last event and
 * hands each item its zone and count; all else the items read from the role's cache at every
 * refresh. A tap only sends a request, and the screen changes when an event, one of the two
 * automatic sign-up messages or a change of level makes SignupUI draw again.
 */
import { CompetitionZone as Zone } from "#core/enum/CompetitionEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { colors } from "#core/look/colors";
import { RowFrame } from "#core/look/RowFrame";
import { keptByServer } from "#core/view/keptByServer";
import { followLevels, listen, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { lang } from "#static_data/lang";
import { warn } from "#utils/ui";
import { zoneBounds } from "./texts";

/**
 * In the order of the zones, since the index is the distance from Zone.LOW.
 */
const TITLES = [
	"dialog.competition.text98",
	"dialog.competition.text99",
	"dialog.competition.text100",
] as const;
const AUTO_SIGN_VIP = 10;

/** The three zones with their counts, during the sign-up stage. */
export class SignupUI extends Component {
	/**
	 * Empty until the first event. The items then get a blank instead of a zero, which would claim
	 * that nobody has signed up.
	 */
	private counts: readonly number[] = [];

	override onLoad(): void {
		listen(
			this,
			EventEnum.COMPETITION_ON_SIGNUP_NUM,
			({ lowNum, middleNum, highNum }) => {
				this.counts = [lowNum, middleNum, highNum];
				this.draw();
			},
		);
		for (const id of [
			P.S_2_C_COMPETITION_AUTOSIGNUP_INFO,
			P.S_2_C_COMPETITION_AUTOSIGNUP,
		] as const)
			receive(this, id, () => this.draw());
		followLevels(this, () => this.draw());
	}

	private draw(): void {
		// Zones go by position, so the item nodes must stand in the order low, middle, high, like
		// the counts.
		for (const [i, item] of this.node.all(SignUpItem).entries())
			item.refresh(Zone.LOW + i, this.counts[i] ?? "");
	}
}

/** One zone; only the role's own can be joined. */
export class SignUpItem extends Component {
	refresh(zone: number, count: number | ""): void {
		const { node } = this;
		const { competition, vipLevel } = app.role;
		const isOwn = zone === competition.getPlayerZone();
		node.ensure(RowFrame).isChosen = isOwn;
		node.part("title", Label).text = lang(
			TITLES[zone - Zone.LOW] ?? TITLES[0],
			...zoneBounds(zone),
		);
		node.part("count/value", Label).text = count;
		node.need("signed").active = isOwn && competition.hasSignedup;
		node.need("sign").active = isOwn && !competition.hasSignedup;
		// Whether the contest is local is asked at the tap, not at the drawing; if it isn't, a
		// warning takes the place of the request.
		node.part("sign", Button).onClick(() => {
			if (competition.isLocal) competition.msg.signupReq();
			else warn(lang("dialog.competition.text175"));
		});
		const auto = node.part("auto", Toggle);
		auto.node.active = isOwn && vipLevel >= AUTO_SIGN_VIP;
		// Set from the cache at each refresh, so a redraw brings the toggle back to what the
		// server last told.
		auto.isOn = competition.autoSign;
		keptByServer(
			auto,
			() => true,
			() => competition.msg.autoSignReq(),
		);
		node
			.part("hint", Label)
			.setFields(hintOf(zone, competition.getPlayerZone()));
	}
}

/** Why the role can't join a zone. */
function hintOf(zone: number, own: number) {
	// Comes first, because the comparisons below mean something only for a role that has a zone.
	if (own === Zone.NONE)
		return { text: lang("lk.campass.text7"), color: colors.shortage };
	if (zone === own) return { text: "" };
	// For a role of the middle zone, the low one says that its level is too high, the high one
	// that it isn't reached yet.
	return {
		text: zone < own ? "主城等级高于此区" : "主城等级未到此区",
		color: colors.quiet,
	};
}
