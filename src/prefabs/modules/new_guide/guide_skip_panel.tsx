/*
 * Asks the player whether to be guided or to start alone. The window cannot be closed, so the
 * answer comes from the two buttons.
 */
import { ConfirmSide } from "#core/look/ConfirmSide";
import { Align } from "#engine/Align";
import { RichText } from "#engine/RichText";
import { GiltButton, PatinaButton } from "#look/buttons";
import { PopupWindow } from "#look/windows";
import { GuideSkipPanel } from "#modules/new_guide/GuideSkipPanel";
import { Adviser, Standing } from "./parts";

/**
 * `Standing` needs the window's own size to find its corner: here (-410, -190). The adviser's head
 * then rises 30 above the upper edge.
 */
const FRAME = [840, 400] as const;

export default (
	<GuideSkipPanel name="guide_skip_panel">
		<PopupWindow title="初入城中" size={FRAME} closable={false}>
			<Standing frame={FRAME} rim={10}>
				<Adviser picture={1} height={430} x={160} y={205} />
			</Standing>
			<RichText
				name="desc"
				fontSize={24}
				maxWidth={440}
				lineHeight={38}
				x={166}
				y={34}
			/>
			<PatinaButton
				name="btnSkip"
				text="自行起步"
				x={52}
				with={[<Align bottom={34} />]}
			/>
			<GiltButton
				name="btnGo"
				text="请君引路"
				x={280}
				with={[<Align bottom={34} />, <ConfirmSide beside="btnSkip" />]}
			/>
		</PopupWindow>
	</GuideSkipPanel>
);
