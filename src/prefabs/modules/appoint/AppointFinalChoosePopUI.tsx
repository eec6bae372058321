/*
 * Lays out the choice of a weapon to wish for, with a scrolling grid of heads at the left and the
 * details of a weapon at the right. The buttons for making and giving up the wish share one spot,
 * so they shouldn't show together.
 */
import { RecyclingList } from "#engine/RecyclingList";
import { CinnabarButton, GiltButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { Panel, PopupWindow } from "#look/windows";
import { AppointFinalChoosePopView } from "#modules/appoint/AppointFinalChoosePopView";
import head from "../general/com/GeneralWeaponHeadItem";
import { WeaponInfo } from "../general/weapon/weaponInfoBox";

/**
 * Four columns leave (462 - 20 - 24) / 4 = 104.5 for a head.
 */
export default (
	<AppointFinalChoosePopView name="AppointFinalChoosePopUI">
		<PopupWindow size={[1040, 640]}>
			<Panel name="heads" size={[470, 450]} x={-247} y={15}>
				<RecyclingList
					name="list"
					row={head}
					columns={4}
					gap={8}
					padding={10}
					size={[462, 442]}
				>
					<ScrollBar />
				</RecyclingList>
			</Panel>
			<WeaponInfo x={242} y={-25} />
			<GiltButton name="sup" text="许愿" x={-247} y={-258} />
			<CinnabarButton name="give_up" text="放弃心愿" x={-247} y={-258} />
		</PopupWindow>
	</AppointFinalChoosePopView>
);
