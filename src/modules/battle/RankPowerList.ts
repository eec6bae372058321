/*
 * Turns the server's progress records into the few hints that the result window shows after a
 * battle that wasn't won. Each record's type is looked up in a fixed table for its icon, title and
 * tab; what remains is ranked by share.
 */
import { PowerKindEnum } from "#core/enum/BattleEnum";
import { MOUDLE_TYPE } from "#core/enum/MoudleEnum";
import { app } from "#framework/app";
import type { ReceivedRecord } from "#network/Connection";
import type { Protocol as P } from "#network/protocol/ProtocolBase";

type Progress = ReceivedRecord<typeof P.S_2_C_RANK_POWER_PROGRESS>;

interface Way {
	readonly icon: string;
	readonly title: string;
	/** The tab that it leads to. */
	readonly module: number;
}

/** A way to grow stronger, and how much of it the role has gone. */
export interface PowerHint extends Way {
	readonly share: number;
}

const MOST_HINTS = 4;

/**
 * A kind without an entry here is never hinted at. The module serves twice: its level decides
 * whether the hint is offered, and a tap on the hint opens its tab.
 */
const WAYS: Readonly<Record<number, Way>> = {
	[PowerKindEnum.LEVEL]: {
		icon: "images/MenuIcon/drill",
		title: "操练武将",
		module: MOUDLE_TYPE.MOUDLE_GENERAL_DRILL,
	},
	[PowerKindEnum.EQUIPMENT]: {
		icon: "images/MenuIcon/equipment",
		title: "穿戴装备",
		module: MOUDLE_TYPE.MOUDLE_GENERAL_EQUIPMENT,
	},
	[PowerKindEnum.INTENSIFY]: {
		icon: "images/MenuIcon/strengthen",
		title: "强化装备",
		module: MOUDLE_TYPE.MOUDLE_EQUIP_INTENSIFY,
	},
	[PowerKindEnum.FORMATION]: {
		icon: "images/MenuIcon/flag",
		title: "武将上阵",
		module: MOUDLE_TYPE.MOUDLE_GENERAL_FORMATION,
	},
	[PowerKindEnum.SOLDIERS]: {
		icon: "images/MenuIcon/soldier",
		title: "兵种进阶",
		module: MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL,
	},
};

/** The open ways on which the role has come least far. */
export function getMinObjectList({ progress }: Progress): PowerHint[] {
	const { mainCityDialogConfig } = app.staticData;
	return progress
		.flatMap(({ type, value, total }) => {
			const way = WAYS[type];
			const isOpen =
				way && mainCityDialogConfig.checkLevel(way.module, app.role.level);
			// Unknown kinds, closed tabs and records with a total of 0 are dropped, the last so
			// that nothing is divided by zero. 10 of 50 gives 0.2 and comes before 30 of 40 with
			// 0.75.
			return isOpen && total > 0 ? [{ ...way, share: value / total }] : [];
		})
		.sort((a, b) => a.share - b.share)
		.slice(0, MOST_HINTS);
}
