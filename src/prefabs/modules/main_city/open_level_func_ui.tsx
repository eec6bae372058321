import { RichText } from "#engine/RichText";
import { PopupWindow } from "#look/windows";
import { OpenLevelView } from "#modules/main_city/OpenLevelView";

const Column = ({ name, x }: { name: string; x: number }) => (
	<RichText
		name={name}
		anchor={[0, 1]}
		x={x}
		y={208}
		fontSize={20}
		lineHeight={37}
		maxWidth={400}
	/>
);

export default (
	<OpenLevelView name="open_level_func_ui">
		<PopupWindow title="#50924#" size={[880, 580]}>
			<Column name="left" x={-390} />
			<Column name="right" x={20} />
		</PopupWindow>
	</OpenLevelView>
);
