/*
 * Builds the jar smashing screen as a static element tree under HitTankView. Inside the ClickBox
 * stand a column of board choices, a grid of jars and a side panel with prizes, prices and
 * buttons. The jars and the prizes are laid out from the same PLACES table, so jar and prize of
 * one number take the same cell in their grids. The nodes carry names rather than handlers, so a
 * name is what ties a node to the code that drives it.
 */
import { GoodsItem } from "#core/common/GoodsItem";
import { MONEY } from "#core/enum/goodsKinds";
import { Frame } from "#core/look/Frame";
import { EffectNode } from "#engine/EffectNode";
import { Group } from "#engine/Group";
import type { NodeProps } from "#engine/jsx-runtime";
import { Sprite } from "#engine/Sprite";
import { ToggleGroup } from "#engine/ToggleGroup";
import { GiltButton, PatinaButton } from "#look/buttons";
import { RowToggle } from "#look/fields";
import { notched } from "#look/painting";
import { LEFT, RIGHT } from "#look/places";
import { NoteText, ValueText } from "#look/texts";
import { Amount } from "#look/things";
import { Panel, ScreenWindow, SectionTitle, Well } from "#look/windows";
import { ClickBox } from "#modules/hitTank/ClickBox";
import { HitTankView } from "#modules/hitTank/HitTankView";
import { BOARD_LEVELS, JARS } from "#rules/jarRules";

/**
 * Centre of the jar board; the ground, its frame, the jar grid and the effects share it, so they
 * move together.
 */
const BOARD_X = -105;
const SIDE_X = 450;
/**
 * Columns are centred on zero and rows count downwards. Place 5 gives column -0.5 and row 1, so
 * its jar stands at x -105 - 80 = -185, y 87, and its prize at x 408.5, y 135.
 */
const PLACES = Array.from({ length: JARS }, (_, place) => ({
	place,
	column: (place % 4) - 1.5,
	row: Math.floor(place / 4),
}));

/**
 * The order matters: the index picks the jar picture, the entry of BOARD_LEVELS and the height,
 * which runs 251, 84, -83, -250.
 */
const LEVELS = [
	["normal", "#7379#"],
	["advanced", "#7380#"],
	["super", "#7381#"],
	["inherit", "#30044#"],
] as const;

/**
 * The props are spread last, so a caller can override the defaults, as the blast does with a
 * sample of 14.
 */
const Effect = (props: NodeProps & { path: string; sample?: number }) => (
	<EffectNode playOnLoad={false} sample={24} x={BOARD_X} {...props} />
);

/**
 * Both prices start inactive and the bomb button starts not ready, so they wait for the view to
 * fill them in.
 */
export default (
	<HitTankView name="HitTankUI">
		<ScreenWindow title="砸陶罐" goods={MONEY}>
			<ClickBox name="board">
				<ToggleGroup name="lvl_select" x={-560}>
					{LEVELS.map(([name, text], level) => (
						<RowToggle name={name} size={[190, 158]} y={251 - 167 * level}>
							<Sprite path={`ui/jars/jar_${level}`} size={[100, 100]} y={20} />
							<ValueText text={text} y={-52} />
							{level > 0 && (
								<NoteText
									text={`${BOARD_LEVELS[level]}级`}
									x={86}
									y={60}
									anchor={RIGHT}
								/>
							)}
						</RowToggle>
					))}
				</ToggleGroup>
				<Sprite name="ground" size={[694, 654]} x={BOARD_X} with={[notched]} />
				<Frame frame="picture_frame" size={[700, 660]} x={BOARD_X} />
				<Group name="jars">
					{PLACES.map(({ place, column, row }) => (
						<Sprite
							name={`jar${place}`}
							size={[128, 128]}
							x={BOARD_X + 160 * column}
							y={243 - 156 * row}
						/>
					))}
				</Group>
				<Panel size={[400, 660]} x={SIDE_X + 5} />
				<SectionTitle
					title="罐中奖品"
					size={[364, 34]}
					x={SIDE_X + 5}
					y={298}
				/>
				<Group name="prizes">
					{PLACES.map(({ place, column, row }) => (
						<GoodsItem
							name={`prize${place}`}
							size={[84, 84]}
							x={SIDE_X + 5 + 93 * column}
							y={228 - 93 * row}
						/>
					))}
				</Group>
				<Well size={[364, 48]} x={SIDE_X + 5} y={-130}>
					<NoteText text="砸开一罐" fontSize={20} x={-166} anchor={LEFT} />
				</Well>
				<Amount
					name="hit_price"
					picture="images/common/icon/res_2"
					x={SIDE_X + 44}
					y={-130}
					active={false}
				/>
				<PatinaButton
					name="btn_history"
					text="记录"
					size={[176, 46]}
					x={SIDE_X - 89}
					y={-192}
				/>
				<PatinaButton
					name="btn_reset"
					text="重置"
					size={[176, 46]}
					x={SIDE_X + 99}
					y={-192}
				/>
				<Amount
					name="bomb_price"
					picture="images/common/icon/res_2"
					x={SIDE_X - 104}
					y={-274}
					active={false}
				/>
				<GiltButton
					name="btn_bomb"
					text="全部砸开"
					x={SIDE_X + 87}
					y={-274}
					isReady={false}
				/>
				<Effect name="hammer" path="effect/ui/playJarHammer" />
				<Effect name="flight" path="effect/ui/hit_tank_zidan" scale={2} />
				<Effect
					name="blast"
					path="effect/ui/hit_tank_baozha"
					scale={3}
					sample={14}
				/>
				<Effect name="refresh" path="effect/ui/hit_tank_refresh" scale={2} />
				<Group name="flying" />
			</ClickBox>
		</ScreenWindow>
	</HitTankView>
);
