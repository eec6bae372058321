/*
 * Lays out the naming popup: the child's portrait and name, a field with a button for a random
 * name, the cost and the confirming buttons.
 */
import { GoodsLine } from "#core/common/GoodsLine";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { PortraitCell } from "#core/look/PortraitCell";
import { Group } from "#engine/Group";
import { PatinaButton } from "#look/buttons";
import { EditField } from "#look/fields";
import { NoteText, ValueText } from "#look/texts";
import { Popup } from "#look/windows";
import { ChildChangeNameView } from "#modules/child/ChildChangeNameView";
import { LONGEST_CHILD_NAME } from "#rules/childRules";

/**
 * The length limit comes from the child rules, so field and rules cannot drift apart. The field
 * covers -240 to 100 and the random button 120 to 240, filling the group's 480 exactly.
 */
export default (
	<ChildChangeNameView name="ChildChangeNameUI">
		<Popup title="取名">
			<Group name="child" size={[564, 150]}>
				<PortraitCell name="icon" size={[112, 112]} y={19} />
				<ValueText name="name" y={-60} />
			</Group>
			<Group size={[480, 56]}>
				<EditField
					name="field"
					size={[340, 56]}
					x={-70}
					maxLength={LONGEST_CHILD_NAME}
					placeholder="孩子的名字"
				/>
				<PatinaButton name="btnRandom" text="随机" size={[120, 56]} x={180} />
			</Group>
			<NoteText name="free" fontSize={20} />
			<GoodsLine name="price" />
			<ConfirmRow name="buttons" />
		</Popup>
	</ChildChangeNameView>
);
