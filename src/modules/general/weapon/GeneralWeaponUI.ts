/*
 * Lists the weapons of roleWeapons, shows the selected one and offers its next step. The selection
 * is the only state kept here: a tapped head, a loaded list, changed goods and a successful
 * upgrade lead to draw, which rebuilds the list, the info box and the action panel from current
 * data. The two pay buttons get functions rather than finished orders. An upgrade's answer also
 * runs through celebrate, which announces what was gained, and then asks the server for fresh
 * data.
 */
import { WEAPON_DONE } from "#cache/ExclusiveWeapon";
import { GeneralHead, generalColor } from "#core/common/GeneralHead";
import { GoodsLine } from "#core/common/GoodsLine";
import { PayButton } from "#core/common/PayButton";
import { EventEnum } from "#core/enum/EventEnum";
import { SUPREMACY_FUNTION_TYPE } from "#core/enum/SupremacyEnum";
import { REWARD_GOODS_TYPE as Kind, QUALITY_TYPE } from "#core/enum/TypeEnum";
import { ViewModule as V } from "#core/enum/ViewModule";
import { Flash } from "#core/look/Flash";
import { PushButton } from "#core/look/PushButton";
import {
	listen,
	onGoodsChange,
	receive,
	tellOutcome,
} from "#core/view/subscriptions";
import { ViewBase } from "#core/view/ViewBase";
import { Button } from "#engine/Button";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { RichText } from "#engine/RichText";
import { escapeMarkup } from "#engine/richMarkup";
import type { SceneNode } from "#engine/SceneNode";
import { app } from "#framework/app";
import { toastStepGains } from "#modules/general/stepGains";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { COMMON_DRAWING } from "#rules/drawRules";
import type { ExclusiveWeaponData } from "#static_data/ExclusiveWeaponData";
import { lang, langById } from "#static_data/lang";
import { canPay, type GoodsPrice } from "#utils/price";
import { StringUtil } from "#utils/StringUtil";
import { type PaidAction, spend } from "#utils/spend";
import { openView, warn } from "#utils/ui";
import { GeneralWeaponHeadItem } from "./GeneralWeaponHeadItem";
import { drawingName, roleWeapons, showDrawingSources } from "./roleWeapons";
import { EWINFO_TYPE_ENUM, WeaponInfoBox } from "./WeaponInfoBox";
import { WeaponSkillSwitch } from "./WeaponSkillSwitch";

/** Leaving this rank has a gate of its own. */
const LAST_LOW_RANK = 5;

const reload = () => send(P.C_2_S_EXCLUSIVE_WEAPON_LIST, {});
const loadMaterial = () => send(P.C_2_S_EXCLUSIVE_WEAPON_MATERIAL, {});

/** Wakes the exclusive weapons of generals and raises them. */
export class GeneralWeaponUI extends ViewBase {
	/**
	 * Set anew by draw and matched by general id, so it survives a rebuilt list.
	 */
	private shown?: ExclusiveWeaponData;

	override onLoad(): void {
		// Has to precede the first setData, because the box reads Type while it draws.
		this.node.part("body/weapon/weaponInfoBox", WeaponInfoBox).Type =
			EWINFO_TYPE_ENUM.TYPE_GENERAL;
		this.list.onRow((row, weapon) => {
			const head = row.get(GeneralWeaponHeadItem);
			// Passing false for selects keeps a redrawn row from emitting the select event, whose
			// listener would call draw again from inside draw.
			head?.initItem(weapon, false, weapon.currentRank > 0);
			head?.selectStatus(this.isShown(weapon));
		});
		listen(
			this,
			EventEnum.GENERAL_WEAPON_GENERAL_SELECT_EVENT,
			({ itemData, node }) => {
				// Heads in other views emit the same event; only those below this view may change
				// its selection.
				if (node.getAbove(GeneralWeaponUI) !== this) return;
				this.shown = itemData;
				this.draw();
			},
		);
		listen(this, EventEnum.EXCLUSIVE_WEAPON_LOAD_SUCCESS, () => {
			this.draw();
			// Materials are asked for once the weapon list is in, so reload leads to two requests
			// in turn.
			loadMaterial();
		});
		onGoodsChange(this, () => this.draw());
		receive(
			this,
			P.S_2_C_EXCLUSIVE_WEAPON_UPGRADE,
			({ success, general_id, ex_rank, ex_level }) => {
				if (success !== WEAPON_DONE) return;
				this.celebrate(general_id);
				// Rank 1 at level 0 is the state just after waking, and the whole list is fetched
				// for it. A step to rank 1 level 1 or to rank 2 level 0 needs the materials alone.
				const hasWoken = ex_rank === 1 && ex_level === 0;
				if (hasWoken) reload();
				else loadMaterial();
			},
		);
		tellOutcome(P.S_2_C_EXCLUSIVE_WEAPON_UPGRADE, ({ success }) => {
			if (success !== WEAPON_DONE)
				warn(langById(7504) + lang("lk.appiont.text5"));
		});
	}

