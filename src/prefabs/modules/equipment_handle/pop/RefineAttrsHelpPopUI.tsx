/*
 * Lists the attributes that refining can give, in a popup grid that starts empty; the cell
 * template is handed to the view as itemNode.
 */
import { colors } from "#core/look/colors";
import { Layout } from "#engine/Layout";
import { RichText } from "#engine/RichText";
import { NoteText } from "#look/texts";
import { Popup, Well } from "#look/windows";
import { RefineAttrsHelpPopUI } from "#modules/equipment/RefineAttrsHelpPopUI";

/**
 * Four of these with gaps take 4 * 212 + 3 * 10 = 878 of the 954 wide popup.
 */
const attribute = (
	<Well size={[212, 56]}>
		<RichText name="lb" fontSize={20} color={colors.title} />
	</Well>
);

export default (
	<RefineAttrsHelpPopUI name="RefineAttrsHelpPopUI" itemNode={attribute}>
		<Popup title="淬炼属性" width={954}>
			<NoteText text="每次淬炼随机获得以下属性中的一条" fontSize={20} />
			<Layout name="layout" direction="grid" columns={4} hug="both" gap={10} />
		</Popup>
	</RefineAttrsHelpPopUI>
);
