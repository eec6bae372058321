/*
 * Shows the skill at one place of a weapon with a toggle for it. A flip does not change the weapon
 * here: it puts the toggle back to the known state and sends a request, and the answer or a newly
 * loaded list triggers the draw that shows the result. Call show first; until then there is no
 * weapon, and a flip sends nothing.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { ItemCell } from "#core/look/ItemCell";
import { listen, receive } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { Toggle } from "#engine/Toggle";
import { drawSkill } from "#modules/general/stepGains";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import type { ExclusiveWeaponData } from "#static_data/ExclusiveWeaponData";
import { lang } from "#static_data/lang";

/** Switches one of a weapon's two skills on and off. It shows what the server has confirmed. */
export class WeaponSkillSwitch extends Component {
	/**
	 * Held by reference, so a later draw reads the current values without another show.
	 */
	private weapon?: ExclusiveWeaponData;
	private position = 1;

	override onLoad(): void {
		this.node.part("switch", Toggle).onToggle(() => this.flip());
		listen(this, EventEnum.EXCLUSIVE_WEAPON_LOAD_SUCCESS, () => this.draw());
		receive(this, P.S_2_C_GENERAL_EXTRA_SET_WEAPON, () => this.draw());
	}

	show(weapon: ExclusiveWeaponData, position: number): void {
		this.weapon = weapon;
		this.position = position;
		this.draw();
	}

	private get isOn(): boolean {
		// Zero or less counts as on, and so does a missing value; only a positive one means off.
		return (
			((this.position === 1
				? this.weapon?.skillStat1
				: this.weapon?.skillStat2) ?? 0) <= 0
		);
	}

	private draw(): void {
		const { weapon, position, node } = this;
		const reached = weapon?.getCurrentSkillData(position);
		const skill =
			reached ?? (position === 1 ? weapon?.skillArr1 : weapon?.skillArr2)?.[0];
		drawSkill(node.part("cell", ItemCell), skill);
		const toggle = node.part("switch", Toggle);
		// A skill that is not reached has no toggle, but a label with the rank that unlocks it.
		toggle.node.active = !!reached;
		toggle.isOn = this.isOn;
		node.part("inactive", Label).text =
			skill && !reached
				? `${lang(`exWeapon.label.rank${skill.rank}`)}解锁`
				: "";
	}

	private flip(): void {
		const general_id = this.weapon?.currentGeneral;
		const skill = this.weapon?.getCurrentSkillData(this.position);
		// The tap has already moved the toggle, so it is set back to the weapon's state before
		// anything is sent.
		this.draw();
		if (general_id && skill)
			send(P.C_2_S_GENERAL_EXTRA_SET_WEAPON, {
				general_id,
				skillId: skill.skillId,
				state: Number(!this.isOn),
			});
	}
}
