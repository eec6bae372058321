import { AdjustNumNewView } from "#core/common/AdjustNumNewView";
import { Align } from "#engine/Align";
import { RichText } from "#engine/RichText";
import { GiltButton, PatinaButton } from "#look/buttons";
import { NumberField } from "#look/fields";
import { PopupWindow } from "#look/windows";

export default (
	<AdjustNumNewView name="adjust_num_new_ui">
		<PopupWindow title="#4144#" size={[640, 380]} closable={false}>
			<NumberField name="picker" size={[320, 48]} x={-50} y={40} />
			<PatinaButton name="max" text="#2071#" size={[100, 40]} x={170} y={40} />
			<RichText
				name="tip"
				fontSize={22}
				maxWidth={540}
				align="center"
				y={-30}
			/>
			<PatinaButton
				name="cancel"
				text="#3544#"
				x={140}
				with={[<Align bottom={28} />]}
			/>
			<GiltButton
				name="confirm"
				text="#3543#"
				x={-140}
				with={[<Align bottom={28} />]}
			/>
		</PopupWindow>
	</AdjustNumNewView>
);
