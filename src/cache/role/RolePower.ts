import { app } from "#framework/app";
import { countdowns } from "#framework/countdowns";
import { Instance } from "#framework/Instance";
import { scheduler } from "#framework/scheduler";
import { Formula } from "#rules/Formula";

const SPACING = "computeTotalPower";

/** Takes the total fight power, once it has been worked out. */
type PowerJob = (power: number) => void;

/** Works the role's total fight power out after a change, at most once a second, for the job that came last. */
export class RolePower {
	static get instance(): RolePower {
		return Instance(RolePower);
	}

	private job: PowerJob | null = null;
	/** More has come since the log-in than the total counts. */
	private isPartial = false;
	private readonly _interval = 1;

	/** The job takes the place of one that still waits. */
	addJob(job: PowerJob): void {
		this.job = job;
	}

	computeTotalPower(): void {
		this.addJob((power) => {
			if (isArmyKnown()) app.role.requestChangeFightForce(power);
			else this.computeTotalPower();
		});
	}

	/** Works it out again because data have come late: the player has neither gained nor lost anything. */
	complete(): void {
		this.isPartial = true;
	}

	/** Works it out again when something that adds to it has changed. What comes first waits for all the rest. */
	updatePower(before: number, now: number): void {
		if (before > 0 && before !== now) this.computeTotalPower();
	}

	/** Called at every frame. */
	readonly run = (): void => {
		const isDue = this.job || (this.isPartial && isKnown());
		if (!isDue || countdowns.getCDTime(SPACING) > 0) return;
		countdowns.setCD(SPACING, this._interval);
		scheduler.afterFrames(1, () => {
			const { job } = this;
			this.job = null;
			// Added up only now: the last contributor may have come within this frame.
			const power = totalPower();
			if (this.isPartial && isKnown()) {
				this.isPartial = false;
				app.role.correctFightForce(power);
			}
			job?.(power);
		});
	};
}

const isKnown = () => app.role.canComputeFight() && isArmyKnown();

/** Generals whose records are still to come count for nothing in the total. */
function isArmyKnown(): boolean {
	const { formation, general } = app.role;
	const army = formation.getDefaultFormation()?.generals.values() ?? [];
	return (
		formation.formationList.size > 0 &&
		(general.isLoadAllGeneral ||
			[...army].every((id) => !id || general.getGeneralById(id)))
	);
}

function totalPower(): number {
	const { role } = app;
	if (!role.canComputeFight()) return 0;
	const formation = role.formation.getDefaultFormation();
	let power = 0;
	for (const id of formation?.generals.values() ?? [])
		power += Formula.computeGeneralPower(id);
	return power;
}
