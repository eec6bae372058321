import { GeneralAvatarTypeEnum } from "#core/enum/GeneralEnum";
import { Frame } from "#core/look/Frame";
import { rimOf } from "#core/look/ItemCell";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import type { SceneNode } from "#engine/SceneNode";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { picturePath } from "#utils/picturePath";

/** A window that lets the player choose an avatar. */
export interface AvatarOwner {
	readonly node: SceneNode;
	/** It sells them. */
	readonly isShop: boolean;
	/** It outlasts a new list. */
	readonly chosen: RoleAvatarItemView | undefined;
	onAvatarSelected(cell: RoleAvatarItemView): void;
}

export interface AvatarEntry {
	readonly parent: AvatarOwner;
	/** Path of the picture below the pictures of the game, with its extension. */
	readonly avatar: string;
	/** A `GeneralAvatarTypeEnum`. */
	readonly type: number;
	readonly ident: number;
	readonly vip_level: number;
}

/** Of an avatar that shows no general. */
const PLAIN = 4;

/** The initial general and his present form have one face; rim and name tell them apart. */
function qualityOf(type: number, ident: number): number {
	const showsGeneral =
		type === GeneralAvatarTypeEnum.INIT_GENERAL ||
		type === GeneralAvatarTypeEnum.GREEN_GENERAL;
	const general = showsGeneral && app.staticData.general.getItemById(ident);
	return general ? general.qualityType : PLAIN;
}

/** An avatar that can be chosen: worn or not, in the shop bought or with its price. */
export class RoleAvatarItemView extends ListItem<AvatarEntry> {
	imgType = 0;
	ident = 0;
	/** VIP level from which it is sold. */
	vipLevel = 0;
	/** Its price in gold. */
	cost = 0;
	/** The player has bought it. */
	found = false;
	private isWorn = false;

	override setData(entry: AvatarEntry): void {
		const { parent, avatar, type, ident, vip_level } = entry;
		this.init(parent, avatar, type, ident, vip_level);
	}

	init(
		owner: AvatarOwner,
		avatar: string,
		type: number,
		ident: number,
		vipLevel: number,
	): void {
		this.imgType = type;
		this.ident = ident;
		this.vipLevel = vipLevel;
		this.selected = owner.chosen?.shows({ type, ident }) ?? false;
		this.inUse = false;
		const { generalSkin, majestyHead } = app.staticData;
		this.node
			.part("picture", Sprite)
			.replaceBy(
				type === GeneralAvatarTypeEnum.IMG_COUNT
					? (generalSkin.getGeneralDataBySkin(ident)?.iconFile ?? "")
					: picturePath(avatar),
			);
		this.node.part("rim", Frame).frame = rimOf(qualityOf(type, ident));
		this.node.need("initial").active =
			type === GeneralAvatarTypeEnum.INIT_GENERAL;
		this.node.need("price").active = owner.isShop;
		if (owner.isShop) {
			this.cost = majestyHead.getItemById(ident)?.cost ?? 0;
			this.node.part("price/cost", Label).text = this.cost;
			const { masterBuyAvatarList } = app.role.master;
			if (masterBuyAvatarList.some((row) => row.ident === ident)) this.setGot();
		}
		this.node.get(Button)?.onClick(() => {
			for (const cell of owner.node.all(RoleAvatarItemView))
				cell.selected = cell === this;
			owner.onAvatarSelected(this);
		});
	}

	shows({ type, ident }: Pick<AvatarEntry, "type" | "ident">): boolean {
		return type === this.imgType && ident === this.ident;
	}

	set selected(selected: boolean) {
		this.node.need("selected").active = selected;
	}

	get inUse(): boolean {
		return this.isWorn;
	}

	set inUse(isWorn: boolean) {
		this.isWorn = isWorn;
		this.node.need("in_use").active = isWorn;
	}

	setGot(): void {
		this.found = true;
		this.node.need("got").active = true;
		this.node.need("price").active = false;
	}
}
