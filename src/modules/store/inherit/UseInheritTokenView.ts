/*
 * Drives the exchange of a general for an heir at the price of a token. Taps open the chooser for
 * either side, its event brings the choice to choose, and with both sides set the refund preview
 * is asked for. The inherit button then checks the choices, asks for confirmation and sends the
 * request. The view closes itself when the server's answer comes.
 */
import type { EquipmentData } from "#cache/equipment/EquipmentData";
import type { GeneralData } from "#cache/general/GeneralData";
import { GeneralHead, generalColor } from "#core/common/GeneralHead";
import { EventEnum } from "#core/enum/EventEnum";
import { InheritType } from "#core/enum/StoreEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { PushButton } from "#core/look/PushButton";
import { endWithout } from "#core/view/endWithout";
import { onTaps } from "#core/view/lookup";
import { PopView } from "#core/view/PopView";
import { listen, onGeneralsChange, receiveOwn } from "#core/view/subscriptions";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { INHERIT_TOKEN, inheritRefund } from "#rules/inheritRefund";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { ask, type FreeAction } from "#utils/spend";
import { openView, toast, warn } from "#utils/ui";
import { freshGeneral, isTaken, whyHeld } from "./candidates";
import { RefundPreview } from "./RefundPreview";

/** Spends a token to put an heir in a general's place; what has gone into the general comes back. */
export class UseInheritTokenView extends PopView {
	private tokenId = 0;
	private source?: GeneralData;
	private heir?: GeneralData;

	override init({ dbId }: EquipmentData): void {
		this.tokenId = dbId;
	}

	override onLoad(): void {
		const frame = this.node.need("bg");
		const rate =
			app.staticData.equipment.getItemById(INHERIT_TOKEN)?.effectValue ?? 0;
		frame.part("rate", Label).text = lang("inherit.text2", `${rate}%`, "100%");
		// Returns a handler, so the chooser opens on the tap and not while the view loads.
		const choose = (type: InheritType) => () =>
			openView(V.INHERIT_CHOOSE_GENERAL_VIEW, type);
		onTaps(frame.need("source"), { choose: choose(InheritType.DEMOTION) });
		onTaps(frame.need("heir"), { choose: choose(InheritType.INHERIT) });
		onTaps(frame, {
			notice: () => openView(V.INHERIT_NOTICE_VIEW),
			inherit: () => this.onInheritClick(),
		});
		listen(this, EventEnum.INHERIT_GENERAL_SELECT, ({ type, generalId }) =>
			this.choose(type, generalId),
		);
		// Only the source's label is kept up to date, as the heir is built by freshGeneral at
		// level 1.
		onGeneralsChange(this, () => {
			if (this.source)
				frame.part("source/level", Label).text = levelOf(this.source);
		});
		endWithout(
			this,
			() => app.role.equipment.allEquipList.has(this.tokenId),
			EventEnum.EQUIP_LOAD_FINISHED,
		);
		receiveOwn(this, P.S_2_C_Inherit, () => {
			toast(lang("inherit.text7"));
			this.disposeSelf();
		});
	}

	private choose(type: InheritType, id: number): void {
		// The side names both the field and the nodes under bg, so all of them have to keep the
		// same word.
		const side = type === InheritType.DEMOTION ? "source" : "heir";
		// A source must be one of the role's generals, while an heir is built from the tables, as
		// the role needn't have him.
		const general =
			side === "source"
				? app.role.general.getGeneralById(id)
				: freshGeneral(id);
		if (!general) return;
		this[side] = general;
		this.node.part(`bg/${side}/head`, GeneralHead).show(general);
		this.node.part(`bg/${side}/level`, Label).text = levelOf(general);
		// The refund depends on both, so a single choice only fills its own side.
		if (!this.source || !this.heir) return;
		// A button that isn't ready still takes taps, and onInheritClick then tells why.
		this.node.part("bg/inherit", PushButton).isReady = !isTaken(this.heir);
		this.node
			.part("bg/refund", RefundPreview)
			.ask(this.source, (development, tables) =>
				inheritRefund(development, this.heir?.id ?? 0, tables),
			);
	}

	private onInheritClick(): void {
		const { source, heir } = this;
		// whyHeld is asked only when arenaPoint is not 0; otherwise refusal is falsy and the
		// exchange goes on.
		const refusal = source?.general_json?.arenaPoint && whyHeld(source.id);
		if (!source || !heir) warn(lang("inherit.text6"));
		else if (isTaken(heir)) warn(lang("token.text3"));
		else if (refusal) {
			warn(refusal);
			this.disposeSelf();
		} else ask(() => this.inheriting(source, heir));
	}

	private inheriting(
		source: GeneralData,
		heir: GeneralData,
	): FreeAction | null {
		// Checked again here since ask gets a function: the heir may have joined or the source
		// left in the meantime, and null then offers no action.
		if (isTaken(heir) || !app.role.general.getGeneralById(source.id))
			return null;
		const { tokenId: ep_db_id } = this;
		return {
			question: lang("inherit.text8", tableName(source), tableName(heir)),
			run: () =>
				send(P.C_2_S_Inherit, {
					ep_db_id,
					demotion_general_id: source.id,
					inherit_general_id: heir.id,
				}),
		};
	}
}

const levelOf = ({ level }: GeneralData) => level + lang("eq.lvl");

const tableName = ({ general_json, quality_type }: GeneralData) =>
	StringUtil.rich(general_json?.name ?? "", generalColor(quality_type));

declare module "#core/view/Views" {
	interface Views {
		[V.USE_INHERIT_TOKEN_VIEW]: UseInheritTokenView;
	}
}
