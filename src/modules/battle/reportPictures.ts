import { MavoPath } from "#config/MavoPath";
import { BattleActionType as Type } from "#core/enum/BattleReportEnum";
import type { AssetType } from "#engine/Resources";
import type { BattleAction } from "#utils/BattleAction";
import type { PlayableReport } from "#utils/BattleReport";
import { BattleUtil } from "#utils/BattleUtil";
import { AttackData } from "./AttackData";
import { buffRow } from "./army/ArmyPictures";
import { squadPictures } from "./army/Squad";
import {
	COUNTER_EFFECT,
	CRITICAL_EFFECT,
	FULL_MORALE_EFFECT,
	pictureName,
} from "./effects";
import { lookOf } from "./generals";

/** Everything that the replay of a report shows, by path. */
export function reportPictures(report: PlayableReport): Map<string, AssetType> {
	const units = [report.atker, report.defenser].flatMap((side) => [
		...side.battleUnits.values(),
	]);
	const effects = new Set([
		COUNTER_EFFECT,
		CRITICAL_EFFECT,
		FULL_MORALE_EFFECT,
		...report.rounds
			.flatMap(({ objects }) => objects.flat())
			.flatMap(effectsOf),
	]);
	const atlases = [
		...units.flatMap(({ soldierId }) => squadPictures(soldierId)),
		...[...effects].map((name) => MavoPath.BATTLE_EFFECT + name),
	];
	const pictures = [
		BattleUtil.getSingleBattleBgPath(report),
		...units.flatMap((unit) => lookOf(unit)?.bust ?? []),
	];
	return new Map<string, AssetType>([
		...pictures.map((path) => [path, "picture"] as const),
		...atlases.map((path) => [path, "atlas"] as const),
	]);
}

function effectsOf({ action, targets }: BattleAction): string[] {
	if (action === Type.ACTION_TYPE_ATK)
		return new AttackData(targets[0].skillId).pictures;
	if (action !== Type.ACTION_TYPE_BUFF && action !== Type.ACTION_TYPE_BUFF2)
		return [];
	const loop = pictureName(buffRow(targets[0].type)?.iconClass);
	return loop ? [loop] : [];
}
