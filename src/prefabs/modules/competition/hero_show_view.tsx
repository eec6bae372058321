/*
 * Builds a popup that lists heroes in a grid of four columns. `hero` is a template handed to
 * `Records` as its row, together with the text for an empty list; its named nodes carry no text of
 * their own here.
 */
import { Avatar } from "#core/common/Avatar";
import { NameLabel } from "#core/common/NameLabel";
import { colors } from "#core/look/colors";
import { RowFrame } from "#core/look/RowFrame";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { PopupWindow } from "#look/windows";
import { HeroItem, HeroShowView } from "#modules/competition/HeroShowView";
import { Records } from "../contest/parts";

/**
 * The avatar spans x -106 to -22, so the texts start at -12. The name has room for 122, which ends
 * it at 110, 7 short of the item's right edge at 117. Four items take 936 of the list's 964 width.
 */
const hero = (
	<HeroItem size={[234, 116]} with={[<RowFrame />]}>
		<Avatar name="avatar" size={[84, 84]} x={-64} />
		<ValueText
			name="title"
			color={colors.heading}
			anchor={LEFT}
			x={-12}
			y={30}
		/>
		<NameLabel
			name="name"
			fontSize={20}
			room={122}
			anchor={LEFT}
			x={-12}
			y={-2}
		/>
		<NoteText name="likes" anchor={LEFT} x={-12} y={-30} />
	</HeroItem>
);

export default (
	<HeroShowView name="hero_show_view">
		<PopupWindow title="英雄榜" size={[1040, 606]}>
			<Records
				size={[964, 486]}
				x={5}
				y={-26}
				columns={4}
				row={hero}
				empty="还没有英雄上榜"
			/>
		</PopupWindow>
	</HeroShowView>
);
