/*
 * Fills the detail panel of one general: portrait, experience bar, a column of attribute rows and
 * a set of buttons. The general arrives through show, called by the selection subscription or from
 * outside, and is kept in one field. A new selection, a change to the generals, the red-point
 * event and the enabling of the panel all end in the same full redraw, which does nothing while
 * there is no general or the node is inactive. Rows and buttons are worked out from the general at
 * that moment, so a redraw carries nothing over from the one before.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { generalColor } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { SHOW_TYPE } from "#core/enum/ChatEnum";
import { EventEnum } from "#core/enum/EventEnum";
import { HEAD_MODULE_TYPE } from "#core/enum/ItemEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { listen, onGeneralsChange } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { Component } from "#engine/Component";
import { ProgressBar } from "#engine/ProgressBar";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { hasUnseenBonds } from "#modules/general/list/headMarks";
import { onGeneralSelected } from "#modules/general/list/onGeneralSelected";
import { skillName } from "#modules/general/skill/SkillCard";
import { Formula } from "#rules/Formula";
import { lang } from "#static_data/lang";
import { openView, warn } from "#utils/ui";
import { type AttrData, GeneralAttrItem } from "./GeneralAttrItem";
import {
	mayBeDecomposed,
	mayGainInsight,
	soldierKindsOf,
} from "./generalFacts";

/**
 * What a button needs: a test that decides on each draw whether it is visible, and the action of a
 * click. The action also receives the button's node, because sharing passes it on.
 */
interface Control {
	readonly isShown: (general: GeneralData) => boolean;
	readonly run: (general: GeneralData, button: SceneNode) => void;
}

const isOwned = ({ general_recruted }: GeneralData) => general_recruted;

/** The buttons, by the path of their node. */
const CONTROLS: Readonly<Record<string, Control>> = {
	"buttons/btnShare": {
		isShown: isOwned,
		run: ({ id }, button) => void app.ui.share(id, button, SHOW_TYPE.GENERAL),
	},
	"buttons/btInfo": {
		isShown: isOwned,
		run: (general) => openView(V.GENERAL_ATTR_SOURCE_VIEW, general),
	},
	"buttons/insightBtn": {
		isShown: mayGainInsight,
		run: (general) => {
			// The button stays visible for a general in this set, as isShown doesn't look there;
			// the click then warns instead of opening the window.
			if (app.role.general.inheritCellGenerals.has(general.id))
				warn(lang("generalAppoint.error.dunwu"));
			else openView(V.GENERAL_INSIGHT_VIEW, general);
		},
	},
	"headNode/offers/collectBtn": {
		isShown: (general) =>
			isOwned(general) &&
			app.role.general.getSkinsByGeneralId(general.id).length > 1,
		run: ({ id }) => openView(V.GENERAL_COLLECTION_VIEW, id),
	},
	"headNode/offers/decomposeBtn": {
		isShown: (general) => isOwned(general) && mayBeDecomposed(general),
		run: ({ id }) => openView(V.DEMOTION_TOKEN_CONFIRM_VIEW, null, id),
	},
};

/** Picture and values of the general whom the list of the same `moduleType` has selected, or of a recruit. */
export class GeneralInfoUI extends Component {
	/**
	 * Must be set before onLoad, which hands its value to the selection subscription once.
	 */
	moduleType: HEAD_MODULE_TYPE = HEAD_MODULE_TYPE.NONE;
	private general?: GeneralData;

	override onLoad(): void {
		onGeneralSelected(this, this.moduleType, (general) => this.show(general));
		onGeneralsChange(this, () => this.draw());
		listen(this, EventEnum.GENERAL_UPDATE_SWORN_RED_POINT, () => this.draw());
	}

	/**
	 * Makes up for draws that were skipped while the panel was inactive, using the general that
	 * the last show stored.
	 */
	override onEnable(): void {
		this.draw();
	}

	show(general: GeneralData): void {
		this.general = general;
		this.draw();
	}

	private draw(): void {
		const { general, node } = this;
		if (!general || !node.activeInTree) return;
		node.part("headNode", GeneralPortrait).show(general);
		// With 300 experience gathered and 1200 needed at his level, the bar stands at 0.25.
		node.part("exp", ProgressBar).progress =
			general.current_exp / Formula.getGeneralUpgradeExp(general.level);
		// The index of a row is also the name of its node, so the order in rowsOf must match the
		// children 0 to 8 of listLayout.
		for (const [i, [title, data]] of rowsOf(general).entries()) {
			const row = node.part(`listLayout/${i}`, GeneralAttrItem);
			row.initItem(lang(title));
			row.updateAttr(data);
		}
		for (const [path, { isShown, run }] of Object.entries(CONTROLS)) {
			const button = node.part(path, Button);
			button.node.active = isShown(general);
			// The click acts on the general of this draw, since the closure holds him and doesn't
			// read the field.
			button.onClick(() => run(general, button.node));
		}
		node.need("buttons/btInfo/red_point").active = hasUnseenBonds(general);
	}
}

/** The key of each row's title, and what the row shows. */
function rowsOf(general: GeneralData): (readonly [string, AttrData])[] {
	const { id, skill_id, skill_level } = general;
	const cache = app.role.general;
	const isOwn = isOwned(general);
	// For a general who isn't recruited the totals are his own values, so the difference below is
	// 0 and no bonus is shown.
	const totals = isOwn ? cache.getGeneralLeaderAttackMentalById(id) : general;
	// A total of 120 over a base of 100 gives the value 120 and the addition "+20".
	const attribute = (name: "leader" | "attack" | "mental") => {
		const added = totals[name] - general[name];
		return { val: totals[name], name: added > 0 ? `+${added}` : "" };
	};
	const soldiers = cache.getGeneralCurrentSoldiers(general);
	return [
		[
			"general.handbook.text21",
			{ val: general.name, val_color: generalColor(general.quality_type) },
		],
		["general.newinfo.label8", { val: general.level }],
		["general.newinfo.label3", attribute("leader")],
		["general.newinfo.label4", attribute("attack")],
		["general.newinfo.label5", attribute("mental")],
		[
			"general.newinfo.label2",
			{ val: Formula.computeGeneralPower(id, general) },
		],
		[
			"general.newinfo.label7",
			{
				val: skillName(skill_id),
				skill_id,
				general_id: id,
				...(isOwn && { skill_lvl: skill_level, generalData: general }),
			},
		],
		["general.handbook.newtitle.0", { val: skill_level }],
		isOwn
			? [
					"general.handbook.newtitle.1",
					{
						val: soldiers,
						cur_soldier: soldiers,
						max_soldiers: general.max_soldiers,
						general_id: id,
					},
				]
			: [
					"collected.general.property7",
					{ val: soldierKindsOf(general.occupationType).join("  ") },
				],
	];
}
