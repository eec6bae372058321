/*
 * Shows the role's guild with its board, motto and technologies, as far as the layout has places
 * for them, and leads on to other tabs. Opening the page draws what app.role.crops holds already
 * and asks the server for news; draw then runs again when guild or technologies change. guildId
 * remembers for which guild the technologies were last asked for.
 */
import type { CropsTech } from "#cache/Crops";
import { EventEnum } from "#core/enum/EventEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { keepAsking } from "#core/view/keepAsking";
import { listen, onRise } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { openTabIfAllowed } from "#utils/ui";
import { CropDetailView } from "./CropDetailView";
import { CropTechCard } from "./CropTechCard";

/** Where the buttons lead that a layout may have. */
const WAYS = {
	btn_donate: MOUDLE_TYPE.MOUDLE_CROP_TECHNOLOGY,
	btn_battle: MOUDLE_TYPE.MOUDLE_CORP_BATTLE_SIGN_IN,
};

/** The role's own guild, or a line that it has none. */
export class CropInfoView extends ViewBase {
	private guildId = 0;

	override onLoad(): void {
		for (const event of [
			EventEnum.SELF_CROPS_INFO_UPDATE,
			EventEnum.CROPS_TECHNOLOGY_UPDATE,
		])
			listen(this, event, () => this.draw());
		listen(this, EventEnum.CROPS_PERSON_INFO_UPDATE, () => {
			// Asks again only if the role's guild is another one than at the last request; other
			// news about the role costs no request.
			if (this.guildId !== app.role.crops.cropsId) this.askForTechs();
		});
		onRise(this, () => this.draw());
		const board = this.node.need("body/board");
		// A button that the layout lacks is passed over.
		for (const [name, tab] of Object.entries(WAYS))
			board
				.find(name)
				?.get(Button)
				?.onClick(() => openTabIfAllowed(tab));
		keepAsking(this, () => {
			app.role.crops.requestMyCropsInfo();
			this.askForTechs();
		});
		this.techs?.onRow((row, tech) => row.get(CropTechCard)?.show(tech));
	}

	override onEnable(): void {
		// A guild may have taken the role in without a word.
		app.role.crops.requestMyCropsInfo();
		send(P.C_2_S_PER_DAY_CONTRIBUTE, {});
		this.askForTechs();
		this.draw();
	}

	private askForTechs(): void {
		// Noted before the answer comes, so that further updates for the same guild do not ask a
		// second time in the meantime.
		this.guildId = app.role.crops.cropsId;
		if (this.techs) send(P.C_2_S_LOAD_CROPS_TECHNOLOGY, {});
	}

	private get techs(): RecyclingList<CropsTech> | null | undefined {
		return this.node.find("body/board/techs")?.get(RecyclingList<CropsTech>);
	}

	private draw(): void {
		const { hasCrop, selfCropsInfo: info, technologies } = app.role.crops;
		const board = this.node.part("body/board", CropDetailView);
		this.node.need("body/none").active = !hasCrop;
		const motto = this.node.find("body/seat/motto")?.get(Label);
		if (motto) motto.text = info?.declare_msg ?? "";
		// A role can have a guild whose info has not come yet; then neither the board nor the line
		// about having none is shown.
		board.node.active = !!info;
		if (info) board.updateData(info);
		this.techs?.setData(technologies);
	}
}
