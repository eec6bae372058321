/*
 * Shows the digs of a governing child and sends the one that the player picks. Two buttons use up
 * digs granted by the city, and the third takes a forced dig at a price that depends on a count of
 * the child. Finds come back as server messages and are announced by the base class. Counts,
 * buttons and skills are read from the child again by `draw`, which runs on load and after the
 * messages and events that change them.
 */
import { PayButton } from "#core/common/PayButton";
import { ConsumeTipEnum } from "#core/enum/ConsumeTipEnum";
import { EventEnum } from "#core/enum/EventEnum";
import {
	REQUIREMENT_TYPE as Affair,
	HYPER_TEXT_TYPE,
} from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { FactRows } from "#core/look/FactRows";
import { PushButton } from "#core/look/PushButton";
import { onTaps, partOf } from "#core/view/lookup";
import { listen, receive, receiveOwn } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { askForCity } from "#modules/child/city/askForCity";
import { governedPicture } from "#modules/child/city/cityPicture";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { CITY_DIG, forcedDigPrice } from "#rules/childCityRules";
import { lang } from "#static_data/lang";
import { askForNewCounts } from "#utils/askForNewCounts";
import { ask, type PaidAction } from "#utils/spend";
import { DigView } from "./DigView";

/** The digs that the city grants, by their buttons. */
const GRANTED = {
	btn0: {
		kind: CITY_DIG.FREE,
		left: Affair.LEFT_TREASURE_TIME,
		total: Affair.TOTAL_TREASURE_TIME,
		label: "lbFreeTime",
		question: "wifeandson.city.treature9",
		refusal: "wifeandson.city.treature15",
		consumeTip: ConsumeTipEnum.EXPERIENCE_SCOOP_TIPS,
	},
	btn2: {
		kind: CITY_DIG.GOLD,
		left: Affair.LEFT_GOLD_TREASURE_TIME,
		total: Affair.TOTAL_GOLD_TREASURE_TIME,
		label: "lbGoldTime",
		question: "wifeandson.city.treature10",
		refusal: "wifeandson.city.treature16",
		consumeTip: ConsumeTipEnum.EXPERIENCE_GOLD_SCOOP_TIPS,
	},
} as const;

/** A governing child digs for treasure in its city. */
export class ChildCityDigPopView extends DigView {
	/**
	 * Read by the base class when it announces a find, in place of its normal look.
	 */
	protected override readonly toast = HYPER_TEXT_TYPE.WARNING;

	protected override get treasures() {
		return app.staticData.digTreasure;
	}

	override onLoad(): void {
		// The base class fills the list of treasures and listens for touches on skills; it needs
		// `child`, which `init` has to set before.
		super.onLoad();
		onTaps(this.node, {
			btn0: () => this.digGranted("btn0"),
			btn2: () => this.digGranted("btn2"),
		});
		// Set once on load and not in `draw`, so the picture keeps the stage that the city had
		// when the window opened.
		this.node.part("bg/site/canvas/picture", Sprite).path = governedPicture(
			this.child,
		);
		partOf(this.node, "facts", FactRows).show([
			["城池", this.child.city?.name ?? ""],
			["城中主事", this.child.name],
		]);
		// The button gets a function and not a finished action, because the price depends on a
		// count that changes while the window is open.
		partOf(this.node, "btn1", PayButton).offer(() => this.forcedDig());
		listen(this, EventEnum.CHILD_UPDATE_CITY_INFO, () => this.draw());
		receiveOwn(
			this,
			P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_REWARD,
			({ ident }) => this.showFoundTreasure(ident),
		);
		receiveOwn(
			this,
			P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SEARCH_SKILL,
			({ skillId }) => {
				this.showFoundSkill(skillId);
				// The skill is announced first, then the list is drawn again from the child's
				// skills. A found treasure needs no such redraw, as it is not part of what `draw`
				// shows.
				this.draw();
			},
		);
		receive(this, P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_SKILL, () => this.draw());
		this.draw();
	}

	private draw(): void {
		for (const [button, { label, left, total }] of Object.entries(GRANTED)) {
			// Gives the text "left/total", such as "2/5". The first count alone decides whether
			// the button is ready, so "0/5" turns it off.
			const counts = [left, total].map((one) => this.child.getAffairVal(one));
			partOf(this.node, label, Label).text = counts.join("/");
			partOf(this.node, button, PushButton).isReady = !!counts[0];
		}
		// The price of the forced dig is not among the counts above, so its button has to be
		// refreshed on its own.
		partOf(this.node, "btn1", PayButton).refresh();
		this.showSkills(this.child.redSkills);
	}

	private digGranted(button: keyof typeof GRANTED): void {
		const { kind, left, question, refusal, consumeTip } = GRANTED[button];
		// The count is read inside the callback and not when the button is drawn. With none left,
		// the refusal text is returned in place of an action, and no request is sent.
		ask(() =>
			this.child.getAffairVal(left) > 0
				? {
						question: lang(question),
						consumeTip,
						target: this.child.pos,
						run: () => this.dig(kind),
					}
				: lang(refusal),
		);
	}

	private forcedDig(): PaidAction {
		// Worked out anew on each call from the number held by the child; the same amount goes
		// into the price and into the question, so the two can't differ.
		const price = forcedDigPrice(
			this.child.getAffairVal(Affair.FORCE_GOLD_TREASURE_TIMES),
		);
		return {
			price,
			question: lang("wifeandson.city.treature11", price),
			consumeTip: ConsumeTipEnum.EXPERIENCE_STORM_SCOOP_TIPS,
			refusal: lang("politics.notgoal"),
			target: this.child.pos,
			run: () => this.dig(CITY_DIG.FORCED),
		};
	}

	/**
	 * Common end of the three kinds of dig, which differ only in `status`. The request's result
	 * goes to `askForNewCounts` along with the message that carries the counts and a callback that
	 * asks for the city.
	 */
	private dig(status: number): void {
		askForNewCounts(
			send(P.C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH, {
				pos: this.child.pos,
				status,
			}),
			P.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO,
			() => askForCity(this.child),
		);
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_CITY_DIG_VIEW]: ChildCityDigPopView;
	}
}
