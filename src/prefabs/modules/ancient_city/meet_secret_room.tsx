import { PayButton } from "#core/common/PayButton";
import { ConfirmSide } from "#core/look/ConfirmSide";
import { colors } from "#core/look/colors";
import { RichText } from "#engine/RichText";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { Landscape } from "#look/painting";
import { BodyText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { MeetSecretRoom } from "#modules/ancient_city/MeetSecretRoom";

/** What the night of the landscape does to colours. */
const MOONLIGHT = "#93a3cf";

export default (
	<MeetSecretRoom name="meet_secret_room">
		<PopupWindow title="#4665#" size={[640, 540]}>
			<Landscape path="images/MapBg/land431" size={[564, 230]} y={70}>
				<Sprite
					path="images/AncientCity/treasure"
					color={MOONLIGHT}
					scale={0.65}
				/>
			</Landscape>
			<BodyText text="#4659#" y={-72} />
			<RichText name="tip" fontSize={20} color={colors.quiet} y={-104} />
			<PatinaButton name="btn_skip" text="#4735#" x={-140} y={-204} />
			<PayButton
				name="btn_repair"
				text="#4666#"
				x={140}
				y={-204}
				with={[<ConfirmSide beside="btn_skip" />]}
			/>
		</PopupWindow>
	</MeetSecretRoom>
);
