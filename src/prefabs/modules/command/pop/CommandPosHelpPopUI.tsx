/*
 * Explains the places in a popup, with one row per entry of PLACE_LEVELS between the introduction
 * and a single confirm button.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { RowFrame } from "#core/look/RowFrame";
import { Seal } from "#core/look/Seal";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { LEFT } from "#look/places";
import { BodyText } from "#look/texts";
import { Popup } from "#look/windows";
import { CommandPosHelpPopView } from "#modules/command/troops/helpPopViews";
import { PLACE_LEVELS } from "#rules/troopRules";

/**
 * Only the index of an entry is used: it names the row and picks the numeral, so place0 gets the
 * first character. A seventh entry would get an empty seal, since charAt returns an empty string
 * past the end.
 */
export default (
	<CommandPosHelpPopView name="CommandPosHelpPopUI">
		<Popup title="#11015#">
			<BodyText text="#11016#" overflow="grow" size={[540, 0]} />
			<Layout name="places" direction="column" hug="both" gap={6}>
				{PLACE_LEVELS.map((_, i) => (
					<RowFrame name={`place${i}`} size={[480, 50]}>
						<Seal text={"一二三四五六".charAt(i)} size={[32, 32]} x={-208} />
						<RichText name="text" fontSize={21} anchor={LEFT} x={-176} />
						<Sprite
							name="lock"
							path="images/MenuIcon/locked"
							size={[28, 28]}
							x={210}
							opacity={150}
						/>
					</RowFrame>
				))}
			</Layout>
			<ConfirmRow name="buttons" single />
		</Popup>
	</CommandPosHelpPopView>
);
