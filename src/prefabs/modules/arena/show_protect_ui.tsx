/*
 * Lays out a small popup with a guard picture and three paragraphs beside it.
 */
import { Sprite } from "#engine/Sprite";
import { LEFT } from "#look/places";
import { Paragraph } from "#look/rules";
import { PopupWindow } from "#look/windows";
import { ArenaShowProtectView } from "#modules/arena/ArenaShowProtectView";

export default (
	<ArenaShowProtectView name="show_protect_ui">
		<PopupWindow title="护佑" size={[700, 290]}>
			<Sprite path="images/Item/guard" size={[140, 140]} x={-236} y={-24} />
			{[1, 2, 3].map((line) => (
				<Paragraph
					name={`tips${line}`}
					maxWidth={460}
					anchor={LEFT}
					x={-146}
					y={72 - line * 48}
				/>
			))}
		</PopupWindow>
	</ArenaShowProtectView>
);
