/*
 * Writes one line of an exploration log, with each kind of event choosing its numbered text
 * through `line`. Troop and player lines read the shared `AncientCity` state at the moment of the
 * call, so they must be written while it still describes that event. Later changes to the state
 * leave a written line as it is.
 */
import { AncientCity } from "#cache/AncientCity";
import { colors } from "#core/look/colors";
import { Component } from "#engine/Component";
import { RichText } from "#engine/RichText";
import { escapeMarkup } from "#engine/richMarkup";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { goodsOfReward } from "./steps";

const DIFFICULTY_COLORS = [
	"#33ccff",
	"#feffaa",
	"#f0a35c",
	"#ff7f00",
	"#e73f5e",
	"#a750ff",
	"#48a5ed",
] as const;

const line = (number: number, ...values: string[]) =>
	lang(`dialog.ancientCity.text${number}`, ...values);

/** A line in the log of a sweep or a series; it tells of the exploration as it stands. */
export class OneKeyLog extends Component {
	initNpc(): void {
		const { layer, troop, rewards } = AncientCity.instance;
		// `difficulty` is an index from 0 into the seven colours; 7 or more falls back to
		// `colors.title`. Without a troop the name is empty.
		const name = StringUtil.rich(
			troop?.name ?? "",
			DIFFICULTY_COLORS[troop?.difficulty ?? 0] ?? colors.title,
		);
		const goods = (rewards?.rewards ?? []).map(
			(reward) => `${goodsOfReward(reward).name}*${reward.value} `,
		);
		this.text = `${line(129, lang(`number.num${layer}`), name)}： ${goods.join("")}`;
	}

	initPlayer(hasFought: boolean, isWon = false): void {
		const {
			name = "",
			level = 0,
			power = 0,
		} = AncientCity.instance.player ?? {};
		// The name is escaped so that markup characters in it appear as written instead of
		// formatting the line.
		const facts = [escapeMarkup(name), `${level}`, `${power}`].map((fact) =>
			StringUtil.rich(fact, colors.gain),
		);
		// `isWon` matters only after a fight, when it picks the sentence added to text 136.
		this.text = hasFought
			? line(136, ...facts) +
				lang(`dialog.ancientCity.extra.text${isWon ? 1 : 2}`)
			: line(137, ...facts);
	}

	initEnter(hasEntered: boolean): void {
		this.text = line(hasEntered ? 132 : 133);
	}

	initMerchant(hasBought: boolean): void {
		this.text = line(hasBought ? 131 : 130);
	}

	initGoldMerchant(hasBought: boolean): void {
		this.text = line(hasBought ? 134 : 135);
	}

	private set text(text: string) {
		this.node.ensure(RichText).text = text;
	}
}
