import { MavoPath } from "#config/MavoPath";
import { app } from "#framework/app";
import type { CostInfoData } from "#utils/CostInfoData";
import { describeRewards } from "#utils/describeRewards";
import { fileNameOf } from "#utils/fileNameOf";

/** Boss pictures are numbered from here, by the number in the name of the boss's icon. */
const FIRST_PICTURE = 6021;

export function bossPicture({ icon }: { icon: string }): string {
	const number = Number.parseInt(fileNameOf(icon).split("_")[1] ?? "", 10);
	return `${MavoPath.IMAGES_UI}modules/knight_tower/bz${FIRST_PICTURE + number}_ui02`;
}

/** What the chosen boss drops at the chosen difficulty. */
export function bossDrops(): CostInfoData[] {
	const { ident, chaos_level } = app.role.knightTower.teamNumInfo;
	return describeRewards(
		app.staticData.knightTower.getTroopByIdLevel(ident, chaos_level)?.Reward ??
			[],
	);
}
