/*
 * Builds the rename pop-up: a name field with a button for a random name, a tip about the cost,
 * and the confirm buttons.
 */
import { ConfirmRow } from "#core/look/ConfirmRow";
import { Layout } from "#engine/Layout";
import { PatinaButton } from "#look/buttons";
import { EditField } from "#look/fields";
import { NoteText } from "#look/texts";
import { Popup } from "#look/windows";
import { RoleChangeNameView } from "#modules/role_attr/RoleChangeNameView";

/**
 * Both tips are in the tree, one for a free first change and one for a paid one, so the view has
 * to choose between them.
 */
export default (
	<RoleChangeNameView name="role_change_name_ui">
		<Popup title="改名" gap={22}>
			<Layout name="form" hug="both" gap={20}>
				<EditField
					name="name"
					size={[340, 56]}
					maxLength={12}
					placeholder="新的名号"
				/>
				<PatinaButton name="btn_rand_name" text="随机" size={[120, 56]} />
			</Layout>
			<NoteText
				name="first_tip"
				text="首次改名免费，改名后需重新登录"
				fontSize={20}
			/>
			<NoteText
				name="cost_tip"
				text="改名需花费元宝，改名后需重新登录"
				fontSize={20}
			/>
			<ConfirmRow name="buttons" />
		</Popup>
	</RoleChangeNameView>
);
