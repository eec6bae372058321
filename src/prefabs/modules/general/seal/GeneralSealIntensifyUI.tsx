/*
 * Lays out the window for strengthening and combining seals. A pick list of seals stands at the
 * left; at the right, two panels occupy the same place, one for raising a seal's level and one for
 * merging two seals into a third. Each of these panels carries its own logic component, while the
 * window's component wraps them all. The row parts and the seal cell are shared with the other
 * seal screens.
 */
import { PayButton } from "#core/common/PayButton";
import { Countdown } from "#core/look/Countdown";
import { colors } from "#core/look/colors";
import { Flash } from "#core/look/Flash";
import { Frame } from "#core/look/Frame";
import { PickList } from "#core/look/PickList";
import { Stars } from "#core/look/Stars";
import { Button } from "#engine/Button";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { CinnabarButton } from "#look/buttons";
import { Change } from "#look/changes";
import { Facts, Stand } from "#look/facts";
import { CheckBox } from "#look/fields";
import { ScrollBar } from "#look/lists";
import { Arrow } from "#look/marks";
import { LEFT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Panel, ScreenWindow } from "#look/windows";
import { GeneralSealIntensifyUI } from "#modules/general/seal/GeneralSealIntensifyUI";
import { GeneralSealLeftBigItem } from "#modules/general/seal/GeneralSealLeftBigItem";
import { SealCombinePanel } from "#modules/general/seal/SealCombinePanel";
import { SealIntensifyPanel } from "#modules/general/seal/SealIntensifyPanel";
import { SEAL_ROW_HEIGHT, SealCell, sealRowParts } from "./parts";

/**
 * Both right-hand panels take this size and position, so they cover each other exactly and just
 * one should be active at a time.
 */
const PANEL = { size: [890, 660], x: 210 } as const;

/**
 * The width is given twice, to the item and to its parts, and the two must agree: the parts are
 * placed from the row's edges, and a mismatch would shift them against the item.
 */
const row = (
	<GeneralSealLeftBigItem size={[384, SEAL_ROW_HEIGHT]}>
		{sealRowParts(384)}
	</GeneralSealLeftBigItem>
);

/**
 * A seal cell with an add button over its whole face, raised by z 6 to lie above the cell's
 * contents. SealCell spreads its props after its default name, so the name given here replaces
 * "cell". That leaves the middle seal of the combine panel as the one called "cell" on that stand.
 */
const Ingredient = (props: NodeProps) => (
	<SealCell side={110} y={10} {...props}>
		<Button name="add" size={[110, 110]} z={6}>
			<Frame frame="round_plus" />
		</Button>
	</SealCell>
);

/**
 * The four changes fill two columns by index: entry 3 gets x 218 and y -50, which is -84 - 50 =
 * -134 in the panel. Two of them span 2 * 218 + 430 = 866, the width of the stand above. They have
 * no names, so their order is what tells them apart. The gate note and the MAX text lie almost on
 * the same spot and would collide if shown together. The countdown is anchored left at -268, just
 * past the demote button's right edge at -354 + 70 = -284.
 */
export default (
	<GeneralSealIntensifyUI name="GeneralSealIntensifyUI">
		<ScreenWindow title="兵符强化">
			<Panel name="left" size={[410, 660]} x={-450}>
				<PickList name="list" row={row} gap={6} padding={8} size={[408, 652]}>
					<ScrollBar />
				</PickList>
			</Panel>
			<Panel name="intensify" {...PANEL} with={[<SealIntensifyPanel />]}>
				<Stand cloth="gold" size={[866, 320]} y={158}>
					<SealCell side={170} y={44} />
					<Flash name="flash" y={44} />
					<Stars name="marks" most={20} starSize={28} y={-122} />
					<Flash
						name="markEffect"
						path="effect/ui/seal/seal_up_lvl"
						size={[90, 90]}
						y={-122}
					/>
					<Flash
						name="fullEffect"
						path="effect/ui/seal/seal_up_full"
						y={-122}
					/>
				</Stand>
				<Change name="level" title="#46#" size={[866, 44]} y={-34} />
				<Group name="changes" y={-84}>
					{[0, 1, 2, 3].map((i) => (
						<Change
							size={[430, 44]}
							x={i % 2 ? 218 : -218}
							y={-50 * Math.floor(i / 2)}
						/>
					))}
				</Group>
				<CheckBox name="gold" size={[360, 48]} x={-244} y={-196} />
				<NoteText
					name="gate"
					text="#80071#"
					fontSize={22}
					color={colors.shortage}
					x={220}
					y={-210}
				/>
				<ValueText name="top" text="MAX" x={260} y={-220} />
				<CinnabarButton
					name="btnDemote"
					text="降级"
					size={[140, 56]}
					x={-354}
					y={-278}
				/>
				<Countdown name="pause" anchor={LEFT} x={-268} y={-278} />
				<PayButton name="btnIntensify" x={260} y={-278} />
			</Panel>
			<Panel name="combine" {...PANEL} with={[<SealCombinePanel />]}>
				<Stand cloth="silver" size={[866, 390]} y={123}>
					<Ingredient name="first" x={-290} />
					<Arrow scale={1.8} x={-165} y={10} />
					<SealCell side={180} y={20} />
					<Arrow angle={90} scale={1.8} x={165} y={10} />
					<Ingredient name="second" x={290} />
				</Stand>
				<Facts rows={2} columns={2} cell={[431, 46]} y={-132} />
				<PayButton name="btnCombine" text="#1620#" y={-278} />
			</Panel>
		</ScreenWindow>
	</GeneralSealIntensifyUI>
);
