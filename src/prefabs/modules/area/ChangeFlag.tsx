/*
 * Lays out the popup for changing the text on a city's flag, with a preview of the city on the
 * left and the input with its confirm row on the right and below.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Sprite } from "#engine/Sprite";
import { EditField } from "#look/fields";
import { Landscape } from "#look/painting";
import { BodyText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { ChangeFlag } from "#modules/area/ChangeFlag";
import { FLAG_LENGTH } from "#rules/areaRules";
import { CityFlag } from "../common/lordCity";

/**
 * FLAG_LENGTH feeds both the hint and the field's maxLength, so the limit the player reads is the
 * one the field is given. The city is anchored at its foot, 10 above the scene's lower edge at
 * -100.
 */
export default (
	<ChangeFlag name="ChangeFlag">
		<PopupWindow size={[640, 400]}>
			<Landscape
				name="scene"
				path="images/MapBg/land221"
				size={[260, 200]}
				x={-152}
				y={18}
			>
				<Sprite name="city" anchor={[0.5, 0]} y={-90} x={22} />
				<CityFlag size={64} x={-76} y={22} />
			</Landscape>
			<BodyText text={`旗上题字，至多${FLAG_LENGTH}个字`} x={144} y={52} />
			<EditField
				name="edit"
				maxLength={FLAG_LENGTH}
				align="center"
				size={[260, 48]}
				x={144}
				y={-6}
			/>
			<ConfirmRow name="buttons" y={-132} />
		</PopupWindow>
	</ChangeFlag>
);
