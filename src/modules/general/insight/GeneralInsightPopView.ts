/*
 * Compares a general with his next form, lets the player browse the later ones and promotes him.
 * The opened form starts the path, and the first draw waits until the stocks have come in. After
 * that, a change of the stocks or a step along the path leads to a full draw, which chooses
 * between the comparison and the summit page. A click on the insight button goes through
 * promotionOf, which checks the state again and hands back the question with the request to send.
 * The window closes when the server reports the promotion.
 */
import { MavoPath } from "#config/MavoPath";
import { type GeneralFace, GeneralHead } from "#core/common/GeneralHead";
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { EventEnum } from "#core/enum/EventEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { ChangeRow } from "#core/look/ChangeRow";
import { PushButton } from "#core/look/PushButton";
import { endWithout } from "#core/view/endWithout";
import { PopView } from "#core/view/PopView";
import { listen, receiveOwn } from "#core/view/subscriptions";
import { Button } from "#engine/Button";
import { instantiate } from "#engine/jsx-runtime";
import { Label } from "#engine/Label";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { app } from "#framework/app";
import { bindDemos } from "#modules/general/skill/demos";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { INSIGHT_GATES, qualityAfter } from "#rules/trainingRules";
import { lang } from "#static_data/lang";
import type { GeneralRow } from "#static_data/Tables";
import { picturePath } from "#utils/picturePath";
import { qualityColor } from "#utils/qualityColor";
import { ask, type FreeAction } from "#utils/spend";
import { openView, toast, warn } from "#utils/ui";
import { GeneralInsightCostCountItem } from "./GeneralInsightCostCountItem";
import {
	InsightConfig,
	type InsightInfo,
	type InsightMaterial,
} from "./InsightConfig";
import { followStocks } from "./insightStocks";

/**
 * isHeldBack compares these by size, so their numeric order matters and not just their identity.
 */
const Quality = { GREEN: 3, RED: 5, PURPLE: 6, ORANGE: 7 };
const GREEN_LEVEL = 130;

/** Fields of the General table; each has a row of its name. */
const ATTRIBUTES = [
	"leader",
	"leaderIncrease",
	"strength",
	"strengthIncrease",
	"intellect",
	"intellectIncrease",
	"soldierNum",
] as const;

/**
 * Undefined when the table has no such row, which is how draw recognizes the end of the chain.
 */
const rowOf = (id: number) => app.staticData.general.findItem(id);

/** Whether the server holds back the quality that follows this one. */
const isHeldBack = ({ nextId }: GeneralRow) =>
	app.role.purpleGeneralStatus &&
	(rowOf(nextId)?.qualityType ?? 0) > Quality.RED;

/** Shows a general beside what he can become, and promotes him. The player may look further along his chain. */
export class GeneralInsightPopView extends PopView {
	/** The forms from the opened one to the one on show. */
	private readonly path: GeneralRow[] = [];
	/**
	 * Empty until the first answer; stockOf counts a missing entry as 0.
	 */
	private stocks: InsightInfo = {};

	private get content() {
		return this.node.need("bg/content");
	}

	/**
	 * Throws for an id without a row, because draw relies on the path holding at least one form.
	 */
	override init({ id }: { readonly id: number }): void {
		const row = rowOf(id);
		if (!row) throw new Error(`no general ${id}`);
		this.path.push(row);
		const load = () => send(P.C_2_S_GENERAL_EPIPHANY_INFO, { general_id: id });
		followStocks(this, id, (stocks) => {
			this.stocks = stocks;
			this.draw();
		});
		// Sends the same request again; followStocks merges the answer into the known stocks and
		// causes a redraw.
		listen(this, EventEnum.HIT_TANK_LEAVE, load);
		endWithout(
			this,
			() => app.role.general.generalList.has(id),
			EventEnum.GENERAL_INSIGHT_NET_BACK,
		);
		// The quality is looked up by the id in the answer, since a promoted general goes by
		// another id than the one the window was opened with.
		receiveOwn(this, P.S_2_C_GENERAL_EPIPHANY, ({ info }) => {
			const quality = app.staticData.general.getGeneralQualityById(info.id);
			toast(
				`顿悟成功，已升至${app.staticData.types.getQualityName(quality)}品质`,
			);
			this.disposeSelf();
		});
		this.content.part("btnPrevious", Button).onClick(() => {
			this.path.pop();
			this.draw();
		});
		// Comes last, so that the answer finds the subscription of followStocks in place.
		load();
	}

