import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { Frame } from "#core/look/Frame";
import { RedPoint } from "#core/look/RedPoint";
import { Group } from "#engine/Group";
import type { Fields, NodeProps } from "#engine/jsx-runtime";
import { Layout } from "#engine/Layout";
import { Bar } from "#look/bars";
import { PatinaButton } from "#look/buttons";
import { SectionTitle } from "#look/windows";
import { GeneralInfoUI } from "#modules/general/info/GeneralInfoUI";
import { AttrRow, AttrTile } from "./com/attrRows";

/**
 * Centre of the column beside the portrait. A row of 204 spans 40 to 244, which starts 10 after
 * the portrait's right edge at 30.
 */
const RIGHT = 142;
/**
 * For the four values below the portrait, in two columns at -124 and 124. Each pair spans -244 to
 * 244 with a gap of 8 in the middle.
 */
const WIDE = [240, 54] as const;
/**
 * Three of these with gaps of 16 fill the 488 of the button row.
 */
const BUTTON = [152, 56] as const;

/** Picture and values of the selected general, 520 × 602. */
export const GeneralInfo = (props: NodeProps & Fields<GeneralInfoUI>) => (
	<GeneralInfoUI
		name="nodeGeneralInfo"
		size={[520, 602]}
		{...props}
		with={[<Frame frame="panel" />]}
	>
		<SectionTitle title="#169#" size={[488, 34]} y={275} />
		<GeneralPortrait name="headNode" size={[274, 356]} x={-107} y={74}>
			<Layout
				name="offers"
				size={[84, 96]}
				x={-86}
				y={118}
				direction="column"
				gap={10}
			>
				<PatinaButton
					name="collectBtn"
					text="#6979#"
					size={[80, 40]}
					active={false}
				/>
				<PatinaButton
					name="decomposeBtn"
					text="解甲"
					size={[80, 40]}
					active={false}
				/>
			</Layout>
		</GeneralPortrait>
		<Group name="listLayout">
			<AttrRow name="0" size={[204, 40]} x={RIGHT} y={232} />
			<AttrRow name="1" size={[204, 40]} x={RIGHT} y={187} />
			<AttrTile name="2" picture="images/MenuIcon/banner" x={RIGHT} y={103} />
			<AttrTile name="3" picture="images/MenuIcon/attack" x={RIGHT} y={19} />
			<AttrTile name="4" picture="images/MenuIcon/book" x={RIGHT} y={-65} />
			<AttrRow name="5" size={WIDE} x={-124} y={-139} />
			<AttrRow name="6" size={WIDE} x={124} y={-139} leads />
			<AttrRow name="7" size={WIDE} x={124} y={-198} />
			<AttrRow name="8" size={WIDE} x={-124} y={-198} leads />
		</Group>
		<Bar name="exp" size={[204, 14]} x={RIGHT} y={155} />
		<Layout name="buttons" size={[488, 56]} y={-260} gap={16} align="center">
			<PatinaButton name="btnShare" text="#53#" size={BUTTON} />
			<PatinaButton name="btInfo" text="#542#" size={BUTTON}>
				<RedPoint name="red_point" x={70} y={24} active={false} />
			</PatinaButton>
			<PatinaButton name="insightBtn" text="顿悟" size={BUTTON} />
		</Layout>
	</GeneralInfoUI>
);
