/*
 * Draws one senior seal at its level and raises it a level at a time. `show` redraws the whole
 * panel from a record and binds the buttons anew for that level. A tap hands `spend` a function,
 * not a ready action: `nextLevelOf` looks the seal up in the role's cache again when it runs, so
 * the request rests on the state of that moment and not on what was drawn. The price on the button
 * and the price paid both come from `priceFrom`, which keeps them equal. The panel listens for no
 * answer itself, so a new level appears only when `show` is called again.
 */
import type { SealRecord } from "#cache/Medal";
import { PayButton } from "#core/common/PayButton";
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ChangeRow } from "#core/look/ChangeRow";
import { Countdown } from "#core/look/Countdown";
import { Flash } from "#core/look/Flash";
import { ItemCell } from "#core/look/ItemCell";
import { Stars } from "#core/look/Stars";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Toggle } from "#engine/Toggle";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import {
	amuletsFor,
	isAtSealGate,
	MOST_SEAL_POSITIONS,
	SEAL_OPTION_GOLD,
	SEAL_TOP_LEVEL,
	SPARE,
	seniorEffects,
} from "#rules/sealRules";
import { lang, langById } from "#static_data/lang";
import type { SeniorMedalRow } from "#static_data/Tables";
import { type GoodsPrice, shortageOf } from "#utils/price";
import { StringUtil } from "#utils/StringUtil";
import { type PaidAction, spend } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { showDemotionPause } from "./GeneralSealDemotionPopView";
import { drawSeal, longFact, sealValue } from "./sealLooks";

/**
 * Ten levels fill one mark, so the 20 marks cover 200 levels, the last of `FULL_LEVELS`.
 */
const LEVELS_A_MARK = 10;
const MARKS = 20;
const FULL_LEVELS = [100, 200];

export const insignia = (amount: number): GoodsPrice => ({
	kind: Kind.ARMYSOUL,
	amount,
	owned: () => app.role.insigniaNum,
	refusal: lang("secondMedal.label.tips4"),
});

const amulets = (amount: number): GoodsPrice => ({
	kind: Kind.TIGER_AMULET,
	amount,
	owned: () => app.role.resourcesInfo?.tigerAmulet ?? 0,
	refusal: lang("general.seal.intensify.tip.1"),
});

/** Raises a senior seal that the role owns. */
export class SealIntensifyPanel extends Component {
	show(row: SeniorMedalRow, seal: SealRecord): void {
		const { node } = this;
		const level = seal.level || 1;
		// Row `level - 1` holds the cost of the step up from `level`: at level 5 it is row 4. Past
		// the last row there is no step, and the panel treats the seal as being at the top.
		const step = app.staticData.junYinEXP.json[level - 1];
		const isGated = isAtSealGate(level, app.role.level);
		drawSeal(node.part("stand/cell", ItemCell), row.ident, level);
		node
			.part("stand/marks", Stars)
			.show(Math.floor(level / LEVELS_A_MARK), MARKS);
		this.drawChanges(row, level);
		node.need("gate").active = isGated;
		node.need("top").active = !step;
		node.need("gold").active = !!step && !isGated;
		node.part("gold/text", Label).text = lang(
			"secondMedal.label.discountTips",
			step?.retrn ?? 0,
		);
		const button = node.part("btnIntensify", PayButton);
		button.text = lang(
			amuletsFor(level)
				? "exWeapon.text23"
				: "dialog.general.soldierpanel.streng",
		);
		button.isReady = !isGated && !!step;
		// A gated seal offers an empty price, since no payment would raise it. The purchase itself
		// runs through the click handler below.
		button.offer(() => ({
			price: isGated ? [] : priceFrom(level),
			run: () => {},
		}));
		button.onClick(() => {
			// Read once at the tap, so that a later change of the toggle can't alter the purchase
			// already under way.
			const withGold = node.part("gold", Toggle).isOn;
			spend(() => nextLevelOf(row, withGold));
		});
		node.part("btnDemote", Button).onClick(() => {
			if (level <= 1) warn(lang("seal.demotion.tip3"));
			else openView(V.GENERAL_SEAL_DEMOTION_VIEW, row.ident);
		});
		showDemotionPause(node.part("pause", Countdown));
	}

