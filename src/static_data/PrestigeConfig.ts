import { app } from "#framework/app";
import { sum } from "#utils/sum";
import { TableReader } from "./TableReader";
import type { GeneralRow, PrestigeCfgRow } from "./Tables";

/** A general who joins the role once its official rank is high enough. */
export interface PrestigeGeneral {
	/** The rank that brings him; the server knows him by it. */
	readonly ident: number;
	readonly generalId: number;
	readonly isReach: boolean;
	readonly generalInfo: GeneralRow | undefined;
	readonly officerName: string;
}

/** Official ranks. Each spans `needExp` of the experience that prestige brings. */
export class PrestigeConfig extends TableReader<PrestigeCfgRow> {
	/** All ranks, lowest first. */
	readonly official = this.rows;
	/** Experience at which each rank begins. */
	private readonly starts = this.official.map((_, index) =>
		sum(this.official.slice(0, index), ({ needExp }) => needExp),
	);

	getOfficerByExp(exp: number): PrestigeCfgRow | undefined {
		return this.official[this.indexOf(exp)];
	}

	/** Rank of a lord of whom only the prestige is known. */
	getOfficerByPrestige(prestige: number): PrestigeCfgRow | undefined {
		return this.getOfficerByExp(prestige);
	}

	isMax(exp: number): boolean {
		return this.indexOf(exp) === this.official.length - 1;
	}

	/** What was gained since the present rank was reached. */
	getCurrentLevelExp(exp: number): number {
		return exp - (this.starts[this.indexOf(exp)] ?? 0);
	}

	/** How many generals the role may have. */
	getRecruitNumByExp(exp: number): number {
		return this.getOfficerByExp(exp)?.recruitNum ?? 0;
	}

	/** All generals that ranks bring to the role's country. */
	getAvailableGeneralByExp(exp: number): PrestigeGeneral[] {
		const reached = this.indexOf(exp);
		return this.official.flatMap((rank, index) =>
			(rank.Recruit ?? [])
				.filter(({ countryType }) => countryType === app.role.countryId)
				.map(({ generalId }) => ({
					ident: rank.ident,
					generalId,
					isReach: index <= reached,
					generalInfo: app.staticData.general.getGeneralById(generalId),
					officerName: rank.name,
				})),
		);
	}

	/** The officer rank that the role holds. */
	get ownOfficer(): PrestigeCfgRow | undefined {
		return this.getOfficerByExp(app.role.prestigeInfo?.exp ?? 0);
	}

	/** Share that the role's own rank adds to its fight power. */
	getOfficerForceRate(): number {
		return this.ownOfficer?.atkDamageRate ?? 0;
	}

	private indexOf(exp: number): number {
		return this.starts.findLastIndex((start) => start <= exp);
	}
}
