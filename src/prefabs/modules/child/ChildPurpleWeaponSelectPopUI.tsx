/*
 * Lets the player pick a skill and a weapon in one popup, each from its own `PickList`, and
 * confirm both with a single button. The two lists share the row size and the icon, and differ in
 * the row component and in the weapon's extra line.
 */
import { ItemCell } from "#core/look/ItemCell";
import { PickList } from "#core/look/PickList";
import { RowFrame } from "#core/look/RowFrame";
import { GiltButton, HelpButton } from "#look/buttons";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Popup, SectionTitle } from "#look/windows";
import {
	ChildPurpleSkillItem,
	ChildPurpleWeaponItem,
	ChildPurpleWeaponSelectPopView,
} from "#modules/child/purple/ChildPurpleWeaponSelectPopView";

/**
 * Has to hold three columns of `ROW` and two gaps of 6: 3 * 303 + 2 * 6 = 921, so 3 are to spare.
 */
const WIDTH = 924;
const ROW = [303, 78] as const;

/**
 * Both row templates use this icon, so changing its place here keeps the two lists aligned.
 */
const Icon = () => (
	<ItemCell name="icon" size={[64, 64]} x={-111} quality={6} />
);

/**
 * The name may take 166 from x = -68, ending at 98, so that it stays clear of the info button
 * centred at 122.
 */
const skill = (
	<ChildPurpleSkillItem size={ROW} with={[<RowFrame />]}>
		<Icon />
		<ValueText name="name" x={-68} anchor={LEFT} room={166} />
		<HelpButton name="btnInfo" x={122} />
	</ChildPurpleSkillItem>
);

/**
 * Same columns as the skill row, but the name moves up by 14 to make room for the hero below it.
 */
const weapon = (
	<ChildPurpleWeaponItem size={ROW} with={[<RowFrame />]}>
		<Icon />
		<ValueText name="name" x={-68} y={14} anchor={LEFT} room={166} />
		<NoteText name="hero" x={-68} y={-15} anchor={LEFT} />
		<HelpButton name="btnInfo" x={122} />
	</ChildPurpleWeaponItem>
);

export default (
	<ChildPurpleWeaponSelectPopView name="ChildPurpleWeaponSelectPopUI">
		<Popup title="技能与专属" width={1000}>
			<SectionTitle title="技能" size={[WIDTH, 34]} />
			<PickList
				name="skills"
				size={[WIDTH, 78]}
				columns={3}
				gap={6}
				row={skill}
			/>
			<SectionTitle title="专属武器" size={[WIDTH, 34]} />
			<PickList
				name="weapons"
				size={[WIDTH, 78]}
				columns={3}
				gap={6}
				row={weapon}
			/>
			<GiltButton name="btnChoose" />
		</Popup>
	</ChildPurpleWeaponSelectPopView>
);