	private draw(): void {
		const { content, path } = this;
		// Cuts the path back to the opened form as soon as a later one is held back. With the
		// status on, stepping onto a form of quality 5 whose successor has 6 therefore brings the
		// opened form back. The opened form itself isn't tested, so it can still be viewed.
		if (path.slice(1).some(isHeldBack)) path.length = 1;
		const row = path.at(-1) as GeneralRow;
		const next = rowOf(row.nextId);
		content.active = true;
		this.drawForm("now", row);
		content.need("now").active = !!next;
		content.need("future").active = !!next;
		content.need("summit").active = !next;
		const attributes = content.need(
			next ? "future/attributes" : "summit/attributes",
		);
		// At the end of the chain there is no next row, so each line gets only the present value.
		for (const field of ATTRIBUTES)
			attributes.part(field, ChangeRow).show(row[field], next?.[field]);
		content.need("btnPrevious").active = path.length > 1;
		if (next) this.drawFuture(row, next);
		else this.drawSummit(row);
	}

	/** With nothing to compare, his picture takes the room. */
	private drawSummit(row: GeneralRow): void {
		const { content } = this;
		const { skill, types } = app.staticData;
		const face = this.faceOf(row);
		// A form that the role doesn't have describes its skill at level 1.
		const level = app.role.general.getGeneralById(row.ident)?.skill_level ?? 1;
		content.part("summit/portrait", GeneralPortrait).show(face);
		content.part("summit/who", Label).setFields({
			text: `${face.name} · ${types.getQualityName(row.qualityType)}`,
			color: qualityColor(row.qualityType),
		});
		content.part("summit/skill/name", Label).text = skill.getSkillNameById(
			row.skillId,
		);
		content.part("summit/skill/text", RichText).text = skill.getSkillDescById(
			row.skillId,
			level,
		);
	}

	/** The opened general in one of his qualities. */
	private faceOf({ ident, name, qualityType }: GeneralRow): GeneralFace {
		// Looks up the opened id even when a later form is drawn, so the name and picture of the
		// role's own general stay with him while the player browses. Only the quality comes from
		// the given row in that case.
		const owned = app.role.general.getGeneralById(this.path[0]?.ident ?? 0);
		return {
			name: owned?.name ?? name,
			generalIconFile:
				owned?.generalIconFile ??
				app.staticData.general.getGeneralHeadIconById(ident) ??
				"",
			quality_type: qualityType,
		};
	}

	/**
	 * The side is a node path below the content: draw passes the form on show, drawFuture the one
	 * after it.
	 */
	private drawForm(side: string, row: GeneralRow): void {
		const { types } = app.staticData;
		const { qualityType } = row;
		const head = this.content.part(side, GeneralHead);
		head.show(this.faceOf(row));
		const color = qualityColor(qualityType);
		head.node.part("name", Label).color = color;
		head.node.part("quality", Label).text = types.getQualityName(qualityType);
	}

	private drawFuture(row: GeneralRow, next: GeneralRow): void {
		const future = this.content.need("future");
		const { skill } = app.staticData;
		this.drawForm("future/head", next);
		this.drawGift(row, next);
		future.part("skill/name", Label).text = skill.getSkillNameById(
			next.skillId,
		);
		future.part("skill/text", RichText).text = skill.getSkillDescById(
			next.skillId,
			0,
			true,
		);
		bindDemos(future.need("skill/demos"), next.ident);

		// Ends the browsing at purple while isSupremacySkill holds, even if the table names a
		// further form.
		const endsAtPurple =
			app.role.supremacy.isSupremacySkill &&
			next.qualityType === Quality.PURPLE;
		const further = future.part("btnNext", Button);
		further.node.active = next.nextId > 0 && !endsAtPurple;
		further.onClick(() => {
			// The form shown as the next one becomes the present one, and draw then looks up its
			// successor.
			this.path.push(next);
			this.draw();
		});

		const materials = InsightConfig.getInsightConfig(row);
		const list = future.need("materials");
		// Cells are built anew on each draw; without this, a change of the stocks would add a
		// second set to the first.
		list.clear();
		for (const material of materials) {
			const cell = list.addChild(instantiate(future.need("material")));
			cell.active = true;
			cell
				.ensure(GeneralInsightCostCountItem)
				.init(material, this.stockOf(material));
		}
		const button = future.part("btnInsight", PushButton);
		// The role must hold this very form, so the button disappears when the player browses
		// ahead to one that isn't in the list.
		button.node.active =
			app.role.general.generalList.has(row.ident) && !isHeldBack(row);
		// A missing level takes the place of the button's usual text and keeps it from being
		// ready, however large the stocks are.
		const level = missingLevel(next.qualityType);
		button.setFields({
			text: level ? `${level}级开启` : "顿悟",
			isReady: !level && !this.shortOf(row),
		});
		// Passes a function and not its result, so the general and the stocks are looked up after
		// the click and not at the time of the draw.
		button.onClick(() => ask(() => this.promotionOf(row)));
	}

