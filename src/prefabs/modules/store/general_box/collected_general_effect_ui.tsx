/*
 * Lays out the window for a newly gained skin: portrait on the left, and name, description,
 * attribute grid and single confirm button in one column centred on x 168.
 */
import { GeneralPortrait } from "#core/common/GeneralPortrait";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Layout } from "#engine/Layout";
import { ListText, PartTitle } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { CollectedGeneralEffectView } from "#modules/general/info/CollectedGeneralEffectView";
import { AttrRow } from "../../general/com/attrRows";

/**
 * The grid has two columns, so the order 0, 3, 1, 4, 2, 5 puts rows 0 to 2 down the left and 3 to
 * 5 down the right when cells fill row by row. Two cells of 198 and a gap of 8 make the 404 width;
 * three of 44 and two gaps make the 148 height.
 */
export default (
	<CollectedGeneralEffectView name="collected_general_effect_ui">
		<PopupWindow title="获得皮肤" size={[820, 556]}>
			<GeneralPortrait name="portrait" x={-216} y={-24} />
			<PartTitle name="name" x={168} y={166} fontSize={34} room={400} />
			<ListText
				name="content"
				size={[404, 110]}
				x={168}
				y={130}
				anchor={[0.5, 1]}
				overflow="grow"
				align="left"
				valign="top"
			/>
			<Layout
				name="effects"
				size={[404, 148]}
				x={168}
				y={-66}
				direction="grid"
				columns={2}
				gap={[8, 8]}
			>
				{[0, 3, 1, 4, 2, 5].map((i) => (
					<AttrRow name={String(i)} size={[198, 44]} />
				))}
			</Layout>
			<ConfirmRow name="buttons" single x={168} y={-205} />
		</PopupWindow>
	</CollectedGeneralEffectView>
);
