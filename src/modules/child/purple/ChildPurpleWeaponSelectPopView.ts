import type { ChildData } from "#cache/child/ChildData";
import { ColorConfig } from "#core/config/ColorConfig";
import { CHILD_SECTION as Section } from "#core/enum/ChildEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colorText } from "#core/look/colors";
import { ItemCell } from "#core/look/ItemCell";
import { PickList } from "#core/look/PickList";
import { PushButton } from "#core/look/PushButton";
import { onTaps, partOf } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import { askBeforeStep } from "#modules/child/SchoolPanel";
import { skillName } from "#modules/general/skill/SkillCard";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import type { SentRequest } from "#network/Requests";
import { send } from "#network/send";
import type { ExclusiveWeaponData } from "#static_data/ExclusiveWeaponData";
import { picturePath } from "#utils/picturePath";
import { openView } from "#utils/ui";
import { askForDrill } from "./askForDrill";

/** A row's height and the gap below it. */
const ROW = 84;
/** More rows than this scroll. */
const MOST_ROWS = 2;

interface SkillChoice {
	readonly child: ChildData;
	readonly skillId: number;
}

/** A skill that the child has found. One who has left its teacher keeps the skill that it has. */
export class ChildPurpleSkillItem extends ListItem<SkillChoice> {
	override setData({ child, skillId }: SkillChoice): void {
		const row = app.staticData.skill.getItemById(skillId);
		const isOpen =
			child.section !== Section.FOURTEEN || child.skillId === skillId;
		this.node.part("icon", ItemCell).picture = picturePath(row?.icon);
		this.node.part("name", Label).setFields({
			text: skillName(skillId),
			color: colorText(
				isOpen ? ColorConfig.TITLE_YELLOW : ColorConfig.SWORN_GREY,
			),
		});
		onTaps(this.node, {
			btnInfo: () =>
				openView(
					V.GENERAL_SKILL_INFO_VIEW,
					{ skill_id: skillId },
					child.generalId,
				),
		});
	}
}

const heroOf = ({ ident }: ExclusiveWeaponData) => {
	const { exclusiveWeapon, general } = app.staticData;
	return general.getItemById(exclusiveWeapon.getWeaponFirstGeneral(ident));
};

/** An exclusive weapon that the child can bear, with the hero whose it was. */
export class ChildPurpleWeaponItem extends ListItem<ExclusiveWeaponData> {
	override setData(weapon: ExclusiveWeaponData): void {
		const { node } = this;
		node.part("icon", ItemCell).picture = picturePath(weapon.icon);
		node.part("name", Label).text = weapon.name;
		node.part("hero", Label).text = heroOf(weapon)?.name ?? "";
		onTaps(node, {
			btnInfo: () => openView(V.CHILD_PURPLE_WEAPON_INFO_VIEW, weapon),
		});
	}
}

/** The weapons of the heroes with these skills, as far as the child has come with its own. */
function weaponsOf(
	child: ChildData,
	skillIds: readonly number[],
): ExclusiveWeaponData[] {
	const { generalId: general, name } = child;
	return [...app.staticData.exclusiveWeapon.dataMap.values()]
		.filter((weapon) => skillIds.includes(heroOf(weapon)?.skillId ?? 0))
		.map((weapon) => weapon.borneBy({ general, isOwned: true, name }));
}

/** The skill and the exclusive weapon with which a child leaves its teacher; afterwards only the weapon. */
export class ChildPurpleWeaponSelectPopView extends PopView {
	private child!: ChildData;
	private former!: Pick<ChildData, "section" | "weaponId">;

	override init(child: ChildData, skillIds: readonly number[]): void {
		this.child = child;
		this.former = { section: child.section, weaponId: child.weaponId };
		this.weapons
			.onPick(() => this.drawButton())
			.show(
				weaponsOf(child, skillIds),
				({ ident }) => ident === child.weaponId,
			);
		this.skills.show(
			skillIds.map((skillId) => ({ child, skillId })),
			({ skillId }) => skillId === child.skillId,
		);
		for (const list of [this.weapons, this.skills])
			list.node.height =
				Math.min(MOST_ROWS, Math.ceil(skillIds.length / list.columns)) * ROW;
		partOf(this.node, "btnChoose", PushButton).onClick(() => this.choose());
	}

	override onLoad(): void {
		// A new day brings the record too.
		listen(this, EventEnum.CHILD_PURPLE_INFO, () => {
			const { child, former } = this;
			const hasLeft = child.section !== former.section;
			if (hasLeft || child.weaponId !== former.weaponId) this.disposeSelf();
		});
	}

	private get skills(): PickList<SkillChoice> {
		return partOf(this.node, "skills", PickList).of(ChildPurpleSkillItem);
	}

	private get weapons(): PickList<ExclusiveWeaponData> {
		return partOf(this.node, "weapons", PickList).of(ChildPurpleWeaponItem);
	}

	private get isFinished(): boolean {
		return this.child.section === Section.FOURTEEN;
	}

	private drawButton(): void {
		const button = partOf(this.node, "btnChoose", PushButton);
		button.text = this.isFinished ? "更换" : "出师";
		// A child may have kept the weapon of its former drill, and leave with it again.
		button.interactable =
			!this.isFinished || this.weapons.picked?.ident !== this.child.weaponId;
	}

	/** The weapon can be changed later, the skill can't. */
	private choose(): void {
		const { child } = this;
		const { pos } = child;
		const { ident: weaponId = 0, name = "" } = this.weapons.picked ?? {};
		const skillId = this.skills.picked?.skillId ?? 0;
		if (this.isFinished)
			this.follow(
				send(P.C_2_S_PURPLE_CHILDREN_CHANGE_WEAPON, { pos, weaponId }),
			);
		else
			askBeforeStep(
				child,
				`出师后技能不能更换，确定以“${skillName(skillId)}”${name && `与${name}`}出师吗？`,
				() =>
					this.follow(
						send(P.C_2_S_PURPLE_CHILD_SELECT_SKILL, { pos, skillId, weaponId }),
					),
			);
	}

	/** Asks for what the request changes. */
	private follow(request?: SentRequest): SentRequest | undefined {
		askForDrill(this.child);
		send(P.C_2_S_EXCLUSIVE_WEAPON_LIST, {});
		return request;
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.CHILD_PURPLE_WEAPON_SELECT_VIEW]: ChildPurpleWeaponSelectPopView;
	}
}