	override onEnable(): void {
		this.draw();
		reload();
	}

	private get list() {
		return this.node.part(
			"body/heads/list",
			RecyclingList<ExclusiveWeaponData>,
		);
	}

	private isShown({ currentGeneral }: ExclusiveWeaponData): boolean {
		return currentGeneral === this.shown?.currentGeneral;
	}

	private celebrate(generalId: number): void {
		// Drawing comes first, so that the list searched below holds the present weapons.
		this.draw();
		const weapon = this.list.data.find(
			({ currentGeneral }) => currentGeneral === generalId,
		);
		if (!weapon) return;
		const skill = weapon.hasNewSkill();
		if (skill) openView(V.EXCLUSIVE_WEAPON_SKILL_GOT_POP, skill);
		// The flash belongs to the weapon on show; if the player has picked another one meanwhile,
		// only the toast and the skill pop-up appear.
		if (this.isShown(weapon)) this.node.part("body/weapon/flash", Flash).play();
		toastStepGains(
			app.staticData.exclusiveWeaponAttrs,
			weapon,
			weapon.currentRank,
			weapon.currentLevel,
		);
	}

	private draw(): void {
		const weapons = roleWeapons();
		// Keeps the selection across redraws. Without a match the first weapon is taken, and an
		// empty list leaves it undefined, which empties the box and hides the panel.
		const weapon = weapons.find((one) => this.isShown(one)) ?? weapons[0];
		const panel = this.node.need("body/act");
		this.shown = weapon;
		this.list.setData(weapons);
		this.node.part("body/weapon/weaponInfoBox", WeaponInfoBox).setData(weapon);
		panel.active = !!weapon;
		if (!weapon) return;
		const {
			currentGeneral = 0,
			currentRank: rank,
			currentLevel: level,
			hasGeneral,
		} = weapon;
		const { exclusiveWeaponStruct: ranks, general } = app.staticData;
		// The name carried by the weapon wins over the one in the table. It is escaped because it
		// goes into rich text below.
		const name = escapeMarkup(
			weapon.generalName || (general.getItemById(currentGeneral)?.name ?? ""),
		);
		panel
			.part("stand/head", GeneralHead)
			.show(app.role.general.getGeneralById(currentGeneral) ?? currentGeneral);
		// The switches take places 1 and 2 from their order in the panel.
		for (const [i, skill] of panel.all(WeaponSkillSwitch).entries())
			skill.show(weapon, i + 1);
		const isFull = ranks.isFull(rank, level);
		// Waking and leaving a rank cost drawings, the levels between cost stones. Rank 0 shows
		// the rank area, rank 2 with levels left shows btnLevel, and rank 2 with its level full
		// shows the rank area again unless the weapon is full.
		const takesDrawings = rank <= 0 || ranks.isLevelFull(rank, level);
		panel.part("noHero", RichText).text = hasGeneral
			? ""
			: lang("exWeapon.text21") +
				StringUtil.rich(name, generalColor(QUALITY_TYPE.QUALITY_6)) +
				lang("exWeapon.text22");
		panel.need("full").active = isFull;
		panel.need("rank").active = hasGeneral && !isFull && takesDrawings;
		panel.need("btnLevel").active = hasGeneral && !takesDrawings;
		this.offerRank(weapon);
		panel.part("btnLevel", PayButton).offer(() => ({
			price: {
				kind: Kind.EW_STONE,
				amount: ranks.getCostByLvl(rank, level + 1),
			},
			refusal: lang("etched.zhuzao.text11"),
			...upgradeOf(weapon),
		}));
	}

