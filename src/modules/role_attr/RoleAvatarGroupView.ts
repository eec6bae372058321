/*
 * Fills one titled block with avatar cells by instantiating a prefab for each avatar, and later
 * finds a cell by its ident to mark it as bought.
 */
import { Component } from "#engine/Component";
import { type Element, instantiate } from "#engine/jsx-runtime";
import { RichText } from "#engine/RichText";
import { type AvatarOwner, RoleAvatarItemView } from "./RoleAvatarItemView";

/** The avatars that one VIP level can buy. */
export class RoleAvatarGroupView extends Component {
	/** Prefab of an avatar. */
	_cell: Element | null = null;
	level = 0;

	set title(text: string) {
		this.node.part("title", RichText).text = text;
	}

	addChild(
		owner: AvatarOwner,
		avatar: string,
		type: number,
		ident: number,
		level: number,
	): void {
		// Without the prefab no cell is made, so the group keeps its title and stays empty.
		if (!this._cell) return;
		const node = instantiate(this._cell);
		node.label = `avatar${ident}`;
		node.get(RoleAvatarItemView)?.init(owner, avatar, type, ident, level);
		this.node.need("cells").addChild(node);
	}

	setGot(ident: number): void {
		this.node
			.all(RoleAvatarItemView)
			.find((cell) => cell.ident === ident)
			?.setGot();
	}
}
