/*
 * Fills a popup for one general with the list of his bonds, the name of his link and a row of
 * heads for his sworn brothers. The ids come from static data and bondsOf and brothersOf; the
 * role's own generals decide which heads are grey.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { ShortList } from "#core/look/ShortList";
import { PopView } from "#core/view/PopView";
import { setGrey } from "#engine/grey";
import { instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import {
	bondsOf,
	brothersOf,
	GeneralSwornItemLogic,
} from "#modules/general/info/GeneralSwornItemLogic";

/** Larger groups are drawn smaller. */
const FULL_SIZE = 4;
const SMALL = 0.76;

/** Shows a general's sworn group, and lists its bonds. */
export class GeneralSwornLogic extends PopView {
	override init(generalId: number): void {
		const group = this.node.need("bg/body/group");
		group
			.part("list", ShortList)
			.of(GeneralSwornItemLogic)
			.setData(bondsOf(generalId));
		const { generalLinkCfg } = app.staticData;
		const link = generalLinkCfg.getLinkGeneralIdByGeneralId(generalId);
		// A link id without an entry leaves the name empty.
		group.part("stand/name", Label).text =
			generalLinkCfg.getItemById(link)?.name ?? "";
		const ids = brothersOf(generalId);
		const row = group.need("stand/brothers");
		// Four brothers keep full size; with five the whole row shrinks to 0.76.
		if (ids.length > FULL_SIZE) row.scale.set(SMALL);
		for (const id of ids) {
			const brother = row.addChild(instantiate(this.node.need("brother")));
			brother.active = true;
			// Brothers whom the role doesn't have are still drawn, by their bare id, and greyed.
			const general = app.role.general.getGeneralById(id);
			brother.part("head", GeneralHead).show(general ?? id);
			setGrey(brother, !general);
		}
	}
}

declare module "#core/view/Views" {
	interface Views {
		[V.SWORN_VIEW]: GeneralSwornLogic;
	}
}