	private offerRank(weapon: ExclusiveWeaponData): void {
		const area = this.node.need("body/act/rank");
		// A weapon with drawing id 0 falls back to the universal drawing, and its own row is then
		// hidden.
		const drawing = weapon.drawingId || COMMON_DRAWING;
		const { need } = drawingsFor(weapon);
		area.need("own").active = drawing !== COMMON_DRAWING;
		showDrawing(area.need("own"), drawing, drawingName(drawing), need);
		showDrawing(
			area.need("universal"),
			COMMON_DRAWING,
			lang("exWeapon.text49"),
			need,
		);
		const button = area.part("btnRank", PushButton);
		button.setFields({
			text: langById(weapon.currentRank > 0 ? 7316 : 6985),
			isReady: canPay(universalPrice(weapon)),
		});
		// The order is worked out when the button is used, not when it is drawn, so it rests on
		// the weapon's step at that moment.
		button.onClick(() => spend(() => nextRankOf(weapon)));
	}
}

/** The request names the present step, so the server takes it only once. */
const upgradeOf = ({
	currentGeneral: general_id = 0,
	currentRank: rank,
	currentLevel: level,
}: ExclusiveWeaponData) => ({
	target: `a weapon's level for ${general_id}`,
	// Sends the step from which the weapon starts, not the one it shall reach.
	run: () =>
		send(P.C_2_S_EXCLUSIVE_WEAPON_UPGRADE, {
			general_id,
			rank,
			level,
		}),
});

function nextRankOf({
	currentGeneral,
}: ExclusiveWeaponData): PaidAction | null {
	// The weapon is looked up again by its general, since the one given was read at the last draw.
	const weapon = roleWeapons().find(
		(one) => one.currentGeneral === currentGeneral,
	);
	const { exclusiveWeaponStruct: ranks } = app.staticData;
	if (!weapon) return null;
	const { currentRank: rank, currentLevel: level } = weapon;
	// Null means there is nothing to buy: a woken weapon must fill its levels before its rank can
	// rise.
	if (rank > 0 && !ranks.isLevelFull(rank, level)) return null;
	// Waking (rank 0) and going from rank 5 to 6 each need an opened function; ranks 1 to 4 and
	// those from 6 on get 0, which skips the check.
	const gate =
		rank <= 0
			? SUPREMACY_FUNTION_TYPE.EXCLUSIVE_WEAPON
			: rank === LAST_LOW_RANK
				? SUPREMACY_FUNTION_TYPE.EXCLUSIVE_WEAPON_6_10
				: 0;
	if (gate && !app.role.supremacy.isFunctionOpen(gate)) return null;
	return {
		price: universalPrice(weapon),
		refusal: lang("etched.zhuzao.text11"),
		question: rankQuestion(weapon),
		...upgradeOf(weapon),
	};
}

const drawingPrice = (ident: number, amount: number): GoodsPrice => ({
	kind: Kind.EX_DRAWING,
	ident,
	amount,
});

function drawingsFor({ drawingId, currentRank }: ExclusiveWeaponData) {
	const { exclusiveWeapon } = app.role;
	return {
		need: app.staticData.exclusiveWeaponStruct.getBreakCostByRank(currentRank),
		own: drawingId === COMMON_DRAWING ? 0 : exclusiveWeapon.countOf(drawingId),
	};
}

/** Universal drawings stand in for the weapon's own ones that are missing. */
function universalPrice(weapon: ExclusiveWeaponData): GoodsPrice {
	const { need, own } = drawingsFor(weapon);
	// With 5 needed and 3 own the price is 2 universal drawings; with 7 own it is 0, not negative.
	return drawingPrice(COMMON_DRAWING, Math.max(0, need - own));
}

function rankQuestion(weapon: ExclusiveWeaponData): string {
	const { need, own } = drawingsFor(weapon);
	const isFirst = weapon.currentRank <= 0;
	const goal = isFirst ? weapon.name : weapon.currentRank + 1;
	const name = drawingName(own > 0 ? weapon.drawingId : COMMON_DRAWING);
	// A mix is spelled out only when own drawings cover a part: 2 own of 5 needed gives the own
	// name, 2 and 3. With none or enough, one name and the full need are told, the universal name
	// if none is owned.
	return own > 0 && own < need
		? lang(
				isFirst ? "genral.weapon.tip.1" : "genral.weapon.tip.3",
				name,
				own,
				need - own,
				goal,
			)
		: lang(
				isFirst ? "genral.weapon.tip.2" : "genral.weapon.tip.4",
				name,
				need,
				goal,
			);
}

function showDrawing(
	row: SceneNode,
	id: number,
	name: string,
	need: number,
): void {
	row.part("name", Label).text = name;
	// Shows the full need on both rows; the split between own and universal drawings is left to
	// the question.
	row.part("cost", GoodsLine).showPrice(drawingPrice(id, need));
	row.ensure(Button).onClick(showDrawingSources);
}
