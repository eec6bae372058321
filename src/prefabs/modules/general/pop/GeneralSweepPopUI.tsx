/*
 * Lays out a popup that tells where an item can be obtained. The head shows the item, the amount
 * held and the orders available; below it comes a list of battles, each row with a fight button.
 * An empty state stands ready for when there is nothing to list, and starts inactive.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { GoodsLine } from "#core/common/GoodsLine";
import { Frame } from "#core/look/Frame";
import { ShortList } from "#core/look/ShortList";
import { Sprite } from "#engine/Sprite";
import { PatinaButton } from "#look/buttons";
import { ScrollBar } from "#look/lists";
import { LEFT, RIGHT } from "#look/places";
import { ListText, NoteText, ValueText } from "#look/texts";
import { EmptyState } from "#look/things";
import { Popup, Well } from "#look/windows";
import { GeneralSweepItem } from "#modules/general/skill/GeneralSweepItem";
import { GeneralSweepPopView } from "#modules/general/skill/GeneralSweepPopView";

const WIDTH = 564;
/**
 * Shared defaults for left-anchored small text. Props written after the spread win, so a larger
 * fontSize must come after {...LINE}, or it falls back to 20.
 */
const LINE = { anchor: LEFT, fontSize: 20 } as const;

/**
 * The item and count texts end at x 120 and the button begins at 204 - 132 / 2 = 138, so long
 * texts grow leftwards, away from the button. The button starts inactive and has to be switched on
 * for a row that can be fought.
 */
const row = (
	<GeneralSweepItem size={[WIDTH, 84]} with={[<Frame frame="row" />]}>
		<Sprite path="images/MenuIcon/attack" size={[48, 48]} x={-240} />
		<ValueText name="npc" {...LINE} fontSize={22} x={-200} y={16} room={180} />
		<NoteText name="campaign" {...LINE} x={-200} y={-16} room={210} />
		<ListText name="item" x={120} y={26} anchor={RIGHT} room={130} />
		<ListText name="count" x={120} anchor={RIGHT} />
		<PatinaButton
			name="btnFight"
			size={[132, 56]}
			x={204}
			y={2}
			active={false}
		/>
	</GeneralSweepItem>
);

/**
 * The list step of 90 is the row height of 84 plus the gap of 6; change the three together. The
 * list is declared with height 0 and a limit of four rows instead of a fixed height.
 */
export default (
	<GeneralSweepPopView name="GeneralSweepPopUI">
		<Popup title="获取途径" gap={12}>
			<Well name="head" size={[WIDTH, 108]}>
				<GoodsItem name="card" size={[84, 84]} x={-226}>
					<ValueText
						name="name"
						{...LINE}
						fontSize={24}
						x={58}
						y={18}
						room={280}
					/>
				</GoodsItem>
				<NoteText name="held" {...LINE} x={-168} y={-18} />
				<NoteText text="现有军令" fontSize={20} x={266} y={18} anchor={RIGHT} />
				<GoodsLine name="orders" x={266} y={-18} anchor={RIGHT} />
			</Well>
			<ShortList
				name="list"
				size={[WIDTH + 24, 0]}
				step={90}
				mostRows={4}
				gap={6}
				row={row}
			>
				<ScrollBar />
			</ShortList>
			<EmptyState
				name="empty"
				text="此技能书不在战役中掉落"
				size={[WIDTH, 140]}
				active={false}
			/>
		</Popup>
	</GeneralSweepPopView>
);
