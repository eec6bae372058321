/*
 * Lets the player look through the exclusive weapons and wish for one, or take the wish back. A
 * row's event leads to `select`, which fills the info box and redraws the rows and buttons. A wish
 * is only sent to the server; the window redraws when the change is announced by its event.
 */
import { AppointType } from "#core/enum/AppointEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { PopupFrame } from "#core/look/PopupFrame";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { GeneralWeaponHeadItem } from "#modules/general/weapon/GeneralWeaponHeadItem";
import {
	EWINFO_TYPE_ENUM,
	WeaponInfoBox,
} from "#modules/general/weapon/WeaponInfoBox";
import type { ExclusiveWeaponData } from "#static_data/ExclusiveWeaponData";
import { lang } from "#static_data/lang";

/** Lists the exclusive weapons, of which the player wishes one from the final draws. */
export class AppointFinalChoosePopView extends PopView {
	/**
	 * What the info box shows, which need not be the weapon wished for.
	 */
	private selected?: ExclusiveWeaponData;

	override onLoad(): void {
		const { exclusiveWeapon } = app.staticData;
		const weapons = exclusiveWeapon.myWeaponsMap.map((weapon) =>
			weapon.borneBy({
				general: exclusiveWeapon.getWeaponFirstGeneral(weapon.ident),
				isOwned: false,
			}),
		);
		this.node.part("bg", PopupFrame).title = lang("exWeapon.text11");
		this.info.Type = EWINFO_TYPE_ENUM.TYPE_FINAL_APPOINT_CHOOSE;
		this.node
			.part("bg/sup", Button)
			.onClick(() => wish(this.selected?.familyKey ?? 0));
		this.node.part("bg/give_up", Button).onClick(() => wish(0));
		listen(
			this,
			EventEnum.GENERAL_WEAPON_GENERAL_SELECT_EVENT,
			({ itemData }) => this.select(itemData),
		);
		listen(this, EventEnum.ON_APPIONT_EXWEAPON_GENERAL_CHANGE, () =>
			this.draw(),
		);
		this.list
			.onRow((row, weapon) => {
				const head = row.get(GeneralWeaponHeadItem);
				head?.initItem(weapon, false);
				head?.selectStatus(weapon === this.selected);
				head?.chooseStatus(isWished(weapon));
			})
			.setData(weapons);
		// Comes last, since it redraws the list and so needs the row handler and the data. With no
		// weapons, nothing is selected and both buttons stay hidden.
		this.select(weapons[0]);
	}

	private get list(): RecyclingList<ExclusiveWeaponData> {
		return this.node.part("bg/heads/list", RecyclingList<ExclusiveWeaponData>);
	}

	private get info(): WeaponInfoBox {
		return this.node.part("bg/weaponInfoBox", WeaponInfoBox);
	}

	private select(weapon?: ExclusiveWeaponData): void {
		// Skips refilling the box when the same weapon is tapped again.
		if (weapon !== this.selected) this.info.setData(weapon);
		this.selected = weapon;
		this.draw();
	}

	private draw(): void {
		const { selected } = this;
		this.list.redraw();
		// At most one of the two buttons shows: wishing for a weapon not yet wished for, or giving
		// up the present wish.
		this.node.need("bg/sup").active = !!selected && !isWished(selected);
		this.node.need("bg/give_up").active = !!selected && isWished(selected);
	}
}

const isWished = ({ familyKey }: ExclusiveWeaponData) =>
	familyKey === app.role.appoint.familyKey;

/**
 * Family 0 stands for no wish.
 */
const wish = (family: number) =>
	app.role.appoint.appointRewardTypeReq(AppointType.BT_FINAL, family);
