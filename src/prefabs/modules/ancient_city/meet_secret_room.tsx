/*
 * Lays out the offer to repair the secret room: its picture, a fixed text, a line that is filled
 * in by name, and a button each for skipping and paying.
 */
import { PayButton } from "#core/common/PayButton";
import { ConfirmSide } from "#core/look/ConfirmSide";
import { colors } from "#core/look/colors";
import { RichText } from "#engine/RichText";
import { PatinaButton } from "#look/buttons";
import { BodyText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { MeetSecretRoom } from "#modules/ancient_city/MeetSecretRoom";
import { SecretRoom } from "./parts";

/**
 * The size given here goes to the shared picture, which has none by default. ConfirmSide refers to
 * btn_skip by name, so the two must be renamed together.
 */
export default (
	<MeetSecretRoom name="meet_secret_room">
		<PopupWindow title="#4665#" size={[640, 600]}>
			<SecretRoom size={[564, 290]} y={70} />
			<BodyText text="#4659#" y={-102} />
			<RichText name="tip" fontSize={20} color={colors.quiet} y={-134} />
			<PatinaButton name="btn_skip" text="#4735#" x={-140} y={-234} />
			<PayButton
				name="btn_repair"
				text="#4666#"
				x={140}
				y={-234}
				with={[<ConfirmSide beside="btn_skip" />]}
			/>
		</PopupWindow>
	</MeetSecretRoom>
);
