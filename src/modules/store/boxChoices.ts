import type { EquipmentData } from "#cache/equipment/EquipmentData";
import { MavoPath } from "#config/MavoPath";
import { REWARD_GOODS_TYPE as Kind } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { Protocol as P } from "#network/protocol/ProtocolBase";
import { send } from "#network/send";
import { Goods } from "#utils/Goods";
import { picturePath } from "#utils/picturePath";

/** One of the things that a box offers. */
export interface Choice {
	readonly name: string;
	readonly icon: string;
	readonly quality: number;
	readonly num: number;
	/** The picture fills its cell. */
	readonly isFace?: boolean;
	/** The role has it, and a second one is of no use. */
	readonly isOwned?: boolean;
	/** Its answer doesn't list rewards, so the dialog names what was gained. */
	readonly isQuiet?: boolean;
	readonly take: () => void;
}

interface Pick {
	readonly ep_db_id: number;
	readonly index: number;
}

/** How a box of each kind of goods is opened, and where its goods differ from the usual look. */
const KINDS: Readonly<
	Record<number, (id: number, pick: Pick) => Partial<Choice> & { take(): void }>
> = {
	[Kind.ATTSTONE]: (_id, pick) => ({
		take: () => send(P.C_2_S_USE_SELECT_CHEST, pick),
	}),
	[Kind.TOKEN]: (_id, pick) => ({
		take: () => send(P.C_2_S_GENERAL_EXTRA_TOKEN_CHEST_USE, pick),
	}),
	[Kind.GENERAL]: (id, pick) => ({
		isFace: true,
		quality: app.staticData.general.getGeneralQualityById(id),
		isOwned: app.staticData.general.hasGeneral(id),
		take: () => send(P.C_2_S_USE_GENERAL_CHEST, pick),
	}),
	[Kind.GENERAL_SKIN]: (_id, pick) => ({
		isFace: true,
		take: () => send(P.C_2_S_USE_GENERAL_SKIN_CHEST, pick),
	}),
	[Kind.SOLDIER_SKIN]: (id, pick) => {
		const { soldier } = app.staticData;
		return {
			isFace: true,
			name: soldier.getItemById(id)?.name ?? "",
			icon: `${MavoPath.IMAGES_SOLDIER_ICON}${soldier.getSoldierFileNameById(id)}_U`,
			take: () => send(P.C_2_S_GENERAL_EXTRA_SOLDIER_SKINS_CHEST_USE, pick),
		};
	},
	[Kind.MAJESTY_HEAD]: (id, pick) => {
		const { name = "", icon = "" } =
			app.staticData.majestyHead.getItemById(id) ?? {};
		return {
			isFace: true,
			isQuiet: true,
			name,
			icon: picturePath(icon),
			take: () => send(P.C_2_S_MASTER_CHEST_USE, pick),
		};
	},
	[Kind.CITYFACADE]: (id, pick) => ({
		isQuiet: true,
		isOwned: app.role.cityShape.hasSkin(id),
		take: () => send(P.C_2_S_CITY_SKIN_CHEST_USE, pick),
	}),
	[Kind.MILITARY_BOOK_FRAGS]: (id, { ep_db_id }) => ({
		isQuiet: true,
		take: () =>
			send(P.C_2_S_MILITARY_BOOK_BOX_USE, {
				ep_db_id,
				bookId: bookOf(id),
				num: 1,
			}),
	}),
};

export function choicesOf({ dbId, rewards }: EquipmentData): Choice[] {
	return rewards.flatMap(({ costType, value, num }, index) => {
		const own = KINDS[costType]?.(value, { ep_db_id: dbId, index });
		if (!own) return [];
		const { name, icon } = Goods.getCostInfo(costType, value);
		const quality = Goods.getQualityByType(costType, value);
		return { name, icon, quality, num: num || 1, ...own };
	});
}

/** The military book whose pages this material is. */
function bookOf(material: number): number {
	const { militaryBook, types } = app.staticData;
	return (
		militaryBook.rows.find(
			({ bookId }) => types.getMilitaryBookFragsByIdent(bookId) === material,
		)?.bookId ?? 0
	);
}
