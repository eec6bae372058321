/*
 * Builds a popup about one hero: portrait, flag, name and three facts on the left, a three by
 * three formation on the right, and two buttons below. The slots come from `FormationSlot` and are
 * told apart by numbered names.
 */
import { Avatar } from "#core/common/Avatar";
import { CountryFlag } from "#core/common/CountryFlag";
import { NameLabel } from "#core/common/NameLabel";
import { ConfirmSide } from "#core/look/ConfirmSide";
import { GiltButton, PatinaButton } from "#look/buttons";
import { SunkFact } from "#look/facts";
import { PopupWindow } from "#look/windows";
import { HeroStoryView } from "#modules/competition/HeroStoryView";
import { FormationSlot } from "./formation_item";

/**
 * Slots fill column by column, top to bottom: `slot1` is at (48, 152), `slot4` at (174, 152) and
 * `slot9` at (300, -112). Steps of 126 and 132 leave gaps of 6 around a 120 by 126 slot. `beside`
 * repeats the name of the like button, so rename both together.
 */
export default (
	<HeroStoryView name="hero_story_view">
		<PopupWindow size={[840, 610]}>
			<Avatar name="avatar" size={[190, 190]} x={-210} y={118} />
			<CountryFlag name="flag" size={[40, 40]} x={-302} y={194} />
			<NameLabel name="name" room={310} x={-210} y={-2} />
			<SunkFact name="level" title="等级" size={[300, 40]} x={-210} y={-54} />
			<SunkFact name="power" title="战力" size={[300, 40]} x={-210} y={-100} />
			<SunkFact name="likes" title="点赞" size={[300, 40]} x={-210} y={-146} />
			{Array.from({ length: 9 }, (_, i) => (
				<FormationSlot
					name={`slot${i + 1}`}
					alwaysShowBg
					x={48 + Math.floor(i / 3) * 126}
					y={152 - (i % 3) * 132}
				/>
			))}
			<PatinaButton name="like" text="点赞" x={-140} y={-240} />
			<GiltButton
				name="fight"
				text="切磋"
				x={140}
				y={-240}
				with={[<ConfirmSide beside="like" />]}
			/>
		</PopupWindow>
	</HeroStoryView>
);
