import {
	CampaignSoldierSkillEnum,
	CampaignTypeEnum,
} from "#core/enum/CampaignEnum";
import { COUNTRY_TYPE } from "#core/enum/TypeEnum";
import { app } from "#framework/app";
import { TableReader } from "./TableReader";
import type { CampaignCfgRow, List, MapFile } from "./Tables";

type Exhibition = CampaignCfgRow["Exhibitions"][number]["Exhibition"][number];
type Achievement = CampaignCfgRow["Achievement"][number];

/** A campaign and its map. */
export interface CampaignData extends CampaignCfgRow {
	/** Names the map's file below "instance/". */
	readonly map: MapFile | undefined;
}

const EXHIBITED_SKILL = 0;
const EXHIBITED_SOLDIER = 1;

/** The tree of campaigns: the main line, its hard versions and what leads aside. */
export class CampaignJson extends TableReader<CampaignCfgRow> {
	/** By id. */
	readonly campaigns: ReadonlyMap<number, CampaignData> = new Map(
		this.rows.map((row) => [
			row.ident,
			{ ...row, map: app.staticData.mapCfg.data.Campaign?.[0]?.Map[row.mapId] },
		]),
	);
	private readonly all = [...this.campaigns.values()];
	/** By map id. */
	readonly campaignsMap: ReadonlyMap<number, CampaignData> = new Map(
		this.all.map((row) => [row.mapId, row]),
	);
	readonly firstCampaign = this.all.findLast(
		(row) => row.type === CampaignTypeEnum.NORMAL && row.parentId === 0,
	);

	getById(id: number): CampaignData | undefined {
		return this.campaigns.get(id);
	}

	/** Whether a campaign of that kind follows this one. */
	isLastCampaign(parentId: number, type: number): boolean {
		return this.all.some(
			(row) => row.parentId === parentId && row.type === type,
		);
	}

	/** The side campaign that an object of a map leads to. */
	getCampaignByBindObjectId(objectId: number): CampaignData | undefined {
		return this.all.find((row) => row.bindObjectId === objectId);
	}

	getPreCampagin(id: number): CampaignData | undefined {
		const row = this.campaigns.get(id);
		const parent = row && this.campaigns.get(row.parentId);
		if (row?.type !== CampaignTypeEnum.HARD) return parent;
		return parent && this.hardVersions(parent.parentId)[0];
	}

	/** What follows on the main line, for the role's country. */
	getNextCampagins(id: number): CampaignData[] {
		return this.all.filter(
			(row) =>
				row.parentId === id &&
				row.type !== CampaignTypeEnum.HARD &&
				isOpen(row),
		);
	}

	getNextHardCampagins(id: number): CampaignData[] {
		const row = this.campaigns.get(id);
		if (row?.type !== CampaignTypeEnum.HARD) return [];
		return this.getNextCampagins(row.parentId).flatMap((next) =>
			this.hardVersions(next.ident).filter(isOpen),
		);
	}

	/** What the campaign shows to those who win it. */
	getCampaignIsHaveSoldierOrSkill(id: number): CampaignSoldierSkillEnum {
		const { NONE, SOLDIER, SKILL, BOTH } = CampaignSoldierSkillEnum;
		const soldiers = this.getCampaignSoldierOrSkillInfo(id).length > 0;
		const skills = this.getCampaignSoldierOrSkillInfo(id, false).length > 0;
		if (soldiers && skills) return BOTH;
		if (soldiers) return SOLDIER;
		return skills ? SKILL : NONE;
	}

	getCampaignSoldierOrSkillInfo(id: number, soldiers = true): Exhibition[] {
		const type = soldiers ? EXHIBITED_SOLDIER : EXHIBITED_SKILL;
		const shown = this.campaigns.get(id)?.Exhibitions[0]?.Exhibition ?? [];
		return shown.filter((entry) => entry.type === type);
	}

	getCampaignMapNameById(id: number): string | undefined {
		return this.campaigns.get(id)?.map?.file || undefined;
	}

	getCampaignChallengeById(id: number): Achievement["Challenge"] | undefined {
		return this.achievement(id)?.Challenge;
	}

	getCampaignRewardById(id: number): Achievement["Reward"] | undefined {
		return this.achievement(id)?.Reward;
	}

	getCampaignRecordById(id: number): Achievement["Record"] | undefined {
		return this.achievement(id)?.Record;
	}

	/** The eight-troops front of a level. */
	getShibingByLevel(level: number): CampaignData | undefined {
		return this.all.find(
			(row) => row.type === CampaignTypeEnum.SHI_BING && row.level === level,
		);
	}

	private achievement(id: number): Achievement | undefined {
		return this.campaigns.get(id)?.Achievement[0];
	}

	/** The hard campaigns that belong to a normal one. */
	hardVersions(parentId: number): List<CampaignData> {
		return this.all.filter(
			(row) => row.type === CampaignTypeEnum.HARD && row.parentId === parentId,
		);
	}
}

function isOpen({ countryType }: CampaignCfgRow): boolean {
	return (
		!countryType ||
		countryType === COUNTRY_TYPE.NEUTRAL ||
		countryType === app.role.countryId
	);
}
