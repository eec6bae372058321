/*
 * Lays out a popup for setting how many soldiers a general may lead. A number field, a slider and
 * a maximum button stand side by side in one well as three ways to set the same figure, with the
 * general's head at the left and a confirm row at the bottom.
 */
import { GeneralHead } from "#core/common/GeneralHead";
import { ConfirmRow } from "#core/look/ConfirmRow";
import { SlideBar } from "#look/bars";
import { PatinaButton } from "#look/buttons";
import { NumberField } from "#look/fields";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Popup, Well } from "#look/windows";
import { GeneralSoldiersLockPopView } from "#modules/general/info/GeneralSoldiersLockPopView";

/**
 * The note under the well promises the player that picking the maximum means no limit, so its
 * wording has to change if that rule ever does.
 */
export default (
	<GeneralSoldiersLockPopView name="GeneralSoldiersLockPopUI">
		<Popup title="带兵上限" width={680}>
			<Well name="choice" size={[604, 168]}>
				<GeneralHead name="head" size={[98, 98]} x={-228} y={16}>
					<ValueText name="name" y={-70} room={130} />
				</GeneralHead>
				<NumberField name="picker" size={[230, 46]} x={-35} y={32} />
				<NoteText
					name="most"
					x={88}
					y={32}
					anchor={LEFT}
					fontSize={22}
					room={100}
				/>
				<PatinaButton
					name="btnMax"
					text="#2071#"
					size={[88, 40]}
					x={238}
					y={32}
				/>
				<SlideBar name="slider" size={[410, 60]} x={64} y={-38} />
			</Well>
			<NoteText
				text="出战时最多带领这么多士兵；选最大即不设上限"
				fontSize={20}
			/>
			<ConfirmRow name="buttons" />
		</Popup>
	</GeneralSoldiersLockPopView>
);