	/** Lights up the seal, and the mark that a tenth level reaches. */
	celebrate(level: number): void {
		const stand = this.node.need("stand");
		const marks = stand.need("marks");
		// Level 30 lights `nodes[2]`, the third mark (30 / 10 - 1); level 35 lights none.
		const mark =
			level % LEVELS_A_MARK
				? undefined
				: marks.nodes[level / LEVELS_A_MARK - 1];
		stand.part("flash", Flash).play();
		if (FULL_LEVELS.includes(level)) stand.part("fullEffect", Flash).play();
		if (!mark) return;
		const effect = stand.part("markEffect", Flash);
		// The mark's x counts from `marks`, while the effect lies in `stand`, so the offset of
		// `marks` has to be added.
		effect.node.x = marks.x + mark.x;
		effect.play();
	}

	private drawChanges(row: SeniorMedalRow, level: number): void {
		// At the top level both sides are the same level, so the rows below show no growth.
		const nextLevel = Math.min(level + 1, SEAL_TOP_LEVEL);
		const now = seniorEffects(row, level);
		const next = seniorEffects(row, nextLevel);
		this.node.part("level", ChangeRow).show(level, nextLevel);
		for (const [i, line] of this.node
			.need("changes")
			.all(ChangeRow)
			.entries()) {
			const [from, to] = [now[i], next[i]];
			// Rows beyond the seal's effects are hidden: with two effects, the third row and those
			// after it disappear.
			line.node.active = !!from;
			if (!from || !to) continue;
			const [title, value] = longFact(from);
			const grown = sealValue(to);
			line.titled(title).show(value, grown === value ? "" : grown);
		}
	}
}

/**
 * Without a table row the insignia count as 0. A fraction is cut off, so 12.7 would cost 12.
 */
const priceFrom = (level: number): readonly GoodsPrice[] => [
	insignia(Math.trunc(app.staticData.junYinEXP.json[level - 1]?.exp ?? 0)),
	amulets(amuletsFor(level)),
];

/**
 * Gives null for a seal the role has no record of, a text when the level can't be bought, or else
 * the action to carry out. The order of the checks decides which reason the player reads: shortage
 * comes before the question about a worn seal, so nobody takes a seal off only to learn that he
 * can't pay.
 */
function nextLevelOf(
	row: SeniorMedalRow,
	withGold: boolean,
): PaidAction | string | null {
	const seal = app.role.medal.getSeal(row.ident);
	if (!seal) return null;
	const { medalId, pos } = seal;
	const level = seal.level || 1;
	if (isAtSealGate(level, app.role.level)) return langById(80071);
	const price = priceFrom(level);
	const shortage = shortageOf(price);
	if (shortage) return shortage;
	if (level >= SEAL_TOP_LEVEL) return lang("secondMedal.label.tips6");
	const addsSoldiers = seniorEffects(row, level).some(
		({ effectType }) => effectType === EFFECT_TYPE.MILITARY_STRENGTH,
	);
	// A worn seal that adds soldiers is not raised by this action. It only moves the seal to
	// `SPARE`, without a price; the level takes another tap, which then passes this check.
	if (addsSoldiers && pos > SPARE && pos <= MOST_SEAL_POSITIONS)
		return {
			question: lang("secondMedal.label.tips5"),
			target: medalId,
			run: () => send(P.C_2_S_MEDAL_HANDLE, { medalId, pos: SPARE }),
		};
	// The gold is not part of `shortageOf(price)` above. It joins the price only in the action,
	// and so brings its own refusal.
	const gold = {
		kind: Kind.GOLD,
		amount: SEAL_OPTION_GOLD,
		refusal: lang("goldNotEnough"),
	};
	const questions = [
		lang("general.seal.intensify.tip.5", level + 1),
		...(withGold ? [`另花费${StringUtil.goldstr(gold.amount)}返还徽章`] : []),
	];
	// A level that takes amulets passes a question, with a second line if gold is added. Other
	// levels pass none, even with gold.
	return {
		price: [...price, ...(withGold ? [gold] : [])],
		question: amuletsFor(level) ? questions.join("\n") : undefined,
		target: medalId,
		run: () =>
			send(P.C_2_S_MEDAL_INTENSIFY, {
				medal_id: medalId,
				with_golden: Number(withGold),
				up_level: 1,
			}),
	};
}
