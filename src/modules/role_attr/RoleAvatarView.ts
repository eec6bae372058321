/*
 * Shows the avatars that the player may wear, previews the tapped one and sends it to the server
 * on confirmation. The server's answer builds a map of entry groups, and later events each replace
 * a single group in it. The groups are then joined in their fixed order and handed to the scroll
 * list, but not while a fill is running or a group is still absent. When a fill ends, the list is
 * either drawn again because it went stale, or the worn cell gets its mark. The chosen cell is
 * shared state: cells read it while they are filled, and the preview and the confirm button follow
 * it.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { EventEnum } from "#core/enum/EventEnum";
import { GeneralAvatarTypeEnum } from "#core/enum/GeneralEnum";
import { QUALITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PopupFrame } from "#core/look/PopupFrame";
import { PushButton } from "#core/look/PushButton";
import { checkKnown } from "#core/view/checkKnown";
import { PopView } from "#core/view/PopView";
import { listen, receive } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { DataScrollList } from "#engine/DataScrollList";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import type { GeneralSkinRow, MajestyHeadRow } from "#static_data/Tables";
import { openView, warn } from "#utils/ui";
import {
	type AvatarEntry,
	type AvatarOwner,
	RoleAvatarItemView,
} from "./RoleAvatarItemView";

/** The groups of avatars as they follow each other. */
const GROUPS = [
	"initial",
	"bought",
	"chest",
	"privilege",
	"generals",
	"collection",
] as const;
type Group = (typeof GROUPS)[number];

/** A list with fewer avatars shows empty sockets for the rest. */
export const AVATARS_IN_SIGHT = 12;

/** All avatars that the player may wear. */
export class RoleAvatarView extends PopView implements AvatarOwner {
	readonly isShop = false;
	chosen: RoleAvatarItemView | undefined;
	/** Kinds of avatars that the player has earned. */
	private portraits: readonly number[] = [];
	/**
	 * Its size also tells whether the list can be drawn: drawList waits until each name in GROUPS
	 * has an entry, be it an empty array.
	 */
	private readonly groups = new Map<Group, readonly AvatarEntry[]>();
	/** A group has changed while the list was being filled. */
	private isStale = false;

	override onLoad(): void {
		this.node.part("bg", PopupFrame).onClose(() => {
			this.disposeSelf();
			openView(V.ROLE_ATTR_VIEW);
		});
		this.node.part("bg/btn_buy", Button).onClick(() => {
			openView(V.ROLE_ATTR_BUY_AVATAR_VIEW);
			this.disposeSelf();
		});
		this.node.part("bg/btn_confirm", Button).onClick(() => this.confirm());
		// The worn mark has to wait for the end of the fill, since a cell's init sets inUse to
		// false.
		this.list.onBuilt(() => (this.isStale ? this.drawList() : this.markWorn()));
		const E = EventEnum;
		listen(this, E.UPDATE_MASTER_BUY_AVATAR, (rows) =>
			this.renew("bought", this.fromTable(rows)),
		);
		listen(this, E.UPDATE_MASTER_BOX_AVATAR, (rows) =>
			this.renew("chest", this.fromTable(rows)),
		);
		listen(this, E.UPDATE_MASTER_COLLECTION, (rows) =>
			this.renew("collection", this.fromSkins(rows)),
		);
		listen(this, E.UPDATE_MASTER_AVATAR_SUCCESS, () => this.markWorn());
		receive(this, P.S_2_C_MASTER_LOAD_HEAD_PORTRAIT, ({ portrait_type }) => {
			this.portraits = portrait_type;
			this.buildAll();
		});
		send(P.C_2_S_MASTER_LOAD_HEAD_PORTRAIT, {});
		this.drawChoice();
	}

	onAvatarSelected(cell: RoleAvatarItemView): void {
		this.chosen = cell;
		this.drawChoice();
	}

	private get list() {
		return this.node.part("bg/list", DataScrollList).of(RoleAvatarItemView);
	}

	/** The chosen avatar, or the one that is worn, stands large beside the list. */
	private drawChoice(): void {
		const { chosen, node } = this;
		const { imgType, imgId } = app.role.master;
		node
			.part("bg/preview", GeneralPortrait)
			.showLord(chosen?.imgType ?? imgType, chosen?.ident ?? imgId);
		// Ready only for a choice that differs from the worn avatar. The confirm method tests the
		// same two cases again and answers each with its own warning.
		node.part("bg/btn_confirm", PushButton).isReady =
			!!chosen && !isWorn(chosen);
		node.need("bg/sockets").active = this.list.data.length <= AVATARS_IN_SIGHT;
	}

