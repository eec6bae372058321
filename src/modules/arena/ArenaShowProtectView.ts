/*
 * Writes three tips about protection from the role's level and nobility. One draw method fills
 * them all, and it runs again when a level or the office changes. The texts come from the static
 * data by id, with the values put in as coloured rich text.
 */
import { EventEnum } from "#core/enum/EventEnum";
import { colors } from "#core/look/colors";
import { PopView } from "#core/view/PopView";
import { followLevels, listen } from "#core/view/subscriptions";
import { RichText } from "#engine/RichText";
import { app } from "#framework/app";
import { nobilityName, protectPercent } from "#modules/protect/nobility";
import { Formula } from "#rules/Formula";
import { langById } from "#static_data/lang";
import { StringUtil } from "#utils/StringUtil";

/** Tells what the role's level and nobility spare it in fights between players. */
export class ArenaShowProtectView extends PopView {
	override onLoad(): void {
		followLevels(this, () => this.draw());
		listen(this, EventEnum.OFFICER_UPDATE, () => this.draw());
	}

	private draw(): void {
		const { level, protect } = app.role;
		const nobility = protect.protectInfo?.level;
		const write = (
			name: string,
			id: number,
			...values: (string | number)[]
		) => {
			this.node.part(`bg/${name}`, RichText).text = langById(
				id,
				...values.map((value) => StringUtil.rich(String(value), colors.gain)),
			);
		};
		write("tips1", 20018, level);
		// While the nobility is unknown, the tip names the role's own office, or nothing if there
		// is none. Otherwise it shows the last digit plus one: 23 gives 3 + 1 = 4.
		if (nobility === undefined)
			write(
				"tips2",
				20050,
				app.staticData.prestigeConfig.ownOfficer?.name ?? "",
			);
		else write("tips2", 20019, (nobility % 10) + 1, nobilityName(nobility));
		// Written in both cases, so protectPercent must accept an undefined nobility.
		write(
			"tips3",
			20020,
			Formula.getBlessLevel(level),
			protectPercent(level, nobility),
		);
	}
}
