/*
 * Shows the details of one army and keeps them up to date while the panel is open. Its init draws
 * the general, skill and kind of soldier once, then the bars and buffs, which update draws again
 * at intervals from the same ArmyData. Buff icons are kept by id, so a refresh moves and renumbers
 * those that exist and creates or destroys only the difference. Since updatePosition reads the
 * height that showBuffs has set, it should come after init.
 */
import type { PointData } from "pixi.js";
import { GeneralHead } from "#core/common/GeneralHead";
import { BattleBuffEffectEnum } from "#core/enum/BattleEnum";
import { TypeXmlEnum } from "#core/enum/TypeXmlEnum";
import { Component } from "#engine/Component";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { ProgressBar } from "#engine/ProgressBar";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { FULL_MORALE } from "#rules/battleRules";
import { picturePath } from "#utils/picturePath";
import { ArmyTipsBuffItem } from "./ArmyTipsBuffItem";
import type { ArmyData } from "./army/ArmyData";
import { buffRow } from "./army/ArmyPictures";
import { lookOf } from "./generals";

/**
 * Counted in calls of update, so the live part is redrawn on every fifteenth.
 */
const REFRESH_FRAMES = 15;
const PER_ROW = 5;
const ROW_HEIGHT = 90;

/** Each group of buffs begins a row of its own. */
const GROUPS: readonly { kinds: readonly number[]; most: number }[] = [
	{ kinds: [BattleBuffEffectEnum.ADD], most: 10 },
	{
		kinds: [BattleBuffEffectEnum.REDUCE, BattleBuffEffectEnum.CONFUSE],
		most: 5,
	},
	{ kinds: [BattleBuffEffectEnum.OTHER, BattleBuffEffectEnum.TIRED], most: 5 },
];

/** Beasts and spirits borrow the sign of another kind of soldier. */
const KIND_SIGNS: Readonly<Record<number, number>> = {
	2: 2,
	3: 3,
	4: 4,
	5: 5,
	6: 4,
	7: 3,
};

/** The live numbers and buffs of the army under the finger. The numbers stand above its position, the buffs below. */
export class ArmyTipsView extends Component {
	buffItem!: Element;

	private data?: ArmyData;
	private frames = 0;
	private readonly icons = new Map<number, ArmyTipsBuffItem>();

	init(data: ArmyData): void {
		this.data = data;
		// Comes before the refresh, which switches the panel off again for an army without
		// soldiers. The other way round, such an army's panel would stay open.
		this.node.active = true;
		this.showGeneral(data);
		this.refresh(data);
	}

	/** Opens towards the middle and stays on the screen. */
	updatePosition({ x, y }: PointData): void {
		const info = this.node.need("army_info_ui");
		const buffs = this.node.need("army_buff_ui");
		const half = app.ui.realHeight / 2;
		// The buffs hang below the position, so it must stay at least their height above the lower
		// edge: with a half height of 640 and two rows of 180 together, not below -460. If both
		// limits clash, the upper one wins.
		const lowest = (buffs.active ? buffs.height : 0) - half;
		this.node.position.set(
			x > 0 ? x - info.width : x,
			Math.min(half - info.height, Math.max(y, lowest)),
		);
	}

	override update(): void {
		// Frames are counted only once there is data, as the check before the `&&` comes first.
		if (this.data && ++this.frames % REFRESH_FRAMES === 0)
			this.refresh(this.data);
	}

