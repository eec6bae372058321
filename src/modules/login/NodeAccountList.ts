/*
 * Keeps one saved account chosen and draws the others below it as a list that folds. Every change
 * goes through choose, which stores the record, folds the list and builds the rows anew from the
 * account store. The rows call back into choose or askToForget.
 */
import { ViewModule as V, ViewShowType } from "#core/enum/ViewModule";
import { onTaps } from "#core/view/lookup";
import { Component } from "#engine/Component";
import { DataScrollList } from "#engine/DataScrollList";
import { escapeMarkup } from "#engine/richMarkup";
import { type AccountData, account } from "#framework/Account";
import { app } from "#framework/app";
import { openView } from "#utils/ui";
import {
	type ListedAccount,
	NodeAccountItem,
	showAccount,
} from "./NodeAccountItem";

/** Height of a row with its gap, and of the list's edges; more rows than these are scrolled to. */
const [ROW, EDGES, MOST] = [64, 8, 4];

/** The saved account to go on with, and the others in a list that folds down from it. */
export class NodeAccountList extends Component {
	/**
	 * Undefined while no account is saved; getCurData hands that on to its caller.
	 */
	private chosen: AccountData | undefined;

	override onLoad(): void {
		onTaps(this.node, {
			btnOpenList: () => {
				this.list.active = !this.list.active;
			},
		});
		this.choose(
			account.getCurAccountData() ?? account.getLoginAccountList()[0],
		);
	}

	getCurData(): AccountData | undefined {
		return this.chosen;
	}

	hideAccountList(): void {
		this.list.active = false;
	}

	private get list() {
		return this.node.need("list");
	}

	private choose(record: AccountData | undefined): void {
		this.chosen = record;
		showAccount(this.node.need("btnOpenList"), record);
		this.hideAccountList();
		const records = account.getLoginAccountList();
		// Two accounts give 2 * 64 + 8 = 136; from four on it stays at 4 * 64 + 8 = 264.
		this.list.height = Math.min(MOST, records.length) * ROW + EDGES;
		this.list
			.part("rows", DataScrollList)
			.of(NodeAccountItem)
			.setData(
				records.map(
					(record): ListedAccount => ({
						record,
						isChosen: record.uid === this.chosen?.uid,
						choose: () => this.choose(record),
						remove: () => this.askToForget(record),
					}),
				),
			);
	}

	private askToForget({ uid, loginName }: AccountData): void {
		openView(V.MESSAGE_BOX_VIEW, {
			content: `要在这台设备上忘记账号「${escapeMarkup(loginName)}」吗？`,
			success: () => this.forget(uid),
		});
	}

	private forget(uid: string): void {
		account.removeAccountData(uid);
		const [first] = account.getLoginAccountList();
		// The message box can outlive this list, so only a list that is still valid is redrawn.
		// Forgetting an account that isn't chosen keeps the choice, but choose must still run to
		// drop its row.
		if (!first) app.ui.show(V.LOGIN_FIRST_VIEW, ViewShowType.REPLACE_ALL);
		else if (this.isValid)
			this.choose(this.chosen?.uid === uid ? first : this.chosen);
	}
}
