/*
 * Shows one skin on a card and lets the player choose it for a closer look or put it on. Choosing
 * only emits an event, to which the surrounding view answers by drawing its cards again. Putting
 * on sends a request, and the card itself changes nothing until it is loaded anew.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { EventEnum } from "#core/enum/EventEnum";
import { RowFrame } from "#core/look/RowFrame";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { events } from "#framework/events";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { BASE_SKIN } from "#rules/skinRules";
import { lang } from "#static_data/lang";
import type { GeneralSkinRow } from "#static_data/Tables";
import { warn } from "#utils/ui";

/** The id under which a skin is worn; that of a general's own is 0. */
const wornId = ({ skinType, ident }: GeneralSkinRow) =>
	skinType === BASE_SKIN ? 0 : ident;

/**
 * Compares through `wornId`, because a general in his own skin stores 0 and not the ident of that
 * skin's row.
 */
export const isWorn = (skin: GeneralSkinRow, general: GeneralData): boolean =>
	general.general_skin_id === wornId(skin);

/** The card of one of a general's skins, or an empty one. */
export class CollectionGeneralItem extends Component {
	loadData(
		skin: GeneralSkinRow | undefined,
		general: GeneralData,
		isChosen: boolean,
	): void {
		const card = this.node.need("card");
		card.active = !!skin;
		this.node.need("none").active = !skin;
		if (!skin) return;
		// For the general's own skin `wornId` is 0, so the picture comes from the general and not
		// from the skin's row.
		card.part("portrait", GeneralPortrait).show({
			generalIconFile: wornId(skin) ? skin.iconFile : general.norIconFile,
		});
		card.part("name", Label).text = skin.name;
		card.ensure(RowFrame).isChosen = isChosen;
		card
			.ensure(Button)
			.onClick(() => events.emit(EventEnum.COLLECT_GENERAL_CHOOSE_SKIN, skin));
		card.need("inUse").active = isWorn(skin, general);
		const use = card.part("btnUse", Button);
		use.node.active = !isWorn(skin, general);
		use.onClick(() => {
			const { types } = app.staticData;
			// A general of lower quality than the skin cannot wear it. The player is told the
			// quality needed and no request goes out.
			if (general.quality_type < skin.qualityType)
				warn(
					lang(
						"child.purple.text22",
						types.getQualityHtmlColor(skin.qualityType),
						types.getQualityName(skin.qualityType),
					),
				);
			else
				send(P.C_2_S_GENERAL_EXTRA_SKIN_USE, {
					skinId: wornId(skin),
					generalId: general.id,
				});
		});
	}
}

declare module "#framework/events" {
	interface EventPayloads {
		[EventEnum.COLLECT_GENERAL_CHOOSE_SKIN]: GeneralSkinRow;
	}
}
