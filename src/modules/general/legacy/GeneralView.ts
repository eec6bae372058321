/*
 * Shows a list of the role's generals beside the details of the picked one. A pick fills the
 * details and asks the server about his reinforced soldiers; later updates redraw the rows and the
 * details from the cached records. The buttons lead on to the skill, sworn and insight views, with
 * the shown general's data as parameters.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { generalColor } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { isClosed } from "#core/config/closedScreens";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { colors } from "#core/look/colors";
import { PickList } from "#core/look/PickList";
import { listen } from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { app } from "#framework/app";
import {
	type AttrData,
	GeneralAttrItem,
} from "#modules/general/info/GeneralAttrItem";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { langById } from "#static_data/lang";
import { openView } from "#utils/ui";
import { ArmCurrentLogic } from "./ArmCurrentLogic";
import { GeneralLogic } from "./GeneralLogic";

const NAME_AND_LEVEL = 6176;

/** The older screen that shows all generals on one page. No other screen leads to it. */
export class GeneralView extends ViewBase {
	private get body() {
		return this.node.need("screen/body");
	}

	private get list() {
		return this.body.part("generals/list", PickList).of(GeneralLogic);
	}

	override start(): void {
		const { list } = this;
		list.onPick((general) => {
			this.show(general);
			send(P.C_2_S_REINFORCED_SOLDIER_INFO, { general_id: general.id });
		});
		listen(this, EventEnum.GENERAL_LOAD_FINISHED, () => this.build());
		// Goes straight to show and not through the pick handler, so an update sends no new
		// request.
		listen(this, EventEnum.GENERAL_UPDATE, () => {
			list.redraw();
			if (list.picked) this.show(list.picked);
		});
		// The generals may have been loaded before this screen started, and then the list can't
		// wait for the load event.
		if (app.role.general.isLoadAllGeneral) this.build();
	}

	private build(): void {
		const { allGenerals } = app.role.general;
		const { picked } = this.list;
		// The earlier pick is found by id, because a fresh load may bring other objects for the
		// same generals. Without a pick the id is undefined and matches nobody.
		this.list.show(allGenerals, ({ id }) => id === picked?.id);
	}

	private show(general: GeneralData): void {
		const details = this.body.need("details");
		const { id, skill_id, skill_level } = general;
		const { skill, skillUpgrade, generalLinkCfg } = app.staticData;
		details.active = true;
		details.part("portrait", GeneralPortrait).show(general);
		const rows = details.need("rows").all(GeneralAttrItem);
		// Values and rows meet by index alone, so a change in valuesOf must follow the order of
		// the rows in the scene. A value without a row is dropped.
		for (const [i, data] of valuesOf(general).entries())
			rows[i]?.updateAttr(data);
		details
			.part("soldiers", ArmCurrentLogic)
			.init(
				general.battle_soldier_id,
				general.soldier_id_1,
				general.soldier_id_2,
			);

		// Set up again on each show, since the parameters belong to the general shown. A button is
		// hidden when its condition fails or its view is closed.
		const offer = (
			name: string,
			isShown: boolean,
			view: string,
			...params: unknown[]
		) => {
			const button = details.part(`buttons/${name}`, Button);
			button.node.active = isShown && !isClosed(view);
			button.onClick(() => openView(view, ...params));
		};
		// The static skill record holds no level of this general's, so his own is laid over a copy
		// of it.
		offer("btnSkill", skillUpgrade.canUpLevel(skill_id), V.SKILL_VIEW, id, {
			...skill.getItemById(skill_id),
			skill_level,
		});
		offer("btnSworn", generalLinkCfg.canJieYi(id), V.SWORN_VIEW, id);
		offer("btnInsight", general.next_id > 0, V.INSIGHT_VIEW, id);
	}
}

/** In the order of the rows. */
function valuesOf(general: GeneralData): AttrData[] {
	const val_color = generalColor(general.quality_type);
	const soldiers = app.role.general.getGeneralCurrentSoldiers(general);
	// Eight values: the spread puts leader, attack and mental at indexes 2 to 4, and the soldier
	// count follows at 5.
	return [
		{
			val: langById(NAME_AND_LEVEL, general.name + general.level),
			val_color,
		},
		{ val: general.reincarnation_times, val_color },
		...[general.leader, general.attack, general.mental].map((val) => ({
			val,
			val_color: colors.gain,
		})),
		{ val: `${soldiers}/${general.max_soldiers}` },
		{
			val: app.staticData.skill.getSkillNameById(general.skill_id),
			val_color: colors.link,
		},
		{ val: general.skill_level },
	];
}
