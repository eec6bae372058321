import { GeneralHead } from "#core/common/GeneralHead";
import { EFFECT_TYPE } from "#core/enum/TypeEnum";
import { colors } from "#core/look/colors";
import { Stars } from "#core/look/Stars";
import { instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { ListItem } from "#engine/ListItem";
import { app } from "#framework/app";
import type { GeneralLinkDataRow } from "#static_data/Tables";

/** A bond of sworn brothers, and how many of its effects are at work. */
export interface Bond {
	readonly link: GeneralLinkDataRow;
	readonly progress: number;
	/** The general whose bond it is. */
	readonly generalId: number;
}

/** Their values are hundredths. */
const CHANCES: readonly number[] = [
	EFFECT_TYPE.CRIT_PROBABILITY,
	EFFECT_TYPE.BEAT_BACK_PROBABILITY,
	EFFECT_TYPE.REDUCTION_PERCENT,
];

/** The bonds of a general's sworn group; empty for one without a group. */
export function bondsOf(generalId: number): Bond[] {
	const { generalLinkCfg, generalLinkData } = app.staticData;
	const group = generalLinkCfg.getLinkGeneralIdByGeneralId(generalId);
	const reached = app.role.general.getGeneralById(generalId)?.sworn_data;
	return (generalLinkData.getDataByLinkId(group) ?? []).map((link) => ({
		link,
		generalId,
		progress: reached?.get(link.ident) ?? 0,
	}));
}

/** The sworn brothers of a general's group and he himself, one row each: the one that the role has, if any. */
export function brothersOf(generalId: number): number[] {
	const { generalLinkCfg, general } = app.staticData;
	const link = generalLinkCfg.getLinkGeneralIdByGeneralId(generalId);
	const brothers = new Map<number, number>();
	for (const id of membersOf(link)) {
		const family = general.getFamilyKeyByGeneralId(id) ?? id;
		if (!brothers.has(family) || app.role.general.getGeneralById(id))
			brothers.set(family, id);
	}
	return [...brothers.values()];
}

const membersOf = (link: number): number[] =>
	app.staticData.generalLinkCfg
		.getItemById(link)
		?.general.split("|")
		.map(Number) ?? [];

/** A bond with one of the sworn brothers; the effects that are at work are lit. */
export class GeneralSwornItemLogic extends ListItem<Bond> {
	override setData({ link, progress, generalId }: Bond): void {
		const { node } = this;
		node.part("title", Label).text = link.name;
		node.part("head", GeneralHead).show(partnerOf(link, generalId));
		node.part("stars", Stars).show(progress, link.Effect.length);
		const body = node.need("effects");
		body.clear();
		for (const [i, { effectType, value }] of link.Effect.entries()) {
			const line = body.addChild(instantiate(node.need("effect")));
			const name = app.staticData.types.getEffectTypeDisplay(effectType) ?? "";
			line.active = true;
			line.ensure(Label).setFields({
				text: `${name}+${value}${CHANCES.includes(effectType) ? "%" : ""}`,
				color: i < progress ? colors.gain : colors.quiet,
			});
		}
	}
}

/** The first of the others in his group whom the role has, or else the first of them. */
function partnerOf(
	{ linkId }: GeneralLinkDataRow,
	generalId: number,
): number | undefined {
	const { general } = app.staticData;
	const familyOf = (id: number) => general.getFamilyKeyByGeneralId(id) ?? id;
	const others = membersOf(linkId).filter(
		(id) => familyOf(id) !== familyOf(generalId),
	);
	return others.find((id) => app.role.general.getGeneralById(id)) ?? others[0];
}
