import { LOGIN_TYPE } from "#core/enum/TypeEnum";
import { RowFrame } from "#core/look/RowFrame";
import { onTaps, partOf, showNodes } from "#core/view/lookup";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import type { SceneNode } from "#engine/SceneNode";
import { onTap } from "#engine/tap";
import type { AccountData } from "#framework/Account";

/** A saved account in the list, and what can be done with it there. */
export interface ListedAccount {
	readonly record: AccountData;
	readonly isChosen: boolean;
	choose(): void;
	remove(): void;
}

/** One row of the saved accounts. */
export class NodeAccountItem extends ListItem<ListedAccount> {
	override setData({ record, isChosen, choose, remove }: ListedAccount): void {
		const { node } = this;
		showAccount(node, record);
		partOf(node, "ground", RowFrame).isChosen = isChosen;
		onTap(node, choose);
		onTaps(node, { btnDel: remove });
	}
}

const { GUEST, PHONE, QQ, WX } = LOGIN_TYPE;

/** Writes the account's name, and marks how it logs in. */
export function showAccount(node: SceneNode, record?: AccountData): void {
	partOf(node, "lblAccount", Label).text = record?.loginName ?? "";
	showNodes(node, {
		spQQ: record?.type === QQ,
		spWX: record?.type === WX,
		spPhone: record?.type === PHONE,
		spGuest: record?.type === GUEST,
	});
}
