import { MavoPath } from "#config/MavoPath";
import { ELITE_FORCE_TRAIN_STATUS } from "#core/enum/CommandEnum";
import { app } from "#framework/app";
import type { eliteForceSoldier } from "#network/protocol/elite_troops";
import type { RecordOf } from "#network/protocol/ProtocolBase";
import type { EliteForceRow } from "#static_data/Tables";
import { CommandSkillData } from "./CommandSkillData";

/** An elite troop: as the table describes it, and as the server does once the role has it. */
export class CommandSoldierData {
	/** The role has it, or is unlocking it. */
	lockStatus = false;
	/** Who commands it, 0 for nobody. */
	generalId = 0;
	level = 1;
	trainStatus: number = ELITE_FORCE_TRAIN_STATUS.NONE;
	leaderAtk: number;
	leaderAtkDef: number;
	attackAtk: number;
	attackAtkDef: number;
	policyAtk: number;
	policyAtkDef: number;
	skillsArray: CommandSkillData[];

	constructor(readonly row: EliteForceRow) {
		this.leaderAtk = row.leaderAtkRate;
		this.leaderAtkDef = row.leaderDefRate;
		this.attackAtk = row.strengthAtkRate;
		this.attackAtkDef = row.strengthDefRate;
		this.policyAtk = row.intellectAtkRate;
		this.policyAtkDef = row.intellectDefRate;
		this.skillsArray = [0, 1, 2].map(
			(pos) => new CommandSkillData(row, pos, 0),
		);
	}

	get id(): number {
		return this.row.ident;
	}

	get name(): string {
		return this.row.name;
	}

	/** The soldier with whom its commander fights. */
	get soliderId(): number {
		return this.row.connectSoldier;
	}

	get soldierType(): number {
		return app.staticData.soldier.getItemById(this.soliderId)?.type ?? 0;
	}

	get soliderIcon(): string {
		const file = app.staticData.soldier.getSoldierFileNameById(this.soliderId);
		return `${MavoPath.IMAGES_SOLDIER_ICON}${file}_U`;
	}

	updateNetData(record: RecordOf<typeof eliteForceSoldier>): void {
		this.lockStatus = true;
		this.generalId = record.general_id;
		this.level = record.level;
		this.trainStatus = record.train_state;
		this.leaderAtk = record.leader_atk;
		this.leaderAtkDef = record.leader_atk_def;
		this.attackAtk = record.attack_atk;
		this.attackAtkDef = record.attack_atk_def;
		this.policyAtk = record.policy_atk;
		this.policyAtkDef = record.policy_atk_def;
		this.skillsArray = record.skill_list.map(
			({ pos, level }) => new CommandSkillData(this.row, pos, level),
		);
	}

	/** The skill a level higher; at its highest level, the skill itself. */
	getNextSkillInfo(skill: CommandSkillData): CommandSkillData {
		return skill.maxStatus
			? skill
			: new CommandSkillData(this.row, skill.pos, skill.skillLvl + 1);
	}
}
