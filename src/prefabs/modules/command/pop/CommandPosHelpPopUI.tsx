import { RichText } from "#engine/RichText";
import { GiltButton } from "#look/buttons";
import { BodyText } from "#look/texts";
import { Popup } from "#look/windows";
import { CommandPosHelpPopView } from "#modules/command/troops/helpPopViews";

export default (
	<CommandPosHelpPopView name="CommandPosHelpPopUI">
		<Popup title="#11015#">
			<BodyText text="#11016#" overflow="grow" size={[540, 0]} />
			<RichText name="levels" fontSize={22} lineHeight={36} />
			<GiltButton name="btnOk" text="#8#" />
		</Popup>
	</CommandPosHelpPopView>
);
