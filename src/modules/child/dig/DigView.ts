/*
 * Holds what the windows for digging have in common: the list of possible treasures, the skills
 * found so far and the toast about a new find. A subclass supplies the treasures and decides when
 * to show skills and finds. The skill items don't know their window: they emit a touch event, and
 * the window listens for it and shows the description. `init` has to run before `onLoad` of a
 * subclass that reads the child.
 */
import type { ChildData } from "#cache/child/ChildData";
import { GoodsRow } from "#core/common/GoodsRow";
import { EventEnum } from "#core/enum/EventEnum";
import {
	HYPER_TEXT_TYPE,
	REWARD_GOODS_TYPE as Kind,
} from "#core/enum/TypeEnum";
import { Flash } from "#core/look/Flash";
import { ItemCell } from "#core/look/ItemCell";
import { partOf, showNodes } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { whileTouched } from "#core/view/whileTouched";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { skillName } from "#modules/general/skill/SkillCard";
import type { DigForTreasureJson } from "#static_data/DigForTreasureJson";
import { lang } from "#static_data/lang";
import type { SkillRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";

/** A skill that a dig has brought; it is explained while a finger rests on it. */
export class ChildCityDigSkillItem extends ListItem<number> {
	/**
	 * Kept for the touch handler, which is set up once in `onLoad` and reads the field at the time
	 * of the touch. That way it names the current skill even after the list has given the item
	 * other data.
	 */
	private skill?: SkillRow;

	override onLoad(): void {
		whileTouched(this.node, (status) =>
			events.emit(EventEnum.CHILD_DIG_SKILL_TOUCH_EVENT, {
				status,
				skill_json: this.skill,
			}),
		);
	}

	override setData(skillId: number): void {
		this.skill = app.staticData.skill.getItemById(skillId);
		// An id without a row leaves the name and the icon empty instead of failing.
		const { name = "", icon = "" } = this.skill ?? {};
		this.node.part("icon", ItemCell).picture = picturePath(icon);
		this.node.part("name", Label).text = name;
	}
}

/** A window in which a child digs for treasure; its prefab holds `Diggings`. */
export abstract class DigView extends PopView {
	/**
	 * Not set by a constructor; nothing may read it before `init`.
	 */
	protected child!: ChildData;
	/** What can be found. */
	protected abstract readonly treasures: DigForTreasureJson;
	/** The look of the toast about a find. */
	protected readonly toast: HYPER_TEXT_TYPE = HYPER_TEXT_TYPE.NORMAL;

	override init(child: ChildData): void {
		this.child = child;
	}

	override onLoad(): void {
		// The list expects an array, so the values of the map are spread into one.
		partOf(this.node, "treasures", GoodsRow).show([
			...this.treasures.rewardsMap.values(),
		]);
		listen(
			this,
			EventEnum.CHILD_DIG_SKILL_TOUCH_EVENT,
			({ status, skill_json: skill }) => {
				// Comes before the check of the skill, so that the description also hides or shows
				// when the event carries no skill. The texts then stay as they were.
				showNodes(this.node, { description: status });
				if (!skill) return;
				const { ident, name } = skill;
				partOf(this.node, "skillTitle", Label).text = name;
				partOf(this.node, "lbTitle", RichText).text =
					app.staticData.skill.getSkillDescById(ident, 0);
			},
		);
	}

	protected showSkills(ids: readonly number[]): void {
		partOf(this.node, "skills", RecyclingList)
			.of(ChildCityDigSkillItem)
			.setData(ids);
		// Exactly one of the two nodes shows: the note for an empty list, or the hint on how to
		// use a filled one.
		showNodes(this.node, { noSkills: !ids.length, skillHint: !!ids.length });
	}

	protected showFoundSkill(skillId: number): void {
		this.showFind(skillName(skillId));
	}

	/** `ident` is a row of the treasures. */
	protected showFoundTreasure(ident: number): void {
		// Only the first reward of the row is announced. An unknown ident or a row without rewards
		// ends here, with neither flash nor toast.
		const reward = this.treasures.getItemById(ident)?.Reward[0];
		if (!reward) return;
		const { costType, value, num } = reward;
		const { name = "" } = app.staticData.types.getCostTypeById(costType) ?? {};
		// Skill cards carry their amount in `num`, other goods in `value`. A reward with value 500
		// and num 1 reads "name*500", but as a skill card "name*1".
		const amount = costType === Kind.SKILL_CARD ? num : value;
		this.showFind(`${name}*${amount}`);
	}

	/**
	 * Both kinds of find end here, so they share the flash, the opening words and the look chosen
	 * by `toast`.
	 */
	private showFind(find: string): void {
		partOf(this.node, "digFlash", Flash).play();
		const text = lang("wifeandson.city.treature12") + find;
		app.ui.showHyperText(text, this.toast);
	}
}

/**
 * Adds the event to the shared list of payloads, so that the item's emit and the window's listener
 * are checked against the same shape.
 */
declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.CHILD_DIG_SKILL_TOUCH_EVENT]: {
			/** A finger rests on the skill. */
			readonly status: boolean;
			/**
			 * Missing when the item has no row for its skill id.
			 */
			readonly skill_json?: SkillRow;
		};
	}
}
