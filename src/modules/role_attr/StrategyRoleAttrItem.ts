/*
 * Draws one strategy with its points, icon and text, and lets the lord choose or drop it. The
 * owner has to set masterInfo before it calls setTypeAndId, because the description reads the
 * spent points from there. Choosing and dropping both send an id through spend, and 0 stands for
 * no strategy.
 */
import { MavoPath } from "#config/MavoPath";
import { colors } from "#core/look/colors";
import { PushButton } from "#core/look/PushButton";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { spend } from "#utils/spend";
import { toast } from "#utils/ui";
import { withoutExtension } from "#utils/withoutExtension";
import { LordPoints } from "./LordPoints";

type LordInfo = ReceivedRecord<typeof P.S_2_C_MASTER_LOAD_ALL_INFO>;

const OPEN = "#D2FFFC";

/** A strategy of the lord, with which he may go into battle. */
export class StrategyRoleAttrItem extends Component {
	private info: LordInfo | undefined;

	/**
	 * Only stores the info; nothing is redrawn until setTypeAndId is called.
	 */
	set masterInfo(info: LordInfo | undefined) {
		this.info = info;
	}

	setTypeAndId(type: number, id: number): void {
		const { master } = app.role;
		const { majestySkill } = app.staticData;
		const isChosen = master.taolueSkill === id;
		const fight = this.node.part("btn_fight", PushButton);
		const cancel = this.node.part("btn_cancel", PushButton);
		fight.node.active = !isChosen;
		cancel.node.active = isChosen;
		this.node.need("border").active = isChosen;
		this.node.part("points", LordPoints).show(type, id);
		const skill = majestySkill.getMajestySkillInfoById(type, id);
		// By now the buttons, border and points are set. Without a skill row the icon, name and
		// click handlers stay as they were.
		if (!skill) return;
		this.node.part("icon", Sprite).path =
			MavoPath.TECH_UI + withoutExtension(skill.icon);
		const level = majestySkill.getStrategyMinLimitLevel(id);
		// The limit itself is enough: a strategy with limit 30 is open at level 30 and locked at
		// 29, where the text names the level needed.
		const isOpen = level <= master.level;
		const label = this.node.part("name", Label);
		label.text = isOpen
			? this.describe(type, id)
			: lang("master.system.text25", level);
		label.color = isOpen ? OPEN : colors.shortage;
		fight.interactable = isOpen;
		fight.onClick(() => choose(id, () => toast(skill.desc)));
		cancel.onClick(() => choose(0));
	}

	/** With its next point the strategy does what is told here. */
	private describe(type: number, id: number): string {
		const { majestySkill, skill } = app.staticData;
		const row = majestySkill.getMajestySkillInfoById(type, id);
		if (!row) return "";
		const points = this.info?.skill_info_ary.find(
			(one) => one.skill_type === type && one.effect_type === id,
		)?.point;
		// Asks for the point after those already spent: 3 points look up the 4th, and no record
		// counts as 0 and looks up the 1st. If no entry or skill is found, the content stands
		// alone.
		const entry = majestySkill.getStrategySkillInfoByPoint(
			row,
			(points ?? 0) + 1,
		);
		const effect = entry && skill.getSkillById(entry.gSkillId);
		return effect ? `${row.content} : ${effect.tooltip}` : row.content;
	}
}

const choose = (id: number, onChosen?: () => void) =>
	spend(() => ({
		target: `strategy ${id}`,
		run: () => send(P.C_2_S_MASTER_SELECT_TAOLUE_SKILL, { id }),
		onDealt: () => {
			// The master's state decides whether the request took effect, so the toast with the
			// description appears only after the strategy has really changed.
			const isChosen = app.role.master.taolueSkill === id;
			if (isChosen) onChosen?.();
			return isChosen;
		},
	}));
