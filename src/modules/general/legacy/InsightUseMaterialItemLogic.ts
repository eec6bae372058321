/*
 * Draws one insight material as a stock cell and turns taps into requests to feed it or take it
 * back. The screen calls init again with new insightInfo, and the click handler works on the
 * values of that call. Nothing is changed locally after a request.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { MavoPath } from "#config/MavoPath";
import { Button } from "#engine/Button";
import { escapeMarkup } from "#engine/richMarkup";
import type {
	InsightInfo,
	InsightMaterial,
} from "#modules/general/insight/InsightConfig";
import { StockCell } from "#modules/general/StockCell";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { langById } from "#static_data/lang";
import { MessageBox } from "#utils/MessageBox";
import { spend } from "#utils/spend";

const EATEN_ICON = `${MavoPath.UI}general/c496_1`;
const Text = { SHORT: 2550, QUESTION: 2573 };

/** What a slot needs of its screen. */
export interface InsightScreen {
	readonly general: GeneralData;
	readonly insightInfo: InsightInfo;
}

/** One material of an insight. A tap gives the general all that he needs of it, the next one takes it back. */
export class InsightUseMaterialItemLogic extends StockCell {
	init(
		material: InsightMaterial,
		{ general, insightInfo }: InsightScreen,
	): void {
		const { name, style, cost, cost_type, lang, big_icon } = material;
		// The fields are looked up by the material's name: "_num" holds the stock, "_exp" what was
		// already given. A missing stock counts as 0.
		const stock = insightInfo[`${name}_num`] ?? 0;
		const isEnough = insightInfo[`${name}_exp`] === cost;
		const record = { general_id: general.id, style };
		// With a cost of 10 and a stock of 3 the cell counts 3 as owned; once the material is
		// given it counts 10, whatever stock is left.
		this.show(
			{ kind: cost_type, amount: cost, owned: () => (isEnough ? cost : stock) },
			{ name: lang, icon: isEnough ? EATEN_ICON : big_icon },
		);
		this.node.ensure(Button).onClick(() => {
			// Tested before the stock, because a material already given can be taken back even
			// when the stock is below the cost.
			if (isEnough) send(P.C_2_S_GENERAL_EXTRA_SPIT_OUT_FOOD, record);
			else if (stock < cost) MessageBox.Show(langById(Text.SHORT));
			else
				spend(() => ({
					price: { kind: cost_type, amount: cost },
					isOnlyNamed: true,
					question: langById(
						Text.QUESTION,
						cost + lang,
						escapeMarkup(general.name),
					),
					run: () => send(P.C_2_S_GENERAL_EAT_FOOD, record),
				}));
		});
	}
}
