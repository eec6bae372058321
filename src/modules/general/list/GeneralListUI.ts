import type { GeneralData } from "#cache/general/GeneralData";
import { generalColor } from "#core/common/GeneralHead";
import { ColorConfig } from "#core/config/ColorConfig";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Button } from "#engine/Button";
import { escapeMarkup } from "#engine/richMarkup";
import { app } from "#framework/app";
import { lang } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";
import { ask } from "#utils/spend";
import { HeadList } from "./HeadList";

/** A list of generals with a selection of its own. With a button "btnSure" it chooses the general of a raid. */
export class GeneralListUI extends HeadList {
	/** A general whom the host wants selected at first; 0 for none. */
	scrollGeneralId = 0;

	override start(): void {
		super.start();
		const button = this.node.find("btnSure")?.get(Button);
		if (!button) return;
		button.node.active = app.role.general.openFromBattle;
		app.role.general.openFromBattle = false;
		button.onClick(() => this.selected && confirmRaidGeneral(this.selected));
	}

	protected override pick(newcomer?: number): GeneralData | undefined {
		const { general } = app.role;
		const { scrollGeneralId: wanted, selected } = this;
		if (wanted && !selected) return general.getGeneralById(wanted);
		const id = (!wanted && newcomer) || selected?.id;
		return general.getGeneralById(id ?? 0) ?? general.allGenerals[0];
	}
}

/** Asks whether he shall lead the role's army in a raid, and sends the choice. */
function confirmRaidGeneral(general: GeneralData): void {
	const { soldier, eliteForceJson } = app.staticData;
	const troop = eliteForceJson.eliteForceMap.get(general.military_id);
	const soldiers = soldier.getSoldierById(
		troop?.connectSoldier ?? general.battle_soldier_id,
	);
	const words = (key: string) =>
		StringUtil.rich(lang(key), ColorConfig.TITLE_YELLOW);
	const question = [
		words("crossBattle.text94"),
		StringUtil.rich(
			escapeMarkup(general.name),
			generalColor(general.quality_type),
		),
		words("crossBattle.text95"),
		StringUtil.rich(soldiers?.name ?? "", ColorConfig.PURPLE),
		words("crossBattle.text96"),
	];
	const run = () => {
		app.role.general.openFromBattle = false;
		app.role.crossBattle.msg.selectGeneralReq(general.id);
		app.ui.hide(V.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL);
	};
	ask(() => ({ question: question.join(""), target: general.id, run }));
}
