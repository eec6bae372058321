import { ConfirmSide } from "#core/look/ConfirmSide";
import { Align } from "#engine/Align";
import { RichText } from "#engine/RichText";
import { GiltButton, PatinaButton } from "#look/buttons";
import { PopupWindow } from "#look/windows";
import { GuideSkipPanel } from "#modules/new_guide/GuideSkipPanel";
import { Adviser } from "./parts";

export default (
	<GuideSkipPanel name="guide_skip_panel">
		<PopupWindow title="初入城中" size={[760, 400]} closable={false}>
			<Adviser picture={1} height={430} x={-248} y={20} />
			<RichText
				name="desc"
				fontSize={24}
				maxWidth={440}
				lineHeight={38}
				x={124}
				y={34}
			/>
			<PatinaButton
				name="btnSkip"
				text="自行起步"
				x={10}
				with={[<Align bottom={34} />]}
			/>
			<GiltButton
				name="btnGo"
				text="请君引路"
				x={238}
				with={[<Align bottom={34} />, <ConfirmSide beside="btnSkip" />]}
			/>
		</PopupWindow>
	</GuideSkipPanel>
);