	private confirm(): void {
		const { chosen } = this;
		// The initial group always gives one entry, so empty data means that the list hasn't been
		// filled yet.
		if (!checkKnown(this.list.data.length > 0)) return;
		if (!chosen) warn(lang("master.system.text8"));
		else if (isWorn(chosen)) warn(lang("master.system.text9"));
		else
			send(P.C_2_S_MASTER_SET_HEAD_PORTRAIT, {
				img_type: chosen.imgType,
				img_id: chosen.ident,
			});
	}

	// The groups

	private buildAll(): void {
		const { master, initGeneralId } = app.role;
		// The initial general is entered once and kept; the other groups are made anew with each
		// answer.
		if (!this.groups.has("initial"))
			this.groups.set("initial", [
				this.ofGeneral(GeneralAvatarTypeEnum.INIT_GENERAL, initGeneralId),
			]);
		this.groups.set("bought", this.fromTable(master.masterBuyAvatarList));
		this.groups.set("privilege", this.earned());
		this.groups.set("generals", this.ofGenerals());
		this.groups.set("chest", this.fromTable(master.masterBoxAvatarList));
		this.groups.set("collection", this.fromSkins(master.masterCollectionList));
		this.drawList();
	}

	private renew(group: Group, entries: readonly AvatarEntry[]): void {
		// An event may come before the first answer. Its entries are then stored without drawing,
		// and buildAll soon replaces them with the lists held by the master.
		const isKnown = this.groups.has(group);
		this.groups.set(group, entries);
		if (isKnown) this.drawList();
	}

	private earned(): AvatarEntry[] {
		const { majestyHead } = app.staticData;
		// Kinds up to and including GREEN_GENERAL are dropped, and each one above it brings all
		// its rows from the table.
		return this.portraits
			.filter((type) => type > GeneralAvatarTypeEnum.GREEN_GENERAL)
			.flatMap((type) => this.fromTable(majestyHead.getAvatarByType(type)));
	}

	private ofGenerals(): AvatarEntry[] {
		// The bound is strict: a general of QUALITY_2 itself is left out.
		return [...app.role.general.generalList.values()]
			.filter(({ quality_type }) => quality_type > QUALITY_TYPE.QUALITY_2)
			.map(({ id }) => this.ofGeneral(GeneralAvatarTypeEnum.GREEN_GENERAL, id));
	}

	private ofGeneral(type: number, ident: number): AvatarEntry {
		const avatar = app.staticData.general.getItemById(ident)?.icon ?? "";
		return { parent: this, avatar, type, ident, vip_level: 0 };
	}

	private fromTable(rows: readonly MajestyHeadRow[]): AvatarEntry[] {
		return rows.map(({ icon: avatar, type, ident, level: vip_level }) => ({
			parent: this,
			avatar,
			type,
			ident,
			vip_level,
		}));
	}

	private fromSkins(rows: readonly GeneralSkinRow[]): AvatarEntry[] {
		// With this type a cell looks its picture up by the skin's ident and doesn't use the
		// avatar path.
		const type = GeneralAvatarTypeEnum.IMG_COUNT;
		return rows.map(({ ident, icon: avatar }) => ({
			parent: this,
			avatar,
			type,
			ident,
			vip_level: 0,
		}));
	}

	// The list

	private drawList(): void {
		// During a fill the new groups are only remembered as stale; onBuilt then calls this
		// method again, so several changes in one fill cost one more drawing.
		this.isStale = this.list.isBuilding;
		if (this.isStale || this.groups.size < GROUPS.length) return;
		const entries = GROUPS.flatMap((group) => this.groups.get(group) ?? []);
		// A choice survives if some entry has both its type and its ident. Otherwise it is cleared
		// before setData, because the cells ask for it as they are filled.
		if (!entries.some((entry) => this.chosen?.shows(entry)))
			this.chosen = undefined;
		this.list.setData(entries);
	}

	private markWorn(): void {
		for (const cell of this.node.all(RoleAvatarItemView))
			cell.inUse = isWorn(cell);
		this.drawChoice();
	}
}

/**
 * Type and ident must both match, as the ident is looked up in different tables depending on the
 * type.
 */
function isWorn({ imgType, ident }: RoleAvatarItemView): boolean {
	const { master } = app.role;
	return imgType === master.imgType && ident === master.imgId;
}