	/** Purple brings an exclusive weapon, orange a soul seal. */
	private drawGift(row: GeneralRow, { ident, qualityType }: GeneralRow): void {
		// The tables are keyed differently: the weapon goes by the id of the next form, the seal
		// by the family key of the present one.
		const { soulSeal, exclusiveWeapon } = app.staticData;
		const weapon =
			qualityType === Quality.PURPLE && exclusiveWeapon.getWeaponByGid(ident);
		const seal =
			qualityType === Quality.ORANGE &&
			soulSeal.getSoulSealByGeneralId(row.familyKey);
		const weaponPart = this.content.need("future/weapon");
		const sealPart = this.content.need("future/seal");
		weaponPart.active = !!weapon;
		sealPart.active = !!seal;
		if (weapon) {
			const icon = app.role.general.getWeaponByGeneralId(ident)?.icon;
			weaponPart.part("icon", Sprite).path = picturePath(icon);
			weaponPart.part("name", Label).text = weapon.name;
			weaponPart
				.ensure(Button)
				.onClick(() => openView(V.CHILD_PURPLE_WEAPON_INFO_VIEW, weapon));
		}
		if (seal) {
			sealPart.part("icon", Sprite).path =
				MavoPath.ORANGE_GENERAL_UI + seal.icon;
			sealPart.part("title", Sprite).path =
				MavoPath.ORANGE_GENERAL_UI + seal.picName;
			sealPart.ensure(Button).onClick(() =>
				openView(V.ORANGE_GENERAL_SKILL_SHOW_VIEW, {
					data: seal,
					rank: 1,
				}),
			);
		}
	}

	/** For his next quality, with what the general has been given already. */
	private stockOf({ name }: InsightMaterial): number {
		// What he has been given counts only for the opened form. With 7 in stock and 5 given,
		// that form sees 12 and a later one 7.
		const given = this.path.length === 1 && this.stocks[`${name}_exp`];
		return (this.stocks[`${name}_num`] ?? 0) + (given || 0);
	}

	private shortOf(row: GeneralRow): InsightMaterial | undefined {
		// When several materials are short, the last of them is the one whose sources are opened.
		return InsightConfig.getInsightConfig(row).findLast(
			(one) => this.stockOf(one) < one.cost,
		);
	}

	/**
	 * Returns null when there is nothing to ask: he is gone, the quality isn't open, or the
	 * sources of a short material have been opened instead. A general with a mirror_id yields a
	 * text, and otherwise the question comes with the request.
	 */
	private promotionOf(row: GeneralRow): FreeAction | string | null {
		const { ident: general_id, name, qualityType } = row;
		const general = app.role.general.generalList.get(general_id);
		const target = qualityAfter(qualityType);
		const short = this.shortOf(row);
		// He may have been promoted meanwhile, and goes by another id.
		if (!general || !isOpen(target)) return null;
		if (general.mirror_id) return lang("soulseal.txt.20146");
		if (short) {
			openView(V.RES_WAY_VIEW, short.cost_type);
			return null;
		}
		const { types } = app.staticData;
		// Flattened to present color, present name, target color and target name, the order in
		// which the question's text receives them.
		const qualities = [qualityType, target].flatMap((quality) => [
			types.getQualityHtmlColor(quality),
			types.getQualityName(quality),
		]);
		return {
			question: lang("general.inslight.comfirmMsgBox", name, ...qualities),
			target: general_id,
			run: () => send(P.C_2_S_GENERAL_EPIPHANY, { general_id }),
		};
	}
}

/** The level that the role still needs for this quality; 0 when it has that. */
function missingLevel(quality: number): number {
	const { level, supremacy } = app.role;
	// Returns the level to reach and not the distance to it: a role at 100 gets 130.
	if (quality === Quality.GREEN && level < GREEN_LEVEL) return GREEN_LEVEL;
	const gate = INSIGHT_GATES[quality];
	return gate ? supremacy.missingLevel(gate) : 0;
}

/** Whether insights to this quality are open to the role; tells the player when not. */
function isOpen(quality: number): boolean {
	// The button takes clicks even when it isn't ready, so the green rule is tested here again and
	// answered with a warning.
	if (quality === Quality.GREEN && app.role.level < GREEN_LEVEL) {
		warn(lang("general.insight.tip.2"));
		return false;
	}
	// A quality without a gate counts as open.
	const gate = INSIGHT_GATES[quality];
	return !gate || app.role.supremacy.isFunctionOpen(gate);
}

declare module "#core/view/Views" {
	interface Views {
		[V.GENERAL_INSIGHT_VIEW]: GeneralInsightPopView;
	}
}
