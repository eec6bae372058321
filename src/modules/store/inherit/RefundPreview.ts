/*
 * Gathers from the server what has been spent on one general and turns it into a list of goods.
 * ask starts an inquiry and sends the requests, take merges each answer into that inquiry, and
 * draw hands the result to the caller's reckon function. The one inquiry is the shared state, and
 * a new ask replaces it together with its answers. A change in the general's level or skill level
 * starts the same inquiry anew.
 */
import type { GeneralData } from "#cache/general/GeneralData";
import { GoodsItem } from "#core/common/GoodsItem";
import { EventEnum } from "#core/enum/EventEnum";
import { QUALITY_TYPE } from "#core/enum/TypeEnum";
import { SingleRequest } from "#core/view/SingleRequest";
import { listen, onGeneralsChange, receive } from "#core/view/subscriptions";
import { Component } from "#engine/Component";
import { Label } from "#engine/Label";
import { RecyclingList } from "#engine/RecyclingList";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { Formula } from "#rules/Formula";
import type { Development, Refund, RefundTables } from "#rules/inheritRefund";
import type { CostInfoData } from "#utils/CostInfoData";
import { Goods } from "#utils/Goods";

/** Works out what comes back of all that has gone into a general. */
export type Reckon = (
	development: Development,
	tables: RefundTables,
) => Refund[];

/** The general, and what the server has answered about him so far. */
interface Inquiry {
	readonly source: GeneralData;
	readonly reckon: Reckon;
	/** What is known is listed at once, and each answer adds to it. */
	readonly isGradual: boolean;
	/**
	 * Level and skill level at the time of asking, as one string such as "40 5".
	 */
	readonly progress: string;
	soldiers?: Development["soldiers"];
	command?: Development["command"];
	/**
	 * True from the start for a general below QUALITY_6, as no weapon list is requested for him.
	 */
	hasWeapons: boolean;
	/** All answers have come, and the list is whole. */
	isWhole?: boolean;
}

/**
 * Counts as nothing spent while a gradual list still waits for the answer.
 */
const NO_SOLDIERS: Development["soldiers"] = {
	transfer_times: 0,
	soldier_id: [],
};
const NO_COMMAND: Development["command"] = { lvl: 0, current_exp: 0 };

/** Asks the server what has gone into a general, and lists what would come back. */
export class RefundPreview extends Component {
	private readonly request = new SingleRequest(this);
	private inquiry: Inquiry | null = null;

	override onLoad(): void {
		this.list.setData([]);
		receive(this, P.S_2_C_GENERAL_REINFORCED_SOLDIER, (soldiers) =>
			this.take(soldiers.general_id, { soldiers }),
		);
		receive(this, P.S_2_C_LOAD_REWARD_GENERAL_INFO, (command) =>
			this.take(command.general_id, { command }),
		);
		// This event names no general, so the current one's id is passed in and the check in take
		// lets it through.
		listen(this, EventEnum.EXCLUSIVE_WEAPON_LOAD_SUCCESS, () =>
			this.take(this.inquiry?.source.id, { hasWeapons: true }),
		);
		onGeneralsChange(this, () => {
			const { inquiry } = this;
			// Other changes to generals leave the inquiry alone. Passing the old inquiry as
			// options keeps isGradual.
			if (inquiry && progressOf(inquiry.source) !== inquiry.progress)
				this.ask(inquiry.source, inquiry.reckon, inquiry);
		});
	}

	/** What the list shows. */
	get goods(): readonly CostInfoData[] {
		return this.list.data;
	}

	/** Lists nothing until all answers have come, unless the list may grow with them. */
	ask(source: GeneralData, reckon: Reckon, { isGradual = false } = {}): void {
		const mayBearWeapon = source.quality_type >= QUALITY_TYPE.QUALITY_6;
		const general = { general_id: source.id };
		this.inquiry = {
			source,
			reckon,
			isGradual,
			progress: progressOf(source),
			hasWeapons: !mayBearWeapon,
		};
		this.list.setData([]);
		this.node.need("hint").active = true;
		this.node.part("hint/text", Label).text = "正在清点返还材料…";
		// Must follow the lines that show the hint, because draw hides it again.
		if (isGradual) this.draw(this.inquiry);
		this.request.follow(() => {
			send(P.C_2_S_GENERAL_REINFORCED_SOLDIER, general);
			send(P.C_2_S_LOAD_REWARD_GENERAL_INFO, general);
			if (mayBearWeapon) send(P.C_2_S_EXCLUSIVE_WEAPON_LIST, {});
		});
	}

	private get list() {
		return this.node.part("list", RecyclingList).of(GoodsItem);
	}

	private take(generalId: number | undefined, answer: Partial<Inquiry>): void {
		const { inquiry } = this;
		// Drops answers about another general, and repeated ones after the list is whole.
		if (!inquiry || inquiry.isWhole || generalId !== inquiry.source.id) return;
		// Object.assign changes the inquiry itself, so earlier answers stay. A QUALITY_6 general
		// needs three answers, in any order, and one below it only two.
		const { soldiers, command, hasWeapons } = Object.assign(inquiry, answer);
		inquiry.isWhole = Boolean(soldiers && command && hasWeapons);
		if (inquiry.isWhole || inquiry.isGradual) this.draw(inquiry);
	}

	private draw({ source, reckon, soldiers, command }: Inquiry): void {
		// The weapon comes from the role's own data and not from an answer, so before the weapon
		// list loads it may be undefined.
		const development = {
			record: source,
			soldiers: soldiers ?? NO_SOLDIERS,
			command: command ?? NO_COMMAND,
			weapon: app.role.exclusiveWeapon.exclusiveWeaponMap.get(source.id),
			sealLevel: sealLevelOf(source),
		};
		this.node.need("hint").active = false;
		this.list.setData(
			reckon(development, refundTables()).map(({ type, ident, num }) =>
				Goods.getCostInfoNew(type, ident, num),
			),
		);
	}
}

/** Another one after what the server may tell of him by itself. */
const progressOf = ({ level, skill_level }: GeneralData) =>
	`${level} ${skill_level}`;

/**
 * Undefined both for a general without a seal in the tables and for a seal the role doesn't have.
 */
function sealLevelOf({ familyKey = 0 }: GeneralData): number | undefined {
	const seal = app.staticData.soulSeal.getSoulSealByGeneralId(familyKey);
	return seal
		? app.role.soulSeal.getSoulSealInfo(seal.ident)?.level
		: undefined;
}

export function refundTables(): RefundTables {
	const { staticData: data } = app;
	return {
		items: data.equipment.json,
		generals: data.general.json,
		skills: data.skillUpgrade.json,
		skillCosts: data.skillUpgradeCost.json,
		soldiers: data.soldier.json,
		reinforcements: data.reinforceSoldier.json,
		commandLevels: data.armiesLevel.json,
		seniorLevels: data.seniorArmiesLevel.json,
		weapons: data.exclusiveWeapon.json,
		weaponRanks: data.exclusiveWeaponStruct.json,
		sealRanks: data.soulSealStruct.json,
		expOfLevel: Formula.getGeneralUpgradeExp,
	};
}
