import { Cache } from "#cache/Cache";
import { RolePower } from "#cache/role/RolePower";

/** The state of a feature that adds to the power of the role's generals. */
export abstract class PowerCache extends Cache {
	/** Points, and a share. */
	forceValue = 0;
	forceRate = 0;

	protected setForce(value: number, rate: number): void {
		const { forceValue, forceRate } = this;
		this.forceValue = value;
		this.forceRate = rate;
		RolePower.instance.updatePower(forceValue, value);
		RolePower.instance.updatePower(forceRate, rate);
	}
}
