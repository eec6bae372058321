/*
 * Lays out the dialog for naming a new role, with a field, a button for a random name, a warning
 * and the button that enters the game. The default export is a finished element, not a component;
 * new_role.tsx hands it to its view as _nameDialog.
 */
import { colors } from "#core/look/colors";
import { Align } from "#engine/Align";
import { InputBlocker } from "#engine/InputBlocker";
import { GiltButton, PatinaButton, RoundButton } from "#look/buttons";
import { EditField } from "#look/fields";
import { fill } from "#look/places";
import { NoteText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { CountryShowView } from "#modules/new_role/CountryShowView";

/** The server's field has no room for more Chinese characters. */
const LONGEST_NAME = 12;

/**
 * Field and random button form one centred row: the field spans -232 to 108, the button 123 to
 * 233. Changing one width means moving both.
 */
export default (
	<CountryShowView name="country_show" with={[<InputBlocker />, fill]}>
		<PopupWindow title="青史留名" size={[600, 380]} closable={false}>
			<EditField
				name="role_name_txt"
				size={[340, 56]}
				x={-62}
				y={50}
				maxLength={LONGEST_NAME}
			/>
			<PatinaButton
				name="rand_name_btn"
				text="随机"
				size={[110, 56]}
				x={178}
				y={50}
			/>
			<NoteText
				name="name_dup_txt"
				text="该名字已被使用"
				color={colors.shortage}
				x={-62}
				y={4}
			/>
			<NoteText
				name="label"
				fontSize={20}
				size={[480, 30]}
				overflow="grow"
				align="center"
				y={-50}
			/>
			<GiltButton
				name="enter_game_btn"
				text="进入游戏"
				with={[<Align bottom={30} middleX={0} />]}
			/>
			<RoundButton
				name="close_btn"
				frame="round_close"
				with={[<Align top={12} right={12} />]}
			/>
		</PopupWindow>
	</CountryShowView>
);
