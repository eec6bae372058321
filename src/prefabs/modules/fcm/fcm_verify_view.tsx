/*
 * Asks for a name and an identity number in a window that has no close button. The form and help
 * groups fill the same window; help starts inactive, so the form is what shows first.
 */
import { ConfirmSide } from "#core/look/ConfirmSide";
import { Group } from "#engine/Group";
import { GiltButton, PatinaButton } from "#look/buttons";
import { LEFT } from "#look/places";
import { BodyText, NoteText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { FcmVerifyView } from "#modules/fcm/FcmVerifyView";
import { NamedField } from "../login/parts";

/**
 * Title and value pairs. The order gives the names spTips1 to spTips3 and the heights 70, 20 and
 * -30.
 */
const contacts = [
	["#24000#", "#24001#"],
	["#24002#", "#24003#"],
	["#24004#", "#24005#"],
];

/**
 * The tips text starts inactive because it shares its place with btnConfirm. ConfirmSide refers to
 * btnHelp by name, so renaming that button means changing both.
 */
export default (
	<FcmVerifyView name="fcm_verify_view">
		<PopupWindow size={[760, 500]} closable={false}>
			<Group name="form">
				<BodyText
					text="#50301#"
					size={[620, 64]}
					overflow="grow"
					lineHeight={34}
					y={120}
				/>
				<NamedField
					name="name"
					label="#50302#"
					placeholder="#50313#"
					maxLength={30}
					size={[320, 52]}
					y={42}
				/>
				<NamedField
					name="idNumber"
					label="#50303#"
					placeholder="#50314#"
					maxLength={18}
					size={[320, 52]}
					y={-26}
				/>
				<NoteText name="tips" fontSize={22} x={140} y={-168} active={false} />
				<PatinaButton name="btnHelp" text="联系客服" x={-140} y={-168} />
				<GiltButton
					name="btnConfirm"
					text="#50311#"
					x={140}
					y={-168}
					with={[<ConfirmSide beside="btnHelp" />]}
				/>
			</Group>
			<Group name="help" active={false}>
				<BodyText text="#24006#" fontSize={26} y={130} />
				{contacts.map(([title, value], i) => (
					<Group name={`spTips${i + 1}`} y={70 - i * 50}>
						<NoteText text={title} fontSize={20} anchor={LEFT} x={-250} />
						<BodyText name="value" text={value} anchor={LEFT} x={-120} />
					</Group>
				))}
				<GiltButton name="btnOK" text="#8#" y={-168} />
			</Group>
		</PopupWindow>
	</FcmVerifyView>
);
