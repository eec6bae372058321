/*
 * Offers the avatars of the BUY_IMG kind in groups by VIP level and buys the chosen one for gold.
 * Each update of the bought list destroys the groups and builds them again from the static table,
 * after which the choice is found again by its ident. The buy button is open only while a cell is
 * chosen that isn't bought yet. A purchase checks the VIP level first and then goes through spend,
 * whose offer sends the request.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { GeneralAvatarTypeEnum } from "#core/enum/GeneralEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopupFrame } from "#core/look/PopupFrame";
import { PushButton } from "#core/look/PushButton";
import { PopView } from "#core/view/PopView";
import { listen, receive } from "#core/view/subscriptions";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { MajestyHeadRow } from "#static_data/Tables";
import { spend } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { RoleAvatarGroupView } from "./RoleAvatarGroupView";
import { type AvatarOwner, RoleAvatarItemView } from "./RoleAvatarItemView";

/** Sells avatars for gold, by the VIP level that they need. */
export class RoleBuyAvatarView extends PopView implements AvatarOwner {
	readonly isShop = true;
	chosen: RoleAvatarItemView | undefined;
	/** Prefab of a VIP level's avatars. */
	_group: Element | null = null;

	override onLoad(): void {
		this.node.part("bg", PopupFrame).onClose(() => {
			openView(V.ROLE_ATTR_AVATAR_VIEW);
			this.disposeSelf();
		});
		this.buyButton.onClick(() => this.buy());
		this.allowBuying(false);
		listen(this, EventEnum.UPDATE_MASTER_BUY_AVATAR, () => this.build());
		receive(this, P.S_2_C_MASTER_IMG_BUY, ({ img_id }) => {
			// The answer names only the avatar, so its table row leads to the level and thereby to
			// the group. For an unknown id the level is undefined, which equals no group's level,
			// and nothing is marked.
			const row = app.staticData.majestyHead.getItemById(img_id);
			this.groups.find(({ level }) => level === row?.level)?.setGot(img_id);
		});
		send(P.C_2_S_MASTER_LOAD_HEAD_PORTRAIT, {});
	}

	onAvatarSelected(cell: RoleAvatarItemView): void {
		this.chosen = cell;
		// A bought avatar can still be chosen, but it can't be bought again.
		this.allowBuying(!cell.found);
	}

	private get buyButton(): PushButton {
		return this.node.part("bg/btn_buy", PushButton);
	}

	private get groups(): RoleAvatarGroupView[] {
		return this.node.all(RoleAvatarGroupView);
	}

	private allowBuying(isAllowed: boolean): void {
		this.buyButton.interactable = isAllowed;
	}

	private build(): void {
		const { majestyHead } = app.staticData;
		for (const { node } of this.groups) node.destroy();
		// A Map keeps the order of insertion, so the groups appear in the order in which their
		// levels first occur in the table.
		const levels = new Map<number, MajestyHeadRow[]>();
		for (const row of majestyHead.getAvatarByType(
			GeneralAvatarTypeEnum.BUY_IMG,
		))
			levels.set(row.level, [...(levels.get(row.level) ?? []), row]);
		for (const [level, rows] of levels) this.addGroup(level, rows);
		// The old choice is a cell of a destroyed group, so the new cell with the same ident takes
		// its place. Idents suffice here because all cells are of one kind. Without a choice the
		// search finds nothing.
		this.chosen = this.node
			.all(RoleAvatarItemView)
			.find(({ ident }) => ident === this.chosen?.ident);
		// Compared with false on purpose: no choice gives undefined, which must keep the button
		// closed too.
		this.allowBuying(this.chosen?.found === false);
	}

	private addGroup(level: number, rows: readonly MajestyHeadRow[]): void {
		if (!this._group) return;
		const node = instantiate(this._group);
		const group = node.get(RoleAvatarGroupView);
		if (!group) return;
		group.level = level;
		const needed = lang("master.system.text20", level);
		group.title = `<color=#bd6632>${needed} </color>${lang("role.buyHeadIcon.label0", level)}`;
		for (const { icon, type, ident } of rows)
			group.addChild(this, icon, type, ident, level);
		this.node.need("bg/list/content").addChild(node);
	}

	private buy(): void {
		const { chosen } = this;
		if (!chosen) {
			warn(lang("master.system.text8"));
			return;
		}
		// Taken out of the cell now, so that a rebuild during the purchase can't change what is
		// bought or at what price.
		const { ident, cost, vipLevel } = chosen;
		// Asked afresh at each call: the offer becomes null once the avatar is in the bought list,
		// and the same test serves as onDealt.
		const isBought = () =>
			app.role.master.masterBuyAvatarList.some((row) => row.ident === ident);
		if (app.role.vipLevel < vipLevel)
			warn(
				lang("master.system.text20", vipLevel) + lang("master.system.text18"),
			);
		else
			spend(() =>
				isBought()
					? null
					: {
							price: cost,
							askFirst: true,
							question: lang("master.system.text22", cost),
							target: ident,
							run: () => send(P.C_2_S_MASTER_IMG_BUY, { img_id: ident }),
							onDealt: isBought,
						},
			);
	}
}
