import { MavoPath } from "#config/MavoPath";
import { CommonConfig } from "#core/config/CommonConfig";
import { ELITE_FORCE_TRAIN_STATUS } from "#core/enum/CommandEnum";
import { clock } from "#engine/clock";
import { app } from "#framework/app";
import type { eliteForceSoldier } from "#network/protocol/elite_troops";
import type { RecordOf } from "#network/protocol/ProtocolBase";
import { SKILL_SLOTS, skillIdOf, UNLOCK_SECONDS } from "#rules/troopRules";
import type { EliteForceLvUpRow, EliteForceRow } from "#static_data/Tables";
import { CommandSkillData } from "./CommandSkillData";

/** An elite troop: as the table describes it, and as the server does once the role has it. */
export class CommandSoldierData {
	/** The role has it, or is unlocking it. */
	lockStatus = false;
	/** Who commands it, 0 for nobody. */
	generalId = 0;
	level = 1;
	trainStatus: number = ELITE_FORCE_TRAIN_STATUS.NONE;
	/** The server time at which the running unlock or level-up ends; 0 when none runs. */
	upgradeCD = 0;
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
		this.skillsArray = SKILL_SLOTS.map(
			({ first }, pos) =>
				new CommandSkillData(row, pos, 0, skillIdOf(row, pos, first)),
		);
	}

	get id(): number {
		return this.row.ident;
	}

	get name(): string {
		return this.row.name;
	}

	get desc(): string {
		return this.row.Content[0]?.content ?? "";
	}

	/** The step from its level to the next. */
	get nextStep(): EliteForceLvUpRow | undefined {
		return app.staticData.eliteForceLvUp.lvMap.get(this.id)?.get(this.level);
	}

	get isUnlocking(): boolean {
		return this.trainStatus === ELITE_FORCE_TRAIN_STATUS.UNLOCK;
	}

	/** Seconds until its unlock or level-up ends. */
	get timeLeft(): number {
		return Math.max(0, this.upgradeCD - clock.serverUTCTime);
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
		this.resetUpgradeCD(record.add_up_time);
		// Without them, the table's stay.
		if (record.attack_atk) {
			this.leaderAtk = record.leader_atk;
			this.leaderAtkDef = record.leader_atk_def;
			this.attackAtk = record.attack_atk;
			this.attackAtkDef = record.attack_atk_def;
			this.policyAtk = record.policy_atk;
			this.policyAtkDef = record.policy_atk_def;
		}
		this.skillsArray = record.skill_list.map(
			({ pos, level }) => new CommandSkillData(this.row, pos, level),
		);
	}

	upgradeSkillLevel(level: number, pos: number): void {
		this.skillsArray = this.skillsArray.map((skill) =>
			skill.pos === pos ? new CommandSkillData(this.row, pos, level) : skill,
		);
	}

	/** Counts the new level when the time is up, without waiting for the server's next list. */
	finishTraining(): void {
		if (!this.upgradeCD || this.timeLeft > 0) return;
		this.level++;
		this.upgradeCD = 0;
		this.trainStatus = ELITE_FORCE_TRAIN_STATUS.NONE;
	}

	/** The skill a level higher; at its highest level, the skill itself. */
	getNextSkillInfo(skill: CommandSkillData): CommandSkillData {
		return skill.maxStatus
			? skill
			: new CommandSkillData(this.row, skill.pos, skill.skillLvl + 1);
	}

	private resetUpgradeCD(secondsDone: number): void {
		const seconds = this.isUnlocking
			? UNLOCK_SECONDS
			: CommonConfig.MINUTE * (this.nextStep?.needTime ?? 0);
		const isIdle = this.trainStatus === ELITE_FORCE_TRAIN_STATUS.NONE;
		this.upgradeCD = isIdle ? 0 : clock.serverUTCTime + seconds - secondsDone;
	}
}
