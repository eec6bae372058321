/*
 * Works out from a battle report which pictures and atlases its replay needs, as pairs of path and
 * type. Each unit gives the files of its army and the bust of its general, attacks and buffs give
 * their effects, and the background and three fixed effects join them. All pairs end in one `Map`,
 * so a file that several units or actions share is listed once.
 */
import { MavoPath } from "#config/MavoPath";
import { BattleSideEnum } from "#core/enum/BattleEnum";
import { BattleActionType } from "#core/enum/BattleReportEnum";
import { frames } from "#core/look/frames";
import type { AssetType } from "#engine/Resources";
import type { BattleAction } from "#utils/BattleAction";
import type { PlayableReport } from "#utils/BattleReport";
import type { BattleSide, BattleUnit } from "#utils/BattleSide";
import { BattleUtil } from "#utils/BattleUtil";
import { AttackData } from "./AttackData";
import { flagPicture } from "./army/ArmyFlag";
import { buffRow } from "./army/ArmyPictures";
import { squadPictures } from "./army/Squad";
import {
	COUNTER_EFFECT,
	CRITICAL_EFFECT,
	FULL_MORALE_EFFECT,
	pictureName,
} from "./effects";
import { lookOf } from "./generals";

/** A file, as the resources take it. */
export type ReplayFile = readonly [path: string, type: AssetType];

const picture = (path: string): ReplayFile => [path, "picture"];
const atlas = (path: string): ReplayFile => [path, "atlas"];
export const effectFile = (name: string): ReplayFile =>
	atlas(MavoPath.BATTLE_EFFECT + name);

/** Soldiers, flag and gauge of an army. */
export function armyFiles(unit: BattleUnit, side: number): ReplayFile[] {
	// A general whom the table doesn't know has no look, and the army then goes without a flag
	// picture.
	const general = lookOf(unit);
	return [
		...squadPictures(unit.soldierId).map(atlas),
		...(general ? [picture(flagPicture(general, side))] : []),
		picture(frames.bar_green.path),
		picture(frames.bar_cinnabar.path),
	];
}

/** Everything that the replay of a report shows, by path. */
export function reportPictures(report: PlayableReport): Map<string, AssetType> {
	const actions = report.rounds.flatMap(({ objects }) => objects.flat());
	return new Map([
		picture(BattleUtil.getSingleBattleBgPath(report)),
		...sideFiles(report.atker, BattleSideEnum.LEFT),
		...sideFiles(report.defenser, BattleSideEnum.RIGHT),
		...[COUNTER_EFFECT, CRITICAL_EFFECT, FULL_MORALE_EFFECT].map(effectFile),
		...actions.flatMap(effectsOf).map(effectFile),
	]);
}

const sideFiles = ({ battleUnits }: BattleSide, side: number) =>
	[...battleUnits.values()].flatMap((unit) => {
		const bust = lookOf(unit)?.bust;
		return [...armyFiles(unit, side), ...(bust ? [picture(bust)] : [])];
	});

function effectsOf({ action, targets }: BattleAction): string[] {
	// The first target speaks for the whole action, here with its skill and below with the type of
	// its buff.
	if (action === BattleActionType.ACTION_TYPE_ATK)
		return new AttackData(targets[0].skillId).pictures;
	if (
		action !== BattleActionType.ACTION_TYPE_BUFF &&
		action !== BattleActionType.ACTION_TYPE_BUFF2
	)
		return [];
	// A buff without a picture adds nothing; an empty name would become the bare effect path.
	const loop = pictureName(buffRow(targets[0].type)?.iconClass);
	return loop ? [loop] : [];
}
