import { VT_IOS } from "./VT_IOS";

/** The first outside operator's ZF edition. */
export class VTZF_IOS extends VT_IOS {
	protected override readonly checkValues = { platform: 1 };

	constructor() {
		super({
			flag: "vantrix,ios",
			listAgent: "vantrix",
			payAgent: "vantrix",
			paytype: "vtvtdiospay",
			check: "/mobileapi/vtcheck",
		});
	}
}
