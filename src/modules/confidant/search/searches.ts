import {
	CONFIDANT_ICON_TYPE as Grade,
	CONFIDANT_NPC_TYPE as Npc,
} from "#core/enum/ConfidantEnum";
import { ConsumeTipEnum as Tip } from "#core/enum/ConsumeTipEnum";
import { CDTimeEnum } from "#core/enum/GameEnum";
import { DISCOUNT_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { NO_WAIT_VIP } from "#utils/confidantRules";
import { Formula } from "#utils/Formula";
import { MessageBox } from "#utils/MessageBox";
import { type PaidAction, spend } from "#utils/spend";

/** Whom the player is reminded of before he leaves a place. */
const REMINDERS = [
	[Npc.BEAUTY, Grade.TYPE_1, Tip.NORMAL_LOOK_FOR, "confidant.hint.text1"],
	[Npc.BEAUTY, Grade.TYPE_0, Tip.HIGH_LEVEL_LOOK_FOR, "confidant.hint.text2"],
	[
		Npc.PEOPLE,
		Grade.TYPE_1,
		Tip.MERCHANTS_LOOK_FOR_TIPS,
		"confidant.hint.text3",
	],
	[
		Npc.PEOPLE,
		Grade.TYPE_2,
		Tip.LOOK_FOR_GREAT_HOUSE_TIPS,
		"confidant.hint.text4",
	],
] as const;

/** Goes on at once, or after asking about the first person of note who is still there. */
export function leavePlace(go: () => void): void {
	const { confidant, tipSetting } = app.role;
	const [reminder] = confidant.searches.npcIdArr.flatMap((id) => {
		const person = confidant.personOf(id);
		return REMINDERS.filter(
			([type, grade, tip]) =>
				type === person?.type &&
				grade === person.iconType &&
				!tipSetting.getResult(tip),
		);
	});
	if (!reminder) {
		go();
		return;
	}
	const [, , consumeTip, question] = reminder;
	MessageBox.Show(lang(question), { consumeTip, success: go });
}

export function advancedSearch(): PaidAction {
	const { confidant } = app.role;
	const price = confidant.searches.getHightSearchCost();
	return {
		price,
		question: lang("confidant.hint.text5", price),
		consumeTip: Tip.BOSOM_FRIEND_LOOK_FOR,
		askFirst: true,
		refusal: lang("confidant.hight.noGold", price),
		run: () => confidant.searches.sendAdvancedSearch(),
	};
}

/** Seconds of the wait after searches; a VIP has none. */
export const searchWait = (): number =>
	app.role.vipLevel < NO_WAIT_VIP
		? app.role.confidant.searches.searchCdTime
		: 0;

/** Whether the wait keeps him from a plain search. */
export function mustWait(): boolean {
	const limit = app.staticData.types.getCDGoldMax(CDTimeEnum.LOOKING_SOMEONE);
	const wait = searchWait();
	return (
		wait > 0 && (app.role.confidant.searches.needKillCd || wait > 60 * limit)
	);
}

export function buyOffWait(): void {
	const { CONFIDANT_FIND_CD } = DISCOUNT_TYPE;
	const price = Formula.getKillCDPrice(
		CDTimeEnum.LOOKING_SOMEONE,
		searchWait(),
		CONFIDANT_FIND_CD,
	);
	spend({
		price,
		question: lang("worldfight.label.text140", price),
		consumeTip: Tip.BOSOM_FRIEND_REFRESH_COOL_DOWN,
		refusal: lang("athletics.res.text30"),
		run: () => app.role.confidant.searches.sendEndWait(),
	});
}