	private showGeneral({ unit }: ArmyData): void {
		const info = this.node.need("army_info_ui");
		const { general, skill, soldier, equipment, types } = app.staticData;
		// May find nothing; name and colour then fall back to the unit's own name and white.
		const look = lookOf(unit);
		info.part("icon", GeneralHead).show(
			look && {
				name: look.name,
				generalIconFile: look.portrait,
				quality_type: look.quality,
			},
		);
		info.part("name_txt", Label).setFields({
			text: `${look?.name ?? unit.name}  Lv.${unit.level}`,
			color: look?.color ?? "#ffffff",
		});
		const flag = equipment.findItem(unit.flag)?.icon;
		info.part("flag_icon", Sprite).path = picturePath(flag);
		// A skillId of 0 counts as none, and the general's own skill is used.
		const skillId = unit.skillId || general.findItem(unit.generalId)?.skillId;
		info.part("skill_name", Label).text =
			(skill.findItem(skillId ?? 0)?.name ?? "") +
			(unit.skillLevel > 0 ? `Lv.${unit.skillLevel}` : "");
		// A soldier without a row counts as kind 1. Kinds without an entry in KIND_SIGNS get sign
		// 1, while 6 borrows sign 4 and 7 borrows sign 3.
		const kind = soldier.findItem(unit.soldierId)?.type ?? 1;
		info.part("soldier_type_icon", Sprite).path =
			`ui/battle/soldier_kind_${KIND_SIGNS[kind] ?? 1}`;
		info.part("soldier_type_txt", Label).text =
			types.getTypeInfoById(kind, TypeXmlEnum.SOLDIER)?.shortName ?? "";
	}

	private refresh(data: ArmyData): void {
		const { node } = this;
		node
			.part("army_info_ui/blood_bar", ProgressBar)
			.show(data.curSoldierNum, data.maxSoldierNum);
		node
			.part("army_info_ui/morale_bar", ProgressBar)
			.show(data.morale, FULL_MORALE);
		this.showBuffs(data, node.need("army_buff_ui"));
		// Checked after the bars are drawn, so the panel closes as soon as a refresh finds the
		// army beaten.
		if (data.curSoldierNum <= 0) node.active = false;
	}

	private showBuffs(data: ArmyData, holder: SceneNode): void {
		const rows = buffRows([...data.buffMap.keys()]);
		// Removes icons whose buff has ended or no longer fits into its group, including those of
		// an army shown before. Deleting from a Map while looping over it is allowed.
		for (const [id, icon] of this.icons) {
			if (rows.some((row) => row.includes(id))) continue;
			icon.node.destroy();
			this.icons.delete(id);
		}
		for (const [down, row] of rows.entries())
			for (const [across, id] of row.entries()) {
				const icon = this.icons.get(id) ?? this.addIcon(id, holder);
				// The third icon of the second row has across 2 and down 1, which puts it at x 41
				// + 136 = 177 and y -50 - 82 = -132.
				icon.node.position.set(41 + 68 * across, -50 - 82 * down);
				icon.setCount(data.buffMap.get(id) ?? 0);
				icon.setOverlay(data.getBuff2Overlay(id));
			}
		holder.active = rows.length > 0;
		// Set by hand from the number of rows, for updatePosition to keep the buffs on the screen.
		holder.height = ROW_HEIGHT * rows.length;
	}

	private addIcon(id: number, holder: SceneNode): ArmyTipsBuffItem {
		const icon = holder
			.addChild(instantiate(this.buffItem))
			.ensure(ArmyTipsBuffItem);
		// Picture and name depend on the id alone, so they are set once; count and overlay are set
		// at each refresh.
		icon.setBuff(id);
		this.icons.set(id, icon);
		return icon;
	}
}

/** The buffs that have an icon, in rows. */
function buffRows(ids: readonly number[]): number[][] {
	return GROUPS.flatMap(({ kinds, most }) => {
		// The cut comes before the sorting, so the order of the ids passed in decides which buffs
		// are kept, and the id only where they stand.
		const group = ids
			.filter((id) => {
				const row = buffRow(id);
				return row?.buffIcon && kinds.includes(row.isBuff);
			})
			.slice(0, most)
			.sort((a, b) => a - b);
		// Seven buffs of one group become rows of five and two. Empty rows are dropped, so a group
		// without buffs leaves no gap.
		return [group.slice(0, PER_ROW), group.slice(PER_ROW)].filter(
			(row) => row.length,
		);
	});
}
