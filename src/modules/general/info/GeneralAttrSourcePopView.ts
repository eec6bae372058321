/*
 * Shows a general's growth facts, his sworn bonds and a table of the sources of his three
 * attributes. Facts and bonds are at hand and drawn at once; the sources are asked from the
 * server, and the table is filled when the answer arrives as an event. Later updates of generals
 * redraw the facts only.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { EventEnum } from "#core/enum/EventEnum";
import type { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { PopView } from "#core/view/PopView";
import { listen } from "#core/view/subscriptions";
import { DataScrollList } from "#engine/DataScrollList";
import { Label } from "#engine/Label";
import { app } from "#framework/app";
import { hasUnseenBonds } from "#modules/general/list/headMarks";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { lang } from "#static_data/lang";
import { sum } from "#utils/sum";
import { GeneralAttrItem } from "./GeneralAttrItem";
import { bondsOf, GeneralSwornItemLogic } from "./GeneralSwornItemLogic";
import { soldierKindsOf } from "./generalFacts";

/**
 * The order matters: the index picks both the table row and the entry of the server's
 * compositions.
 */
const ATTRIBUTES = [
	"general.info.label2",
	"general.info.label3",
	"general.info.label4",
];
/** The last source is left out while the server's stage holds soul seals back. */
const SOUL_SEAL = 8;

/** How a general grows, where his three attributes come from, and his sworn bonds. */
export class GeneralAttrSourcePopView extends PopView {
	override init(general: GeneralData): void {
		const body = this.node.need("bg/body");
		// Rows and facts are matched by position; a fact without a row is skipped.
		const facts = body.need("facts").all(GeneralAttrItem);
		const drawFacts = () => {
			for (const [i, [title, val]] of factsOf(general).entries()) {
				facts[i]?.initItem(lang(title));
				facts[i]?.updateAttr({ val });
			}
		};
		drawFacts();
		const bonds = bondsOf(general.id);
		body.need("sworn").active = bonds.length > 0;
		body
			.part("sworn/list", DataScrollList)
			.of(GeneralSwornItemLogic)
			.setData(bonds);
		// Opening the window counts as having seen the bonds, so the red point is cleared here.
		if (hasUnseenBonds(general)) app.role.saveSwornRedPointGameConfigData();

		this.drawSources([]);
		listen(
			this,
			EventEnum.GENERAL_ATTR_COMPOSITIONS,
			({ general_id, attr }) => {
				// The event may carry the answer for another general, which must not be drawn
				// here.
				if (general_id === general.id) this.drawSources(attr);
			},
		);
		listen(this, EventEnum.GENERAL_UPDATE, drawFacts);
		// Sent last, when the listener for the answer is in place.
		send(P.C_2_S_GENERAL_EXTRA_ATTR_COMPOSITIONS, { id: general.id });
	}

	/** The cells stay empty until the answer has come. */
	private drawSources(compositions: GeneralData["attrCompositions"]): void {
		const table = this.node.need("bg/body/sources");
		const { isSupremacySkill } = app.role.supremacy;
		table.need(`captions/lb${SOUL_SEAL}`).active = !isSupremacySkill;
		for (const [k, title] of ATTRIBUTES.entries()) {
			const row = table.need(`attr${k}`);
			// While seals are held back, only the sources 0 to 7 are kept and summed. Each part is
			// cut to a whole number before the sum, so the total matches the cells: 10.6 and 5.7
			// give 10 + 5 = 15, not 16.
			const parts = (compositions[k]?.vals ?? [])
				.slice(0, isSupremacySkill ? SOUL_SEAL : undefined)
				.map(Math.trunc);
			row.part("title", Label).text = lang(title);
			// Without parts the total stays blank instead of showing 0.
			row.part("val", Label).text = parts.length ? sum(parts) : "";
			for (const [i, part] of parts.entries())
				row
					.part(`val${i}`, Label)
					.setFields({ text: part, color: part ? colors.title : colors.quiet });
		}
	}
}

/** The key of each fact's title, and its value. */
function factsOf(general: GeneralData): (readonly [string, string | number])[] {
	const { general_json: row, occupationType } = general;
	const occupation = app.staticData.types.getOccupation(occupationType);
	// If the general is a child of the role, the child's occupation decides the soldier kinds;
	// otherwise his own does.
	const child = app.role.child.getChildDataByGeneralId(general.id);
	return [
		["speacial.general.text2", row?.leaderIncrease ?? ""],
		["speacial.general.text3", row?.strengthIncrease ?? ""],
		["speacial.general.text4", row?.intellectIncrease ?? ""],
		["train.onetufei.text03", general.level],
		["train.onetufei.text05", general.reincarnation_times],
		["new.attr.tip.0", general.next_reincarnation_level],
		["speacial.general.text5", occupation.soldierNumIncrease ?? ""],
		["general.info.label6", occupation.name ?? ""],
		[
			"general.info.label9",
			soldierKindsOf(child?.occId ?? occupationType).join("、"),
		],
	];
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_ATTR_SOURCE_VIEW]: GeneralAttrSourcePopView;
	}
}
